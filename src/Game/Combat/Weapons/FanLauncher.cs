namespace Lamplight.Game.Combat;

/// <summary>A volley that sets out side by side, from the far edge of the field to the near one.</summary>
public sealed class FanLauncher : Weapon5
{
    const float FarEdge = 12.5f, Width = 13;

    protected override (Vector3, float) Aim(int shell, int shells)
    {
        var part = shells > 1 ? shell / (shells - 1f) : 0.5f;
        var place = new Vector3(0.3f * shell, 30.5f, FarEdge - Width * part);
        return (place, 0.3f * shell + 10 + 0.1f * Vector3.Distance(Muzzle, place));
    }
}
