using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>A bubble over somebody's head, or over a room that asks for a repair.</summary>
public sealed partial class MoodUnit : Script
{
    public Sprite? moodIcon;

    [NotBuilt] public void ShowMood(Mood mood) { }

    /// <summary>Shows by its colour whether the store holds what is ordered.</summary>
    [NotBuilt] public void FlashIsCanDeal() { }
}
