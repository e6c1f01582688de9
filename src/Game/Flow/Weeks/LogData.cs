using System.Text.RegularExpressions;

namespace Lamplight.Game.Flow;

/// <summary>A page of the diary: the text of a week, and room for pictures.</summary>
public sealed partial class LogData
{
    public int dayNum;
    public string logStr = ""; // its sentences by their keys; the oldest pages have them written out
    public string feeling = "happy";
    public string logStr0 = "", logStr1 = "", logStr2 = "";
    public string image0 = "", image1 = "", image2 = "", image3 = "";
    public string image0Pos = "", image1Pos = "", image2Pos = "", image3Pos = ""; // "12_30"

    public LogData() { }

    public LogData(int curDay, string logStr) => (dayNum, this.logStr) = (curDay, logStr);

    /// <summary>The one it tells about, on the first day of the next.</summary>
    public int Week => dayNum / 7;

    /// <summary>What stands on it, in the player's language.</summary>
    public string Words => Read(logStr);

    /// <summary>"1. {diary_9_GCStar}{diary_12_subGCA}" as it is read.</summary>
    public static string Read(string text) => Key().Replace(text, key => Text(key.Groups[1].Value));

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Key();

    /// <summary>Something is glued in, as one of four.</summary>
    public void SetImage(int index, string name, int x, int y)
    {
        var place = $"{x}_{y}";
        switch (index)
        {
            case 0: (image0, image0Pos) = (name, place); break;
            case 1: (image1, image1Pos) = (name, place); break;
            case 2: (image2, image2Pos) = (name, place); break;
            case 3: (image3, image3Pos) = (name, place); break;
        }
    }

    /// <summary>Where a picture stands; in the middle unless two whole numbers are given.</summary>
    public Vector3 GetImagePos(int index)
    {
        var text = index switch { 3 => image3Pos, 2 => image2Pos, 1 => image1Pos, _ => image0Pos };
        var parts = text.Split('_');
        return parts.Length == 2 && int.TryParse(parts[0], out var x)
            && int.TryParse(parts[1], out var y) ? new Vector3(x, y, 0) : Vector3.Zero;
    }
}
