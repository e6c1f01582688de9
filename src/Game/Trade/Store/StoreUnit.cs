/*
 * Shows one shop offer on a card and hands a purchase back to whoever filled it. FlashData writes
 * texts and icons once, while the button reads its state through functions over the same offer
 * object, so a changed limitNum reaches them without a new fill.
 */
namespace Lamplight.Game.Trade;

/// <summary>One offer of the shop.</summary>
public sealed class StoreUnit : Script
{
    public int id;
    public Label title = null!, content = null!, price = null!;
    public Label? num, limitNum;
    public Sprite storeIcon = null!, coinIcon = null!;
    public Button buyBut = null!;
    /// <summary>What lies in a box.</summary>
    public Grid? inside;

    public void FlashData(StoreData data, Action<StoreData> buy)
    {
        id = data.ID;
        (title.text, content.text, price.text) = (Text("store_" + data.ID), Text("storeContent_" + data.ID), data.diamond.ToString());
        (storeIcon.sprite, coinIcon.sprite) = ("store_" + data.itemID, "diamond");
        num?.text = "x" + Short(data.num);
        // Only offers with a daily limit show a count. The text is fixed here, so StorePanel fills
        // its cards again after such a sale.
        limitNum?.text = data.defLimitNum > 0 ? $"{Text("store_left_today")} {data.limitNum}" : "";
        inside?.Fill(data.GetOutputDic(), (SceneObject cell, KeyValuePair<int, int> thing) =>
        {
            cell.Find("icon")!.Get<Sprite>()!.sprite = thing.Key.ToString();
            cell.Find("num")!.Get<Label>()!.text = "x" + thing.Value;
        });
        buyBut.Click = () => buy(data);
        buyBut.Enabled = () => !data.IsSoldOut && Price.Water(data.diamond).CanPay();
        buyBut.Why = () => data.IsSoldOut ? Text("store_sold_out") : Price.Water(data.diamond).WhyInShort();
        buyBut.Lead = () => !data.IsSoldOut && Price.Water(data.diamond).LeadToLacking();
    }
}
