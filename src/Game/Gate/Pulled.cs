namespace Lamplight.Game.Gate;

/// <summary>What somebody brings along on wheels or hooves. It comes behind them on the road, and waits there while they are below.</summary>
public sealed class Pulled : Script
{
    const float Rope = 2.7f, Haste = 3, Walks = .3f;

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
        if (owner.Position.Y < ActorBase.Surface - 1) return;
        if (MathF.Abs(owner.curVelocity.X) > Walks) side = -MathF.Sign(owner.curVelocity.X);
        var part = 1 - MathF.Exp(-Haste * Delta);
        Position = Vector3.Lerp(Position, owner.Position + new Vector3(side * Rope, 0, .5f), part);
        Object.Angles = new Vector3(0, float.Lerp(Object.Angles.Y, side > 0 ? 0 : 180, part), 0);
    }
}
