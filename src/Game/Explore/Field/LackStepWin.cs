namespace Lamplight.Game.Explore;

/// <summary>Nobody can walk any farther: ten more steps for pure water, or home with half of what was found.</summary>
public sealed class LackStepWin : PanelBase<LackStepWin>
{
    public const int Cost = 5, Steps = 10;

    public Button addStepBut = null!, cancalAddStepBut = null!;

    ExploreFieldWin? field;

    protected override void Start()
    {
        addStepBut.Text = () => string.Format(Text("field_more_steps"), Steps, Cost);
        (addStepBut.Enabled, addStepBut.Why) = (() => Price.Water(Cost).CanPay(), () => Text(Notices.lackDiamond));
        (addStepBut.Click, cancalAddStepBut.Click) = (Add, TurnBack);
    }

    public void FlashData(ExploreFieldWin field)
    {
        this.field = field;
        FlashData();
    }

    /// <summary>Somebody has to say how it goes on.</summary>
    public override void CloseWithAll() { }

    void Add()
    {
        field?.AddStepOrHP(Steps, byBox: false);
        OnExit();
    }

    void TurnBack()
    {
        OnExit();
        field?.CancelAddStep();
    }
}
