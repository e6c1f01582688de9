namespace Lamplight.Game.World;

// Whom an army meets on its way, and how it fights.
public sealed partial class WorldArmyUnit
{
    const float TalkWithAirship = 15, DecidesWithin = 35;

    WorldMonArymyUnit? meetMon;
    MapUnit? curNeartObj; // met already; everybody is met once, until the army has left him
    Routine? battle;
    InfoTipUnit? battleTip;
    bool doFight;
    int learnt; // by the soldiers, in this fight
    float haltedUntil;

    public bool IsFighting => battle is { IsRunning: true } && doFight;

    /// <summary>Whom it strikes just now. Others may be fighting the same enemy.</summary>
    public WorldMonArymyUnit? Struck { get; private set; }

    public override bool IsStriking => Struck.Exists();

    void MeetSomebody()
    {
        if (battle is { IsRunning: true }) return;
        if (meetMon.Exists() && Vector3.Distance(meetMon.Position, Position) > Beside) meetMon = null; // after a draw they went their way
        // Who flies past has no time.
        var met = UnitBeside(World.Strangers.Concat<MapUnit>(World.worldFeitingUnitList.Where(airship => !airship.data.inWalk)), Meeting);
        if (met == curNeartObj) return;
        curNeartObj = met;
        if (met is WorldMonArymyUnit strangers) Meet(strangers);
        else if (met is WorldFeitingUnit && data.inWalk)
        {
            Tell(Text("兵团和飞艇相遇"));
            haltedUntil = Now + TalkWithAirship;
        }
    }

    void Meet(WorldMonArymyUnit strangers)
    {
        if (!strangers.IsHostile)
        {
            if (!GameInfo.Instance.InHome) World.SentInfoTip(Text("兵团和势力军团相遇，互相问好！"));
            return;
        }
        var words = Text(strangers.data.belong < 0 ? "兵团相遇夜袭者,即将发生战斗！" : "兵团被势力军团驱赶,发生战斗！");
        battleTip?.DoDestroy();
        battleTip = Tell(words, (int)DecidesWithin);
        WaitFightWithMon(strangers);
    }

    /// <summary>The army halts before them. It fights when the player says so, and sooner or later anyway.</summary>
    public void WaitFightWithMon(WorldMonArymyUnit strangers)
    {
        (data.inWalk, meetMon, doFight) = (false, strangers, false);
        if (!GameInfo.Instance.InHome) MyTool.SetAudio("armyMeets");
        if (battleTip is { data: { } notice })
        {
            (notice.showLastTime, notice.type) = (true, infoTipType.warWarning);
            battleTip.FlashData(notice);
        }
        ShowOrHideMood(true);
        battle = Run(FightActionWithMon(strangers));
    }

    public void DoFight()
    {
        ShowOrHideMood(false);
        if (battle is not { IsRunning: true } && meetMon.Exists()) battle = Run(FightActionWithMon(meetMon));
        doFight = true;
    }

    void LeaveFight()
    {
        battle?.Stop();
        ShowFight(null);
        battleTip?.DoDestroy();
        (battleTip, meetMon, doFight, haltedUntil) = (null, null, false, 0);
    }

    IEnumerable<Wait> FightActionWithMon(WorldMonArymyUnit strangers)
    {
        var decidesAt = Now + DecidesWithin;
        yield return Until(() => doFight || Now >= decidesAt);
        doFight = true;
        battleTip?.DoDestroy();
        battleTip = null;
        if (strangers.Exists()) strangers.GetOutputDic(); // settled while all of them still carry it
        ShowFight(strangers);
        learnt = 0;
        yield return ToEnd(Shoot(strangers));
        for (var i = 0; i < ArmyBattle.Rounds && !IsDecided(strangers); i++)
        {
            MyTool.HearAt(nameof(VFX.fx_fightInWildField), Position);
            yield return Seconds(.7f);
            if (!strangers.Exists()) break;
            var round = Sides(strangers);
            round.Round();
            learnt += Settle(round, strangers);
        }
        yield return Seconds(1);
        End(strangers);
    }

    /// <summary>Before they meet, whoever has guns and bows uses them.</summary>
    IEnumerable<Wait> Shoot(WorldMonArymyUnit strangers)
    {
        if (Sides(strangers) is { ArmyShoots: false, MonstersShoot: false }) yield break;
        yield return Seconds(2);
        if (strangers.Exists() && Sides(strangers) is { ArmyShoots: true } ours)
        {
            Tell(Text("远程部队攻击怪物军团！") + Count("消灭怪物数量x", ours.Shoot()));
            learnt += Settle(ours, strangers);
            yield return Seconds(1);
        }
        if (strangers.Exists() && Sides(strangers) is { MonstersShoot: true } theirs)
        {
            World.SentInfoTip(Text("远程怪物攻击") + NameOnMap + Count("损失士兵x", theirs.BeShotAt()));
            Settle(theirs, strangers);
        }
        yield return Seconds(2);

        static string Count(string key, int num) => num > 0 ? Text(key) + num : "";
    }

    /// <summary>Smoke and flashes between the two, as long as they fight.</summary>
    void ShowFight(WorldMonArymyUnit? strangers)
    {
        Struck = strangers;
        fight.Active = IsStriking;
        // So high that the eye finds it over them.
        if (strangers.Exists()) fight.Position = (strangers.Position - Position) / 2 + new Vector3(0, 9, -5.8f);
    }

    /// <summary>
    /// As they stand now: others may be fighting the same enemy, and an airship may take soldiers away. Nobody waits between
    /// this and <see cref="Settle"/>.
    /// </summary>
    ArmyBattle Sides(WorldMonArymyUnit strangers) => new(data.GetSoldierDic(), strangers.data.GetMonDic(), strangers.data.lv);

    bool IsDecided(WorldMonArymyUnit strangers) => !strangers.Exists() || data.GetActorNum() == 0 || strangers.data.GetActorNum() == 0;

    /// <summary>Both numbers on the map fall while they fight, and are saved like that.</summary>
    int Settle(ArmyBattle figures, WorldMonArymyUnit strangers)
    {
        var (ours, theirs) = (data.GetActorNum(), strangers.data.GetActorNum());
        data.SetSoldierList(figures.Soldiers);
        strangers.data.SetMonDic(figures.Monsters);
        MapLoss.Show(fight.WorldPosition, ours - data.GetActorNum(), side: -1);
        MapLoss.Show(fight.WorldPosition, theirs - strangers.data.GetActorNum(), side: 1);
        Init(data);
        strangers.Init(strangers.data);
        return figures.Exp;
    }

    void End(WorldMonArymyUnit strangers)
    {
        doFight = false;
        ShowFight(null);
        data.exp += learnt;
        if (data.GetActorNum() == 0)
        {
            if (strangers.Exists() && strangers.data.GetActorNum() == 0) strangers.DoDestroy();
            Tell(Text("战败，军团被歼灭!"));
            World.DelOneArmy(this);
        }
        else if (!strangers.Exists()) meetMon = null;
        else if (strangers.data.GetActorNum() > 0)
        {
            Tell(Text("map_undecided"));
            ShowOrHideMood(true);
        }
        else
        {
            meetMon = null;
            TakeLoot(strangers.GetOutputDic());
            strangers.DoDestroy();
        }
    }

    void TakeLoot(Dictionary<int, int> loot)
    {
        Tell(loot.Count == 0 ? Text("map_won") : $"{Text("遭遇战胜利,收获")}{Text("：")}{FromHome.Words(loot)}");
        foreach (var (id, num) in loot) AddOrSubResObj(id, num);
    }
}
