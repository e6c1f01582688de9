namespace Lamplight.Game.Combat;

/// <summary>
/// Rolls along the road, faster and faster, hops over whom it has cut, and breaks when it has cut through as much life as it
/// can stand.
/// </summary>
public sealed class Saw : ShotPart
{
    const float Height = 31.5f, GainsSpeed = 3, Between = 0.5f, Blade = 1.6f, EndOfRoad = 100;

    public SceneObject? juchi; // the blade that turns
    public SceneObject? sliderVfx; // sparks on the road
    public float rotSpeed = 900; // degrees a second

    float hp, cutAt, hoppedAt;
    Vector3 speed;

    bool Runs => Body.isKinematic;

    public override void Arm()
    {
        (hp, cutAt, hoppedAt) = (Numbers.GetHPV(), Now, -1);
        sliderVfx?.Active = false;
    }

    public override bool Fly()
    {
        juchi?.Angles = new Vector3(0, 0, -rotSpeed * Shot.Age % 360);
        if (!Runs)
        {
            if (Position.Y < Height) TouchDown();
            return false;
        }
        speed.X += GainsSpeed * Delta;
        if (Position.X > 5) speed = new Vector3(speed.Length(), 0, 0);
        var place = Position + speed * Delta;
        var hop = Now - hoppedAt < MathF.PI / 5 ? 0.5f * MathF.Sin(5 * (Now - hoppedAt)) : 0;
        Position = new Vector3(place.X, Height + hop, Math.Clamp(place.Z, -1, 12.5f));
        if (Now - cutAt > Between) Cut();
        if (place.X > EndOfRoad) Shot.DoDell();
        return true;
    }

    void TouchDown()
    {
        speed = new Vector3(Body.Velocity.X, 0, 0);
        Rest(Height);
        sliderVfx?.Active = true;
    }

    /// <summary>Whoever the blade touches just now, as long as it holds.</summary>
    void Cut()
    {
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Blade, Shot.belongPlayer ? Reach.Monsters : 0))
        {
            (cutAt, hoppedAt) = (Now, Now);
            hp -= monster.data.GetDefHP(monster.team);
            monster.OnHurtByBullet(Shot);
            monster.HitBack();
            monster.OnEleShock(null);
            Shot.ShowHitVFX();
            if (Chance.Roll(0.2f)) Shot.FlashEffectAround();
            if (hp > 0) continue;
            Shot.DoDell();
            return;
        }
    }

    public override bool Touch(SceneObject thing) => true;
}
