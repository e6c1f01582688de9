namespace Lamplight.Game.Common;

/// <summary>Words, durations and what players may type.</summary>
public static partial class GUItool
{
    /// <summary>The text of a key in the player's language; a sentence that is no key stays as it is.</summary>
    public static string LabeStrSet(string? key) => string.IsNullOrEmpty(key) ? "" : Stage.Current.Texts[key];

    /// <summary>What the thing, room or kind of person of this number is called.</summary>
    public static string NameOf(int id) => LabeStrSet(id.ToString());

    /// <summary>A room within a sentence: "the food factory".</summary>
    public static string RoomInWords(int id) =>
        string.Format(LabeStrSet("room_in_words"), Stage.Current.Texts.Language == Language.English ? NameOf(id).ToLowerInvariant() : NameOf(id));

    /// <summary>"Lv 3": levels are counted from 0 and shown from 1.</summary>
    public static string Level(int level) => string.Format(LabeStrSet("level_name"), level + 1);

    /// <summary>"Stamina 343/2000"</summary>
    public static string Stamina(ITires who) => $"{LabeStrSet("体力")} {(int)who.Stamina}/{who.MostStamina}";

    /// <summary>"Potatoes x12"</summary>
    public static string Amount(int id, int num) => string.Format(LabeStrSet("amount_of"), NameOf(id), num);

    /// <summary>"Gathered: potatoes"</summary>
    public static string News(string what, string about) => string.Format(LabeStrSet("news_about"), what, about);

    /// <summary>Adds a line to the information centre.</summary>
    public static void SetInfoMessage(string content, bool isNormalInfo) =>
        InfoPanel.InstanceOrNull?.SetInfoMessage(new EventData { content = content, isNormalInfo = isNormalInfo });
}
