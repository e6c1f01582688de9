namespace Lamplight.Game.Bunker;

/// <summary>Sends a crew to dig a cave open. The game all but stands still meanwhile.</summary>
public sealed class ActiveCaveWin : Script
{
    public const int CaveRow = 99; // of the table of buildings; it holds the price
    public const float Pace = .01f;

    public Label about = null!;
    public PriceRow price = null!;
    public Button confirmBut = null!, closeBut = null!;

    public Cave? cave;

    protected override void Awake()
    {
        (confirmBut.Click, closeBut.Click, Get<Widget>()!.Back) = (OnConfirm, OnExit, OnExit);
        confirmBut.Enabled = () => price.Price.CanPay() && ProjectTeamManager.Instance.ObstacleForCrew() == null;
        confirmBut.Why = () => price.Price.CanPay() ? Text(ProjectTeamManager.Instance.ObstacleForCrew()) : price.Price.Why();
        confirmBut.Lead = () => price.Price.LeadToLacking() || ProjectTeamManager.Instance.LeadToCrew();
    }

    public void FlashData(Cave cave)
    {
        this.cave = cave;
        // Whoever digs for a kitchen must know beforehand where none fits.
        about.key = cave.IsForPower ? "screen_dig_power" : cave.BearsOre ? "screen_dig_ore" : "screen_dig_text";
        ShowPrice();
        Object.Active = true;
        Clock.Scale = Pace;
    }

    void ShowPrice()
    {
        var row = GameInfo.Instance.buildingDefData[CaveRow];
        price.Show(Price.Of(row.matA, row.baseMatA).And(Ids.electricID, row.baseUpgradePower));
    }

    /// <summary>Paid only when a crew goes.</summary>
    public void OnConfirm()
    {
        if (price.Price.Lacking is { Id: Ids.electricID }) Notices.ShowLine("电力储备不足");
        else if (price.Price.Ask())
        {
            if (cave is { isActive: false, inDrag: false } && ProjectTeamManager.Instance.GetOneIdleProjectTeam() is { } crew)
            {
                price.Price.Pay();
                ProjectTeamManager.Instance.SendTeamCrewToDragCave(cave, crew);
            }
            OnExit();
        }
    }

    public void OnExit() => BuildingChoiceWin.InstanceOrNull?.OnExit();
}
