/*
 * Keeps one beam lit across many shots instead of launching anything. Each DoShot redraws it to
 * where the ray ends and moves burnsUntil on; Update puts it out when no shot has renewed it in
 * time.
 */
namespace Lamplight.Game.Combat;

/// <summary>The laser: as long as it fires, everybody on its line is hurt, and what can burn is lit.</summary>
public sealed class Weapon4 : TurningWeapon
{
    const float SoundLasts = 1, Lights = 7; // as far as oil runs

    public Line laser = null!;
    public SceneObject starFx = null!, endFx = null!; // its two ends

    float heardAt = -SoundLasts, burnsUntil;

    protected override void Awake() => ShowOrHideLaserFx(false);

    void ShowOrHideLaserFx(bool show) => laser.Object.Active = starFx.Active = endFx.Active = show;

    protected override void Update()
    {
        base.Update();
        if (laser.Object.Active && Now > burnsUntil) ShowOrHideLaserFx(false);
    }

    public override void DoShot()
    {
        if (target == null && !forceFire) return;
        base.DoShot();
        // Steps come a little more than one interval apart, so two bridge the gap: 0.2 s at an
        // interval of 0.1.
        burnsUntil = Now + interval * 2;
        ShowOrHideLaserFx(true);
        var end = Ray.Hit(this, shotDir, Surfaces.Scorch, goesOn: true);
        foreach (var part in laser.Object.All<Line>())
        {
            part.points.Clear();
            // Points are kept in each line's own space, so the world ends are converted for each
            // part.
            part.points.Add(part.Object.ToLocal(Muzzle));
            part.points.Add(part.Object.ToLocal(end));
        }
        (starFx.WorldPosition, endFx.WorldPosition) = (Muzzle, end);
        if (belongPlayer)
            foreach (Bullet other in Reach.Ball<Bullet>(Stage, end, Lights, Reach.Shots)) other.SetOffByFire();
        // Limits only the sound; whatever every shot must do belongs above this return.
        if (Now - heardAt <= SoundLasts) return;
        heardAt = Now;
        fireAudio?.Play();
    }
}
