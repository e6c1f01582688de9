namespace Lamplight.Game.Tribes;

/// <summary>One line of news about trade and tribes: whose face, which words, and what it is about.</summary>
public sealed class DealMessage : Script
{
    public Sprite objIcon = null!, actoIcon = null!;
    public Label title = null!, objNumLabel = null!, timeLabel = null!;

    float until;

    protected override void Awake() => timeLabel.Text = () => GUItool.TimeDispley((int)MathF.Ceiling(Math.Max(0, until - Now)), 1);

    /// <param name="thing">Below 1 the words need the whole line.</param>
    /// <param name="num">How many pieces; with them comes the time that is left until then.</param>
    public void FlashData(string face, string words, int thing, int num, float until)
    {
        this.until = until;
        (actoIcon.sprite, title.text, objNumLabel.text) = (face, words, "x" + num);
        (objIcon.Active, objIcon.sprite) = (thing > 0, thing.ToString());
        objNumLabel.Active = timeLabel.Active = num > 0;
        objIcon.At = new Vector2(num > 0 ? 106 : 240, 0);
        (title.size.X, title.At) = num > 0 ? (290, new Vector2(-68, 0)) : thing > 0 ? (380, new Vector2(-28, 0)) : (480, new Vector2(28, 0));
    }
}
