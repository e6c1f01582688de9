namespace Lamplight.Game.Defence;

/// <summary>"They are coming": closes everything else and counts 3, 2, 1. Other grave news use it, too, and stand for four seconds.</summary>
public sealed class WarWarringWin : Manager<WarWarringWin>
{
    const float Stands = 4;

    public Widget view = null!;
    public Label warringLabel = null!, countDown = null!, words = null!;
    public Sprite sign = null!;

    Routine? story;

    /// <summary>Grave news.</summary>
    public void FlashData(string news) => Show(news, null, Tell());

    /// <summary>An attack on the bunker. A neighbour comes with his sign, and says what it is about.</summary>
    public void CountDown(Tribe? neighbour) => Show(neighbour?.People ?? Text("战争警告"), neighbour, CountDown());

    void Show(string title, Tribe? neighbour, IEnumerable<Wait> course)
    {
        UICameraManager.InstanceOrNull?.HidePanels();
        (view.Active, countDown.Active) = (true, false);
        (warringLabel.text, words.text) = (title, neighbour?.WarWords ?? "");
        sign.sprite = neighbour == null ? "warning" : "tribe_" + neighbour.ID;
        story?.Stop();
        story = Run(course);
    }

    IEnumerable<Wait> CountDown()
    {
        countDown.Active = true;
        for (var left = 3; left > 0; left--)
        {
            (countDown.text, countDown.alpha, countDown.Object.Scale) = (left.ToString(), 1, Vector3.One);
            warringLabel.Object.Scale = Vector3.One;
            warringLabel.Object.ShakeScale(.5f, .2f);
            countDown.Object.ScaleTo(3, .5f).After(.5f);
            countDown.FadeTo(0, .5f).After(.5f);
            yield return Seconds(1);
        }
        yield return Seconds(.5f);
        view.Active = false;
    }

    IEnumerable<Wait> Tell()
    {
        yield return Seconds(Stands);
        view.Active = false;
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }
}
