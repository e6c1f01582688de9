namespace Lamplight.Game.Combat;

/// <summary>
/// A shot on its way: it flies, meets somebody or something, bursts, and goes home to its weapon. What a kind does otherwise
/// stands in its prefab as <see cref="ShotPart"/>s on the same object. How it hurts lies in its own file of this class.
/// </summary>
public sealed partial class Bullet : Script, ITouched
{
    const float Underground = 29, Grace = 0.1f;

    public int type; // 1 sets on fire what burns easily
    public bool belongPlayer = true;
    public float attack = 10;
    public float range; // of its burst
    public float subSpeed; // by how much it slows down whom it hits, from 0 to 1
    public float liftTime = 3; // seconds that it flies, unless its weapon says otherwise
    public SceneObject? hitVfx, tailVfx;

    // This flight
    public Weapon? weapon; // that fired it
    public float borthTime;
    public float lives; // seconds from its start
    public int through = 1; // bodies that it can still go through
    public bool infire; // it burns already

    internal string pool = ""; // where it waits, if no weapon keeps it
    ShotPart[] parts = [];
    SceneObject? trail;
    Body? body;
    bool falls, isAimed;

    public float Age => Now - borthTime;

    /// <summary>Whatever was thrown comes down, however far that is; only what flies or lies has its time.</summary>
    bool IsFalling => Body is { useGravity: true, isKinematic: false };

    public bool IsFlying { get; private set; }

    /// <summary>What moves it, and whether it falls.</summary>
    public Body Body => body!;

    protected override void Awake()
    {
        parts = Object.Scripts.OfType<ShotPart>().ToArray();
        body = Object.GetOrAdd<Body>();
        falls = body.useGravity;
        foreach (var template in new[] { hitVfx, tailVfx }) template?.Active = false;
    }

    /// <summary>Arms it for a new flight. Place, turn and speed follow from whoever fires it.</summary>
    public void FlashData(float attack, Weapon? weapon)
    {
        StopRoutines();
        (this.attack, this.weapon, infire, borthTime, lives, IsFlying) = (attack, weapon, false, Now, liftTime, true);
        if (weapon?.data is { } data)
        {
            (range, through) = (data.GetBombRange() + 0.2f, data.GetThroughV());
            if (data.GetDurationV() > 1) lives = data.GetDurationV();
        }
        (Body.isKinematic, Body.useGravity, Body.Spin, isAimed) = (false, falls, default, false);
        LightTrail();
        foreach (var part in parts) part.Arm();
    }

    protected override void Update()
    {
        if (!IsFlying) return;
        if (Age > lives && !IsFalling || Position.Y < Underground)
        {
            DoDell();
            return;
        }
        var isSteered = false;
        foreach (var part in parts)
        {
            isSteered |= part.Fly();
            if (!IsFlying) return;
        }
        if (isSteered || isAimed && Body.Spin != default) return;
        isAimed = true;
        Face(Body.Velocity);
    }

    /// <summary>Models of shots look to the right.</summary>
    static readonly Quaternion Sideways = Turn.FromAngles(0, -90, 0);

    public void Face(Vector3 way)
    {
        if (way.LengthSquared() > 1e-4f) Object.WorldRotation = Turn.Towards(way) * Sideways;
    }

    /// <summary>Everybody has one collider for shots; all else that is solid stops it.</summary>
    void ITouched.TouchBegins(Collider other)
    {
        if (!IsFlying) return;
        var actor = other.Object.GetAbove<ActorBase>();
        if (actor != null ? other == actor.charController : !other.isTrigger && other.Layer is 0 or Layers.ground)
            OnTouchSth(actor?.Object ?? other.Object);
    }

    void OnTouchSth(SceneObject thing)
    {
        foreach (var part in parts)
            if (part.Touch(thing)) return;
        if (thing.Layer == (belongPlayer ? Layers.actorLayer : Layers.monLayer) || thing.Layer == Layers.deathLayer) return;
        if (IsSolid(thing) && Age < Grace) return;
        var bursts = range > 0;
        DoHit(thing);
        if (bursts) DoBomb();
    }

    public static bool IsSolid(SceneObject thing) => thing.Layer is 0 or Layers.ground;

    /// <summary>Ends the flight: a last effect, and home to the weapon.</summary>
    public void DoDell()
    {
        if (!IsFlying) return;
        IsFlying = false;
        var isQuiet = false;
        foreach (var part in parts) isQuiet |= part.End();
        if (!isQuiet) ShowEnd();
        DropTrail();
        if (pool != "") ShotPool.Here.Return(this);
        else if (weapon.Exists()) weapon.ReturnBullet(this);
        else Object.Destroy();
    }

    public void LightTrail()
    {
        if (tailVfx != null) trail ??= EffectPool.Here.Lend(tailVfx, Object);
    }

    /// <summary>The trail stays in the air and fades.</summary>
    public void DropTrail()
    {
        if (trail != null) EffectPool.Here.LetGo(trail);
        trail = null;
    }

    /// <summary>A carrier is over its goal.</summary>
    public void Deliver(Vector3 goal)
    {
        foreach (var part in parts) part.Deliver(goal);
    }

    public void Dodestroy() => Object.Destroy();
}
