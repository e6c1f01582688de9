/*
 * Keeps the lines above the leader and points them at its living crew whenever the flicker is due.
 * FlashData has to name the leader before the first LateUpdate, or the object destroys itself.
 */
namespace Lamplight.Game.Combat;

/// <summary>Flickering lines from a leader to its crew; they end with its power.</summary>
public sealed class MonContralVfx : Script
{
    const float Recruits = 0.02f;

    Monster? leader;
    LineFxUnit[] lines = [];
    Every flicker = new(0.1f);

    public void FlashData(Monster mon) => (leader, lines) = (mon, [.. Object.All<LineFxUnit>()]);

    protected override void LateUpdate()
    {
        if (!leader.Exists() || leader is { IsAlive: false } or { buffValue: < 1 } or { crewList.Count: 0 })
        {
            if (leader.Exists()) leader.DelCrew();
            else Object.Destroy();
            return;
        }
        Position = leader.Position + 2 * Vector3.UnitY;
        if (flicker.Due()) FlashLineFx();
    }

    public void FlashLineFx()
    {
        var crew = leader!.crewList;
        // This is the leader's own list; once the last of the fallen is removed, LateUpdate ends
        // the bond. Going backwards keeps RemoveAt from skipping anybody.
        for (var i = crew.Count - 1; i >= 0; i--)
            if (crew[i] is not { IsAlive: true }) crew.RemoveAt(i);
        if (Chance.Roll(Recruits)) leader.FlashCrew();
        for (var i = 0; i < lines.Length; i++)
        {
            // Spare lines are hidden, and crew beyond the number of lines gets none.
            lines[i].Object.Active = i < crew.Count;
            if (i >= crew.Count) continue;
            var place = crew[i].Position + Vector3.UnitY;
            lines[i].Object.LookAt(place);
            lines[i].FlashData(place);
        }
    }
}
