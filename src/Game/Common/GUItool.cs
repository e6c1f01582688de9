using Lamplight.Engine;
using Lamplight.Engine.Loading;

namespace Lamplight.Game.Common;

/// <summary>Words, durations and what players may type.</summary>
public static partial class GUItool
{
    /// <summary>The text of a key in the player's language; a sentence that is no key stays as it is.</summary>
    public static string LabeStrSet(string? key) => string.IsNullOrEmpty(key) ? "" : Stage.Current.Texts[key];

    [NotBuilt] public static string TimeDispley(int time, Language localLanguage, int type, bool isLong) => time.ToString();

    /// <summary>Adds a line to the information centre.</summary>
    [NotBuilt] public static void SetInfoMessage(string content, bool isNormalInfo) { }
}
