/*
 * Arm resets the state for each use of the shot. The first solid thing or living monster it
 * touches leads to Stick, which freezes the body and, for a monster, hurts and holds it. From then
 * on Fly rocks the needle while its victim lives, and ComeLoose frees it, either near the end of
 * its life or by a chance kick. Electrify runs beside this and starts FlashAction, which hands the
 * flash on.
 */
namespace Lamplight.Game.Combat;

/// <summary>
/// A steel needle. It sticks in the road, or pins down whom it hits. Under current it throws arcs at whoever is near, and the
/// flash runs on to the needles around.
/// </summary>
public sealed class Needle : ShotPart
{
    const float Reaches = 5, Stays = 3, Loose = 2;

    public GangzhenFlash? flashVfx;

    Monster? holedMon; // whom it pins
    bool isDroped, isDell;

    public bool IsElectrified { get; private set; }

    public override void Arm()
    {
        (holedMon, isDroped, isDell, IsElectrified) = (null, false, false, false);
        // A duration of 1 or less gets a second and the lift time on top: 0.5 with a lift time of
        // 2 gives 3.5 seconds, while a duration of 4 stays 4.
        Shot.lives = Numbers.GetDurationV() > 1 ? Numbers.GetDurationV() : Numbers.GetDurationV() + 1 + Shot.liftTime;
        flashVfx?.Object.Active = false;
    }

    public override bool Fly()
    {
        if (!isDroped) return false;
        if (!isDell && holedMon.Exists() && holedMon.IsAlive) Tilt(MathF.Sin(6 * Now) * 30 * Delta);
        // ComeLoose leaves one second of life, which is still below Loose, so without isDell it
        // would start again on each call.
        if (!isDell && Shot.lives - Shot.Age < Loose) ComeLoose();
        return true;
    }

    void Tilt(float degrees) => Object.Rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);

    public override bool Touch(SceneObject thing)
    {
        if (isDell) return true;
        var monster = thing.Layer == Layers.monLayer ? thing.Get<Monster>() : null;
        if (Bullet.IsSolid(thing)) Stick(null);
        else if (monster is not { IsAlive: true }) return true;
        else if (!isDroped) Stick(monster);
        else if (holedMon == null && Chance.Roll(0.3f)) ComeLoose(); // somebody kicked it
        return true;
    }

    void Stick(Monster? monster)
    {
        if (isDroped) return;
        isDroped = true;
        Body.isKinematic = true;
        Shot.DropTrail();
        Position = Position with { Y = Floor };
        // It stands steeply, however flat it came.
        Shot.Face(new Vector3(Chance.Range(-0.4f, 0.4f), -1, Chance.Range(-0.3f, 0.3f)));
        if (monster == null) return;
        holedMon = monster;
        Surfaces.Spark(monster.Object, monster.Position + Vector3.UnitY);
        monster.Position = Position;
        monster.OnHurt(Shot.attack * Numbers.GetLastMul(), Shot.weapon);
        if (monster.IsAlive && monster.HP > 0) monster.OnHold(Shot.lives - Shot.Age);
    }

    /// <summary>Jumps out of the ground; a moment later it is gone.</summary>
    void ComeLoose()
    {
        isDell = true;
        (Body.isKinematic, Body.useGravity) = (false, true);
        Body.Velocity = new Vector3(0, 5, 0);
        Body.Spin = Chance.OnSphere() * Chance.Range(200, 700);
        Shot.lives = Shot.Age + Loose / 2;
    }

    public override void Electrify(TransFlashData flash)
    {
        // A needle already under current ignores a further flash, so neighbours that pass it back
        // and forth don't start a second routine on top of the first.
        if (IsElectrified || isDell) return;
        if (holedMon.Exists()) holedMon.OnEleShock(Shot);
        IsElectrified = true;
        Run(FlashAction(flash));
    }

    IEnumerable<Wait> FlashAction(TransFlashData flash)
    {
        flashVfx?.Object.Active = true;
        yield return Seconds(Chance.Range(0, 0.5f));
        foreach (Bullet other in Reach.Ball<Bullet>(Stage, Position, Reaches, Reach.Shots))
        {
            if (other == Shot) continue;
            other.OnGetFlash(flash);
        }
        yield return Seconds(Stays);
        IsElectrified = false;
        flashVfx?.Object.Active = false;
    }

    public override bool End()
    {
        // The shot can end while FlashAction is still waiting, so the flash is switched off here
        // too.
        flashVfx?.Object.Active = false;
        return true;
    }
}
