namespace Lamplight.Game.Gate;

/// <summary>What a gang comes on. Whoever gets off leaves it at the roadside; nobody else knows how to start it.</summary>
public sealed class Motorbike : Script
{
    static readonly string[] Machines = ["motorbike.red", "motorbike.teal", "motorbike.black"];

    Client rider = null!;

    bool IsRidden => rider is { showType: showType.jiche, isDead: false, actionState: ActionState.randomRun };

    /// <param name="leads">Who goes first has four wheels and a bumper.</param>
    public static void Under(Client rider, bool leads)
    {
        var machine = new SceneObject("motorbike", rider.Object.Parent) { Position = rider.Position };
        machine.Add(new Model { use = leads ? "buggy.orange" : rider.Object.Stage.Chance.Pick(Machines), working = true });
        machine.Add(new Motorbike { rider = rider });
    }

    protected override void LateUpdate()
    {
        if (!rider.Exists())
        {
            Object.Destroy();
            return;
        }
        rider.mAnimator?.rides = IsRidden;
        if (!IsRidden) return;
        Position = rider.Position;
        if (rider.curVelocity.X != 0) Object.Angles = new Vector3(0, rider.curVelocity.X > 0 ? 0 : 180, 0);
    }
}
