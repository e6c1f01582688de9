namespace Lamplight.Game.Screens;

// What the player may set on a goods card: keep it from sale; and its sign of a full blueprint.
public sealed partial class ItemUnit
{
    Every superCheck = new(.5f);
    Colour superColor = Colour.White;

    void ShowLock()
    {
        if (lockBut == null) return;
        lockBut.Active = factory.Exists() && ResearchCenter.Knows(scienceType.lockGoods);
        lockBut.on = factory.Exists() && factory.data.lockItemList.Contains(id);
    }

    /// <summary>Something must stay for sale, so the last goods can't be locked.</summary>
    public void OnLock()
    {
        if (!factory.Exists()) return;
        var isLocked = factory.data.lockItemList.Contains(id);
        if (!isLocked && factory.IsLastUnLockItem(id))
        {
            Notices.ShowLine("不能全部锁定不卖，至少保证一个货物能生产");
            lockBut!.Object.ShakeScale(.2f, .3f).RealTime();
        }
        else factory.OnSetItemLock(id, !isLocked);
        ShowLock();
    }

    /// <summary>A pulsing mark: green for goods that are made faster, amber for those that sell for more.</summary>
    public void FlashSuperState()
    {
        if (superState == null || data == null) return;
        if (superCheck.Due())
            superColor = data.GetSuperStateRate(true) < 1 ? Tones.Good : data.GetSuperStateRate(false) > 1 ? Tones.Amber : Colour.White;
        superState.Active = superColor != Colour.White;
        superState.colour = superColor with { A = MathF.Sin(Clock.RealNow * 5 + id) * .25f + .75f };
    }
}
