using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>A bubble over somebody's head, or over a room that asks for a repair.</summary>
public sealed partial class MoodUnit : Script
{
    public Sprite? moodIcon;
    public ActorBase? actor; // whose it is
    public MoodUnit? parentMood; // the bubble that this one repeats at the top of the screen
    public bool isRigtSide;

    [NotBuilt] public void ShowMood(Mood mood) { }

    /// <summary>What a visitor has come for.</summary>
    [NotBuilt] public void ShowMood(State.EventData wish) { }

    /// <summary>Shows by its colour whether the store holds what is ordered.</summary>
    [NotBuilt] public void FlashIsCanDeal() { }
}
