/*
 * Sells wares for honour coins, one kind of goods to a tab. The state is the tab, the chosen ware
 * and the number wanted; price and obstacle are worked out from these at each reading. A new tab
 * or ware goes through FlashData, which fills the cards and then calls FlshUnitInfo for the
 * details, while the number buttons need only the latter. A purchase pays, hands over, sets the
 * number back to 1 and draws everything again.
 */
namespace Lamplight.Game.Buildings;

/// <summary>The exchange of the living area: honour coins for ammunition, guns, parts of the rocket and a little help.</summary>
public sealed class LiveDealWin : Script
{
    public List<Toggle> tabList = [];
    public Grid cards = null!;
    public Frame confirmG = null!;
    public Sprite itemObjIcon = null!;
    public Label itemName = null!, itemNum = null!, itemInfo = null!, curNum = null!, payNum = null!, tip = null!;
    public Button subBut = null!, addBut = null!, buyBut = null!;
    /// <summary>
    /// The type is both the index in tabList and the kind that Ware.OfKind takes. The number stays
    /// at 1 or above and returns to 1 with each new tab, choice or purchase.
    /// </summary>
    public int type, curNumV = 1;

    Ware? chosen;

    /// <summary>
    /// Three helping hands at 5 coins come to 15; with nothing chosen the sum is 0.
    /// </summary>
    Price Pay => Price.Of(Ids.honorID, (chosen?.Price ?? 0) * curNumV);
    /// <summary>
    /// What the ware itself objects to comes before a lack of coins. Null also when nothing is
    /// chosen, so it doesn't prove that there is something to buy.
    /// </summary>
    string? Obstacle => chosen is { } ware ? ware.Obstacle() ?? (Pay.CanPay() ? null : "荣誉币不足") : null;

    protected override void Awake()
    {
        for (var i = 0; i < tabList.Count; i++)
        {
            // Each handler needs its own copy: a captured i would have run on to tabList.Count for
            // all of them.
            var kind = i;
            tabList[i].Click = () => OnSetType(kind);
        }
        subBut.Hold = () => OnPress(-1);
        addBut.Hold = () => OnPress(1);
        buyBut.Enabled = () => Obstacle == null;
        buyBut.Why = () => Text(Obstacle ?? "");
        buyBut.Click = OnConfirm;
    }

    /// <summary>
    /// The type stays, so the window comes back on the same tab.
    /// </summary>
    protected override void OnDisable() => (chosen, curNumV) = (null, 1);

    /// <summary>What it shows when it opens next.</summary>
    internal void Choose(int part) => (type, chosen) = (Ware.Parts, Ware.OfKind(Ware.Parts).FirstOrDefault(ware => ware.Id == part));

    void OnSetType(int kind)
    {
        (type, chosen, curNumV) = (kind, null, 1);
        FlashData();
    }

    public void FlashData()
    {
        for (var i = 0; i < tabList.Count; i++) tabList[i].on = i == type;
        var wares = Ware.OfKind(type).ToList();
        // OfKind makes new records each time, so the old choice is found again by its Id. If it
        // has left the list, the first ware takes its place; an empty list leaves null.
        chosen = wares.Find(ware => ware.Id == chosen?.Id) ?? wares.FirstOrDefault();
        cards.Fill(wares, (DealUnit_LiveArea card, Ware ware) =>
        {
            card.Show(ware, ware.Id == chosen?.Id);
            card.Get<Widget>()!.Click = () => OnChoice(ware);
        });
        FlshUnitInfo();
    }

    void OnChoice(Ware ware)
    {
        (chosen, curNumV) = (ware, 1);
        FlashData();
    }

    void FlshUnitInfo()
    {
        (confirmG.Active, tip.Active) = (chosen != null, chosen == null);
        // Seen only while nothing is chosen, though the key is set every time.
        tip.key = Ware.IsShipClear ? "area_all_parts" : "area_no_parts";
        if (chosen is not { } ware) return;
        (itemObjIcon.sprite, itemName.text, itemInfo.text) = (ware.Icon, ware.Name, ware.About);
        itemNum.text = ware.Have();
        (subBut.Active, addBut.Active, curNum.Active) = (ware.ByTheDozen, ware.ByTheDozen, ware.ByTheDozen);
        curNum.text = curNumV.ToString();
        payNum.text = Short(ware.Price * curNumV);
    }

    void OnPress(int step)
    {
        // From 1 a step of -1 gives 0 and is lifted back to 1. There is no upper limit here: too
        // high a number makes Pay unaffordable, and Obstacle then disables the purchase.
        curNumV = Math.Max(1, curNumV + step);
        FlshUnitInfo();
    }

    void OnConfirm()
    {
        if (chosen is not { } ware || Obstacle != null) return;
        // Pay and Take both use curNumV, so it may go back to 1 only after them.
        Pay.Pay();
        ware.Take(curNumV);
        curNumV = 1;
        Notices.ShowLine(Text("兑换成功"));
        FlashData();
    }
}
