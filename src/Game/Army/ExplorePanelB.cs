namespace Lamplight.Game.Army;

/// <summary>What squads can do outside: errands for the bunker, favours for the tribes.</summary>
public sealed class ExplorePanelB : PanelBase<ExplorePanelB>
{
    public Toggle exploreBut = null!, tribeBut = null!;
    public ScrollView scroview = null!;
    public Grid misTypes = null!, tribes = null!;
    public Label activeTribeSc = null!; // nobody knows them yet

    Every second = new(1);
    SceneObject? open; // the card that is unfolded

    protected override void Start()
    {
        exploreBut.Changed = isOn => { if (isOn) ShowPage(); };
        tribeBut.Changed = isOn => { if (isOn) ShowPage(); };
    }

    public override void FlashData()
    {
        ShowPage();
        base.FlashData();
    }

    protected override void Update()
    {
        if (!IsOpen || !second.Due()) return;
        if (HomeBattle.InstanceOrNull is { IsFought: true }) OnExit();
        else Fill();
    }

    /// <summary>The first card lies open, so that there is something to do at once.</summary>
    void ShowPage()
    {
        Fill();
        open = (tribeBut.on ? tribes : misTypes).Cells.FirstOrDefault();
        Fill();
        scroview.Reset();
    }

    void Fill()
    {
        var showsTribes = tribeBut.on;
        (misTypes.Active, tribes.Active, activeTribeSc.Active) = (!showsTribes, showsTribes && Tribe.AreKnown, showsTribes && !Tribe.AreKnown);
        if (!showsTribes) misTypes.Fill([0, 1], (SoldierMisTypeUnit card, int type) => card.FlashData(type, this));
        else if (Tribe.AreKnown) tribes.Fill(TribeSystem.Instance.tribeList, (TribeUnitForWoldUI card, Tribe tribe) => card.FlashData(tribe, this));
        scroview.Get<FitsList>()!.Fit();
    }

    public bool IsUnfolded(Script card) => open == card.Object;

    /// <summary>One card at a time lies open.</summary>
    public void Unfold(Script card)
    {
        open = IsUnfolded(card) ? null : card.Object;
        Fill();
        if (open != null) scroview.Reveal(open);
    }
}
