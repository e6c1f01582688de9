namespace Lamplight.Game.Defence;

/// <summary>Begins a raid in the bunker that <see cref="BunkerSample"/> has filled. "./play --look raid --wait 60" shows it.</summary>
public sealed class RaidSample : Script, IHasSample
{
    /// <summary>Of each wave, in turns a kind and how many.</summary>
    public List<int> kinds = [500, 60];
    public int waves = 3;
    /// <summary>Lone raiders on the road instead of a raid.</summary>
    public int walkers;
    /// <summary>Eighty come in this shape, too; -1 for none.</summary>
    public int formation = -1;
    /// <summary>Ammunition for the main gun, and how far its attack has been improved.</summary>
    public int rounds = 2000, attack = 3;
    /// <summary>More kinds of guns, and of each barrier so many.</summary>
    public List<int> guns = [];
    public int barriers;

    void IHasSample.ShowSample() => Run(Attack());

    IEnumerable<Wait> Attack()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady));
        for (var i = 0; i < walkers; i++)
        {
            NightWalkers.Instance.CreateScatterZombie();
            yield return Seconds(1);
        }
        if (walkers > 0) yield break;
        if (GameInfo.Instance.battery?.data.weaponDataDic.GetValueOrDefault(0) is { } gun)
        {
            (gun.attackLv, gun.isAuto) = (attack, true);
            GameInfo.Instance.AddObjToWareHouse(gun.bulletId, rounds, true);
        }
        foreach (var kind in guns)
        {
            GameInfo.Instance.battery!.guns.DoActiveWeapon(kind);
            GameInfo.Instance.AddObjToWareHouse(GameInfo.Instance.weaponDefData[kind].bulletId, 60, true);
        }
        for (var id = Barriers.FirstID; barriers > 0 && id < Barriers.FirstID + Barriers.Places; id++)
        {
            GameInfo.Instance.AddObjToWareHouse(id, barriers, true);
            GameInfo.Instance.battery!.data.repairBattleList[Barriers.FirstPlace + id - Barriers.FirstID] = id;
        }
        foreach (var kind in kinds) SeenMonsters.Add(kind); // nobody closes their cards
        var battle = HomeBattle.Instance;
        battle.monDicListList = [.. Enumerable.Range(0, waves).Select(_ => kinds.Chunk(2).Select(group => new Dictionary<int, int> { [group[0]] = group[1] }).ToList())];
        battle.SetMonAttackEvent(true, -1);
        if (formation < 0) yield break;
        yield return Until(() => HomeBattle.IsOn);
        foreach (var wait in Formation.Shapes[formation](battle).Come([.. Enumerable.Repeat(500, 80)], 0)) yield return wait;
    }
}
