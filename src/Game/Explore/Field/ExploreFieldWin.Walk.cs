namespace Lamplight.Game.Explore;

// One step after another: walk, see who is there, deal with it, and then the others have their turn.
public sealed partial class ExploreFieldWin
{
    const float Sight = 2.45f, StepSeconds = .35f, DigSeconds = .9f, RobbersSeconds = .3f, RemembersTap = .7f;
    const int LowRows = FieldGround.Rows / 2; // they lie where the box with the question usually is

    static readonly (Key Key, Key Letter, int X, int Y)[] Keys =
    [
        (Key.Left, Key.A, -1, 0), (Key.Right, Key.D, 1, 0), (Key.Up, Key.W, 0, 1), (Key.Down, Key.S, 0, -1),
    ];

    public int hasMoveStep;
    bool isBusy; // a step isn't over yet
    (Vector2 Way, float Since)? next;
    Routine? course;

    public bool CanWalk =>
        IsOut && !isBusy && curExploreUnit.totalHP > 0 && !DialogPanel.SomebodyTalks && WarringPanel.InstanceOrNull?.warringWin.IsOpen != true;

    /// <summary>A tap leads one cell towards it; the arrows do the same. One that comes while the party still walks is the next step.</summary>
    void TakeSteps()
    {
        if (land == null) return;
        if (Stage.Input.WorldTap is { } tap && land.CellAt(tap) is { } to && Directions.Towards(to - new Vector2(here.x, here.y)) is { } way)
            next = (way, Now);
        foreach (var (key, letter, x, y) in Keys)
            if ((Stage.Input.WentDown(key) || Stage.Input.WentDown(letter)) && !IsCovered) next = (new Vector2(x, y), Now);
        if (next is not var (wanted, since) || !CanWalk) return;
        next = null;
        if (Now - since < RemembersTap) OnClick((int)wanted.X, (int)wanted.Y);
    }

    /// <summary>Something lies over the middle of the field, such as the question whether to leave the game.</summary>
    bool IsCovered => Stage.Widgets.At(Vector2.Zero) != null;

    /// <summary>Moves the party by one cell, along a row or a column.</summary>
    public void OnClick(int x, int y)
    {
        if (!CanWalk || ground.At(here.x + x, here.y + y) is not { } target) return;
        if (target.IsRock) Notices.ShowLine("障碍物，不能移动");
        else course = Run(StepOnto(target));
    }

    public bool CanStay => CanWalk && stepNum > 0 && !curExploreUnit.isShow;

    /// <summary>Whoever hides lets the others pass.</summary>
    public void OnStayOneStep()
    {
        if (CanStay) course = Run(StepOnto(here));
    }

    IEnumerable<Wait> StepOnto(ExploreFieldUnit cell)
    {
        isBusy = true;
        curExploreUnit.ShowDir(here.WayTo(cell));
        here = cell;
        LookRound();
        yield return Seconds(StepSeconds);
        if (cell.isExit)
        {
            Leave(touchExit: true);
            yield break;
        }
        if (stepNum < 1)
        {
            LackStepWin.Instance.FlashData(this);
            yield return Until(() => stepNum > 0);
        }
        StepNum--;
        Record.AddHpByMove();
        var (met, wereRobbers) = (cell.type, cell.IsRobber);
        var hasAnswered = ExploretionMeetOneUnit(cell);
        yield return Until(() => curMetUnit == null && !DialogPanel.SomebodyTalks);
        if (met == exploreEventType.outputObj) yield return Seconds(DigSeconds);
        // Whoever has just talked to robbers or crept through a ruin gets a moment's rest.
        var isQuiet = hasAnswered && (met == exploreEventType.expedition || wereRobbers);
        if (hasMoveStep++ > 0 && !isQuiet)
            yield return ToEnd(MoveOtherEventUnit());
        isBusy = false;
    }

