namespace Lamplight.Game.Rocket;

/// <summary>A page of the diary on the shelf: its week, its mood and how it begins.</summary>
public sealed class DiaryPage : Script
{
    const int FirstWords = 4; // the number of the note stands before them

    static readonly char[] Ends = ['.', '!', '?', '。', '！', '？'];

    public Label week = null!, beginning = null!;
    public Sprite feeling = null!;

    public void Show(LogData data)
    {
        week.text = string.Format(Text("第几周"), data.Week);
        Begin(data.Words.Split('\n')[0]);
        feeling.sprite = data.feeling;
    }

    /// <summary>As many sentences as have room, on all pages in the same hand.</summary>
    void Begin(string words)
    {
        beginning.text = words;
        while (beginning.Laid.FontSize < beginning.fontSize)
        {
            var end = words.LastIndexOfAny(Ends, words.Length - 2);
            if (end < FirstWords) return;
            beginning.text = words = words[..(end + 1)];
        }
    }
}
