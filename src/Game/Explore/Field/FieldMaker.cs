namespace Lamplight.Game.Explore;

/// <summary>Strews a new field: what can be met there depends on the land and on what is going on in it.</summary>
public sealed partial class FieldMaker(ExploreData record, int kind, bool isForced, Chance chance)
{
    const int FirstTollKeepers = 4, LastTollKeepers = 6;
    const int SpecialField = 1;

    /// <summary>How many there are of each; the kind of the field tells whether there are any.</summary>
    sealed record Amount(int From, int To);

    static readonly Amount Few = new(0, 2), Some = new(1, 2), Several = new(1, 3), Askers = new(2, 5), Ruins = new(1, 4);

    /// <summary>What there is in a plain field, where something was lost, on market day, at a party, and where people are in trouble.</summary>
    static readonly Dictionary<exploreEventType, Amount>[] Kinds =
    [
        new() { [exploreEventType.outputObj] = new(8, 11), [exploreEventType.beg] = Some, [exploreEventType.expedition] = Few },
        new()
        {
            [exploreEventType.beg] = Askers, [exploreEventType.get] = Some, [exploreEventType.lost] = Few, [exploreEventType.expedition] = new(7, 12),
        },
        new()
        {
            [exploreEventType.beg] = Askers, [exploreEventType.scatteredDeal] = new(4, 6), [exploreEventType.deal] = Some,
            [exploreEventType.expedition] = Ruins, [exploreEventType.outputObj] = Several,
        },
        new() { [exploreEventType.game] = new(5, 9), [exploreEventType.lost] = new(3, 5), [exploreEventType.beg] = Askers },
        new()
        {
            [exploreEventType.beg] = Askers, [exploreEventType.get] = new(3, 5), [exploreEventType.assisting] = Several,
            [exploreEventType.expedition] = Ruins,
        },
    ];

    /// <summary>Little things that are only worth a look or a word.</summary>
    static readonly exploreEventType[] Sights = [exploreEventType.random, exploreEventType.worldView, exploreEventType.tellFindHold];

    /// <summary>How many gangs there are; where the owners stand guard themselves, there are fewer.</summary>
    static Amount RobbersAt(int kind, bool isForced, int depth) =>
        isForced ? new(2 + depth, 2 + depth) : new(Robbers[kind].From + depth, Robbers[kind].To + depth);

    static readonly Amount[] Robbers = [new(2, 3), new(2, 3), new(3, 6), new(4, 6), new(2, 3)];

    /// <summary>How many groups want money on the way, those of the owners among them.</summary>
    public static (int From, int To) InTheWay(int kind, bool isForced, int depth)
    {
        var (fewest, most) = RobbersAt(kind, isForced, depth);
        return isForced ? (fewest + FirstTollKeepers, most + LastTollKeepers) : (fewest, most);
    }

    readonly Tribe? owner = TribeSystem.InstanceOrNull?.GetTibeByTribeId(record.curMap.trideId);

    static GameInfo Game => GameInfo.Instance;

    public FieldGround Make()
    {
        var ground = new FieldGround();
        PlaceRocks(ground);
        var free = ground.unitList.Where(cell => cell.IsFree && !cell.nearExit).ToList();
        chance.Shuffle(free);
        var events = Events();
        foreach (var (cell, met) in free.Zip(events)) cell.eventData = met;
        if (isForced)
            foreach (var cell in free.Skip(events.Count).Take(chance.Range(FirstTollKeepers, LastTollKeepers))) cell.eventData = TollKeepers();
        // Whoever comes up from behind needn't fight, so it matters where they look.
        foreach (var cell in ground.unitList.Where(cell => cell.IsRobber)) cell.dir = (Dir)chance.Range(0, 3);
        return ground;
    }

