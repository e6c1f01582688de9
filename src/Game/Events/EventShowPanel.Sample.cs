/*
 * Shows sample visits in the gate panel, and in its two trading windows when they stand alone.
 * Visit 0 goes through AskJobWin, which is handed ShowEvent; other numbers set up a room first,
 * and ShowVisit then passes a matter to the same ShowEvent that real visits use.
 */
namespace Lamplight.Game.Events;

public sealed partial class EventShowPanel
{
    /// <summary>Which visit "./play --look" shows: 0 somebody looks for work, then a buyer, a seller, a beggar, a collector, and people in the rain.</summary>
    public int sampleVisit;

    void IHasSample.ShowSample()
    {
        if (sampleVisit == 0) AskJobWin.WithSample(this, ShowEvent);
        else SampleRoom.Show(this, Ids.foodFactoryID, _ => ShowVisit());
    }

    void ShowVisit()
    {
        // The stock is set before ShowEvent, because the stock label is written while the window
        // is being filled.
        GameInfo.Instance.wareHouse.warehouseObjDic[Ids.foodId] = 41;
        ShowEvent(sampleVisit switch
        {
            1 => StoryOf(118),
            2 => StoryOf(104),
            3 => StoryOf(103),
            4 => new EventData { type = infoType.protectionFee, actorId = 420, coinNum = 900, content = "protectionFee_Content~2", isNormalInfo = false },
            _ => StoryOf(109),
        });
        (waiterSlider.value, waitTime.text) = (.8f, GUItool.TimeDispley(72));
    }

    /// <summary>
    /// The id has to be in the StoryBook, since the result of Find is used without a check.
    /// </summary>
    internal static EventData StoryOf(int id) => StoryBook.Instance.Find(id)!.Tell();
}

public sealed partial class EventNormalWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        // Inside another object the window leaves the filling to that one, so it sets up a room
        // only when it has no parent.
        if (Parent == null) SampleRoom.Show(this, () => FlashData(EventShowPanel.StoryOf(118)));
    }
}

public sealed partial class SaleGoodsWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => FlashData(EventShowPanel.StoryOf(104)));
    }
}
