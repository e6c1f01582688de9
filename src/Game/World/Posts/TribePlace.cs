namespace Lamplight.Game.World;

/// <summary>A place on the map where a tribe lives, digs and trades.</summary>
public abstract class TribePlace : MapUnit, IMapPlace, ITapped
{
    /// <summary>As on their flags, but such that faint dots can be told from the ground there.</summary>
    static readonly Colour[] Flags = [Colour.Parse("9CC4FF"), Colour.Parse("FF3C1E"), Colour.Parse("F0FFE0"), Colour.Parse("FFE878")];

    /// <summary>Whoever looks for ground that nobody else empties keeps outside of it.</summary>
    public MapRing range = null!;

    protected static WorldScenceManager World => WorldScenceManager.Instance;

    public abstract Tribe Tribe { get; }
    public abstract TribeStores Stores { get; }
    /// <summary>How far its people go to dig.</summary>
    protected abstract float DigsWithin { get; }

    public abstract string NameOnMap { get; }
    public abstract string Arrival { get; }
    public void OnTapped() => WorldTribeWin.Instance.FlashData(this);

    /// <summary>Each second, also while nobody looks at the map.</summary>
    public void OutputAction() => Stores.OutputAction(World.DepositsWithin(Position, DigsWithin));

    /// <summary>The stronger they are, the farther they go and the clearer one sees it.</summary>
    protected void FlashRange() => (range.radius, range.line.colour) = (DigsWithin, Flags[Tribe.ID].WithAlpha(Tribe.Military * .06f + .6f));

    public DealSide DealSide => new(NameOnMap, Stores.GetAllObjDic().Whole(), -1, Stores.SetToObjList);
    public DealPartner DealPartner => new(Tribe, Stores.specailItemIdList, Stores.objIdList);
}
