/*
 * Shows one of two faces for a tapped boulder, chosen by whether the rocket manager is active.
 * While it is not, the door button pays for the exit and sets off the blast; afterwards a grid
 * offers a card for each way of breaking. FlashData must set the boulder first, since the cards'
 * clicks come back later to OnCallWorker and act on that field.
 */
namespace Lamplight.Game.Rocket;

/// <summary>A boulder of the shaft: first how the exit is blasted open, from then on in which ways a crew breaks the boulder.</summary>
public sealed class CallStoneWorkerWin : PanelBase<CallStoneWorkerWin>
{
    public Window window = null!;
    public Widget openDoorG = null!;
    public PriceRow doorPrice = null!;
    public Button openDoorBut = null!;
    public Grid ways = null!;
    public Label hint = null!;

    public StoneInRockCave? stone;

    protected override void Start()
    {
        openDoorBut.Enabled = RocketManager.PriceOfExit.CanPay;
        openDoorBut.Why = RocketManager.PriceOfExit.Why;
        openDoorBut.Lead = RocketManager.PriceOfExit.LeadToLacking;
        openDoorBut.Click = OnOpenDoor;
    }

    public void FlashData(StoneInRockCave stone)
    {
        this.stone = stone;
        Show(RocketManager.Instance.IsActive(), stone.typeIndex, stone.outputMatId);
        base.FlashData();
    }

    /// <summary>
    /// A content of 0 or less means that the boulder holds nothing worth naming.
    /// </summary>
    void Show(bool isOpen, int look, int content)
    {
        window.Title = Text(isOpen ? "shaft_boulder" : "shaft_exit");
        window.Note = isOpen && content > 0
            ? string.Format(Text("shaft_holds"), GUItool.NameOf(content))
            : Text(isOpen ? "shaft_plain" : "shaft_exit_note");
        window.signIcon.sprite = $"stone_{look}";
        openDoorG.Active = openDoorBut.Active = !isOpen;
        doorPrice.Show(RocketManager.PriceOfExit);
        ways.Active = hint.Active = isOpen;
        if (isOpen) ways.Fill(Breaking.Ways, (BreakingUnit card, Breaking way) =>
            card.Show(way, stone.Exists() && RocketManager.Instance.stoneManager.IsDangerous(stone, way), OnCallWorker));
    }

    public void OnOpenDoor()
    {
        // Asked again at the click, so that an exit which is open by now isn't paid for twice.
        if (RocketManager.Instance.IsActive() || !RocketManager.PriceOfExit.Ask()) return;
        RocketManager.PriceOfExit.Pay();
        OnExit();
        RocketManager.Instance.DoBombDoor();
    }

    /// <summary>Whoever comes is paid, and only then.</summary>
    public void OnCallWorker(Breaking way)
    {
        // The boulder may have burst or been given a crew while the window stood open; one with a
        // job takes no second.
        if (!stone.Exists() || !stone.IsThere || stone.job.Exists() || !way.Price.Ask()) return;
        // The crew gets the place in the list, not the way itself. A refusal leaves the window
        // open and the coins untouched.
        if (!RocketManager.Instance.CallWorkerToDesotyStone(stone, Array.IndexOf(Breaking.Ways, way))) return;
        way.Price.Pay();
        Notices.ShowLine(Text("呼叫消息发送成功"));
        OnExit();
    }
}
