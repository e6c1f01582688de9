namespace Lamplight.Game.World;

/// <summary>A place on the map where a tribe lives, digs and trades.</summary>
public abstract class TribePlace : MapUnit, IMapPlace, ITapped
{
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

    public DealSide DealSide => new(NameOnMap, Stores.GetAllObjDic().Whole(), -1, Stores.SetToObjList);
    public DealPartner DealPartner => new(Tribe, Stores.specailItemIdList, Stores.objIdList);
}
