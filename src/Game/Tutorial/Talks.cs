namespace Lamplight.Game.Tutorial;

/// <summary>
/// What is said in the lessons: who speaks each line of a talk. Its words stand in content/texts under the talk's name and
/// the number of the line, "firstCrewChatListB_0".
/// </summary>
static class Talks
{
    const int Keeper = Ids.keeperID, FirstCook = Ids.firstCookID, Caretaker = Ids.caretakerID, Crew = 484;

    static readonly Dictionary<string, int[]> Speakers = new()
    {
        ["firstCrewChatListB"] = [Crew, Crew],
        ["firstAdminChatListB"] = [FirstCook, FirstCook],
        ["showThiefChatList"] = [Keeper, Keeper, Caretaker, Keeper],
        ["showRobChatList"] = [Keeper, Keeper],
        ["getPowerFactoryKeyChatList"] = [Keeper, Caretaker],
        ["getChemistKeyChatList"] = [Keeper, Caretaker],
        ["showZombieChatList"] = [Keeper, Keeper, Keeper, Keeper, Keeper],
        ["showZombieChatList2"] = [Keeper, Keeper],
        ["showZombieWaveChatList"] = [Keeper, Keeper],
    };

    static readonly Dictionary<string, string> Pictures = new()
    {
        ["showThiefChatList_1"] = "clickThief", ["showThiefChatList_3"] = "clickThief", ["showRobChatList_1"] = "clickRob",
        ["showZombieChatList_2"] = "zombie",
    };

    /// <summary>The lines of a talk. The caretaker explains whatever nobody else does.</summary>
    public static List<ChatData> Get(TextTable texts, string talk)
    {
        var lines = new List<ChatData>();
        for (var i = 0; texts.Has($"{talk}_{i}"); i++)
        {
            var key = $"{talk}_{i}";
            var speaker = Speakers.TryGetValue(talk, out var speakers) ? speakers[i] : Caretaker;
            lines.Add(Pictures.TryGetValue(key, out var picture)
                ? new ChatData(speaker, key, picture, -1)
                : new ChatData(speaker, key));
        }
        return lines;
    }
}
