namespace Lamplight.Game.Rogues;

/// <summary>The unpaid have formed a committee. Here the player sees what they want, and what either answer leads to.</summary>
public sealed class CommitteeWin : PanelBase<CommitteeWin>
{
    public Grid rows = null!;
    public TemperLine temper = null!;
    public Label owed = null!, extra = null!;
    public Button payBut = null!, refuseBut = null!;

    public void Show(Client speaker, Committee committee)
    {
        payBut.Click = () => Answer(speaker, true);
        refuseBut.Click = () => Answer(speaker, false);
        Show(committee.protestActorList, committee.data.hateV, committee.Demand);
    }

    void Answer(Client speaker, bool isAgree)
    {
        OnExit();
        speaker.OnResPonseEvent(isAgree);
    }

    /// <param name="demand">What they ask for: their wages, and more the angrier they are.</param>
    void Show(List<ActorData> protestActorList, int hateV, int demand)
    {
        rows.Fill(protestActorList, (CreditorCard card, ActorData creditor) => card.Show(creditor));
        temper.Show(hateV);
        owed.text = MyTool.GetNumMathStr(demand, 1);
        extra.text = string.Format(Text("committee_extra"), MyTool.GetNumMathStr(protestActorList.Sum(creditor => creditor.weekSalary), 1), hateV);
        // A part of it is better than nothing.
        var isShort = GameInfo.InstanceOrNull is { curCoinNum: > 0 } game && game.curCoinNum < demand;
        var price = Price.Coins(isShort ? 0 : demand);
        (payBut.Enabled, payBut.Why) = (price.CanPay, price.WhyInShort);
        payBut.text = isShort ? string.Format(Text("committee_pay_part"), MyTool.GetNumMathStr(GameInfo.Instance.curCoinNum, 1)) : Text("committee_pay");
        FlashData();
    }
}
