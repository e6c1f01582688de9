namespace Lamplight.Game.Gate;

/// <summary>Guests for a room of the Ember.</summary>
public sealed class RocketGuests : Visit
{
    const int Tribes = 4;

    public RocketPart part = null!;
    public int count;

    /// <summary>Calls them by radio, for everybody to hear.</summary>
    public static void AskLotsClientToRocketByRadio(RocketPart rocketPart, int createNum)
    {
        AskClientToRocketByRadio(rocketPart, createNum);
        Customers.Instance.ShowCall();
    }

    public static void AskClientToRocketByRadio(RocketPart rocketPart, int createNum) =>
        Begin<RocketGuests>(guests => (guests.part, guests.count) = (rocketPart, createNum));

    protected override IEnumerable<Wait> Come()
    {
        for (var i = 0; i < count; i++)
        {
            if (Visitors.CreateCustomer(Chance.Range(0, Tribes - 1), "rockClient") is not { } guest) continue;
            guest.rocketPart = part;
            guest.GoRocket();
            guest.curOrder ??= new OrderData();
            guest.SetMaxSpeed(Chance.Range(5f, 6));
        }
        yield break;
    }

    /// <summary>What a guest pays is seen; it goes to the purse at once, or stays in a till.</summary>
    public static void Pay(Client guest, int coins, bool isPaidNow)
    {
        if (isPaidNow) Game.Earn(coins, guest);
        else MainUIPanel.InstanceOrNull?.GetCoinAction(coins, guest.Position);
        guest.ShowRising($"+{coins}", Tones.Amber, "coin");
    }

    public static void SendHome(Client guest, float speed, Mood mood)
    {
        guest.rocketPart = null;
        guest.TransState(ActionState.leave, true);
        guest.SetMaxSpeed(speed);
        guest.ShowMood(mood);
    }
}
