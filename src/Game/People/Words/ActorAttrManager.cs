namespace Lamplight.Game.People;

/// <summary>Names of people and crews, and what people say. All answers are keys of content/texts, or words as they stand.</summary>
public static class ActorAttrManager
{
    const int NoStory = 4, SameStoryAs = 3; // this gang has no story of its own

    static readonly string[] Tools = ["chanzi", "gaotou", "liandao", "bangzi"];
    static readonly string[] Clubs = ["chanzi", "bangzi"];

    static Chance Chance => Stage.Current.Chance;

    /// <summary>A name that nobody in the bunker or at its gate bears yet. In both languages there is one pool for everybody.</summary>
    public static string GetActorName() => PickNew("sigleNameStr", Known);

    static IEnumerable<string> Known => AdminstorManager.InstanceOrNull is { } staff
        ? staff.adminstorDataList.Concat(staff.soldierDataList).Concat(staff.crewDataList).Select(person => person.actorName)
            .Concat(Applications.Select(application => application.actorData!.actorName))
        : [];

    static IEnumerable<EventData> Applications =>
        Visitors.InstanceOrNull == null ? [] : AskJobWin.Applicants().Select(applicant => applicant.eventData!);

    public static string GetActorName(int id) => ActorData.KindOf(id) switch
    {
        Ids.caretakerID => "AI·BR_3",
        Ids.keeperID => UserData.NameOf(GameInfo.InstanceOrNull?.UserData.nickName),
        var kind when ActorData.IsHero(kind) =>
            PickNew("heroNames_" + kind, GameInfo.InstanceOrNull?.barracks?.heroDataList.Select(hero => hero.actorName)),
        var kind when HasBeard(kind) => PickNew("sigleNameStr", Known.Concat(Text("womensNames").Split(','))),
        _ => GetActorName(),
    };

    /// <summary>Also if only one of its outfits comes with it.</summary>
    static bool HasBeard(int kind) => WrittenNames.Outfits["p." + kind].Append("p." + kind).Any(WrittenNames.Bearded.Contains);

    /// <summary>What a crew is called after: the trade of whoever leads it.</summary>
    public static int TradeOf(int leader) => leader switch
    {
        480 or 481 => 1,
        486 or 487 => 6,
        485 or 488 or 489 => 2,
        _ => 0,
    };

    /// <summary>0 builders, 1 harvesters, 2 whoever works with pipes and gas, 6 repairers. A record made outside of a game has no name yet.</summary>
    public static string GetTeamName(int type)
    {
        if (!Stage.Stands) return "";
        var pool = "teamNameDic_" + type;
        var crews = HomeFieldManager.InstanceOrNull?.GetAllBuilding().SelectMany(home => home.teamList).Select(team => team.teamName)
            .Concat(Applications.Select(application => application.actorName));
        return Stage.Current.Texts.Has(pool) ? PickNew(pool, crews) : "";
    }

    /// <summary>On the way to a room; at night people mostly think of the night.</summary>
    public static string GetGobuildingChat(int buildingID)
    {
        var words = Barks.ToRooms[0];
        if (buildingID > 0 && Chance.Value > 0.3f) words = Barks.ToRoom(buildingID) ?? words;
        if (TimeSystem.Instance.IsNight() && Chance.Value > 0.3f) words = Barks.AtNight;
        return Chance.Pick(words);
    }

    public static string ProvakeChat(showType actorType) =>
        Barks.Teasing.TryGetValue(actorType, out var words) ? Chance.Pick(words) : "";

    public static string GetDeathChat() => Chance.Pick(Barks.LastWords);
    public static string GetSideToSideChat() => Chance.Pick(Barks.OnTheRoad);
    public static string GetRunAroundChat() => Chance.Pick(Barks.Lost);
    public static string GetChareChat() => Chance.Pick(Barks.Chasing);
    public static string GetFightMeetChat() => Chance.Pick(Barks.FacingOff);
    public static string GetFightChat() => Chance.Pick(Barks.Fighting);
    public static string GetAfFightChat() => Chance.Pick(Barks.AfterFight);
    public static string hurtActorChat() => Chance.Pick(Barks.Hurt);
    public static string GoFindActorChat() => Chance.Pick(Barks.Searching);
    public static string AfFindActorAndNoneChat() => Chance.Pick(Barks.FoundNobody);
    public static string AfFindActorAndSucessChat() => Chance.Pick(Barks.FoundSomebody);

    /// <summary>A tool for somebody in a crowd that takes what it finds. Those of kind 1 come to fight.</summary>
    public static string GetAdditionByType(int eventType) => Chance.Pick(eventType == 1 ? Clubs : Tools);

    public static string GetTitForBattle(int type) => NewsOf(type).Why ?? "";
    public static string GetEventInfoForArmy(int type) => NewsOf(type).Gathers ?? "";
    public static string GetEventInfoForBFBattle(int type) => NewsOf(type).Arms ?? "";
    public static string GetuniteInfoc(int type, int unitAreaId) => GangNews.Allies.GetValueOrDefault(unitAreaId, "");

    static string PickNew(string pool, IEnumerable<string>? taken)
    {
        var names = Text(pool).Split(',');
        var free = names.Except(taken ?? []).ToArray();
        return Chance.Pick(free.Length > 0 ? free : names);
    }

    static GangNews.Reasons NewsOf(int gang) => GangNews.ByGang.GetValueOrDefault(gang == NoStory ? SameStoryAs : gang);
}
