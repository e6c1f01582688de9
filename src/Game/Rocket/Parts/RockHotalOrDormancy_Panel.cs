/*
 * Shows what the passenger deck earns and holds, and offers its actions: calling guests, asking
 * for the switch between hotel and pods, and giving out or taking back tickets. The state lives in
 * Deck, which is Room seen as its own type, so the panel reads it and passes the player's choices
 * on. Fill draws everything; Update repeats just the figures once a second through FlashDataShow.
 */
namespace Lamplight.Game.Rocket;

/// <summary>The passenger deck: what it is just now and earns, who can be called, and who flies along.</summary>
public sealed class RockHotalOrDormancy_Panel : RocketPanel<RockHotalOrDormancy_Panel>
{
    const int GuestsForHotel = 15, GuestsForPods = 4;

    public Window back = null!;
    public Label WeekProfit = null!, curPrice = null!, places = null!, furniture = null!, hint = null!, numLabel = null!;
    public Sprite furnitureIcon = null!;
    public Button swithBut = null!;
    public HurryButton askClientBut = null!;
    public Grid passengers = null!;

    Every second = new(1);

    RockHotalOrDormancy Deck => (RockHotalOrDormancy)Room!;
    static Price Call => Price.Water(1);
    int Called => Deck.IsHotel ? GuestsForHotel : GuestsForPods;
    string CallWords => string.Format(Text("ember_call"), Called);
    static ResearchCenter? Research => GameInfo.Instance.researchCenter;

    protected override void Start()
    {
        swithBut.Text = () => Text(Deck.IsHotel ? "切换为休眠室" : "切换为太空酒店");
        swithBut.Click = OnSwith;
        // Enabled, Why and Lead all depend on the crew's obstacle; null from ObstacleForCrew means
        // that a crew can be asked.
        swithBut.Enabled = () => ProjectTeamManager.Instance.ObstacleForCrew() == null;
        swithBut.Why = () => Text(ProjectTeamManager.Instance.ObstacleForCrew() ?? "");
        swithBut.Lead = () => ProjectTeamManager.Instance.LeadToCrew();
        askClientBut.Button.Click = OnAskClient;
        furnitureIcon.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(Deck.Furniture); // and where it is made
        numLabel.Text = () => $"{Text("ember_tickets")}  {Deck.actorDataList.Count}/{Readiness.GetMaxActorNum()}";
    }

    protected override void Update()
    {
        // The passenger grid isn't redrawn here, so a changed ticket list needs Fill.
        if (IsOpen && second.Due()) FlashDataShow();
    }

    protected override void Fill()
    {
        FlashDataShow();
        // One cell for each seat, with null where nobody has a ticket: after one flight there are
        // 6 + 3 = 9 seats, so two passengers leave seven cells with null.
        passengers.Fill(Enumerable.Range(0, Readiness.GetMaxActorNum()), (AdminUnitForRocketUnit cell, int seat) =>
            cell.FlashData(Deck.actorDataList.ElementAtOrDefault(seat)));
    }

    void FlashDataShow()
    {
        var isHotel = Deck.IsHotel;
        (back.Note, back.photo.sprite) = (Text(isHotel ? "太空旅店" : "休眠室"), isHotel ? "photo/ember/203" : "photo/ember/203.sleep");
        (WeekProfit.text, curPrice.text) = (Short(Deck.data.weekProfitV), Deck.GetOriPriceV().ToString("N0"));
        places.text = $"{Deck.Taken}/{Deck.Usable}";
        (furnitureIcon.sprite, furniture.text) = (Deck.Furniture.ToString(), GameInfo.Instance.GetObjStoredNum(Deck.Furniture).ToString());
        hint.text = Text(Hint());
        askClientBut.Show(CallWords, Call);
    }

    /// <summary>What keeps guests away, or how it goes on by itself.</summary>
    string Hint() =>
        Deck.Usable == 0 ? Deck.IsHotel ? "ember_no_beds" : "ember_no_pods"
        : Deck.IsHotel && Research?.ItemIsActived(Ids.hotelKnown) != true ? "ember_hotel_unknown"
        : Deck.IsHotel ? "ember_hotel_runs" : "ember_pods_run";

    void OnSwith()
    {
        // This only asks for a crew; the deck changes in OnSwitch, once it has been reworked. When
        // nobody comes, the panel stays open.
        if (Deck.OnAskWorkToBuildingHotalOrDormany()) OnExit();
    }

    void OnAskClient()
    {
        // One free place is enough to call all 15 or 4. The same test is handed on with the
        // question, as the last place may go meanwhile.
        if (Deck.Free == 0) Notices.ShowLine(Text("没有空位"));
        else Call.PayAfterQuestion(CallWords, () => Deck.Free > 0, () =>
        {
            Deck.CallGuests(Called);
            OnExit();
        });
    }

    /// <summary>Chooses somebody for a free seat.</summary>
    public void OnAddActor()
    {
        OnExit();
        CharacterPanel.Instance.FlashData(Deck);
    }

    /// <summary>Takes a ticket back.</summary>
    public void OnSubActor(ActorData person)
    {
        Deck.OnAddOrSubActor(person, false);
        // The list has closed the gap, so everyone behind moves up a seat.
        Fill();
    }
}
