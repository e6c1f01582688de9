/*
 * Fills the diary window from one LogData and opens it; the close button and the view's back
 * action both lead to OnExit, which only hides it.
 */
namespace Lamplight.Game.Flow;

/// <summary>A page of the diary, to read again.</summary>
public sealed class LogShowWin : Script
{
    public Widget view = null!;
    public Label dayLabel = null!, weekLabel = null!, infoStr0 = null!, infoStr1 = null!, infoStr2 = null!;
    public Sprite image0 = null!, image1 = null!, image2 = null!, image3 = null!;
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = view.Back = OnExit;

    public void FlashData(LogData data)
    {
        view.Active = true;
        // dayNum counts from 0, so 0 is shown as day 1; Week is shown as it comes.
        dayLabel.text = string.Format(Text("第几天"), data.dayNum + 1);
        weekLabel.text = string.Format(Text("第几周"), data.Week);
        infoStr0.text = data.logStr0.Length > 0 ? data.logStr0 : data.Words;
        (infoStr1.text, infoStr2.text) = (LogData.Read(data.logStr1), LogData.Read(data.logStr2));
        Show(image0, data.image0, 0);
        Show(image1, data.image1, 1);
        Show(image2, data.image2, 2);
        Show(image3, data.image3, 3);

        void Show(Sprite picture, string name, int index)
        {
            // An empty name hides the picture; sprite and place are set all the same, so nothing
            // stays from the page shown before.
            picture.Active = name.Length > 0;
            (picture.sprite, picture.Object.Position) = (name, data.GetImagePos(index));
        }
    }

    public void OnExit() => view.Active = false;
}
