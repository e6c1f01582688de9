namespace Lamplight.Game.Battle;

/// <summary>Something that was picked up, on its way into the bag.</summary>
public sealed class FoundThing : Script
{
    const float Lasts = .8f;

    public Sprite icon = null!;
    public Label num = null!;

    public void FlyTo(Widget bag, int id, int count)
    {
        (icon.sprite, num.text) = (id.ToString(), "+" + count);
        Get<Widget>()!.At = new Vector2(Chance.Range(-260f, 260), Chance.Range(-60f, 60));
        Object.MoveToWorld(bag.Object.WorldPosition, Lasts).Ease(Ease.InBack);
        Object.Destroy(Lasts);
    }
}
