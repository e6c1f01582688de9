/*
 * Fills the drawing board with one of two fixed cases. Steam is affordable, lacks nothing and
 * shows the order for pipes; the room is too dear, has two reasons against it and no pipes.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class TechInfoWin : IHasSample
{
    /// <summary>Steam, with the order for its pipes, in place of a room that isn't open yet.</summary>
    public bool sampleSteam;

    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        var science = sampleSteam ? "20" : "4306";
        (back.Title, diagram.sprite) = (Text("SC_" + science), sampleSteam ? "type_steam" : "106");
        techInfoContent.text = Text("SCContent_" + science);
        (does.text, time.text) = (Text(sampleSteam ? "notes_sample_steam" : "notes_sample_room"), "7m06s");
        cost.text = sampleSteam ? "9009/3260" : "900/2340";
        // Must fit the figures above: 9009 covers 3260, but 900 falls short of 2340.
        cost.colour = sampleSteam ? Tones.Text : Tones.Bad;
        int[] opened = sampleSteam ? [1130, 1023, 1024] : [1060, 1061, 1063, 1064];
        opens.Fill(opened, (thing, id) => thing.Get<Sprite>()!.sprite = id.ToString());
        // An empty text goes with a hidden label, as in the real window.
        activeWarring.text = sampleSteam ? "" : string.Join('\n', Enumerable.Range(0, 2).Select(i => "* " + Text("notes_sample_lack_" + i)));
        activeWarring.Active = !sampleSteam;
        steamBuildingG.Active = sampleSteam;
        steamTitle.text = Text("notes_sample_pipes");
        (steamBuildingCostLabel.text, steamMatLabel.text) = ("12.4K/5000", "46/50");
        // 46 of 50 is too few, so this stays in the bad colour; it is seen only with steam.
        steamMatLabel.colour = Tones.Bad;
    }
}
