/*
 * Strings links out in world space behind its shot, then turns them into a row of explosions.
 * Bullet calls Arm at the start of a flight and Fly on each update. Fly pays out links until
 * Deliver stores the goal and the time; from then on it drops them while the shot dives. Show
 * redraws the line and the bombs from the links after each step.
 */
namespace Lamplight.Game.Combat;

/// <summary>
/// Pays out a line of bombs behind it. Over the goal it dives and the line comes down, link after link from its head to its
/// tail; every second one is a bomb.
/// </summary>
public sealed class BombLine : ShotPart
{
    const int Longest = 70;
    const float LinksFall = 10, FallSpeed = 20, Dive = 15, Blast = 4;

    public Line line = null!;

    readonly Vector3[] links = new Vector3[Longest];
    readonly List<SceneObject> bombs = [];
    int count, left; // links in the air
    float droppedAt;
    Vector3 goal;
    bool hasHit;

    bool IsDropped => droppedAt >= 0;

    public override void Arm()
    {
        (count, left, droppedAt, hasHit) = (0, 0, -1, false);
        Show();
    }

    public override bool Fly()
    {
        if (!IsDropped) PayOut();
        else Fall();
        Show();
        return IsDropped;
    }

    /// <summary>One link for each unit of the way, waving more towards the tail.</summary>
    void PayOut()
    {
        if (!Body.isKinematic) return;
        // Index 0 is the oldest link and so the tail; at 70 links the line stops growing.
        if (count < Longest && (count == 0 || Position.X - links[count - 1].X > 1)) links[count++] = Position;
        left = count;
        for (var i = 0; i < count; i++)
        {
            var behind = count - i;
            // The swing reaches 0.5 * 0.3 = 0.15 ten links behind the shot and grows no further.
            links[i].Y = Position.Y + MathF.Sin(10 * Now + i) * MathF.Min(0.05f * behind, 0.5f) * 0.3f;
        }
    }

    public override void Deliver(Vector3 goal) => (this.goal, droppedAt) = (goal, Now);

    void Fall()
    {
        if (!hasHit)
        {
            Shot.Face(goal - Position);
            if (GoTo(goal, Dive)) Crash();
        }
        // The fall runs back along the line.
        var reached = (Now - droppedAt) * LinksFall;
        // With 70 links the head starts at once, link 0 only after 6.9 seconds.
        for (var i = left - 1; i >= 0; i--)
        {
            if (count - 1 - i > reached) continue;
            links[i] += new Vector3(LinksFall, -FallSpeed, 0) * Delta;
            if (links[i].Y > Floor) continue;
            if (i % 2 == 0) Burst(links[i] with { Y = Floor });
            left = i;
        }
        // The shot must outlast its crash: DoDell ends the flight, and links still in the air
        // would no longer fall.
        if (left == 0 && hasHit) Shot.DoDell();
    }

    void Crash()
    {
        hasHit = true;
        Shot.ShowBombVFX();
        Shot.HurtAround(Numbers.GetBombRange());
        Shot.DropTrail();
    }

    void Burst(Vector3 place)
    {
        EffectPool.Here.Play(VFX.fx_missileBomb, place);
        if (Shot.weapon is not { } weapon) return;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, place, Blast, Reach.Monsters)) monster.OnHurtByWeapon(Shot.attack, weapon);
        foreach (Bullet other in Reach.Ball<Bullet>(Stage, place, Blast, Reach.Shots)) other.SetOffByFire();
    }

    void Show()
    {
        line.Object.WorldPosition = default;
        line.Object.WorldRotation = Quaternion.Identity;
        line.points.Clear();
        for (var i = 0; i < left; i++) line.points.Add(links[i]);
        // With left at 5, bombs 0 to 2 hang on links 0, 2 and 4; spare ones are hidden and used
        // again.
        for (var i = 0; i * 2 < Math.Max(left, bombs.Count * 2); i++)
        {
            if (i == bombs.Count) bombs.Add(Stage.Resources.Make("Prefabs/Shot/link", Object)!);
            bombs[i].Active = i * 2 < left;
            if (bombs[i].Active) bombs[i].WorldPosition = links[i * 2];
        }
    }

    /// <summary>
    /// Claims the touch, so Bullet goes no further with its own hit.
    /// </summary>
    public override bool Touch(SceneObject thing) => true;
    public override bool End() => hasHit;
}
