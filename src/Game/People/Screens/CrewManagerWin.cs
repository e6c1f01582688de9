namespace Lamplight.Game.People;

/// <summary>
/// How long everybody has promised to stay, those first whose time is nearly up. Whoever is asked before it is over stays for the
/// same wage; later they ask for more.
/// </summary>
public sealed class CrewManagerWin : PanelBase<CrewManagerWin>
{
    public Grid rows = null!;

    Every refresh = new(1);

    protected override bool KeepsPace => true;

    public static bool HasContracts => Staff.Any() || Heroes.Count > 0;

    static IEnumerable<ActorData> Staff => AdminstorManager.Instance.adminstorDataList.Where(person => person.ID != Ids.caretakerID);
    static List<ActorData> Heroes => GameInfo.Instance.barracks is { } home && home.Exists() ? home.heroDataList : [];

    public override void FlashData()
    {
        base.FlashData();
        Fill();
    }

    protected override void Update()
    {
        if (IsOpen && refresh.Due()) Fill();
    }

    void Fill() => rows.Fill(Staff.OrderBy(person => person.WeeksLeft).Concat(Heroes),
        (SettlementActorUnit row, ActorData person) => row.FlashData(person));
}
