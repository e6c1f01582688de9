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
    /// <summary>Kinds of soldiers, a squad of eight each.</summary>
    public List<int> squads = [];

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
        Arm(GameInfo.Instance);
        TimeSystem.Instance.curDayStateIsNight = TimeSystem.Instance.IsNight(); // nightfall has been announced long ago
        foreach (var kind in kinds) SeenMonsters.Add(kind); // nobody closes their cards
        var battle = HomeBattle.Instance;
        battle.monDicListList = [.. Enumerable.Range(0, waves).Select(_ => kinds.Chunk(2).Select(group => new Dictionary<int, int> { [group[0]] = group[1] }).ToList())];
        battle.SetMonAttackEvent(true, -1);
        if (formation < 0) yield break;
        yield return Until(() => HomeBattle.IsOn);
        foreach (var wait in Formation.Shapes[formation](battle).Come([.. Enumerable.Repeat(500, 80)], 0)) yield return wait;
    }

    void Arm(GameInfo game)
    {
        var turret = game.battery!;
        if (turret.data.weaponDataDic.GetValueOrDefault(0) is { } gun)
        {
            (gun.attackLv, gun.isAuto) = (attack, true);
            game.AddObjToWareHouse(gun.bulletId, rounds, true);
        }
        foreach (var kind in guns)
        {
            turret.guns.DoActiveWeapon(kind);
            game.AddObjToWareHouse(game.weaponDefData[kind].bulletId, 60, true);
        }
        for (var id = Barriers.FirstID; barriers > 0 && id < Barriers.FirstID + Barriers.Places; id++)
        {
            game.AddObjToWareHouse(id, barriers, true);
            turret.data.repairBattleList[Barriers.FirstPlace + id - Barriers.FirstID] = id;
        }
        for (var i = 0; i < squads.Count; i++)
            if (MakeSquad(game, squads[i]) is { } team) turret.data.repairBattleList[Squads.First + i] = team.dateStamp;
    }

    static ProjectTeamData? MakeSquad(GameInfo game, int soldierId)
    {
        const int members = 8;
        if (Camp.All.FirstOrDefault() is not { } camp) return null;
        (camp.data.level, camp.data.strongTypeA) = (3, 3);
        foreach (var supply in new[] { 1000, 1001, 1044, 1060, 1061, 1063, 1065, 1066, 1083, 1043, 1069, 1071 }) game.AddObjToWareHouse(supply, 100, true);
        for (var i = 0; i < members; i++)
        {
            var record = game.soldierDefData[Camp.Recruit].Clone();
            (record.dateStamp, record.pos) = (MyTool.GetTimeStamp(), camp.GetRandomPos());
            record.InitActorName();
            AdminstorManager.Instance.OnAddActor(record, camp, "");
        }
        var team = Muster.Found(camp, soldierId);
        while (team?.actorDateStampList.Count < members && Muster.Add(team, camp)) { }
        return team;
    }
}
