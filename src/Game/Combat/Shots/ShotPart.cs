namespace Lamplight.Game.Combat;

/// <summary>
/// One ability of a shot: a way to fly, or something that it does where it lands. A shot asks its parts in the order in which
/// its prefab names them; where a part answers true, it has dealt with it, and nobody after it is asked. Only flying is everybody's affair.
/// </summary>
public abstract class ShotPart : Script
{
    protected const float Floor = Altitude.Field, Low = 31;

    Bullet? shot;

    public Bullet Shot => shot ??= Get<Bullet>()!;

    protected Body Body => Shot.Body;
    protected WeaponData Numbers => Shot.weapon?.data ?? NoWeapon;

    static readonly WeaponData NoWeapon = new();

    /// <summary>A new flight begins. Place and speed are set only after this.</summary>
    public virtual void Arm() { }

    /// <summary>Each frame; true: it steers the shot by itself.</summary>
    public virtual bool Fly() => false;

    /// <summary>It begins to touch a person or something solid; true: that is all that happens.</summary>
    public virtual bool Touch(SceneObject thing) => false;

    public virtual bool Hit(SceneObject thing) => false;

    /// <summary>True: this instead of the usual burst.</summary>
    public virtual bool Burst() => false;

    /// <summary>A carrier is over its goal.</summary>
    public virtual void Deliver(Vector3 goal) { }

    /// <summary>Fire or a blast has reached it.</summary>
    public virtual void SetOff() { }

    public virtual void Electrify(TransFlashData flash) { }

    /// <summary>The flight is over; true: without the usual last effect.</summary>
    public virtual bool End() => false;

    /// <summary>Stops where it is, upright and on the ground.</summary>
    protected void Rest(float height)
    {
        Body.isKinematic = true;
        Object.Angles = default;
        Position = Position with { Y = height };
        Shot.DropTrail();
    }

    /// <summary>Hangs in the air and changes its place, leaning into its way.</summary>
    /// <param name="pace">The part of the way that it has made after this part of the time.</param>
    protected IEnumerable<Wait> FlitTo(Vector3 place, float seconds, Func<float, float> pace)
    {
        var (from, began) = (Position, Now);
        while (Now - began < seconds)
        {
            var part = (Now - began) / seconds;
            Position = Vector3.Lerp(from, place, pace(part));
            Object.Angles = new Vector3(0, 0, (place.X < from.X ? 15 : -15) * MathF.Sin(part * MathF.PI));
            yield return NextFrame;
        }
    }

    /// <summary>Goes so fast towards a place; true once it is there.</summary>
    protected bool GoTo(Vector3 place, float speed)
    {
        var way = place - Position;
        var step = speed * Delta;
        if (way.LengthSquared() <= step * step)
        {
            Position = place;
            return true;
        }
        Position += Vector3.Normalize(way) * step;
        return false;
    }
}
