namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// Somebody walks one field from its entrance, as a sensible player would: towards what is worth it, as long as there are steps for
/// the way out, with a moment's thought before each step and each answer. A bold one fights whom a careful one pays; a greedy one
/// thinks that it will be all right, and a reckless one has never seen anybody whom he wouldn't fight. A sly one goes for robbers who
/// look elsewhere.
/// </summary>
sealed class FieldWalk(Play play, FieldWalk.Manner manner)
{
    public enum Manner { Careful, Bold, Greedy, Reckless, Sly }

    const int Hope = 8, Prey = 14; // steps that a greedy one doesn't have, and what robbers are worth to a sly one

    const float BeforeStep = 1.6f, BeforeAnswer = 6, Patience = 2400;

    /// <summary>What a detour is worth, in steps.</summary>
    static readonly Dictionary<exploreEventType, int> Worth = new()
    {
        [exploreEventType.box] = 12, [exploreEventType.expedition] = 7, [exploreEventType.outputObj] = 4, [exploreEventType.plots] = 5,
        [exploreEventType.scatteredDeal] = 2,
        [exploreEventType.assisting] = 3, [exploreEventType.beg] = 2, [exploreEventType.get] = 4,
        [exploreEventType.random] = 1, [exploreEventType.deal] = 3,
    };

    public string end = "stuck"; // crossed, turned back, lost
    public int steps, fights, won, sneaked, finds, coins;
    public float minutes, left; // left: of the heroes' health
    public string where = "";
    public readonly HashSet<int> met = []; // kinds of enemies
    public readonly List<Fought> fought = [];

    /// <summary>A fight that is over, in a place as dangerous as the map says.</summary>
    /// <param name="Odds">How much health the opponents had for each point of the heroes'.</param>
    public sealed record Fought(bool IsWon, int Danger, float Odds);

    static ExploreFieldWin Field => ExploreFieldWin.Instance;
    static ExploreInfoShowPanel Question => ExploreInfoShowPanel.Instance;

    public FieldWalk Go(int area, int kind = 0, bool isForced = false, int carried = 4000, int level = 3)
    {
        var party = new ExploreData
        {
            index = 2, areaId = area, carrieddMoney = carried, takenCoinNum = carried, curMap = Areas.Instance.Get(area).pepleMapData.Clone(),
        };
        // Whoever leads may know a shorter way, so others go each time.
        var heroes = play.Game.barracks!.heroDataList.ToList();
        play.Stage.Chance.Shuffle(heroes);
        party.actorDataList.AddRange(heroes.Take(3));
        Refresh(party, level);
        play.Game.AddOrSubLuckCoin(30 - play.Game.curLuckyCoin);
        (Field.curFieldType, Field.EnterIsForce) = (kind, isForced);
        ExplorePanel.Instance.SetOut(party);
        return Walk(party);
    }

    /// <summary>From the entrance to the gate of the bunker.</summary>
    public FieldWalk Walk(ExploreData party)
    {
        var (began, carried) = (play.Stage.Clock.Now, party.carrieddMoney);
        for (var deeds = 0; Field.IsOut && play.Stage.Clock.Now - began < Patience && deeds < 20 * Patience; deeds++) Act();
        if (end == "stuck")
            where = $"{Field.curMetUnit?.type} {Field.CanWalk} talks {DialogPanel.SomebodyTalks} box {Question.view.Active} "
                    + $"battle {BattleFieldManager.Instance.IsOpen} steps {Field.stepNum} "
                    + $"raid {HomeBattle.IsOn} day {TimeSystem.Instance.curDay} out {Field.IsOut}";
        minutes = (play.Stage.Clock.Now - began) / 60;
        coins = party.carrieddMoney - carried;
        finds = party.hasedObjDic.Sum(find => find.Value * Math.Max(find.Key < 0 ? 300 : 0, MarketSystem.GetObjCurPrice(Math.Abs(find.Key))));
        play.Run(.5f);
        if (ExploreLineWin.Instance.IsOpen) ExploreLineWin.Instance.OnExit();
        play.Run(.5f);
        return this;
    }

