namespace Lamplight.Game.Rocket;

/// <summary>One kind of goods: how much of it is in the Ember's hold and how much in the bunker. A held button goes on carrying.</summary>
public sealed class SpaceGoodsUnit : Script
{
    const int EachTime = 50;

    public int id;
    public Sprite itemIcon = null!;
    public Label nameLabel = null!, numLabel = null!, stock = null!;
    public Button addBut = null!, subBut = null!;

    static RockSpaceWarehouse Hold => RockSpaceWarehouse_Panel.Instance.Hold;

    protected override void Awake()
    {
        addBut.Hold = () => Hold.OnAddObj(id, EachTime);
        addBut.Enabled = () => Hold.WhyNotAdd(id) == null;
        addBut.Why = () => Text(Hold.WhyNotAdd(id) ?? "");
        addBut.Lead = () => Price.Of(id, 1).LeadToLacking();
        subBut.Hold = () => Hold.OnSubdObj(id, EachTime);
        subBut.Enabled = () => Hold.WhyNotSub(id) == null;
        subBut.Why = () => Text(Hold.WhyNotSub(id) ?? "");
        numLabel.Text = () => Short(Hold.GetGoodsNum(id));
        stock.Text = () => string.Format(Text("ember_in_bunker"), Short(GameInfo.Instance.GetObjStoredNum(id)));
        itemIcon.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }

    public void FlashData(int id) => (this.id, itemIcon.sprite, nameLabel.text) = (id, id.ToString(), GUItool.NameOf(id));
}
