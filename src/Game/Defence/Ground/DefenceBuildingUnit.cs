/*
 * Builds one barrier per tap: the button is enabled only while the price can be paid, and
 * otherwise says why and leads to what is lacking. FlashData must set the kind first, because the
 * price is worked out from it at each asking.
 */
namespace Lamplight.Game.Defence;

/// <summary>A card to build a barrier: how much it stands, what it is made of, how many there are.</summary>
public sealed class DefenceBuildingUnit : Script
{
    public Sprite objIcon = null!;
    public Label objName = null!, objNum = null!, objHp = null!;
    public PriceRow price = null!;
    public Button buildingBut = null!;

    public int objId;

    Price Cost => Price.Of(GameInfo.Instance.itemDefData[objId].GetMatDic());

    protected override void Awake()
    {
        buildingBut.Click = OnBuildUnit;
        buildingBut.Enabled = () => Cost.CanPay();
        buildingBut.Why = () => Cost.WhyInShort();
        buildingBut.Lead = () => Cost.LeadToLacking();
    }

    public void FlashData(int objId)
    {
        this.objId = objId;
        (objIcon.sprite, objName.key) = (objId.ToString(), objId.ToString());
        objNum.text = "x" + GameInfo.Instance.GetObjStoredNum(objId);
        objHp.text = GameInfo.Instance.itemDefData[objId].GetDefCycle().ToString("0");
        price.Show(Cost);
    }

    public void OnBuildUnit()
    {
        // A refusal ends it here, before anything is paid or stored.
        if (!Cost.Ask()) return;
        Cost.Pay();
        GameInfo.Instance.AddObjToWareHouse(objId, 1, true);
        Barriers.TakePlace(objId);
        Notices.ShowLine("构建成功");
        // Redraws the card, as the stock has just grown by one.
        FlashData(objId);
    }
}
