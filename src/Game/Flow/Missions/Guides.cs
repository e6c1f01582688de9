namespace Lamplight.Game.Flow;

/// <summary>Bubbles that explain something the first time it happens. Each saved game knows what has been seen.</summary>
public sealed class Guides : Manager<Guides>
{
    const string SeenKey = "guidKey";

    static readonly DeedTable<GuidType> Table = new()
    {
        { Deed.Began, GuidType.enterGame },
        { Deed.StoodInLine, GuidType.askforBuy },
        { Deed.AskedForWork, GuidType.askforJoy },
        { Deed.CanRaiseCentre, GuidType.upgradeRS },
        { Deed.LearntGoods, GuidType.reserchSucceed },
        { Deed.PlannedJourney, GuidType.enterWildFieal },
        { Deed.SawCountry, GuidType.seeCountry },
        { Deed.PaydayNears, GuidType.payday },
    };

    public List<int> guidList = []; // bubbles already shown

    static GameInfo Game => GameInfo.Instance;

    public void Load()
    {
        guidList.Clear();
        foreach (var piece in Stage.Store.Text(SeenKey).Split(','))
            if (int.TryParse(piece, out var id)) guidList.Add(id);
    }

    public void MarkSeen(int guidId)
    {
        if (!guidList.Contains(guidId)) guidList.Add(guidId);
        Stage.Store.Set(SeenKey, string.Concat(guidList.Select(id => $",{id}")));
    }

    internal void Hear(Deed deed, int about)
    {
        if (deed == Deed.CentreShone) Show(guide => guide.trigeLevel >= 0 && guide.trigeLevel <= about);
        foreach (var situation in Table.Read(deed)) Game.FlashGuid(situation);
    }

    /// <summary>Something happened that may want explaining, as soon as somebody is there to see it.</summary>
    public void Show(GuidType type) => Show(guide => guide.guidType == (int)type);

    /// <summary>The player has tapped something that makes people wonder.</summary>
    public void Show(SceneObject trigeObj) => Show(guide => guide.trigeObj == trigeObj.Name);

    void Show(Predicate<GuidData> fits)
    {
        if (Game.InHome && FirstUnseen(fits) is { } guide) GuidPanel.InstanceOrNull?.FlashData(guide);
    }

    GuidData? FirstUnseen(Predicate<GuidData> fits) =>
        Game.guidDefData.Values.FirstOrDefault(guide => !guidList.Contains(guide.ID) && fits(guide));
}
