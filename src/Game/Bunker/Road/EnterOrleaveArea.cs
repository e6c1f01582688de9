namespace Lamplight.Game.Bunker;

/// <summary>An end of the road: whoever is leaving is gone once they get here.</summary>
public sealed class EnterOrleaveArea : Script, ITouched
{
    const float OldEnoughToGo = 5;

    readonly List<ActorBase> here = []; // some of them want to leave only later

    void ITouched.TouchBegins(Collider other)
    {
        if (other.Layer is Layers.actorLayer or Layers.monLayer && other.Object.GetAbove<ActorBase>() is { } actor) here.Add(actor);
    }

    void ITouched.TouchEnds(Collider other)
    {
        if (other.Object.GetAbove<ActorBase>() is { } actor) here.Remove(actor);
    }

    protected override void Update()
    {
        for (var i = here.Count - 1; i >= 0; i--)
        {
            if (!here[i].Exists() || !IsNear(here[i])) here.RemoveAt(i);
            else if (Goes(here[i])) here[i].DoDestroy();
        }
    }

    /// <summary>Whoever was hidden here went away without a word.</summary>
    bool IsNear(ActorBase actor) => Get<Collider>() is { } area && MathF.Abs(actor.Position.X - area.Bounds.Middle.X) < area.Bounds.Half.X + 2;

    static bool Goes(ActorBase actor) => actor.actionState is ActionState.leave or ActionState.escape
        || (actor.actionState == ActionState.randomRun && actor.Stage.Clock.Now - actor.borthTime > OldEnoughToGo);
}
