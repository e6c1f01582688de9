/*
 * Fills the window on the centre's staff and refreshes it twice a second while the centre exists.
 * FlashData goes through the banner and effect, then the places and their upkeep, then the card of
 * the current research. The buttons close the centre's panel first and then open the upgrade
 * window or the research tree.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Who does research, what each of them brings, and what one more would; below it, what they are learning.</summary>
public sealed class ResearchersWin : Script
{
    public RoomBanner banner = null!;
    public SectionTitle staffTitle = null!;
    public List<ResearcherPlace> places = [];
    public Label actorEffctV = null!, upkeep = null!;
    public ResearchUnderWay curScNode = null!;
    public Button closeBut = null!, infoBut = null!, upgradeBut = null!, gotoScPanelBut = null!;

    Every refresh = new(.5f);

    static ResearchCenter Centre => GameInfo.Instance.researchCenter!;

    protected override void Awake()
    {
        (closeBut.Click, upgradeBut.Click, gotoScPanelBut.Click) = (OnExit, OnUpgrade, OnGotoSCPanel);
        infoBut.Click = () => ItemInfoWin.InstanceOrNull?.ShowBuildingInfo(Centre.ID);
    }

    public void FlashData()
    {
        FlashTopAttrG();
        FlashActor();
        curScNode.FlashData(Centre);
    }

    protected override void Update()
    {
        if (refresh.Due() && Centre.Exists()) FlashData();
    }

    void FlashTopAttrG()
    {
        banner.Show(Centre);
        banner.facts.text = $"{Text("powerBurn")} {ADay(Centre.GetCurPower())}";
        // The cast cuts decimals off, so a product that floating point leaves at 114.99999 would
        // read 114; the added 0.1 brings it to 115.
        actorEffctV.text = $"{(int)(Centre.GetCurEffectV() * 100 + .1f)}%";
    }

    void FlashActor()
    {
        var staff = Centre.Staff;
        staffTitle.note.text = $"{staff.Count}/{Centre.OpenPlaces}";
        // A card's position in the list is also its index into the centre's staff and workplaces,
        // so the order of the cards matters and there may not be more of them than workplaces.
        foreach (var (place, card) in places.Index()) card.FlashData(Centre, place);
        upkeep.text = string.Format(Text("research_upkeep"), Short(staff.Sum(person => person.data.GetAdminDaySalary())),
            $"{staff.Sum(person => GameInfo.Instance.CansADay(person.data)):0}", $"{staff.Sum(person => person.GetFoodNumPreDay()):0.#}");
    }

    void OnUpgrade()
    {
        // Closing comes first, as this window belongs to the centre's panel, which is handed on to
        // the upgrade window below.
        OnExit();
        BuildingUpgradeWin.InstanceOrNull?.FlashData(Centre, ResearchCenterPanel.Instance);
    }

    void OnGotoSCPanel()
    {
        OnExit();
        SciencePanel.InstanceOrNull?.FlashData();
    }

    public void OnExit() => ResearchCenterPanel.InstanceOrNull?.OnExit();
}
