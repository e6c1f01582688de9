namespace Lamplight.Game.Rogues;

/// <summary>The unpaid have formed a committee. Here the player sees what they want, and what either answer leads to.</summary>
public sealed partial class CommitteeWin : PanelBase<CommitteeWin>
{
    public Grid rows = null!;
    public TemperLine temper = null!;
    public Label owed = null!, extra = null!;
    public Button payBut = null!, refuseBut = null!;

    /// <param name="demand">What they ask for: their wages, and more the angrier they are.</param>
    public void Show(List<ActorData> protestActorList, int hateV, int demand)
    {
        rows.Fill(protestActorList, (CreditorCard card, ActorData creditor) => card.Show(creditor));
        temper.Show(hateV);
        owed.text = MyTool.GetNumMathStr(demand, 1);
        extra.text = string.Format(Text("committee_extra"), MyTool.GetNumMathStr(protestActorList.Sum(creditor => creditor.weekSalary), 1), hateV);
        var price = Price.Coins(demand);
        (payBut.Enabled, payBut.Why) = (price.CanPay, price.WhyInShort);
        FlashData();
    }
}
