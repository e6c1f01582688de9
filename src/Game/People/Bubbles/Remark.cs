namespace Lamplight.Game.People;

/// <summary>A bubble over a figure that only stands in a picture: words by their key, or a mood.</summary>
public sealed class Remark : Script
{
    public string words = "";
    public Mood mood;
    /// <summary>The sign of a trouble, for the overview.</summary>
    public string trouble = "";
    /// <summary>How much higher than over a grown-up's head.</summary>
    public float higher;

    protected override void Start()
    {
        if (trouble != "") BubbleLayer.Here.Make<TroubleMark>().Show(Object, trouble);
        if (words == "" && mood == Mood.none) return;
        var bubble = BubbleLayer.Here.Make<MoodUnit>();
        bubble.building = Object;
        bubble.moodOffset = new Vector3(0, .75f + higher, 0);
        bubble.ShowMood(words, mood);
    }
}
