/*
 * Plays the lessons on the greenhouse, the power station, the research centre and the first sale,
 * each as a sequence of waits that runs in order. A lesson speaks through Say, slides the camera
 * to its room where it has one, and then leads the player to the next tap. Where Lead is called
 * directly, it gets a test for being done and a lookup for the thing to tap, both as lambdas, so
 * they see the state of the moment.
 */
namespace Lamplight.Game.Tutorial;

// Fields, power, research, and the first money.
public sealed partial class GameBeginFlow
{
    const int Potatoes = 1;

    IEnumerable<Wait> FirstGreenhouse()
    {
        yield return Run(Say("firstGreenhouseChatListA"));
        yield return Run(LeadToBuilding(GameInfo.greenHouseID));
    }

    IEnumerable<Wait> FirstPlant()
    {
        SlideTo(Room(GameInfo.greenHouseID));
        yield return Run(Say("firstPlantChatListA"));
        yield return Run(LeadToCrop<GreenhousePanel>(GameInfo.greenHouseID, Potatoes));
    }

    IEnumerable<Wait> SpeedUpPowerStation()
    {
        yield return Run(Say("mulPowerStationChatList"));
        var station = Home.powerStation;
        SlideTo(station);
        // Also done when there is no station, since the negated pattern matches null, or once its
        // panel is open.
        yield return Run(Lead(() => station is not { data.isMulSpeed: false } || Only<PowerStationPanel>.OrNull is { IsOpen: true }, () => ButtonOf(station, 1)));
    }

    /// <summary>A tap on the dark centre asks for what it takes to light it.</summary>
    IEnumerable<Wait> ActivateResearchCentre()
    {
        yield return Run(Say("activeRCChatList"));
        SlideTo(Game.researchCenter);
        yield return Run(LeadToCentre());
    }

    IEnumerable<Wait> AddResearcher()
    {
        yield return Run(Say("addRCAdminChatList"));
        SlideTo(Game.researchCenter);
        yield return Run(Lead(() => Panels.IsOpen("CharacterPanel"), () => ButtonOf(Game.researchCenter, 1)));
    }

    /// <summary>The warehouse first: only there can anything be sold.</summary>
    IEnumerable<Wait> FirstResearch()
    {
        yield return Run(Say("firstResearchChatListA"));
        SlideTo(Game.researchCenter);
        // Without a matching science entry the lesson ends after the talk.
        if (Game.FindScience((int)scienceType.buildingActive, GameInfo.wareHouseID) is { } warehouse) yield return Run(LeadToResearch(warehouse));
    }

    /// <summary>Six people who have seen the lamp, and something to sell them.</summary>
    IEnumerable<Wait> FirstSale()
    {
        Home.CreateFirstClient();
        yield return Run(Say("firstClientSaleChatListA"));
        // The customers have been created by now, even if a missing warehouse ends the lesson
        // here.
        if (Room(GameInfo.wareHouseID) is not WareHouse warehouse) yield break;
        SlideTo(warehouse);
        warehouse.TurnOnPower = true;
        yield return Run(LeadToShelf());
        // Done at once if the panel is closed or was never opened.
        yield return Run(Lead(() => Only<WarehousePanelB>.OrNull is not { IsOpen: true }, () => In<WarehousePanelB>(panel => panel.closeBut)));
        // Takings from earlier in the week count too, so this may be over before anybody here is
        // served.
        yield return Run(Lead(() => TimeSystem.Instance.WeekTakings > 0, () => FirstInLine(warehouse)?.moodUnit?.Object));
    }

    /// <summary>
    /// Null if nobody waiting to order has a mood bubble, which is what the finger needs.
    /// </summary>
    static ActorBase? FirstInLine(Building shop) => shop.waitPersonDic.Keys
        .FirstOrDefault(customer => customer.Exists() && customer.actionState == ActionState.waitForOrder && customer.moodUnit.Exists());
}
