/*
 * Lets a chest fall onto the field and hands out what the grid holds. Drop starts two things side
 * by side: the fall, which ends in Land, and Spill, which waits by its own clock. Spill takes the
 * three materials in turn, throws a few pieces of each, then books the full number with the field
 * and the panel.
 */
namespace Lamplight.Game.Battle;

/// <summary>A chest that falls in after a wave. What is in it jumps out and flies to the heroes.</summary>
public sealed class TreasureBox : Script
{
    /// <summary>
    /// OpensAfter counts from the drop, not from the landing, so the chest lies closed for .9 - .55
    /// = .35 seconds. Keep it above Falls, or the pieces leap out in mid-air.
    /// </summary>
    const float Falls = .55f, Height = 16, OpensAfter = .9f;
    const int MostPieces = 5;

    public static TreasureBox? Drop(BattleFieldManager field, Vector3 place, BattleGrid grid)
    {
        if (Stage.Current.Resources.Make("Battle/TreasureBox")?.Get<TreasureBox>() is not { } chest) return null;
        chest.Object.SetParent(field.ScenceG);
        chest.Position = place + Height * Vector3.UnitY;
        chest.Object.MoveToWorld(place, Falls).Ease(Ease.InQuad).Then(() => chest.Land());
        chest.Run(chest.Spill(field, grid));
        return chest;
    }

    void Land()
    {
        MyTool.SetAudio("boxDrops");
        MyTool.SetVFX(null, VFX.fx_hit_dirty, Position);
        CamContrallor.InstanceOrNull?.ShakeCam();
    }

    IEnumerable<Wait> Spill(BattleFieldManager field, BattleGrid grid)
    {
        yield return Seconds(OpensAfter);
        MyTool.SetAudio("signCreaks");
        foreach (var (id, num) in new[] { (grid.matA, grid.matANum), (grid.matB, grid.matBNum), (grid.matC, grid.matCNum) })
        {
            if (id < 1 || num < 1) continue;
            // Of 12 only five are thrown, of 3 all three; the booking below takes num itself.
            for (var i = 0; i < Math.Min(num, MostPieces); i++)
            {
                Throw(id);
                yield return Seconds(.06f);
            }
            field.CollectItem(id, num);
            BattlePanel.Instance.CollectItem(id, num);
            yield return Seconds(.25f);
        }
    }

    /// <summary>Only to be seen: the whole of it has been booked.</summary>
    void Throw(int id)
    {
        if (HomeFieldManager.Instance.GetThing(id, Position + Vector3.UnitY) is not { } piece) return;
        piece.Leap(2 * Chance.InSphere());
        piece.FlyToHero();
        piece.DoDestroyDelay(1.8f);
    }
}
