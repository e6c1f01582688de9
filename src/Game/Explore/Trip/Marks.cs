namespace Lamplight.Game.Explore;

/// <summary>A row of signs of which so many are bright: the hearts of a party, the strength of those in its way.</summary>
public sealed class Marks : Script
{
    const float Pale = .15f;

    public void Show(int bright)
    {
        foreach (var (place, mark) in Object.Children.Index()) mark.Get<Sprite>()!.alpha = place < bright ? 1 : Pale;
    }
}
