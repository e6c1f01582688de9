using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.Flow;
using Lamplight.Game.People;

namespace Lamplight.Game.Hud;

// The day, what is owed and paid, and the windows that belong to it.
public sealed partial class MainUIPanel
{
    public SceneObject? view;
    public DayAndDebt? dayAndDebt;
    public Label? addedCoin; // template of the coins that float up beside a customer
    public SceneObject? moodG; // holds what hangs over people and rooms

    public bool IsOpen => view?.IsShown ?? Object.IsShown;

    public void ShowSetting() => GameSettingPanel.Instance.FlashData();

    /// <summary>Floats beside what is owed.</summary>
    [NotBuilt] public void ShowDebtChenge(string text) { }

    [NotBuilt] public void GetDiamondAction(int num, Vector3 from, bool needAdd) { }

    /// <summary>Lets goods rise over the room that has made them.</summary>
    [NotBuilt] public void CreateObjUnit(int objId, int num, Building building) { }

    /// <summary>Opens the end of the week, or a look at how it stands.</summary>
    public void FlashSettlement(bool isSettlement) => SettlementManager.Instance.FlashData(isSettlement);

    /// <summary>Opens the window in which this person or this team is paid.</summary>
    public void ShowPayActorOrTeamWin(ActorBase? person, ProjectTeamData? team)
    {
        if (PayActorOrTeamWin.InstanceOrNull is not { } window) return;
        if (person.Exists()) window.FlashData(person);
        if (team != null) window.FlashData(team);
    }
}
