namespace Lamplight.Game.Combat;

/// <summary>
/// Bursts over the field into steel needles: the first fly at those who are nearest to the goal, the others rain down round it.
/// A few don't land at all but go hunting.
/// </summary>
public sealed class NeedleCluster : ShotPart
{
    const float Sees = 30, Speed = 50, Spread = 3;

    public int hunters = 2;

    public override void Deliver(Vector3 goal)
    {
        Shot.DoDell();
        for (var i = 0; i < hunters; i++) Release("dart");
        var needles = Chance.Range(30, 49);
        foreach (Monster monster in Reach.Ball<Monster>(Stage, goal, Sees, Reach.Monsters))
        {
            if (monster.actionState == ActionState.dizzy) continue;
            Throw(monster.Position + Vector3.UnitY);
            if (--needles == 0) return;
        }
        for (; needles > 0; needles--) Throw(goal + Chance.InSphere() with { Y = 0 } * (0.6f * Numbers.GetDorpRange()));
    }

    void Throw(Vector3 to)
    {
        var needle = Release("needle");
        needle.Body.Velocity = Vector3.Normalize(to - needle.Position) * Speed;
    }

    Bullet Release(string kind)
    {
        var shot = ShotPool.Here.Take(kind);
        shot.Position = Position + Chance.InSphere() * Spread;
        shot.belongPlayer = Shot.belongPlayer;
        shot.FlashData(Shot.attack, Shot.weapon);
        return shot;
    }
}
