namespace Lamplight.Game.Defence;

// What hits it, and the crews who mend it.
public sealed partial class Battery
{
    const int MostCrews = 4;
    const float Scratched = .8f, AlmostGone = .3f; // of its strength is left

    /// <summary>Over the faces of those who wait before the turret, and low enough to be seen when the game begins.</summary>
    static readonly Vector3 OnHull = new(-5.4f, 3.8f, 0);

    public List<SceneObject> hurtVFXList = []; // smoke, one for each fifth of its strength that is gone
    public readonly Dictionary<ProjectTeamData, Mending> repairTeams = []; // at work here, or on their way

    Every warnsAgain = new(10);
    float untold; // damage that no number has told yet
    Every tells = new(0.4f);

    /// <summary>Damage. Many small hits are told as one.</summary>
    public void OnHurt(float hurtV)
    {
        var stood = data.hp > 0;
        data.hp = MathF.Max(0, data.hp - hurtV);
        // In a raid everybody looks at it anyway.
        if (stood && data.hp <= 0 && HomeBattle.InstanceOrNull is not { IsFought: true })
            InfoTipManager.Tell(Text("turret_is_down"), infoTipType.warning, seconds: 60, Position);
        if (Strength < GunsHold && guns.Down < LostAt(Strength)) DestestroyWeapon();
        untold += hurtV;
        if (data.hp < data.GetDefHP() / 5 && warnsAgain.Due()) Notices.ShowLine(Notices.batteryIsTooHurt);
        if (untold < 1 || !tells.Due()) return;
        BattleTips.Here.Show(Position + new Vector3(Chance.Range(-6f, 0), 7, 0), $"- {untold:0}", Tones.Bad, 1);
        untold = 0;
    }

    /// <summary>What can be done with planks and wire before the next night.</summary>
    public void PropUp() => data.hp = MathF.Max(data.hp, data.GetDefHP() / 2f);

    public override void SetBuilingByType()
    {
        base.SetBuilingByType();
        var whole = data.GetDefHP();
        var gone = whole <= 0 ? 0 : (int)((whole - data.hp) * 5 / whole);
        for (var i = 0; i < hurtVFXList.Count; i++) hurtVFXList[i].Active = i < gone;
        WatchRepairs();
        if (guns.Down > LostAt(Strength - EachGun)) PutUpWeapon();
        if (buildingMood.Exists() && RepairIsOver()) DestroyBuildingMood();
        else if (!RepairIsOver() && !buildingMood.Exists()) ShowRepair();
        // For a few scratches nobody hangs a board over half of the turret.
        if (buildingMood.Exists()) buildingMood.offerBut.Object.Scale = new Vector3(data.hp > whole * Scratched ? .72f : 1);
    }

    void ShowRepair()
    {
        buildingMood = MakeBar();
        buildingMood?.place = OnHull;
        buildingMood?.KeepUnderDisplay();
        buildingMood?.ShowOffer(() => Text(repairTeams.Count == 0 ? "修理炮台" : "turret_one_more_crew"), () => RepairFee, CallRepairOrder);
        Deeds.Tell(Deed.DamagedTurret);
    }

    /// <summary>What a crew asks for a repair; more, if it still waits for its pay.</summary>
    public int GetRepairCost(ProjectTeamData? team = null) => team?.Ask(RepairWorth) ?? RepairWorth;

    int RepairWorth => 200 * data.level + 1000;

    /// <summary>What the next crew wants, now or on payday.</summary>
    public CrewFee RepairFee => new(RepairWorth, TimeSystem.Turret, Spared);

    /// <summary>The player sends for a crew. Up to four can work at once.</summary>
    public override void CallRepairOrder()
    {
        var fee = RepairFee;
        if (repairTeams.Count >= MostCrews) Notices.ShowLine(Text("维修队数量已达最大数量"));
        else if (fee.Ask())
        {
            if (Spared is { } spared) ProjectTeamManager.Instance.GoBackHouse(spared);
            if (ProjectTeamManager.Instance.GetOneProjectTeam(CrewMission.Repair, this, 0) is not { } crew) return;
            repairTeams[crew] = new Mending(Damage, fee.Pay(crew));
            if (data.hp <= AlmostGone * data.GetDefHP()) Deeds.Tell(Deed.SavedTurret);
        }
    }

    /// <summary>In a raid the turret comes first: whoever grows or sorts something lets it lie meanwhile.</summary>
    public static bool CanMend(ProjectTeamData crew) =>
        !crew.InWork || crew is { misType: CrewMission.Planting, workBuilding: Greenhouse } && HomeBattle.InstanceOrNull is { IsFought: true };

    /// <summary>Where nobody is idle, one of them leaves its work. Its field calls it back when there is nothing to mend.</summary>
    static ProjectTeamData? Spared =>
        ProjectTeamManager.InstanceOrNull is { Crews: var crews } && !crews.Exists(crew => !crew.InWork) ? ProjectTeamManager.First(crews.Where(CanMend)) : null;

    /// <summary>
    /// Crews may lose their home, be dismissed or never arrive: what they were paid for and haven't done comes back. Those whom a saved
    /// game has sent here again begin anew.
    /// </summary>
    void WatchRepairs()
    {
        foreach (var team in workTeamList.Where(IsMending)) repairTeams.TryAdd(team, new Mending(Damage, GetRepairCost(team)));
        foreach (var (team, work) in repairTeams.Where(repair => !IsMending(repair.Key)).ToList())
        {
            repairTeams.Remove(team);
            var coins = RepairIsOver() ? 0 : (int)(work.Price * (1 - work.Done(Now)));
            if (coins < 1) continue;
            // Whoever has worked on credit has nothing to give back, and less to ask for.
            if (team.curExpense >= coins) TimeSystem.Instance.DoAccountByTeam(team, -coins);
            else GameInfo.Instance.AddOrSubCoin(coins);
            InfoTipManager.Tell(string.Format(Text("turret_money_back"), coins), infoTipType.warning);
        }
    }

    bool IsMending(ProjectTeamData team) =>
        team is { InWork: true, misType: CrewMission.Repair, actorDateStampList.Count: > 0 } && team.workBuilding == this;

    public bool RepairIsOver() => Damage <= 0;

    float Damage => data.GetDefHP() - data.hp;

    /// <summary>One blow of a crew's wrench.</summary>
    public void OnRepair(ProjectTeamData? team)
    {
        var blow = MathF.Min(Damage, 10 + 2 * GameInfo.Instance.ResearchLevel);
        data.hp += blow;
        if (team != null && repairTeams.TryGetValue(team, out var work)) work.Strike(blow, Now);
        if (RepairIsOver() && team != null) FinishRepair(team);
    }

    public void FinishRepair(ProjectTeamData team)
    {
        repairTeams.Remove(team);
        needSave = true;
        ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        if (RepairIsOver()) DestroyBuildingMood();
    }
}
