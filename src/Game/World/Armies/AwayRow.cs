namespace Lamplight.Game.World;

/// <summary>An army or an airship that is out there: a tap shows where.</summary>
public sealed class AwayRow : Script
{
    public Sprite icon = null!;
    public Label words = null!;
    public Button look = null!;

    public void Show(MapTraveller traveller, Action visit)
    {
        (icon.sprite, words.text) = (traveller is WorldFeitingUnit ? "airship" : "soldier", traveller.nameLabel.text);
        look.Click = visit;
    }
}
