namespace Lamplight.Game.Rocket;

/// <summary>A page of the diary on the shelf: its week, its mood and how it begins.</summary>
public sealed class DiaryPage : Script
{
    public Label week = null!, beginning = null!;
    public Sprite feeling = null!;

    public void Show(LogData data)
    {
        week.text = string.Format(Text("第几周"), data.Week);
        beginning.text = data.Words.Split('\n')[0];
        feeling.sprite = data.feeling;
    }
}
