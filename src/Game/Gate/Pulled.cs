namespace Lamplight.Game.Gate;

/// <summary>What somebody brings along on wheels or hooves. It comes behind them on the road, and stands beside them where they shelter.</summary>
public sealed class Pulled : Script
{
    const float Rope = 2.7f, Haste = 3, Walks = .3f;
    const float Wall = 3.5f; // from the middle of a room, as near as a cart can stand

    /// <summary>What whole families have with them.</summary>
    static readonly string[] Households = ["bed.cart", "barrow.teal", "cow.white"];

    ActorBase owner = null!;
    float side = 1; // 1 behind somebody who walks to the left

    public static void By(ActorBase owner, string model)
    {
        var thing = new SceneObject("pulled", owner.Object.Parent) { Position = owner.Position + new Vector3(Rope, 0, 0) };
        thing.Add(new Model { use = model, working = true });
        thing.Add(new Pulled { owner = owner });
    }

    public static void Household(ActorBase owner) => By(owner, owner.Object.Stage.Chance.Pick(Households));

    protected override void LateUpdate()
    {
        if (!owner.Exists())
        {
            Object.Destroy();
            return;
        }
        if (IsBelow(owner.Position))
        {
            if (!IsBelow(Position) && owner is { actionState: ActionState.doSomthingAsAsylum, curBuilding: { } room }) MoveInto(room);
            return;
        }
        // How they got it down the ladder, and up again, they never tell.
        if (IsBelow(Position)) Position = owner.Position;
        if (MathF.Abs(owner.curVelocity.X) > Walks) side = -MathF.Sign(owner.curVelocity.X);
        var part = 1 - MathF.Exp(-Haste * Delta);
        Position = Vector3.Lerp(Position, owner.Position + new Vector3(side * Rope, 0, .5f), part);
        Object.Angles = new Vector3(0, float.Lerp(Object.Angles.Y, side > 0 ? 0 : 180, part), 0);
    }

    static bool IsBelow(Vector3 place) => place.Y < ActorBase.Surface - 1;

    void MoveInto(Building room)
    {
        Position = owner.Position with { X = room.Position.X + Math.Clamp(owner.Position.X - room.Position.X + Rope, -Wall, Wall), Z = Rope };
        Object.Angles = default;
        MyTool.HearAt("boxDrops", Position);
    }
}
