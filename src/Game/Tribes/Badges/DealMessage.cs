namespace Lamplight.Game.Tribes;

/// <summary>One line of news about trade and tribes: whose face, which words, and what it is about.</summary>
public sealed class DealMessage : Script
{
    public Sprite objIcon = null!, actoIcon = null!;
    public Label title = null!;

    /// <param name="thing">Below 1 the words need the whole line.</param>
    public void FlashData(string face, string words, int thing)
    {
        (actoIcon.sprite, title.text) = (face, words);
        (objIcon.Active, objIcon.sprite) = (thing > 0, thing.ToString());
        (title.size.X, title.At) = thing > 0 ? (380, new Vector2(-28, 0)) : (480, new Vector2(28, 0));
    }
}
