namespace Lamplight.Game.Defence;

/// <summary>
/// Puts guns on the turret for the raid that <see cref="RaidSample"/> begins, loads them and lets all of them fire by
/// themselves. "./play --look range --wait 60" shows it.
/// </summary>
public sealed class ArsenalSample : Script, IHasSample
{
    /// <summary>Up to ten kinds; two that share a place don't go together.</summary>
    public List<int> kinds = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
    /// <summary>How far each of their attributes has been improved.</summary>
    public int level;
    public int stock = 5000;
    /// <summary>So many times harder to kill are the attackers, so that one sees more of the shots.</summary>
    public int toughness = 1;
    /// <summary>From 0 on: this kind strikes into a battle far away, which shows it in the corner.</summary>
    public int strikes = -1;

    void IHasSample.ShowSample() => Run(Load());

    IEnumerable<Wait> Load()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady));
        Mount();
        while (strikes >= 0)
        {
            yield return Seconds(3);
            GameInfo.Instance.battery!.fire.EFSS(strikes);
        }
        yield return Until(() => HomeBattle.Instance.enterBattle);
        yield return Seconds(1);
        LetFire();
    }

    /// <summary>The display begins each battle by leaving all guns to the player's hand.</summary>
    public void LetFire()
    {
        foreach (var kind in kinds) GameInfo.Instance.battery!.data.weaponDataDic[kind].isAuto = true;
    }

    public void Mount()
    {
        foreach (var row in GameInfo.Instance.monsterDefData.Values) row.baseHp *= toughness;
        var turret = GameInfo.Instance.battery!;
        turret.data.repairBattleList = [.. kinds, .. Enumerable.Repeat(-1, GunRack.ChosenKinds - kinds.Count)];
        foreach (var kind in kinds)
        {
            var record = turret.data.weaponDataDic[kind];
            (record.isActive, record.isAuto, record.curWeaponNum, record.attackLv) = (true, true, record.maxWeaponNum, level);
            GameInfo.Instance.AddObjToWareHouse(record.bulletId, stock, true);
        }
        turret.guns.InitWeapons();
    }
}
