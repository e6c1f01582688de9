namespace Lamplight.Game.State;

/// <summary>
/// The state of the game that everybody asks for: money, goods, supplies, tables and the rooms that matter to all.
/// Each subject has its own file of this class; this one holds the records and the rooms.
/// </summary>
public sealed partial class GameInfo : Manager<GameInfo>
{
    public GameData data = new();
    public GameSettingData settingData = new();
    public UserData UserData = new();
    public WareHouseData wareHouse = new();

    // Each of these rooms registers itself when it is ready.
    public Battery? battery;
    public PowerStationCenter? powerStation;
    public ResearchCenter? researchCenter;
    public Barracks? barracks;
    public Camp? camp;

    /// <summary>Who plays a part in the story that is being told.</summary>
    public List<ActorBase> curPlotsMisActor = [];

    /// <summary>The level of the research centre, 0 while there is none.</summary>
    public int ResearchLevel => researchCenter.Exists() ? researchCenter.data.level : 0;

    /// <summary>The language in which the player reads.</summary>
    public Language language => Stage.Texts.Language;

    /// <summary>The player looks at the bunker, not at the world.</summary>
    public bool InHome { get; set; } = true;

    /// <summary>The game has begun and the player looks at the bunker.</summary>
    public static bool IsAtHome => InstanceOrNull is { isInit: true, InHome: true };

    /// <summary>
    /// While the player is out, the clock stands, and the bunker with it: nobody eats, breathes, works or buys. So everything is as it was
    /// when he comes home. What is outside itself, armies, outposts and errands, goes on.
    /// </summary>
    public static bool BunkerRests => InstanceOrNull is { InHome: false };
}
