namespace Lamplight.Game.Combat;

/// <summary>Rises out of its silo, comes down in the middle of the field, and nobody who came is left.</summary>
public sealed class Doomsday : ShotPart
{
    const float Rises = 3, Waits = 1, Falls = 3, Height = 21.3f, Below = 1.3f;
    static readonly Vector3 Sky = new(50, 80, 3);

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
        Object.Angles = default;
        var from = Position - new Vector3(0, Below, 0);
        for (var began = Now; Now - began < Rises;)
        {
            var part = 1 - MathF.Cos((Now - began) / Rises * MathF.PI / 2);
            Position = from + new Vector3(0, Height * part, 0);
            yield return NextFrame;
        }
        yield return Seconds(Waits);
        // A strike for a battle far away only leaves the bunker.
        if (Shot.weapon?.IsEFSSState() != true)
        {
            Object.Angles = new Vector3(0, 0, 180);
            for (var began = Now; Now - began < Falls;)
            {
                var part = (Now - began) / Falls;
                Position = Sky with { Y = Sky.Y + (Floor - Sky.Y) * part * part };
                yield return NextFrame;
            }
            KillEverybody();
        }
        Shot.DoDell();
    }

    void KillEverybody()
    {
        CamContrallor.InstanceOrNull?.ShakeCam();
        foreach (Monster monster in Reach.Box<Monster>(Stage, Position, new Vector3(150, 60, 60), Reach.Monsters))
            monster.Crush(Shot.weapon);
        foreach (Monster fallen in Reach.Box<Monster>(Stage, Position, new Vector3(150, 60, 60), Reach.Bodies)) fallen.Toss(Position);
    }
}
