namespace Lamplight.Game.Tribes;

/// <summary>Beside a visitor's wish: whose friend they are, and what a yes and a no will do to the friendship.</summary>
public sealed class TribeEffect : Script
{
    public TribeTopShow badge = null!;
    public Label yes = null!, no = null!, arms = null!;

    public void FlashData(EventData wish)
    {
        Object.Active = wish is { tribe: not null, agreement: not { coinNum: > 0 } } && Tribe.AreKnown;
        if (!Object.Active || wish.tribe is not { } tribe) return;
        var isOfficer = Tribe.IsOfficer(wish.actorId);
        badge.InitByTribeId(tribe.ID);
        (yes.text, no.text) = ($"+{tribe.GetFrinedNessChengeV(true, isOfficer)}", tribe.GetFrinedNessChengeV(false, isOfficer).ToString());
        arms.Object.Active = wish.type is infoType.askForBuy or infoType.askForSale;
    }
}
