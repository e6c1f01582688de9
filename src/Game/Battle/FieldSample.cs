/*
 * Recruits the listed heroes once the game is loaded and sends them into battle at one place
 * through SlotSetWin, then leaves the fight to itself.
 */
namespace Lamplight.Game.Battle;

/// <summary>Three heroes in the middle of a fight. "./play --look field-battle" shows it.</summary>
public sealed class FieldSample : Script, IHasSample
{
    public int place = 1002;
    public List<int> heroes = [802, 803, 800];

    static GameInfo Game => GameInfo.Instance;

    void IHasSample.ShowSample() => Run(Begin());

    IEnumerable<Wait> Begin()
    {
        // The heroes come from the barracks, so isInit alone is not enough.
        yield return Until(() => GameInfo.InstanceOrNull is { isInit: true, barracks: not null });
        yield return Seconds(.2f);
        Game.AddOrSubLuckCoin(20);
        SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(Game.mapDefData[place], -1), null, [.. heroes.Select(kind => Game.barracks!.AddNewHero(kind)!.data)]);
        SlotSetWin.Instance.EnterBattle();
    }
}
