/*
 * Puts given values straight into the row for a preview, one method for each look: at work,
 * stopped or locked. No factory is read, so these work before Flash has set one.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class ProcessUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(1000, .6f, "4s", 12, 20);

    public void ShowSample(int item, float rate, string time, int left, int planned)
    {
        Show(item);
        (rateSlider.value, timeLabel.text, workLight.colour) = (rate, time, Tones.Good);
        // A plan of 0 stands for no limit here, whereas in a factory's plan 0 means finished.
        planBut.text = planned > 0 ? string.Format(Text("lines_plan"), left, planned) : Text("lines_endless");
    }

    public void ShowStopped(int item, string why)
    {
        Show(item);
        (lackMat.text, workLight.colour, rateSlider.Active, timeLabel.Active) = (why, Tones.Bad, false, false);
        planBut.text = Text("lines_endless");
    }

    public void ShowLocked(string coin, string price, bool isAllowed)
    {
        (running.Active, locked.Active, activeBut.Object.Active, workLight.Active) = (false, true, isAllowed, false);
        (coinIcon.sprite, coinNum.text) = (coin, price);
        activeLabel.text = string.Format(Text(index < 4 ? "lines_covered" : "lines_covered_too"), index + 1);
    }

    void Show(int item)
    {
        (running.Active, locked.Active) = (true, false);
        (itemName.text, numLabel.text, lackMat.text) = (Text(item.ToString()), "x" + (1500 - item + 37), "");
        // The stock is made up from the id, so different goods show different numbers: 1000 gives
        // x537, 1004 gives x533.
        riders.Fill(Enumerable.Repeat(item, 6), (rider, id) => rider.Get<Sprite>()!.sprite = id.ToString());
    }
}
