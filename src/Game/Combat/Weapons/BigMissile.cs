namespace Lamplight.Game.Combat;

/// <summary>The silo: its lid opens, and the big one goes up.</summary>
public sealed class BigMissile : Weapon
{
    static readonly Vector3 Open = new(0, 0, -95);

    public SceneObject? cover;

    public override void DoShot() => Run(OpenAndLaunch());

    IEnumerable<Wait> OpenAndLaunch()
    {
        cover?.TurnTo(Open, 0.5f);
        yield return Seconds(0.3f);
        Launch(Vector3.UnitY, GetBulletByPool());
        CreateFireFx();
        cover?.TurnTo(Vector3.Zero, 0.5f).After(2);
    }
}
