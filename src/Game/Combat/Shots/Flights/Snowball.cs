/*
 * Falls until it meets the ground; from then on Fly rolls it along x, carries the monsters in
 * monList and looks for new ones at intervals. A catch costs hp, and the number held sets Radius,
 * which gives the ball's height and how far out its passengers hang. When hp is spent or the road
 * ends, Fly calls Shot.DoDell; End releases and crushes whoever is still held.
 */
namespace Lamplight.Game.Combat;

/// <summary>A ball that rolls into the crowd. Whoever is near sticks to it, and it grows with them until it bursts.</summary>
public sealed class Snowball : ShotPart
{
    const float Rolls = 2, Turns = 180, Between = 0.5f, Ground = 31, EndOfRoad = 80;

    public SceneObject? ball, dragVfx;

    readonly List<(Monster Monster, Vector3 Place)> monList = [];
    float hp, refTime;

    /// <summary>
    /// Grows with the root of the number held: 0.5 with nobody, 0.9 with four, 1.1 with nine. It
    /// shrinks again when CarryAlong drops somebody.
    /// </summary>
    float Radius => 0.2f * MathF.Sqrt(monList.Count) + 0.5f;

    public override void Arm()
    {
        (hp, refTime) = (Numbers.GetHPV(), Now);
        monList.Clear();
        dragVfx?.Active = false;
    }

    public override bool Fly()
    {
        if (!Body.isKinematic)
        {
            // Rest makes the body kinematic, so this branch is skipped once the ball has landed.
            if (Position.Y > Ground + Radius) return false;
            Rest(Ground + Radius);
            dragVfx?.Active = true;
            if (Shot.hitVfx.Exists()) EffectPool.Here.Leave(Shot.hitVfx, Position with { Y = Floor });
        }
        var aside = Position.Z > 6 ? -1 : Position.Z < 5 ? 1 : 0;
        Position = (Position + new Vector3(Rolls, 0, Rolls * aside) * Delta) with { Y = Ground + Radius };
        ball?.Angles = new Vector3(0, 0, -Turns * Shot.Age % 360);
        CarryAlong();
        if (Now - refTime > Between) GrabThoseNear();
        if (hp <= 0 || Position.X > EndOfRoad) Shot.DoDell();
        return true;
    }

    public override bool Touch(SceneObject thing) => true;

    void GrabThoseNear()
    {
        refTime = Now;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Shot.range, Reach.Monsters))
        {
            // hp is tested inside the loop because one catch may use up what is left for the
            // others in reach.
            if (!monster.CanBeDragged || hp <= 0) continue;
            monster.Grab();
            monster.DelCrew();
            (monster.monLeader, monster.isLeader) = (null, false);
            monster.CreateOuputAsDeath();
            monster.mAnimator?.figure.Play("thrown");
            hp -= monster.data.GetDefHP(monster.team);
            var side = Chance.OnSphere();
            monList.Add((monster, new Vector3(side.X, side.Y, side.Z * 0.5f) * Chance.Range(0.5f, 1)));
        }
    }

    /// <summary>They fly to the ball and go round with it.</summary>
    void CarryAlong()
    {
        // The same angle as the ball's in Fly, here in radians, so that they turn with it.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -Turns * Shot.Age * MathF.PI / 180);
        // Backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (var i = monList.Count - 1; i >= 0; i--)
        {
            var (monster, place) = monList[i];
            if (!monster.Exists() || !monster.IsAlive)
            {
                monList.RemoveAt(i);
                continue;
            }
            var goal = Position + Vector3.Transform(place, turn) * Radius * 1.6f - new Vector3(0, 0.8f, 0);
            // The cap at 1 keeps a long frame from carrying them past the goal.
            monster.Position = Vector3.Lerp(monster.Position, goal, MathF.Min(1, 8 * Delta));
        }
    }

    public override bool End()
    {
        dragVfx?.Active = false;
        foreach (var (monster, _) in monList)
        {
            if (!monster.Exists() || !monster.IsAlive) continue;
            monster.Release();
            monster.Crush(Shot.weapon);
        }
        monList.Clear();
        // Stands in for the usual last effect, which the true below suppresses.
        Shot.ShowBombVFX();
        return true;
    }
}
