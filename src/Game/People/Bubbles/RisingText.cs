/*
 * Lets a text, with or without an icon, climb from an actor and fade; Show sets the birth time
 * that Anchor turns into height.
 */
namespace Lamplight.Game.People;

/// <summary>Words or a number that rise from somebody's head and fade.</summary>
public sealed class RisingText : Bubble
{
    const float Lives = 0.9f, Height = 3.4f, Rises = 1.3f; // from over the name

    public ActorBase? actor;
    public Label words = null!;
    public Sprite icon = null!;

    float born;
    Vector3 last;

    public override float Scale => .8f;
    public override bool GivesWay => false;
    public override Vector2 Room => words.TextSize;

    public override Vector3? Anchor
    {
        get
        {
            // Remembered, so that the text keeps rising from the same place when the actor goes
            // first.
            if (actor.Exists()) last = actor.Position;
            return last + new Vector3(0, Height + Rises * (Now - born), 0);
        }
    }

    public void Show(ActorBase actor, string text, Colour colour, string picture)
    {
        (this.actor, born, words.text, words.colour) = (actor, Now, text, colour);
        (icon.sprite, icon.Active) = (picture, picture.Length > 0);
        // Measures the text set above: a width of 100 puts the icon at -70.
        icon.At = new Vector2(-words.TextSize.X / 2 - 20, 0);
        Widget.FadeTo(0, 0.5f).After(0.4f);
        Object.Destroy(after: Lives);
    }
}
