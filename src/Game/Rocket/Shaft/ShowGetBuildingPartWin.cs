/*
 * Offers to fit a found part, whose number alone tells where it belongs. FlashData stores that
 * number, and the properties derive target and price from it at each use, so nothing here goes
 * stale while the panel is open. Obstacle is the one gate: the button asks it for its state and
 * reason, and OnCallRepair asks it once more before a crew is sent and paid.
 */
namespace Lamplight.Game.Rocket;

/// <summary>A found part, of a room or of the Ember: where it belongs, what fitting costs, and the crew that does it.</summary>
public sealed class ShowGetBuildingPartWin : PanelBase<ShowGetBuildingPartWin>
{
    const int FirstComponent = 20000;

    public Sprite buildingIcon = null!, partIcon = null!;
    public Label buildingName = null!, partName = null!;
    public PriceRow cost = null!;
    public Button callToRepairBut = null!;

    public int partId;

    /// <summary>
    /// Component 20201 belongs to rocket part 20201 / 100 = 202 and has place 20201 % 100 = 1
    /// there. Below 20000 the last digit alone is the place in a room.
    /// </summary>
    bool IsComponent => partId >= FirstComponent;
    RocketPart? Part => RocketManager.InstanceOrNull?.GetRockpartByID(partId / 100);
    /// <summary>
    /// The first building of this kind that still lacks the part; null when there is none.
    /// </summary>
    Building? Room => HomeFieldManager.Instance.GetBuildingsByID(partId / 100).Find(room => !room.HasPart(partId % 10));
    /// <summary>
    /// A number without a definition costs 0 coins.
    /// </summary>
    Price Price => Price.Coins(GameInfo.Instance.itemDefData.GetValueOrDefault(partId)?.GetBuildingCost() ?? 0);

    protected override void Start()
    {
        callToRepairBut.Click = OnCallRepair;
        callToRepairBut.Enabled = () => Obstacle() == null;
        callToRepairBut.Why = () => Obstacle() ?? "";
        callToRepairBut.Lead = () => Price.LeadToLacking() || ProjectTeamManager.Instance.LeadToCrew();
    }

    public void FlashData(int partId)
    {
        this.partId = partId;
        (buildingIcon.sprite, buildingName.text) = ($"{partId / 100}", GUItool.NameOf(partId / 100));
        (partIcon.sprite, partName.text) = ($"{partId}", GUItool.NameOf(partId));
        cost.Show(Price);
        base.FlashData();
    }

    /// <summary>Why it can't be fitted now; none when it can.</summary>
    string? Obstacle()
    {
        if (GameInfo.Instance.GetObjStoredNum(partId) <= 0) return Text("地堡仓库未存储当前物件");
        // Has to stay above the checks that follow, which use Part and Room without asking for
        // null.
        if (IsComponent && Part is not { } || !IsComponent && Room == null) return Text("shaft_part_fits_nowhere");
        if (IsComponent && !Part!.CanShowUI()) return Text("当前部件周围还有巨石未清理，不能交互");
        if (IsComponent ? Part!.inBuilding : Room!.inWorking) return Text("建筑在维护中！");
        if (IsComponent && Part!.GetPartItemCurNum(partId % 100) > 0) return Text("shaft_part_is_fitted");
        return Price.Why() is { Length: > 0 } lacking ? lacking
            : ProjectTeamManager.Instance.ObstacleForCrew() is { } busy ? Text(busy) : null;
    }

    /// <summary>Whoever comes is paid, and only then.</summary>
    public void OnCallRepair()
    {
        if (Obstacle() is { } why)
        {
            Notices.ShowLine(why);
            return;
        }
        // Obstacle has just found a target, so Room isn't null here.
        var comes = IsComponent
            ? RocketManager.Instance.CallWorkerToRepairRocket(partId)
            : HomeFieldManager.Instance.ShowHomeRepair(Room!, partId % 10) != null;
        if (!comes) return;
        Price.Pay();
        Notices.ShowTip(Text("维修信息发布成功"));
        OnExit();
        UICameraManager.Instance.HidePanels();
    }
}
