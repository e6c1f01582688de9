namespace Lamplight.Game.Screens;

/// <summary>A button with a price, mostly pure water: what it does above, what it costs below, red when that is too much.</summary>
public sealed class HurryButton : Script
{
    public Label title = null!, cost = null!;
    public Sprite coin = null!;

    public Button Button => Get<Button>()!;

    public void Show(string what, Price price)
    {
        var num = price.Parts.Sum(part => part.Num).ToString();
        (title.text, coin.sprite) = (what, price.Parts[0].Id.ToString());
        (cost.text, cost.colour, coin.Active) = (num, price.CanPay() ? Tones.Text : Tones.Bad, true);
    }

    /// <summary>Makes a room faster; free as long as the day's gifts last.</summary>
    public void ShowSpeedUp(Building room)
    {
        var what = Hurry.FastFor(room);
        if (Hurry.FreeLeft > 0) ShowFree(what, Text("免费加速") + Hurry.FreeLeft.ToString());
        else Show(what, Hurry.SpeedUpPrice(room));
    }

    public void ShowFinish(Building room)
    {
        var what = Hurry.FinishWords(room);
        if (Hurry.IsFinishFree(room)) ShowFree(what, Text("免费"));
        else Show(what, Hurry.FinishPrice(room));
    }

    /// <summary>This time it costs nothing.</summary>
    public void ShowFree(string what, string gift) => (title.text, cost.text, cost.colour, coin.Active) = (what, gift, Tones.Good, false);
}
