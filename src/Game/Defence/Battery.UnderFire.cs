namespace Lamplight.Game.Defence;

// What a raid does to the turret and asks of it.
public sealed partial class Battery
{
    /// <summary>The player's soldiers who fight for the turret, before the gate and on it.</summary>
    public List<Soldier> soliderList = [];

    public void OnHurt(float hurtV) => data.hp = Math.Max(0, data.hp - (int)hurtV);

    public void OverBattle() => InBattleMode = false;

    /// <summary>The horn.</summary>
    public void ShowWarring() => MyTool.SetAudio(Audio.warwarring1, Object, interval: 5);

    public void FlashWave(int wave, int maxWave) { }

    /// <summary>A place before the bunker's front, never right at the gate.</summary>
    public Vector3 GetProtalPos()
    {
        var aside = Chance.Range(-30f, 30);
        return new Vector3(Position.X + (MathF.Abs(aside) < 4 ? 2 * aside : aside), 30.1f, Chance.Range(.5f, 3.5f));
    }

    /// <summary>How much the ammunition in store could do, in hit points.</summary>
    public int GetTotalAttack() => GameInfo.Instance.weaponDefData.Values.Where(kind => kind.ID == 0)
        .Sum(kind => (int)(kind.baseAttack * GameInfo.Instance.GetObjStoredNum(kind.bulletId)));
}
