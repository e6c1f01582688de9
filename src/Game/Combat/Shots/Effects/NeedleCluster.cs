namespace Lamplight.Game.Combat;

/// <summary>Bursts over the field into steel needles: the first fly at those who are nearest to the goal, the others rain down round it.</summary>
public sealed class NeedleCluster : ShotPart
{
    const float Sees = 30, Speed = 50, Spread = 3;

    public override void Deliver(Vector3 goal)
    {
        Shot.DoDell();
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
        var needle = ShotPool.Here.Take("needle");
        needle.Position = Position + Chance.InSphere() * Spread;
        needle.belongPlayer = Shot.belongPlayer;
        needle.FlashData(Shot.attack, Shot.weapon);
        var way = Vector3.Normalize(to - needle.Position);
        needle.Body.Velocity = way * Speed;
    }
}
