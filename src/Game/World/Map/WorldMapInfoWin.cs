/*
 * Tells about the tapped point of the map, with or without a deposit under it. FlashData keeps the
 * square and the point, then opens the window; the overrides work out their answers from these two
 * at each read. A deposit that is dug empty meanwhile therefore reads as empty ground.
 */
namespace Lamplight.Game.World;

/// <summary>A square of the map: what lies in the ground there, how much of it is left, and whose it is.</summary>
public sealed class WorldMapInfoWin : FactsWin<WorldMapInfoWin>, ICellWindow
{
    WorldGrid? grid;

    Vector3 ground;

    public void FlashData(WorldGrid? grid, Vector3 ground)
    {
        (this.grid, this.ground) = (grid, ground);
        Open();
    }

    bool HasMaterial => grid is { data.HasMaterial: true };

    /// <summary>
    /// Empty ground may come without a square, and that counts as existing.
    /// </summary>
    protected override bool Exists => grid == null || grid.Exists();
    protected override Vector3? Place => ground;
    protected override string Title => HasMaterial ? GUItool.NameOf(grid!.data.matId) : Text("空地");
    protected override string Note =>
        WorldScenceManager.Instance.WithAddress(!HasMaterial ? "" : grid!.WhoDigs + WeatherOver(grid.curDisaster), ground);

    protected override string Picture => HasMaterial ? "photo/near/dig" : "";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            if (!HasMaterial)
            {
                yield return new(Text("map_whose"), WorldScenceManager.Instance.OwnerOf(ground), "");
                yield break;
            }
            // HasMaterial has ruled out null here.
            var land = grid!.data;
            // Levels run from 0 to 2 and are shown as 1/3 to 3/3.
            yield return new(Text("map_richness"), $"{land.level + 1}/3", "");
            yield return new(Text("map_left"), $"{land.lastV:0}/{land.totalV:0}", Days(grid.DaysLeft));
            // The share that the weather takes: a rate of .7 shows as -30%, a rate of 1 shows
            // nothing.
            var lost = 1 - grid.GetOutputRateByDisaster();
            yield return new(Text("map_output"), ADay(land.preDayOutput), lost > 0 ? $"-{lost * 100:0}%" : "", IsGood: lost <= 0);
            if (land.enengyOutput > 0) yield return new(GUItool.NameOf(Ids.enengyID), ADay(land.enengyOutput), "");
            if (land.HidesSomething)
                yield return new(string.Format(Text("map_hidden"), GUItool.NameOf(land.specialObjId)), ADay($"{land.specailObjRate * 100:0}%"), "");
            // Only when neither of the two lines above was given.
            if (land.enengyOutput < 1 && !land.HidesSomething) yield return new(Text("map_besides"), Text("none"), "");
        }
    }
}
