/*
 * Passes arrival on to the actor and, when the walker stays stuck without a break for longer than
 * Patience, calls OnNoWay.
 */
using Lamplight.Engine.Walking;

namespace Lamplight.Game.People;

/// <summary>Walks one person to its goal and tells it, again and again, that it has arrived.</summary>
public class ActorPathAI : Walker
{
    const float Patience = 5;

    public ActorBase? actor;

    /// <summary>
    /// Time when the present standstill began; negative while there is none.
    /// </summary>
    float stuckSince = -1;

    protected override void Awake() => nextCornerDistance = 0.2f;

    protected override void OnEnable()
    {
        base.OnEnable();
        stuckSince = -1;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Disabled but still shown, the walker keeps its place, so others go on avoiding it.
        if (!Object.IsShown) Crowd.InstanceOrNull?.Forget(this);
    }

    /// <summary>Whoever stands still is disabled already.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        Crowd.InstanceOrNull?.Forget(this);
    }

    protected override void OnTargetReached()
    {
        base.OnTargetReached();
        if (actor.Exists()) actor.OnReached();
    }

    protected override void Update()
    {
        base.Update();
        if (!IsStuck) stuckSince = -1;
        else if (stuckSince < 0) stuckSince = Now;
        else if (Now - stuckSince > Patience)
        {
            // Restarts the wait, so OnNoWay repeats while the walker stays stuck.
            stuckSince = -1;
            if (actor.Exists()) actor.OnNoWay();
        }
    }
}