    /// <summary>What the party finds in a cell. True if somebody waits for an answer.</summary>
    public bool ExploretionMeetOneUnit(ExploreFieldUnit unit)
    {
        curExploreUnit.SetShowOrHide(unit.type != exploreEventType.hideArea);
        if (unit.eventData is not { } met || GameTestManager.InstanceOrNull is { cancelExploerEvent: true }) return false;
        switch (met.type)
        {
            case exploreEventType.hideArea: return false;
            case exploreEventType.outputObj:
                Gather(unit, met);
                return false;
            case exploreEventType.plots:
                curMetUnit = unit;
                Run(HearStory(Game.plotsDefData[met.objId]));
                return false;
        }
        if (unit.IsRobber && !unit.findSomthing && !Directions.IsFaceToFace(unit.dir, curExploreUnit.dir))
        {
            ExploretionAttackRobUnit(unit);
            return false;
        }
        Ask(unit);
        return true;
    }

    void Ask(ExploreFieldUnit unit)
    {
        (curMetUnit, curExploreUnit.curEventData) = (unit, unit.eventData);
        unit.eventData!.date = Clock.Calendar;
        ExploreInfoShowPanel.Instance.FlashData(curExploreUnit, isFarDown: unit.y < LowRows);
        if (unit.IsRobber) ExploreInfoShowPanel.Instance.SetDengerLevel(curExploreUnit);
    }

    void Gather(ExploreFieldUnit unit, ExploreEventData deposit)
    {
        Take(deposit.objId, FieldDeposits.Pieces(deposit.objId, curExploreUnit.GatherMatNum(deposit.objId, deposit.objNum)));
        land?.Play(VFX.fx_gatherPlant, unit);
        unit.Clean();
        ActiveRobAFGather();
    }

    /// <summary>Found, and everybody sees what.</summary>
    void Take(int id, int num)
    {
        Record.GetObj(id, num);
        MyTool.SetAudio(Audio.gatherMine);
        if (Stage.Resources.Make("Hud/CreatedMatShow", partyMark.Object)?.Get<CreatedMatShow>() is not { } found) return;
        (found.uiUnitT, found.speed) = (partyMark.Object, 30);
        found.FlashData(id, num);
    }

    IEnumerable<Wait> HearStory(PlotsData plots)
    {
        RocketManager.InstanceOrNull?.resourceCenter?.ActiveOnePlots(plots);
        DialogSystem.Instance.ShowPlots(plots, settleOnTheWay: curExploreUnit.Settle);
        yield return Until(() => !DialogPanel.SomebodyTalks);
        BackToWin(null, true);
    }

    /// <summary>Robbers who look elsewhere are no match, however many they are.</summary>
    void ExploretionAttackRobUnit(ExploreFieldUnit robUnit)
    {
        Deeds.Tell(Deed.Sneaked);
        land?.Play(VFX.fx_fightInWildField, robUnit);
        Notices.ShowLine("field_sneak");
        robUnit.Clean();
        LootRobbers();
    }

    /// <summary>What they have taken from others.</summary>
    void LootRobbers()
    {
        var known = Record.curMap.Materials.ToList();
        if (known.Count > 0 && Chance.Pick(known) is var material) Take(material, FieldDeposits.Pieces(material, Chance.Range(35, 59)));
        else Take(Chance.Pick([.. Game.specalMatList.Take(3)]), Chance.Range(5, 9));
    }

    public int MetStrength => curMetUnit?.totalHP ?? 1;

    /// <summary>What was met has been dealt with, whichever way.</summary>
    public void BackToWin(ExploreEventData? eventData, bool isAgree)
    {
        if (curMetUnit == null) return;
        // What somebody found or lost without being asked has its last word, too.
        if (eventData is { NeedsAnswer: false, yesResultInfo.Length: > 0 }) Notices.ShowTip(Text(eventData.yesResultInfo));
        curMetUnit.Clean();
        (curMetUnit, curExploreUnit.curEventData) = (null, null);
        ShowCard();
        if (HomeFieldManager.InstanceOrNull is { } home && home.curBgType != Music) home.PlayBgAudioByType(Music);
    }
}
