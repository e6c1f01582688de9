using Lamplight.Engine;
using Lamplight.Engine.Bodies;
using Lamplight.Game.People;

namespace Lamplight.Game.Bunker;

/// <summary>An end of the road: whoever is leaving is gone once they get here.</summary>
public sealed class EnterOrleaveArea : Script, ITouched
{
    const int Outsiders = 10, Attackers = 11;
    const float OldEnoughToGo = 5;

    BoxCollider? mCollider;

    protected override void Start() => mCollider = Get<BoxCollider>();

    /// <summary>Switched off and on by turns, it also reports those who stood here before they wanted to leave.</summary>
    protected override void Update() => mCollider?.Enabled = !mCollider.Enabled;

    void ITouched.TouchBegins(Collider other)
    {
        if (other.Layer is not (Outsiders or Attackers) || other.Object.GetAbove<ActorBase>() is not { } actor) return;
        var goes = actor.actionState is ActionState.leave or ActionState.escape
            || (actor.actionState == ActionState.randomRun && Now - actor.borthTime > OldEnoughToGo);
        if (goes) actor.DoDestroy();
    }
}