    /// <summary>Everything that waits there, robbers first.</summary>
    public List<ExploreEventData> Events()
    {
        var all = new List<ExploreEventData>();
        Add(exploreEventType.rob, RobbersAt(kind, isForced, record.depth));
        AddMany(exploreEventType.hideArea, HidingPlaces());
        Add(exploreEventType.box, Several);
        for (var sights = chance.Range(Few.From, Few.To); sights > 0; sights--) all.Add(Make(chance.Pick(Sights)));
        foreach (var (type, amount) in Kinds[kind]) Add(type, amount);
        if (Clue() is { } clue) all.Add(clue);
        HideWhatIsLookedFor(all);
        return all;

        void Add(exploreEventType type, Amount amount) => AddMany(type, chance.Range(amount.From, amount.To));

        void AddMany(exploreEventType type, int count)
        {
            for (var i = 0; i < count; i++) all.Add(Make(type));
        }
    }

    /// <summary>Now and then a field is one large thicket, or as bare as a table.</summary>
    int HidingPlaces()
    {
        var usual = chance.Range(6, 11);
        var roll = chance.Value;
        if (kind == SpecialField) return roll < .3f ? chance.Range(15, 19) : usual;
        return roll < .1f ? usual + chance.Range(10, 19) : roll < .2f ? chance.Range(1, 5) : usual;
    }

    /// <summary>Something of this kind as it happens on this land.</summary>
    public ExploreEventData Make(exploreEventType type, int robType = 1)
    {
        var made = new ExploreEventData(type) { robType = robType };
        if (Game.exploreEventData.Values.Where(row => row.type == type && (!row.IsAboutSomebody || WhoLiesThere(row.objId) != null)).ToList()
            is { Count: > 0 } rows)
            made.FlashByDef(chance.Pick(rows));
        if (made.IsAboutSomebody) found.Add(made.objId = WhoLiesThere(made.objId)!.Value);
        if (owner != null) made.FlashByTribe(owner);
        if (type == exploreEventType.outputObj) (made.objId, made.objNum) = (Math.Max(1, record.curMap.matA), 1); // what the land is known for
        return made;
    }

    readonly HashSet<int> found = []; // who lies in a ruin of this field

    /// <summary>
    /// Who waits where a story tells of this person: a hero who isn't with us yet, or staff for whom there is something to do at home.
    /// None if nobody would come along.
    /// </summary>
    int? WhoLiesThere(int person)
    {
        var who = !ActorData.IsHero(person) ? HomeFieldManager.InstanceOrNull?.WhomWeMiss(person)
            : Game.barracks?.CouldTakeIn(person) == true ? person : null;
        return who is { } somebody && !found.Contains(somebody) ? who : null;
    }

    /// <summary>Whoever breaks in is expected: soldiers of the owner stand in the way.</summary>
    ExploreEventData TollKeepers()
    {
        var soldiers = Make(exploreEventType.rob, robType: 0);
        (soldiers.contentA, soldiers.yesResultInfo, soldiers.noResultInfo) = ("既然擅闯禁地，赶紧缴纳过路费，然后滚蛋！", "赶紧滚蛋，不要让我们再看到你们！", "field_toll_no");
        return soldiers;
    }

    /// <summary>A story that somebody out there could tell.</summary>
    ExploreEventData? Clue()
    {
        if (RocketManager.InstanceOrNull?.resourceCenter?.GetUnActivePlotList(false) is not { Count: > 0 } untold || !chance.Roll(.5f)) return null;
        var story = chance.Pick(untold);
        return new ExploreEventData(exploreEventType.plots) { objId = story.ID, objNum = 1, meetActor = story.actorId };
    }

    /// <summary>What an informant has told about lies in the first ruin where nobody waits.</summary>
    void HideWhatIsLookedFor(List<ExploreEventData> all)
    {
        if (Areas.InstanceOrNull?.Get(record.areaId).specialObjId is > 0 and var wanted
            && all.Find(met => met.type == exploreEventType.expedition && !met.IsAboutSomebody) is { } ruin)
        {
            (ruin.objId, ruin.objNum) = (wanted, 1);
        }
    }
}
