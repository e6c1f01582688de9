/*
 * Fills one card for a way to break a boulder and wires its button, whose delegates work out price
 * and crew anew at each call.
 */
namespace Lamplight.Game.Rocket;

/// <summary>One way to break a boulder: what it does, what it costs, and the button that sends a crew.</summary>
public sealed class BreakingUnit : Script
{
    public Sprite icon = null!;
    public Label title = null!, effect = null!;
    public PriceRow price = null!;
    public Button callBut = null!;

    public void Show(Breaking way, bool isDangerous, Action<Breaking> call)
    {
        // The place picks the text keys, so bombs, third in the list, read shaft_way_2. The note
        // quotes the time for three people: by hand 600 - 30 * 3 = 510 seconds.
        var place = Array.IndexOf(Breaking.Ways, way);
        icon.sprite = way.IsBlast ? $"{way.Charge}" : "build";
        title.text = Text($"shaft_way_{place}");
        (effect.text, effect.colour) = isDangerous ? (Text("shaft_danger"), Tones.Bad)
            : (string.Format(Text($"shaft_way_{place}_note"), GUItool.TimeDispley(way.Seconds(3), isLong: false)), Tones.Dim);
        price.Show(way.Price);
        callBut.Click = () => call(way);
        callBut.Enabled = () => way.Price.CanPay() && ProjectTeamManager.Instance.ObstacleForCrew() == null;
        // A lacking price is named before a missing crew.
        callBut.Why = () => way.Price.WhyInShort() is { Length: > 0 } lacking ? lacking : Text(ProjectTeamManager.Instance.ObstacleForCrew());
        callBut.Lead = () => way.Price.LeadToLacking() || ProjectTeamManager.Instance.LeadToCrew();
    }
}
