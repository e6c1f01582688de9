/*
 * Carries an empty label upward from a provoked actor, fading it in: FlashData stamps the birth
 * time from which Anchor works out the height.
 */
namespace Lamplight.Game.People;

/// <summary>Rises from somebody who is being provoked, for a second.</summary>
public sealed class ProvokeUnit : Bubble
{
    const float Lives = 1;

    public ActorBase? actor;
    public Label chat = null!;
    public showType showType;
    public float borthTime;

    public override bool GivesWay => false;
    public override Vector2 Room => new(60, 60);

    /// <summary>
    /// Climbs from 1.33 above the actor at birth to 3.99 when the second is over.
    /// </summary>
    public override Vector3? Anchor =>
        actor.Exists() ? actor.Position + new Vector3(0, 1.33f * (1 + 2 * (Now - borthTime)), 0) : null;

    public void FlashData(ActorBase actor)
    {
        (this.actor, showType, borthTime, chat.text) = (actor, actor.showType, Now, "");
        Widget.alpha = 0;
        Widget.FadeTo(1, 0.2f).After(0.2f);
        Object.Destroy(after: Lives);
    }
}
