namespace Lamplight.Game.Explore;

/// <summary>What has just happened to a party, what it would cost, and what to answer. It never covers the cell that the party stands on.</summary>
public sealed class ExploreInfoShowPanel : Manager<ExploreInfoShowPanel>
{
    static readonly Vector2 Above = new(0, 440), Below = new(0, -500), AboveInWide = new(30, 312), BelowInWide = new(30, -312);

    public Widget view = null!, box = null!;
    public Sprite actorIcon = null!, objIcon = null!;
    public Label title = null!, infoContent = null!, objType = null!, objNumLabel = null!;
    public SceneObject price = null!;
    public Button agreeBut = null!, refuseBut = null!, discretionBut = null!, close = null!;
    public Marks HPList = null!;

    public ExploretionForMap? exploretion;

    ExploreEventData Event => exploretion!.Event;

    protected override void Awake()
    {
        view.Active = false;
        (agreeBut.Click, refuseBut.Click, discretionBut.Click, close.Click) = (() => OnFeedBack(1), () => OnFeedBack(0), () => OnFeedBack(3), OnExit);
        agreeBut.Enabled = () => exploretion?.WhyNot == null;
        agreeBut.Why = () => Text(exploretion!.WhyNot!);
    }

    /// <param name="isFarDown">The party stands where the box usually lies.</param>
    public void FlashData(ExploretionForMap party, bool isFarDown = false)
    {
        exploretion = party;
        var (above, below) = Stage.Screen.Breadth >= 1 ? (AboveInWide, BelowInWide) : (Above, Below);
        box.At = isFarDown ? above : below;
        (title.text, infoContent.text) = (Text($"exploreEvent_{(int)Event.type}"), Text(Event.contentA));
        actorIcon.sprite = Event.meetActor > 0 ? $"actor/{Event.meetActor}" : $"actor/{party.data.actorDataList.FirstOrDefault()?.ID}";
        foreach (var answer in (Button[])[agreeBut, refuseBut, discretionBut]) answer.Active = Event.NeedsAnswer;
        close.Active = !Event.NeedsAnswer;
        (refuseBut.text, refuseBut.icon, refuseBut.style) =
            (Text(Event.playerRefuse), Event.IsRobbery ? "battle" : "", Event.IsRobbery ? "button.red" : "button");
        var cost = party.Cost;
        (agreeBut.text, agreeBut.icon) = (cost > 0 ? $"{Text(Event.playerAgree)} {cost:N0}" : Text(Event.playerAgree), cost > 0 ? "coin" : "");
        discretionBut.Tip = () => party.OwnWay;
        agreeBut.Tip = () => party.IsShort ? Text(WithTooLightAPurse) : "";
        ShowWhatItIsAbout(cost);
        ShowDanger(0);
        view.Active = true;
    }

    /// <summary>What a yes means then. Others take what there is.</summary>
    string WithTooLightAPurse => Event.type switch
    {
        exploreEventType.rob => "journey_pays_in_goods",
        exploreEventType.pepleRob or exploreEventType.pepleAskforHelp => "journey_pays_at_home",
        _ => "",
    };

    /// <summary>The thing that is offered, asked for or taken. What lies in a ruin stays a surprise.</summary>
    void ShowWhatItIsAbout(int cost)
    {
        var coin = IconOf(Ids.coinID);
        var (words, icon, num) = Event.type switch
        {
            exploreEventType.expedition => ("journey_hidden", "", "?"),
            exploreEventType.box => ("step", "boots", "+" + ExploretionForMap.StepsInBox),
            exploreEventType.rob => (Event.IsToll ? "toll" : "protectionFee", coin, cost.ToString("N0")),
            exploreEventType.robAFExplore when exploretion!.HasWhatTheyWant =>
                ("journey_want", IconOf(Event.befEffectEvent!.objId), "x" + Event.befEffectEvent.objNum),
            exploreEventType.scatteredDeal => ("obj", IconOf(Event.objId), "x" + exploretion!.OddGoods),
            _ when cost > 0 => ("journey_want", coin, cost.ToString("N0")),
            exploreEventType.game => ("field_stake", coin, GameInfo.Instance.GetMiniGameCapital().ToString("N0")),
            exploreEventType.lost => ("coin", IconOf(Event.objId), "-" + Event.objNum),
            _ when Event is { objId: not -1, objNum: > 0 } => (Event.objId == Ids.coinID ? "coin" : "obj", IconOf(Event.objId), "x" + Event.objNum),
            _ => ("", "", ""),
        };
        var what = string.Join(" · ", new[] { Text(words), Odds, Goodwill }.Where(part => part.Length > 0));
        price.Active = what.Length > 0;
        (objType.text, objNumLabel.text) = (what, num);
        objIcon.sprite = icon;
        objNumLabel.colour = exploretion!.IsShort ? Tones.Bad : Tones.Text;
    }

    static string IconOf(int id) => Math.Abs(id).ToString();

    /// <summary>So much more their people think of us after a yes, and so much less after a no.</summary>
    string Goodwill => exploretion!.Goodwill is > 0 and var change ? string.Format(Text("field_odds_goodwill"), change) : "";

    /// <summary>What else an answer may bring: nobody shall learn that afterwards.</summary>
    string Odds => Event.type switch
    {
        exploreEventType.beg or exploreEventType.pepleAskforHelp when exploretion!.IsWorthHelping => Text("field_odds_beg"),
        exploreEventType.expedition => Text("field_odds_ruin"),
        exploreEventType.robAFExplore => Text("field_odds_all"),
        exploreEventType.rob or exploreEventType.pepleRob => string.Format(Text("field_odds_fight"), FieldOutcome.FeeOf(Event.type)),
        exploreEventType.assisting => string.Format(Text("field_odds_help"), FieldOutcome.FeeOf(Event.type)),
        _ => "",
    };

    /// <summary>How strong those are who stand in the way, against the party's own marks.</summary>
    public void SetDengerLevel(ExploretionForMap party) => ShowDanger(party.Danger);

    void ShowDanger(int strength)
    {
        HPList.Object.Active = strength > 0;
        HPList.Show(strength);
    }

    public void OnFeedBack(int feedBackType)
    {
        if (!view.Active || exploretion is not { } party) return;
        if (feedBackType == 0 && Event.IsRobbery && party.Danger >= party.totalHP) // their last fight, if it goes wrong
            WarringPanel.Instance.warringWin.FlashData(string.Format(Text("journey_fight"), party.Danger, party.totalHP), () => Answer(party, 0));
        else Answer(party, feedBackType);
    }

    void Answer(ExploretionForMap party, int answer)
    {
        if (!view.Active || exploretion != party) return;
        view.Active = false;
        party.OnGetReceiveMes(answer);
    }

    /// <summary>Read. What needs no answer has its effect now.</summary>
    public void OnExit()
    {
        if (!view.Active || Event.NeedsAnswer) return;
        view.Active = false;
        exploretion!.DoNoInteractEvent();
        exploretion.GoOnExplore();
    }
}
