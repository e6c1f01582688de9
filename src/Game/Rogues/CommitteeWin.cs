namespace Lamplight.Game.Rogues;

/// <summary>The unpaid have formed a committee. Here the player sees what they want, and what either answer leads to.</summary>
public sealed class CommitteeWin : DemandWin<CommitteeWin>
{
    public Grid rows = null!;
    public TemperLine temper = null!;
    public Label owed = null!, extra = null!, refused = null!;
    public Button drivedBut = null!; // for whoever has a main gun and rounds

    public void Show(Client speaker, Committee committee)
    {
        // They demand their wages, and more the angrier they are.
        var (creditors, hateV, demand, coins) = (committee.protestActorList, committee.data.hateV, committee.Demand, GameInfo.Instance.curCoinNum);
        rows.Fill(creditors, (CreditorCard card, ActorData creditor) => card.Show(creditor));
        var fights = committee.FightsAfterNo(speaker.eventData!.actorData!);
        temper.Show(hateV, fights);
        refused.key = fights ? "committee_if_refused_now" : "committee_if_refused";
        owed.text = Short(demand);
        var wages = committee.GetAllWages();
        extra.text = demand > wages ? string.Format(Text("committee_extra"), Short(wages), 100 * (demand - wages) / wages) : Text("committee_wages");
        // A part of it is better than nothing.
        var isShort = coins > 0 && coins < demand;
        payBut.text = isShort ? string.Format(Text("committee_pay_part"), Short(coins)) : Text("committee_pay");
        drivedBut.Object.Active = GameInfo.Instance.battery?.fire.WhyNotDriveOff() == "";
        drivedBut.text = string.Format(Text("committee_drive_off"), FireControl.DriveOffRounds);
        drivedBut.Click = () =>
        {
            OnExit();
            Visit.SendAway(speaker);
        };
        Open(speaker, "committee_speech", Price.Coins(isShort ? 0 : demand));
    }
}
