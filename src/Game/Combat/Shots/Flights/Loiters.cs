namespace Lamplight.Game.Combat;

/// <summary>
/// Rises, flits about over its goal for as long as it can, now and then dives at somebody who comes near, and drops on them in
/// the end, best on one that flies.
/// </summary>
public sealed class Loiters : ShotPart
{
    const float Sees = 5, Hunts = 30, Falls = 15, Ground = 30, High = 32;

    public SceneObject? chibangA, chibangB; // its wings

    Vector3 goal;
    float flyTime;
    bool inDrop;

    public override void Arm()
    {
        (flyTime, inDrop) = (Numbers.GetDurationV(), false);
        Shot.lives = flyTime + 10;
        goal = Shot.weapon.Exists() ? Shot.weapon.DropPlace : Position; // the mark of the throw is gone before it has flown its time
        Run(ShotOut());
    }

    public override bool Fly()
    {
        var flutter = Chance.Range(-25f, 25);
        chibangA?.Angles = new Vector3(flutter, 0, 0);
        chibangB?.Angles = new Vector3(-flutter, 0, 0);
        if (Shot.Age <= flyTime || inDrop) return Body.isKinematic;
        StopRoutines();
        Run(DropAction());
        return true;
    }

    IEnumerable<Wait> ShotOut()
    {
        yield return Seconds(Chance.Range(0.5f, 0.9f)); // as far as it was thrown
        Body.isKinematic = true;
        while (true)
        {
            var to = GetIdlePos();
            var lasts = 0.1f * Vector3.Distance(Position, to) + Chance.Range(0.3f, 0.6f);
            foreach (var frame in FlitTo(to, lasts, part => part * part * (3 - 2 * part))) yield return frame;
            var hovers = Chance.Range(1.5f, 3);
            for (var began = Now; Now - began < hovers; Position = to + new Vector3(0, 0.8f * MathF.Sin(2 * (Now - began)), 0))
                yield return NextFrame;
        }
    }

    /// <summary>Somebody below it, or another place over the goal.</summary>
    Vector3 GetIdlePos()
    {
        if (Chance.Roll(0.5f))
            foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Sees, Reach.Monsters)) return monster.Position + Vector3.UnitY;
        var aside = (0.2f * Numbers.GetShowNumV() + Numbers.GetDorpRange()) * Chance.Range(-1f, 1);
        return new Vector3(goal.X + aside, 34 + Chance.Range(-1f, 5), Chance.Range(2f, 6));
    }

    IEnumerable<Wait> DropAction()
    {
        inDrop = Body.isKinematic = true;
        var aim = Victim() is { } victim ? victim.Position : Position with { Y = Ground };
        var (way, spin) = (Vector3.Normalize(aim - Position - new Vector3(0, 0.01f, 0)), Chance.Range(-360f, 360));
        for (var lasts = Vector3.Distance(aim, Position) / Falls; lasts > 0 && Position.Y > Ground; lasts -= Delta)
        {
            Position += way * (Falls * Delta);
            Object.Angles = new Vector3(0, 0, spin * Shot.Age % 360);
            yield return NextFrame;
        }
        Shot.DoBomb();
    }

    Monster? Victim()
    {
        Monster? found = null;
        var seen = 0;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Hunts, Reach.Monsters))
        {
            if (monster.Position.Y > High) return monster;
            if (Chance.Range(0, seen++) == 0) found = monster; // anybody, with equal chances
        }
        return found;
    }

    public override void SetOff() => Shot.DoBomb();
}
