using System.Globalization;
using System.IO.Compression;
using Lamplight.Engine.Loading;

namespace Lamplight.Engine.Saving;

/// <summary>
/// Saved games that lie beside the tests as small texts, so that everybody can look into a bunker with a past. Packed are lines of a sign
/// for the kind of value, its key, and the value. <c>./test --keep</c> plays them anew.
/// </summary>
public static class KeptGame
{
    const char Text = '"', Whole = '#', Broken = '~', Between = '\t', NewLine = '␤';
    const string Moment = "keptAt"; // by the player's calendar

    static string[] PathOf(string name) => ["..", "tests", "Game.Tests", "Games", name + ".txt"];

    public static string FileOf(string name) => ContentFolder.File(PathOf(name));

    /// <param name="remark">The first line, for people.</param>
    public static string Write(Stage stage, string remark)
    {
        stage.Store.Set(Moment, stage.Clock.Calendar.ToString("s"));
        using var packed = new MemoryStream();
        using (var lines = new StreamWriter(new BrotliStream(packed, CompressionLevel.SmallestSize)))
            foreach (var (key, value) in stage.Store.Values.OrderBy(entry => entry.Key, StringComparer.Ordinal)) lines.Write(Line(key, value) + '\n');
        return $"{remark}\n{Convert.ToBase64String(packed.ToArray())}\n";
    }

    /// <summary>Puts its store on this stage, and the calendar back to that moment: nobody has been away. Then the scene can be loaded.</summary>
    public static void Take(Stage stage, string name)
    {
        var packed = Convert.FromBase64String(ContentFolder.Lines(PathOf(name)).Last());
        stage.Store.DeleteAll();
        using var lines = new StreamReader(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress));
        while (lines.ReadLine() is { } line) Read(stage.Store, line);
        stage.Store.Commit(); // a game that runs just now takes back what it hasn't saved
        stage.Clock.SetCalendar(DateTime.Parse(stage.Store.Text(Moment), CultureInfo.InvariantCulture));
    }

    static string Line(string key, object value) => value switch
    {
        string text => $"{Text}{key}{Between}{text.Replace('\n', NewLine)}",
        long whole => $"{Whole}{key}{Between}{whole}",
        _ => string.Create(CultureInfo.InvariantCulture, $"{Broken}{key}{Between}{value:R}"),
    };

    static void Read(Store store, string line)
    {
        var end = line.IndexOf(Between);
        var (key, value) = (line[1..end], line[(end + 1)..]);
        if (line[0] == Text) store.Set(key, value.Replace(NewLine, '\n'));
        else if (line[0] == Whole) store.Set(key, int.Parse(value, CultureInfo.InvariantCulture));
        else store.Set(key, float.Parse(value, CultureInfo.InvariantCulture));
    }
}
