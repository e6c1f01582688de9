/*
 * Plays a fight without a player: it waits for the bunker, recruits a party in the barracks,
 * enters the battle through SlotSetWin and then uses one skill every three seconds, twenty times
 * at most.
 */
namespace Lamplight.Game.Battle;

/// <summary>Sends three heroes of <see cref="BunkerSample"/> into a fight; a face of the slot machine wins every few seconds.</summary>
public sealed class FieldFightSample : Script, IHasSample
{
    public int map = 1003, skill = 2;

    void IHasSample.ShowSample() => Run(Fight());

    IEnumerable<Wait> Fight()
    {
        // All is true for an empty sequence, so without a BunkerSample this wait ends at once.
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady));
        yield return Seconds(1);
        if (HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.barracksID).FirstOrDefault() is not Barracks home) yield break;
        // OfType drops a null from AddNewHero, so the party may be smaller than three.
        var party = new[] { 802, 803, 800 }.Select(kind => home.AddNewHero(kind)).OfType<ActorBase>().Select(hero => hero.data).ToList();
        SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(GameInfo.Instance.mapDefData[map], -1), null, party);
        SlotSetWin.Instance.EnterBattle();
        for (var left = 20; left > 0; left--)
        {
            yield return Seconds(3);
            if (DialogPanel.SomebodyTalks) DialogPanel.Instance.OnExit();
            if (BattleFieldManager.Instance.LastMonNum() > 0) BattleFieldManager.Instance.SkillAction(GameInfo.Instance.skillDefData[skill]);
        }
    }
}
