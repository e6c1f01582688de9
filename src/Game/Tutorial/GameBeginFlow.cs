using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Common;

namespace Lamplight.Game.Tutorial;

/// <summary>The lessons of the first days.</summary>
public sealed partial class GameBeginFlow : Manager<GameBeginFlow>
{
    readonly HashSet<flowStep> activated = [];

    /// <summary>What the finger points at in the world.</summary>
    public SceneObject? signObjT;

    public bool hasActivedStep(flowStep step) => activated.Contains(step);

    /// <summary>The deed that a lesson is about is done: the lesson may begin.</summary>
    [NotBuilt] public void ActiveGuildByFinishMis(flowStep step) { }

    /// <summary>The player has done this without a lesson.</summary>
    public void ActiveStepByOutside(flowStep step) => activated.Add(step);

    /// <summary>A lesson points at something just now.</summary>
    [NotBuilt] public bool ShowsFinger => false;

    /// <summary>Something has happened that a lesson may wait for.</summary>
    [NotBuilt] public void JudgeActiveByUpdate(flowStep step) { }

    /// <summary>The finger points at a button until it is tapped.</summary>
    [NotBuilt] public void ShowFingerForUI(Widget button) { }

    /// <summary>Plays the scene of this name that follows a mission.</summary>
    [NotBuilt] public void ActiveMisEvent(string misEvent) { }

    /// <summary>Forgets all lessons for a new game.</summary>
    [NotBuilt] public void ClearData() { }
}
