namespace Lamplight.Game.World;

/// <summary>Something that a tribe is known for. It is never sold, only swapped; the button leads to whoever makes what is asked for it.</summary>
public sealed class SpecialityLine : Script
{
    const float SlideSeconds = .3f;
    /// <summary>Where the button stands. Without it what they ask moves up to the edge.</summary>
    const float Edge = 396, BesideButton = 264, PriceBefore = 154;

    public ObjUnit item = null!, money = null!;
    public Label itemName = null!, price = null!;
    public Button moneyBut = null!;

    static WorldScenceManager World => WorldScenceManager.Instance;

    public void FlashData(int itemId, int itemNum, Action close)
    {
        var row = GameInfo.Instance.itemDefData[itemId];
        item.ShowAtRest(itemId, itemNum);
        money.ShowAtRest(row.moneyId, row.defPrice);
        itemName.text = GUItool.NameOf(itemId);
        price.text = Text("map_swaps");
        var maker = World.GetTribeStrongpointBySpecialItem(row.moneyId);
        moneyBut.Active = maker != null;
        money.Get<Widget>()!.At = new Vector2(maker != null ? BesideButton : Edge, 0);
        price.At = money.Get<Widget>()!.At - new Vector2(PriceBefore, 0);
        moneyBut.Click = () =>
        {
            close();
            WorldCamContral.InstanceOrNull?.SliderToPos(maker!.Position);
            // Once the eye is there, the place waves.
            maker!.Object.ShakeScale(.3f, .2f).After(SlideSeconds).RealTime();
        };
    }
}
