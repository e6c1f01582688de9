using System.Text.RegularExpressions;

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

    /// <summary>
    /// A finished sentence of the other language in the player's own: the text that it was, or was made of, with its names and things
    /// put in anew. None where that can't be seen any more.
    /// </summary>
    public static string? Translate(string sentence)
    {
        var (texts, other) = (Stage.Current.Texts, Other);
        var names = GameInfo.InstanceOrNull is { } game ? Counterparts(game) : [];
        string? Word(string word) =>
            names.GetValueOrDefault(word) ?? (texts.Keys.FirstOrDefault(key => texts.In(other, key) == word) is { } found ? texts[found] : null);
        if (Word(sentence) is { } whole) return whole;
        var made = texts.Keys.Select(key => (Key: key, Form: texts.In(other, key)))
            .Where(text => text.Form.Contains('{') && Regex.Replace(text.Form, "{.*?}", "").Count(char.IsLetter) > 1 && sentence.StartsWith(text.Form[..text.Form.IndexOf('{')], StringComparison.Ordinal)
                && sentence.EndsWith(text.Form[(text.Form.LastIndexOf('}') + 1)..], StringComparison.Ordinal))
            .OrderByDescending(text => text.Form.Length);
        foreach (var (key, form) in made)
        {
            var pattern = Regex.Replace(Regex.Escape(form), @"\\\{(\d)[^}]*}", "(?<p$1>.+?)");
            if (Regex.Match(sentence, $"^{pattern}$", RegexOptions.Singleline) is not { Success: true } match) continue;
            var parts = Enumerable.Range(0, 10).Select(place => match.Groups[$"p{place}"].Value).Select(part => (object)(Word(part) ?? part));
            return string.Format(texts[key], [.. parts]);
        }
        // "Ada Wick" and " has learned something".
        for (var end = 1; end < sentence.Length; end++)
            if (Word(sentence[..end]) is { } who && Word(sentence[end..]) is { } what) return who + what;
        return null;
    }

    static Language Other => Stage.Current.Texts.Language == Language.Chinese ? Language.English : Language.Chinese;

    /// <summary>From the other language's names to this one's. Both write each pool in the same order.</summary>
    static Dictionary<string, string> Counterparts(GameInfo game)
    {
        var texts = Stage.Current.Texts;
        var other = Other;
        var names = new Dictionary<string, string>();
        foreach (var pool in texts.Keys.Where(key => Pools.Any(key.StartsWith)))
            foreach (var (theirs, ours) in texts.In(other, pool).Split(',').Zip(texts[pool].Split(','))) names.TryAdd(theirs, ours);
        foreach (var famous in game.adminDefData.Values.Where(row => row.actorName.Length > 0))
            names.TryAdd(texts.In(other, famous.actorName), texts[famous.actorName]);
        return names;
    }
}
