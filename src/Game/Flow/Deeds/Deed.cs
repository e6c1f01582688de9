namespace Lamplight.Game.Flow;

/// <summary>What can happen in the game. Each comes with a number, 1 if nothing else is said, and with what it is about.</summary>
public enum Deed
{
    // The counter; about goods.
    Sold, Made, Brought, KeptBack, Shelved, Stored,
    TookIn, // coins for goods
    CameIn, StoodInLine, Served, CalledByRadio, CalledForPay, SwitchedSelling,

    // Fields; about the room, and what has grown about the crop.
    Planted, PlantedAgain, Grew, Harvested, HarvestedAtOnce,

    // Rooms; about their kind.
    PlacedRoom, BuiltRoom, StrengthenedRoom, SpedUp, SetLine, SawSupply, DugCave, FoundOre, MadePower,
    RaisedRoom, // to this level
    LaidPipes, // about their level

    // Research; about the research, or what it opens.
    Learnt, Opened, LearntGoods, OpenedCounter, WokeCentre, CanRaiseCentre,
    CentreShone, // about its new level

    // People.
    AskedForWork, HiredManager, HiredSoldier, HiredCrew, HiredHero, GaveWork, SentHome, TiredCrews, Promoted,
    AgreedToWork, // about how good they are
    Staffed, // with so many by now
    LeftStaff, // about the kind of manager
    BeganWork, // about the room
    SentSquad, // about what it shall bring

    // The gate, and who comes there uninvited.
    Bargained, GaveAlms, Appeased, SentAway, ThievesCame, RobbersCame, DroveOffThief,
    CalledMerchant, Traded, SignedFriendship, SignedThreat,

    // Defence.
    AddedGun, DamagedTurret, SavedTurret, WonBloodMoon,
    HeldGate, // about the neighbour who came, or -1
    FoughtThrough, // about what fired in each wave
    Killed, // about the monster
    Shot, // about the ammunition

    // Out there.
    PlannedJourney, SetOut, OpenedBox, Sneaked, WonBet, LostParty, SawCountry,
    HeardOfPart, FoundPart, // about the part of a room or of the rocket

    // The rocket.
    BrokeBoulder, CaughtStone, TookAboard, TestedEngine,
    Assembled, // so many percent

    // The purse and the calendar.
    Earned, SpentCoins, SpentWater, WonFame, PaydayNears, Began, EndedWeek,
    BeganDay, // this one
    Owed, // about the kind of bill
    PutOff, // a crew on payday
}
