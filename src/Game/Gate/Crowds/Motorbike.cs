namespace Lamplight.Game.Gate;

/// <summary>What a gang comes on. Whoever gets off leaves it at the roadside; nobody else knows how to start it.</summary>
public sealed class Motorbike : Script
{
    static readonly string[] Machines = ["motorbike.red", "motorbike.teal", "motorbike.black"];

    /// <summary>On the crate behind the driver, and on the roof.</summary>
    static readonly Vector3[] Seats = [new(-1.05f, .7f, 0), new(-.1f, 1.55f, 0)];
    const int FirstOfGang = 410, LastOfGang = 412;

    Client rider = null!;

    bool IsRidden => rider is { showType: showType.jiche, isDead: false, actionState: ActionState.randomRun or ActionState.escape };

    /// <param name="leads">Who goes first has four wheels and a bumper.</param>
    public static void Under(Client rider, bool leads)
    {
        var machine = new SceneObject("motorbike", rider.Object.Parent) { Position = rider.Position };
        machine.Add(new Model { use = leads ? "buggy.orange" : rider.Object.Stage.Chance.Pick(Machines), working = true });
        machine.Add(new Motorbike { rider = rider });
        if (!leads) return;
        var chance = machine.Stage.Chance;
        foreach (var seat in Seats.Take(chance.Range(1, Seats.Length))) TakeAlong(machine, seat, chance);
    }

    /// <summary>Passengers have nothing to do with it: they sit there, also while the driver goes shopping.</summary>
    static void TakeAlong(SceneObject machine, Vector3 seat, Chance chance) =>
        new SceneObject("passenger", machine) { Position = seat, Angles = new Vector3(0, -90, 0) }
            .Add(new Figure { look = $"p.{chance.Range(FirstOfGang, LastOfGang)}", pose = "sit", phase = chance.Range(0f, 6) });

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
