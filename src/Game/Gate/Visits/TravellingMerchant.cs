namespace Lamplight.Game.Gate;

/// <summary>
/// A man with a cart, a donkey, two helpers and a little of everything. In the fog he may miss the bunker. What lies on his cart
/// stays the same until he goes, also when the game is left meanwhile.
/// </summary>
public sealed class TravellingMerchant : GateVisit
{
    const int Merchant = Ids.busnessManID, Helper = Ids.littleBusnessManId, Helpers = 2;
    const int MostDropped = 3, WorthDropping = 4;
    const float Falls = .3f; // how likely a thing comes off the cart

    Client? merchant;
    SceneObject? stall;

    public MerchantOffer Offer { get; private set; } = new();

    public override int CurType => (int)infoType.askForSale;

    public override InfoTipData Announce(RandomEvent coming) =>
        TopTip("云游商人降至", "在世界中，周期性在四处零流动的商人，通过售卖各类物资生存。", "businessman", coming.delayTime + 5);

    /// <summary>What he has sold and bought is sold and bought.</summary>
    public void Remember() => coming!.words = Offer.Write();

    protected override EventData? Wish()
    {
        var known = MerchantOffer.Read(coming!.words); // he was here before the game was loaded, and knows the way
        if (known == null && HomeWeatherManager.Current == Disaster.inFog && Chance.Roll(.5f))
        {
            InfoTipManager.Tell(Text("商人五天迷路，无法到达！"), infoTipType.warning);
            return null;
        }
        (coming.actorId, coming.actorName) = (Merchant, MyTool.GetRandomName(Merchant));
        if (known != null) Offer = known;
        else
        {
            Offer = MerchantOffer.Make(Chance);
            if (Tribe.AreKnown && Chance.Roll(.3f)) coming.tribe = TribeSystem.InstanceOrNull?.GetTibeByTribeId(-1);
            Remember();
        }
        var wish = new EventData(coming) { type = infoType.dealEvent };
        wish.InitContentByType();
        return wish;
    }

    protected override void BringAlong(Client visitor)
    {
        (merchant, visitor.visit) = (visitor, this);
        Stage.Widgets.PlaySound("donkey");
        for (var i = 0; i < Helpers; i++) Follow(visitor, Helper, 2.5f, 3.2f);
    }

    protected override void Update()
    {
        var isOpen = merchant.Exists() && merchant.actionState == ActionState.waitForEvent;
        if (isOpen && !stall.Exists()) Unpack();
        else if (!isOpen) Pack();
    }

    void Unpack()
    {
        if (Stage.Resources.Make("Prefabs/World/MerchantStall", Object) is not { } made) return;
        stall = made;
        (made.WorldPosition, made.Scale) = (new Vector3(merchant!.Position.X, ActorBase.Surface, 0), default);
        made.ScaleTo(1, .4f).Ease(Ease.OutBack);
    }

    void Pack()
    {
        if (!stall.Exists()) return;
        stall.ScaleTo(0, .3f);
        stall.Destroy(after: .3f);
        stall = null;
    }

    /// <summary>The turret points at him. He runs, his people run, and some of the goods stay on the road.</summary>
    public void BeRobbed()
    {
        if (!merchant.Exists()) return;
        var (victim, people) = (merchant, merchant.tribe);
        var dropped = Offer.sells.Where(lot => lot.num >= WorthDropping && Chance.Roll(Falls)).ToList();
        Chance.Shuffle(dropped);
        Visitors.Run(Drop([.. dropped.Take(MostDropped)], victim.Position));
        DriveOff(victim);
        people?.BusnessmanBeRobedByPlayer();
        RandomSystem.Instance.gangsList[0].RobBusinessBattle(victim.data.actorName);
    }

    IEnumerable<Wait> Drop(List<MerchantOffer.Lot> lots, Vector3 place)
    {
        foreach (var lot in lots)
        {
            var fifth = lot.num / 5;
            var num = fifth > 3 ? Chance.Range(3, fifth - 1) : Chance.Range(1, Math.Max(1, fifth));
            Home.ShowFlyGetedMat(lot.id, num, place + Vector3.UnitY, false);
            Game.AddObjToWareHouse(lot.id, num, true);
            Stage.Messages.Send(Notices.showGetObjTip, lot.id, num);
            yield return Seconds(.3f);
        }
    }
}
