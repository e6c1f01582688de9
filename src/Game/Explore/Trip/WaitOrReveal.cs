namespace Lamplight.Game.Explore;

/// <summary>What a party can do besides walking on: wait where it hides, see the whole field for pure water, or turn back.</summary>
public sealed class WaitOrReveal : Script
{
    const int WholeField = 5; // pure water

    public Button stayBut = null!, atOnceBut = null!, backBut = null!;

    IExploreField? land;

    /// <summary>The price of what still lies under fog.</summary>
    public int DiamondNum => land?.GetUnActiveRate() is > 0 and var hidden ? Math.Max(1, (int)(hidden * WholeField)) : 0;

    public void FlashData(IExploreField land, bool canStay)
    {
        this.land = land;
        (stayBut.Active, atOnceBut.Active) = (canStay, DiamondNum > 0);
    }

    protected override void Awake()
    {
        stayBut.Click = () => land?.OnStayOneStep();
        atOnceBut.Text = () => string.Format(Text("field_reveal"), DiamondNum);
        (atOnceBut.Enabled, atOnceBut.Why) = (() => Price.Water(DiamondNum).CanPay(), () => Text(Notices.lackDiamond));
        atOnceBut.Click = OnAtOnce;
        backBut.Enabled = () => land?.CanWalk == true;
        backBut.Click = () => WarringPanel.Instance.warringWin.FlashData(Text(land!.HasFinds ? "journey_ask_back" : "journey_ask_back_empty"),
            () => land.CancelAddStep());
    }

    public void OnAtOnce()
    {
        var price = Price.Water(DiamondNum);
        if (DiamondNum < 1 || !price.Ask()) return;
        price.Pay();
        land!.ShowAll();
        atOnceBut.Active = false;
    }
}
