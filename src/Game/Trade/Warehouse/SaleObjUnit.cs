/*
 * Shows what lies on one shelf of the sales warehouse, or addIcon when it is empty.
 * WarehousePanelB sets index and calls FlashData with an id, or -1 to clear it; the remove button
 * sends index back to that panel.
 */
namespace Lamplight.Game.Trade;

/// <summary>One shelf from which customers buy.</summary>
public sealed class SaleObjUnit : Script
{
    public int index;
    public int id = -1;
    public SceneObject addIcon = null!, objG = null!;
    public Sprite objIcon = null!;
    public Label objName = null!, objNum = null!, price = null!;
    public Button subBut = null!;

    public bool HasItem => id > 0;

    protected override void Awake()
    {
        // The number is read from the stock through this function, while name and price change
        // only with FlashData.
        objNum.Text = () => HasItem ? Short(GameInfo.Instance.GetObjStoredNum(id)) : "";
        subBut.Click = OnSub;
    }

    public void FlashData(int id)
    {
        this.id = id;
        (objG.Active, addIcon.Active) = (HasItem, !HasItem);
        if (!HasItem) return;
        objIcon.sprite = id.ToString();
        (objName.text, objName.colour) = (Text(objIcon.sprite), Things.ToneOf(id));
        price.text = MarketSystem.GetObjCurPrice(id).ToString();
    }

    public void OnSub() => WarehousePanelB.Instance.OnCacelSale(index);
}
