using Lamplight.Game.Common;
using Lamplight.Game.People;

namespace Lamplight.Game.Events;

/// <summary>Conversations of several lines.</summary>
public sealed partial class DialogSystem : Manager<DialogSystem>
{
    /// <summary>Begins what this person has come to tell.</summary>
    [NotBuilt] public void ShowPlots(ActorBase actor) { }
}
