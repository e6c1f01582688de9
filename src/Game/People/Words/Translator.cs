namespace Lamplight.Game.People;

/// <summary>
/// Names are drawn in the player's language and saved as they are. When the language changes, everybody who was called by
/// one of ours is called by its counterpart; names that the player has chosen stay.
/// </summary>
public static class Translator
{
    static readonly string[] Pools = ["sigleNameStr", "heroNames_", "teamNameDic_", "armyType_"];

    /// <summary>Everybody on the rosters, their crews, and whoever stands at the gate.</summary>
    public static void TranslateNames()
    {
        if (AdminstorManager.InstanceOrNull is not { } staff || GameInfo.InstanceOrNull is not { } game) return;
        var names = Counterparts(game);
        var visitors = HomeFieldManager.InstanceOrNull?.allClientsList.FindAll(visitor => visitor.Exists()) ?? [];
        var matters = visitors.Select(visitor => visitor.eventData).OfType<EventData>().Distinct().ToList();
        foreach (var person in staff.adminstorDataList.Concat(staff.crewDataList).Concat(staff.soldierDataList)
            .Concat(game.barracks?.heroDataList ?? []).Concat(visitors.Select(visitor => visitor.data))
            .Concat(matters.Select(matter => matter.actorData).OfType<ActorData>()).Distinct())
        {
            person.actorName = names.GetValueOrDefault(person.actorName, person.actorName);
        }
        foreach (var matter in matters) matter.actorName = names.GetValueOrDefault(matter.actorName, matter.actorName);
        foreach (var team in HomeFieldManager.InstanceOrNull?.GetAllBuilding().SelectMany(home => home.teamList) ?? [])
            team.teamName = names.GetValueOrDefault(team.teamName, team.teamName);
    }

    /// <summary>Whether a finished sentence is in the player's language, whatever names stand in it.</summary>
    public static bool IsOurs(string sentence)
    {
        const int LettersOfAName = 2; // for each Chinese character
        var isChinese = sentence.Count(letter => letter >= '一') * LettersOfAName > sentence.Count(char.IsAsciiLetter);
        return isChinese == (Stage.Current.Texts.Language == Language.Chinese);
    }

    /// <summary>From the other language's names to this one's. Both write each pool in the same order.</summary>
    static Dictionary<string, string> Counterparts(GameInfo game)
    {
        var texts = Stage.Current.Texts;
        var other = texts.Language == Language.Chinese ? Language.English : Language.Chinese;
        var names = new Dictionary<string, string>();
        foreach (var pool in texts.Keys.Where(key => Pools.Any(key.StartsWith)))
            foreach (var (theirs, ours) in texts.In(other, pool).Split(',').Zip(texts[pool].Split(','))) names.TryAdd(theirs, ours);
        foreach (var famous in game.adminDefData.Values.Where(row => row.actorName.Length > 0))
            names.TryAdd(texts.In(other, famous.actorName), texts[famous.actorName]);
        return names;
    }
}
