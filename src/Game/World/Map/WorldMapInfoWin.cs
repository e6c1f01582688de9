namespace Lamplight.Game.World;

/// <summary>A square of the map: what lies in the ground there, how much of it is left, and whose it is.</summary>
public sealed class WorldMapInfoWin : FactsWin<WorldMapInfoWin>, ICellWindow
{
    static readonly string[] Owners = ["未占领", "已占领", "被其他势力影响"];

    WorldGrid? grid;

    Vector3 ground;

    public void FlashData(WorldGrid? grid, Vector3 ground)
    {
        (this.grid, this.ground) = (grid, ground);
        Open();
    }

    bool HasMaterial => grid is { data.HasMaterial: true };

    protected override bool Exists => grid == null || grid.Exists();
    protected override Vector3? Place => ground;
    protected override string Title => HasMaterial ? GUItool.NameOf(grid!.data.matId) : Text("空地");
    protected override string Note => At(ground,
        !HasMaterial ? "" : string.Format(Text(Owners[grid!.GetBelongType()]), grid.Tribe?.People) + WeatherOver(grid.curDisaster));

    protected override string Picture => HasMaterial ? "photo/near/dig" : "";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            if (!HasMaterial)
            {
                var owner = WorldScenceManager.Instance.worldTribeList.Find(home => home.Reaches(ground));
                yield return new(Text("map_whose"), owner?.Tribe.People ?? Text("map_nobodys"), "");
                yield break;
            }
            var land = grid!.data;
            yield return new(Text("map_richness"), $"{land.level + 1}/3", "");
            yield return new(Text("map_left"), $"{land.lastV:0}/{land.totalV:0}", Days(grid.DaysLeft));
            var lost = 1 - grid.GetOutputRateByDisaster();
            yield return new(Text("map_output"), ADay(land.preDayOutput), lost > 0 ? $"-{lost * 100:0}%" : "", IsGood: lost <= 0);
            if (land.enengyOutput > 0) yield return new(GUItool.NameOf(Ids.enengyID), ADay(land.enengyOutput), "");
            if (land.HidesSomething)
                yield return new(string.Format(Text("map_hidden"), GUItool.NameOf(land.specialObjId)), ADay($"{land.specailObjRate * 100:0}%"), "");
            if (land.enengyOutput < 1 && !land.HidesSomething) yield return new(Text("map_besides"), Text("none"), "");
        }
    }
}
