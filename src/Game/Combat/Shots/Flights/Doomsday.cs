/*
 * Arm starts Strike, which drives the whole flight and ends the shot, as its life is unlimited. If
 * a battle field is open and the weapon is not in IsEFSSState, it falls there at once, without
 * KillEverybody. Otherwise it climbs and waits first; then it falls on the middle of the field and
 * kills, or just ends if the weapon is in that state.
 */
namespace Lamplight.Game.Combat;

/// <summary>Rises out of its silo, comes down in the middle of the field, and nobody who came is left.</summary>
public sealed class Doomsday : ShotPart
{
    const float Rises = 3, Waits = 1, Falls = 3, Height = 21.3f, Below = 1.3f, FallsFrom = 50, OutsideFrom = 16, OutsideFalls = .7f;
    static readonly Vector3 MiddleOfField = new(50, Floor, 3);

    public override void Arm()
    {
        Shot.lives = float.MaxValue;
        Body.isKinematic = true;
        Run(Strike());
    }

    public override bool Fly() => true;
    public override bool Touch(SceneObject thing) => true;

    IEnumerable<Wait> Strike()
    {
        yield return NextFrame;
        var isForFarOff = Shot.weapon?.IsEFSSState() == true;
        if (!isForFarOff && BattleFieldManager.InstanceOrNull is { IsOpen: true } field)
        {
            yield return ToEnd(FallOn(field.MonPost(1), OutsideFrom, OutsideFalls));
            Shot.DoDell();
            yield break;
        }
        Object.Angles = default;
        var from = Position - new Vector3(0, Below, 0);
        for (var began = Now; Now - began < Rises;)
        {
            // A slow start that gains speed: after half of the three seconds it has made about 29
            // percent of the climb, some 6.2 of 21.3.
            var part = 1 - MathF.Cos((Now - began) / Rises * MathF.PI / 2);
            Position = from + new Vector3(0, Height * part, 0);
            yield return NextFrame;
        }
        yield return Seconds(Waits);
        // A strike for a battle far away only leaves the bunker.
        if (!isForFarOff)
        {
            yield return ToEnd(FallOn(MiddleOfField, FallsFrom, Falls));
            KillEverybody();
        }
        Shot.DoDell();
    }

    IEnumerable<Wait> FallOn(Vector3 place, float height, float seconds)
    {
        Object.Angles = new Vector3(0, 0, 180);
        for (var began = Now; Now - began < seconds;)
        {
            var part = (Now - began) / seconds;
            // The way fallen grows with the square of the time: halfway through only a quarter is
            // gone, so from 50 it still hangs 37.5 above the place.
            Position = place + new Vector3(0, height * (1 - part * part), 0);
            yield return NextFrame;
        }
        CamContrallor.InstanceOrNull?.ShakeCam();
    }

    void KillEverybody()
    {
        foreach (Monster monster in Reach.Box<Monster>(Stage, Position, new Vector3(150, 60, 60), Reach.Monsters))
            monster.Crush(Shot.weapon);
        foreach (Monster fallen in Reach.Box<Monster>(Stage, Position, new Vector3(150, 60, 60), Reach.Bodies)) fallen.Toss(Position);
    }
}