    /// <summary>Heroes were asked for, and are there.</summary>
    public FieldWalk FightForOthers()
    {
        for (var deeds = 0; (SlotSetWin.Instance.IsOpen || BattleFieldManager.Instance.IsOpen) && deeds < Patience; deeds++) Act();
        return this;
    }

    static void Refresh(ExploreData party, int level)
    {
        foreach (var hero in party.actorDataList)
        {
            (hero.level, hero.exp) = (level, 0);
            hero.curHp = hero.GetDefHP();
        }
    }

    /// <summary>One fight and nothing else; whether it was won.</summary>
    public bool Fight(int area, exploreEventType against, int robType, int level, int luck = 30)
    {
        var party = new ExploreData { index = 2, areaId = area, carrieddMoney = 9000, curMap = Areas.Instance.Get(area).pepleMapData.Clone() };
        party.actorDataList.AddRange(play.Game.barracks!.heroDataList.Take(3));
        Refresh(party, level);
        play.Game.AddOrSubLuckCoin(luck - play.Game.curLuckyCoin);
        ExplorePanel.Instance.SetOut(party);
        var walker = Field.curExploreUnit;
        var cell = Field.curMetUnit = Field.ground.At(1, 1)!;
        cell.eventData = walker.curEventData = new FieldMaker(party, 0, false, play.Stage.Chance).Make(against, robType);
        cell.eventData.robType = robType;
        if (against == exploreEventType.deal)
            typeof(ExploretionForMap).GetMethod("OnBattle",
                System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.Invoke(walker, null);
        else walker.OnGetReceiveMes(against == exploreEventType.rob ? 0 : 1);
        while (!BattleFieldManager.Instance.IsOpen) Act();
        var began = play.Stage.Clock.Now;
        Fight();
        minutes = (play.Stage.Clock.Now - began) / 60;
        left = won == 0 ? 0 : party.actorDataList.Sum(hero => MathF.Max(0, hero.curHp)) / party.actorDataList.Sum(hero => hero.GetDefHP());
        play.Run(1);
        if (ExploreFieldWin_AllHeroDie.Instance.IsOpen) // somebody has to fight the next time, too
        {
            play.Game.curdiamond = 1000;
            ExploreFieldWin_AllHeroDie.Instance.saveBut.Click!();
            WarringPanel.Instance.warringWin.OnConfirm();
        }
        if (Field.IsOut) Field.CancelAddStep();
        ExploreLineWin.Instance.OnExit();
        play.Run(.5f);
        return won > 0;
    }

    void Act()
    {
        if (BattleFieldManager.Instance.IsOpen) Fight();
        else if (SlotSetWin.Instance.IsOpen) SlotSetWin.Instance.EnterBattle();
        else if (DialogPanel.SomebodyTalks) After(1.5f, DialogPanel.Instance.OnExit);
        else if (WarringPanel.Instance.warringWin.IsOpen) WarringPanel.Instance.warringWin.OnConfirm();
        else if (Question.view.Active) After(BeforeAnswer, Answer);
        else if (DealPanel.Instance.IsOpen)
            After(BeforeAnswer, manner == Manner.Reckless && DealPanel.Instance.robBut.Enabled!()
                ? DealPanel.Instance.robBut.Click!
                : DealPanel.Instance.OnExit);
        else if (DealCleaningAfRob.Instance.IsOpen) After(BeforeAnswer, DealCleaningAfRob.Instance.OnExit);
        else if (ExploreFieldWin_AllHeroDie.Instance.IsOpen)
        {
            end = "lost";
            play.Run(11);
        }
        else if (LackStepWin.Instance.IsOpen)
        {
            end = "turned back";
            play.Stage.Tap(LackStepWin.Instance.cancalAddStepBut);
        }
        else if (Field.CanWalk) After(BeforeStep, Step);
        else play.Run(.1f, .1f);
    }

    void After(float seconds, Action act)
    {
        play.Run(seconds, .1f);
        act();
    }

    void Answer()
    {
        var party = Field.curExploreUnit;
        var met = party.Event;
        if (!met.NeedsAnswer) Question.OnExit();
        else if (party.WhyNot != null) Question.OnFeedBack(0);
        else if (met.IsRobbery)
            Question.OnFeedBack(manner == Manner.Reckless || manner != Manner.Careful && party.Danger <= 2 && party.totalHP > party.Danger ? 0 : 1);
        else Question.OnFeedBack(met.type is exploreEventType.game ? 0 : met.type is exploreEventType.assisting && manner == Manner.Careful ? 0 : 1);
    }

    int WorthOf(ExploreFieldUnit cell) => cell.IsRobber && manner == Manner.Sly ? Prey : Worth.GetValueOrDefault(cell.type);

    /// <summary>One towards the best that can be seen and still leaves enough steps to get out.</summary>
    void Step()
    {
        if (!Field.CanWalk) return;
        var (ground, here) = (Field.ground, Field.here);
        var toExit = Distances(ground, ground.Exit);
        var fromHere = Distances(ground, here);
        var goal = ground.unitList
            .Where(cell => cell.isActive && cell != here && WorthOf(cell) > 0 && fromHere.ContainsKey(cell)
                && fromHere[cell] + toExit[cell] <= Field.stepNum + (manner == Manner.Greedy ? Hope : 0))
            .OrderByDescending(cell => WorthOf(cell) - fromHere[cell] - toExit[cell] + toExit[here])
            .FirstOrDefault(cell => manner == Manner.Greedy || WorthOf(cell) > fromHere[cell] + toExit[cell] - toExit[here]) ?? ground.Exit;
        var way = Distances(ground, goal);
        var next = ground.Around(here).Where(way.ContainsKey)
            .OrderBy(cell => way[cell] + (cell.IsRobber && manner == Manner.Careful && cell != goal ? 1.5f : 0)).First();
        steps++;
        if (next.isExit) end = "crossed";
        var isGang = next.IsRobber;
        Field.OnClick(next.x - here.x, next.y - here.y);
        play.Run(.5f, .1f);
        if (isGang && !Question.view.Active) sneaked++;
    }

    static Dictionary<ExploreFieldUnit, int> Distances(FieldGround ground, ExploreFieldUnit from)
    {
        Dictionary<ExploreFieldUnit, int> reached = new() { [from] = 0 };
        Queue<ExploreFieldUnit> next = new([from]);
        while (next.TryDequeue(out var cell))
            foreach (var other in ground.Around(cell))
                if (!(other.isActive && other.IsRock) && reached.TryAdd(other, reached[cell] + 1)) next.Enqueue(other);
        return reached;
    }

    void Fight()
    {
        var (field, page) = (BattleFieldManager.Instance, BattlePanel.Instance.battleCleaningWin);
        var odds = HealthOf(field.data!) / field.heroList.Sum(hero => hero.HP);
        fights++;
        for (var looks = 0; !page.view.Active && looks < 4 * Patience; looks++)
        {
            met.UnionWith(field.Enemies.Select(enemy => enemy.data.ID));
            if (play.Game.curLuckyCoin > 0 && BattlePanel.Instance.slot is { isLock: false, IsAtWork: false } machine) machine.spinBut.OnPress(true);
            play.Run(.25f);
            BattlePanel.Instance.slot?.spinBut.OnPress(false);
            if (DialogPanel.SomebodyTalks) DialogPanel.Instance.OnExit();
        }
        if (field.isWin) won++;
        fought.Add(new(field.isWin, field.data!.refMap.diffLevel, odds));
        play.Run(2, .1f);
        page.OnBack();
        play.Run(.1f);
    }

    /// <summary>Of all opponents in all waves.</summary>
    static float HealthOf(BattleMapData map) => map.gridList.SelectMany(wave => wave.monList).Sum(map.HealthOf);
}
