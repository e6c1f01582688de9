namespace Lamplight.Game.Explore;

/// <summary>
/// The field that a party walks under fog: thirty steps, a lamp, and a way out that can be seen from the first moment. Walking,
/// robbers, steps and what answers lead to have files of their own; what one sees of the land is <see cref="FieldLand"/>.
/// </summary>
public sealed partial class ExploreFieldWin : PanelBase<ExploreFieldWin>, IExploreField
{
    const int Music = 1, Kinds = 5;

    public Label stepNumLabel = null!, areaName = null!;
    public Sprite areaIcon = null!;
    public Bar steps = null!;
    public ExploretionUnit card = null!;
    public Widget partyMark = null!; // over their heads
    public WaitOrReveal line = null!;

    // Set before a party steps onto a new field; that uses them up.
    public int curFieldType; // what is going on there: 0 nothing, 1 something was lost, 2 a market, 3 a party, 4 people are in trouble
    public bool EnterIsForce; // the owners didn't say yes

    public FieldGround ground = new();
    public ExploretionForMap curExploreUnit = null!;
    public ExploreFieldUnit here = null!; // where the party stands
    public ExploreFieldUnit? curMetUnit; // whose event is being dealt with

    FieldLand? land;
    FieldMaker maker = null!;
    Every moment = new(.2f);

    static GameInfo Game => GameInfo.Instance;
    ExploreData Record => curExploreUnit.data;

    public bool IsOut => curExploreUnit != null;

    protected override bool KeepsPace => true;

    /// <summary>The journey goes on behind whatever covers it.</summary>
    public override void CloseWithAll() { }

    protected override void Start() => stepNumLabel.Text = () => Math.Max(0, stepNum).ToString();

    public void FlashData(ExploretionForMap party)
    {
        course?.Stop();
        maker = new FieldMaker(party.data, Math.Clamp(curFieldType, 0, Kinds - 1), EnterIsForce, Chance);
        (curFieldType, EnterIsForce) = (0, false);
        (ground, curExploreUnit, curMetUnit, isBusy) = (maker.Make(), party, null, false);
        (stepNum, hasMoveStep, hasWalkStepNum) = (FirstSteps, 0, 0);
        here = ground.Enter;
        land?.Object.Destroy();
        LookRound();
        land = FieldLand.Open(this);
        partyMark.Get<FollowWorld>()!.target = land.party;
        (areaName.text, areaIcon.sprite) = (Text("area_" + party.data.areaId), "area_" + party.data.areaId);
        FlashData();
        ShowCard();
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(Music);
        Deeds.Tell(Deed.SetOut);
        if (party.data.index == 1) Explain(party.data.actorDataList[0]);
    }

    /// <summary>The leader of the very first party has heard how it is done.</summary>
    static void Explain(ActorData leader) =>
        DialogPanel.Instance.FlashData(
            [new(leader, "field_first_steps"), new(leader, "field_first_robbers"), new(leader, "field_first_hiding")], isGuildChat: true);

    protected override void Update()
    {
        if (!IsOut) return;
        var isCovered = BattleFieldManager.InstanceOrNull is { IsOpen: true } || ExploreMiniGamePanel.InstanceOrNull is { IsOpen: true };
        if (view.Active == isCovered) view.Active = !isCovered;
        land?.Object.Active = !isCovered;
        if (!isCovered) TakeSteps();
        if (moment.Due()) ShowCard();
    }

    void ShowCard()
    {
        steps.value = (float)stepNum / FirstSteps;
        card.FlashData(curExploreUnit);
        line.FlashData(this, CanStay);
    }

    /// <summary>What lies round the party comes out of the fog.</summary>
    void LookRound()
    {
        foreach (var cell in ground.Near(here, Sight)) cell.isActive = true;
        here.isActive = true;
    }

    /// <summary>What the map of the whole field still costs depends on it.</summary>
    public float GetUnActiveRate() => (float)ground.unitList.Count(cell => !cell.isActive) / ground.unitList.Count;

    public void ShowAll()
    {
        foreach (var cell in ground.unitList) cell.isActive = true;
    }
}
