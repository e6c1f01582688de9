namespace Lamplight.Game.People;

/// <summary>
/// Not everybody says the same thing alike. Beside a key, content/texts may hold other words for it: "KEY@2" are those of a
/// tribe, "KEY@210" those of one kind of person, "KEY~2" and "KEY~3" a second and a third way. The railway announces, the
/// church looks up, and whoever has found their words keeps to them.
/// </summary>
public static class OwnWords
{
    /// <summary>Between two keys that are said one after the other.</summary>
    public const string AndThen = "\n";

    const int FirstOfTribes = 200, KindsInATribe = 50, Gangs = 4;

    /// <summary>What a visitor has come to say. People of renown ask for work as nobody else does.</summary>
    public static string Of(EventData matter)
    {
        var famous = "askforJob_" + matter.actorData?.superAdminIndex;
        return Stage.Current.Texts.Has(famous)
            ? Text(famous)
            : string.Join(' ', matter.content.Split(AndThen).Select(words => Of(words, matter.actor)));
    }

    /// <summary>What this person says for a key.</summary>
    public static string Of(string key, ActorBase? speaker, int again = 0) =>
        speaker.Exists() ? Of(key, ActorData.KindOf(speaker.data.ID), speaker.moodRadomV, again) : Text(key);

    /// <param name="way">From 0 to 1: which of several ways it is.</param>
    /// <param name="again">So often it has just been said: whoever goes on about something finds other words for it.</param>
    public static string Of(string key, int kind, float way = 0, int again = 0)
    {
        var texts = Stage.Current.Texts;
        var tribe = (kind - FirstOfTribes) / KindsInATribe;
        if (texts.Has($"{key}@{kind}")) key = $"{key}@{kind}";
        else if (kind >= FirstOfTribes && tribe <= Gangs && texts.Has($"{key}@{tribe}")) key = $"{key}@{tribe}";
        var ways = WaysOf(key);
        return Way(key, (Math.Min((int)(way * ways), ways - 1) + again) % ways);
    }

    /// <summary>What nobody in particular says and everybody hears often, such as that it is morning: one way after the other.</summary>
    public static string InTurn(string key, int turn) => Way(key, turn % WaysOf(key));

    /// <summary>What happens too often to be told in the same words, but at no regular time.</summary>
    public static string Anew(string key) => InTurn(key, (int)Stage.Current.Clock.Now);

    static int WaysOf(string key)
    {
        var ways = 1;
        while (Stage.Current.Texts.Has($"{key}~{ways + 1}")) ways++;
        return ways;
    }

    static string Way(string key, int index) => Text(index == 0 ? key : $"{key}~{index + 1}");
}
