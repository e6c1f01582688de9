/*
 * Offers the living area for its price and starts the building. The button works only while no
 * obstacle stands and the price can be paid; OnConfirm checks again, pays and hands the crew to
 * the area.
 */
namespace Lamplight.Game.Buildings;

/// <summary>What the living area will be, what it costs, and the button that sends the first crew.</summary>
public sealed class ActiveLiveAreaWin : PanelBase<ActiveLiveAreaWin>
{
    public PriceRow price = null!;
    public Button confirmBut = null!;

    static string? Obstacle => ProjectTeamManager.InstanceOrNull?.ObstacleForCrew();

    protected override void Start()
    {
        confirmBut.Enabled = () => Obstacle == null && price.Price.CanPay();
        confirmBut.Why = () => Obstacle is { } obstacle ? Text(obstacle) : price.Price.Why();
        confirmBut.Lead = () => ProjectTeamManager.Instance.LeadToCrew() || price.Price.LeadToLacking();
        confirmBut.Click = OnConfirm;
    }

    public override void FlashData()
    {
        base.FlashData();
        price.Show(LiveArea.Cost);
    }

    void OnConfirm()
    {
        // BeginBuilding raises the rate to 1, so a second click ends here unpaid.
        if (HomeFieldManager.Instance.liveArea is not { data.buildingRate: 0 } area) return;
        // The crew is found before paying, so no coins go without one.
        if (ProjectTeamManager.Instance.GetOneIdleProjectTeam() is not { } crew) return;
        if (!price.Price.Ask()) return;
        price.Price.Pay();
        area.BeginBuilding(crew);
        OnExit();
    }
}
