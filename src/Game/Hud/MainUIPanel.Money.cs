using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.Flow;
using Lamplight.Game.People;

namespace Lamplight.Game.Hud;

// The day, what is owed, and coins on their way to the purse.
public sealed partial class MainUIPanel
{
    public DayAndDebt? dayAndDebt;

    /// <summary>Floats beside what is owed.</summary>
    [NotBuilt] public void ShowDebtChenge(string text) { }

    /// <summary>Lets coins fly from a place to the purse; they are credited there only if <paramref name="needAdd"/> is set.</summary>
    [NotBuilt] public void GetCoinAction(int coinNum, Vector3 from, bool needAdd) { }
    [NotBuilt] public void GetDiamondAction(int num, Vector3 from, bool needAdd) { }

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
