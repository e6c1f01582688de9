using Lamplight.Engine;
using System.Numerics;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.People;
using Lamplight.Game.Screens;

namespace Lamplight.Game.Hud;

// Widgets that hang over rooms.
public sealed partial class MainUIPanel
{
    public Widget? powerBut;
    public LiveAreaCreateMood? createLiveAreaMood;

    /// <summary>A bubble over somebody.</summary>
    [NotBuilt] public MoodUnit? CreateMood(ActorBase actor, Mood mood) => null;

    [NotBuilt] public BuildingActionUnit? CrateBuildingActionMood(Building building) => null;

    /// <summary>The bar over a cave that is being dug.</summary>
    [NotBuilt] public BuildingActionUnit? CrateCaveActionMood(Cave cave) => null;

    /// <summary>The sign over a cave that could be dug.</summary>
    [NotBuilt] public CaveMood? CreateCaveBuildingMood(Cave cave) => null;
    [NotBuilt] public UnitHomeClickUnit? InitBuilingClickUnit(Building building) => null;
    [NotBuilt] public void ShowClickBuildingFVX(Vector3 pos, string clickInfoStr) { }
    [NotBuilt] public void ShowOrHidePartAsNewGame(bool show) { }
    [NotBuilt] public void InitMainUiUnits() { }
}
