namespace Lamplight.Game.Combat;

/// <summary>A volley that lands in a line along the field, across the whole zone.</summary>
public sealed class LineLauncher : Weapon5
{
    protected override (Vector3, float) Aim(int shell, int shells)
    {
        var length = data.GetDorpRange(true);
        var place = OnField(DropPlace + new Vector3(length * shell / shells - length / 2, 0, Chance.Range(-1f, 1) * data.GetDorpRange(false)));
        return (place, Vector3.Distance(Muzzle, place) * 0.1f + 10);
    }
}
