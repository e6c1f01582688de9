namespace Lamplight.Game.Defence;

/// <summary>A kind of barrier in the battle, and how many there are. A tap sets one on the next free place, by hand it goes on any.</summary>
public sealed class BarrierCard : Script
{
    public Sprite icon = null!;
    public Label num = null!;

    int id;

    static DefenceBaseSign? NextPlace => DefenceGround.Instance.defenceBaseSignList.Find(place => place.IsFree);

    protected override void Start()
    {
        var button = Get<Button>()!;
        button.Click = () => Set(NextPlace!);
        button.Enabled = () => NextPlace != null;
        button.Why = () => Text("barrier_no_place");
        Get<DragToPlace>()!.Put = Set;
    }

    void Set(DefenceBaseSign place)
    {
        if (!Barriers.AtHand.Contains(id)) return;
        place.Set(id);
        BatterBattlePanel.Instance.FlashFriends();
    }

    public void FlashData(int barrier)
    {
        id = barrier;
        (icon.sprite, num.text) = (id.ToString(), $"x{GameInfo.Instance.GetObjStoredNum(id)}");
    }
}
