namespace Lamplight.Game.People;

/// <summary>
/// Not everybody says the same thing alike. Beside a key, content/texts may hold other words for it: "KEY@210" are those of
/// one kind of person, "KEY~2", "KEY~3" a second and a third way. Whoever has found their words keeps to them.
/// </summary>
public static class OwnWords
{
    /// <summary>What this person says for a key.</summary>
    public static string Of(string key, ActorBase? speaker) =>
        speaker.Exists() ? Of(key, ActorData.KindOf(speaker.data.ID), speaker.moodRadomV) : Text(key);

    /// <param name="way">From 0 to 1: which of several ways it is.</param>
    public static string Of(string key, int kind, float way)
    {
        var texts = Stage.Current.Texts;
        if (texts.Has($"{key}@{kind}")) key = $"{key}@{kind}";
        var ways = 1;
        while (texts.Has($"{key}~{ways + 1}")) ways++;
        var chosen = 1 + Math.Min((int)(way * ways), ways - 1);
        return Text(chosen == 1 ? key : $"{key}~{chosen}");
    }
}
