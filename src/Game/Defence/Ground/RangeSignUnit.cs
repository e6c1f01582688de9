namespace Lamplight.Game.Defence;

/// <summary>Where the next big thing will land: follows the finger over the ground, and stays until everything has come down.</summary>
public sealed class RangeSignUnit : Script
{
    const float Ground = 30.25f, NearZ = -2, FarZ = 14;
    const int Corners = 32;

    static readonly Colour Aimed = Colour.Parse("FFC45A"), Thrown = Colour.Parse("FF6B4F");

    public bool isActive; // thrown

    WeaponData weapon = null!;
    Line mark = null!;
    Every looks = new(.1f);

    static List<Weapon> GunsOf(WeaponData weapon) => GameInfo.Instance.battery!.guns.GetWeapnListByWeaponId(weapon.ID);

    public void FlashData(WeaponData weapon)
    {
        this.weapon = weapon;
        mark = new SceneObject("mark", Object).Add<Line>();
        (mark.colour, mark.width, mark.glows) = (Aimed, .16f, true);
        var (x, z) = (weapon.GetDorpRange(isX: true), weapon.GetDorpRange(isX: false));
        mark.points = weapon.dropType == 0
            ? [.. Enumerable.Range(0, Corners + 1).Select(i => i * MathF.Tau / Corners)
                .Select(turn => new Vector3(x * MathF.Cos(turn), 0, x * MathF.Sin(turn)))]
            : [new(-x, 0, -z), new(x, 0, -z), new(x, 0, z), new(-x, 0, z), new(-x, 0, -z)];
    }

    /// <summary>To the ground under this point of the interface, as far as the weapon reaches.</summary>
    public void FlashPos(Vector2 at)
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        var (from, way) = Stage.Screen.Ray(at, eye);
        if (way.Y >= 0) return;
        var place = from + way * ((Ground - from.Y) / way.Y);
        Position = new Vector3(Math.Clamp(place.X, weapon.GetNearRange(), weapon.GetFarRange()), Ground, Math.Clamp(place.Z, NearZ, FarZ));
    }

    /// <summary>Thrown: the guns take this place as their aim.</summary>
    public void OnActive()
    {
        isActive = true;
        mark.colour = Thrown;
        var guns = GunsOf(weapon);
        foreach (var gun in guns) gun.SetDorpPos(Position);
        Object.Destroy(guns.Exists(gun => gun.isMulShot) ? 5 : weapon.interval * weapon.GetShowNumV() * .01f + 2);
    }

    /// <summary>Those who would be hit light up.</summary>
    protected override void Update()
    {
        if (isActive || !looks.Due()) return;
        var hit = HomeBattle.Instance.Alive.Where(monster => Vector3.Distance(monster.Position, Position) < weapon.GetDorpRange()).ToList();
        mark.width = hit.Count > 0 ? .26f : .16f;
        foreach (var monster in hit) monster.mAnimator?.figure.flash = .5f;
    }

    /// <summary>Nobody goes on bombing an empty place.</summary>
    protected override void OnDestroy()
    {
        if (!isActive || GameInfo.InstanceOrNull?.battery == null) return;
        foreach (var gun in GunsOf(weapon))
            if (gun.Exists() && gun.curDorpPos == Position) gun.SetDorpPos(default);
    }
}
