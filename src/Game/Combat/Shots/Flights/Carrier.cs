namespace Lamplight.Game.Combat;

/// <summary>Climbs, flies to a point over its goal, and lets the other parts deliver what it carries.</summary>
public sealed class Carrier : ShotPart
{
    const float Climbs = 1, Speed = 20, High = 47, Longest = 29;

    public float above = 12; // its goal
    public float ahead = 6; // of the goal it lets go

    Vector3 goal;
    bool isThere;

    public override void Arm()
    {
        goal = Shot.weapon.Exists() ? Shot.weapon.DropPlace : Position;
        isThere = false;
        Shot.lives = Longest;
    }

    public override bool Fly()
    {
        if (isThere || Shot.Age < Climbs && Position.Y < High) return isThere;
        Body.isKinematic = true;
        var over = goal + new Vector3(0, above, 0);
        Shot.Face(over - Position);
        isThere = GoTo(over, Speed) || Position.X > goal.X - ahead;
        if (isThere) Shot.Deliver(goal);
        return true;
    }

    /// <summary>On its way up it passes everybody.</summary>
    public override bool Touch(SceneObject thing) => !isThere;
}
