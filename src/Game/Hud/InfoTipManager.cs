using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.Flow;
using Lamplight.Game.State;

namespace Lamplight.Game.Hud;

/// <summary>The feed of notices.</summary>
public sealed partial class InfoTipManager : Manager<InfoTipManager>
{
    [NotBuilt] public InfoTipUnit? InsetOneInfoTip(InfoTipData data) => null;
    [NotBuilt] public InfoTipUnit? InsetOneInfoTip(InfoTipData data, Vector3 pos) => null;

    /// <summary>After so many game seconds.</summary>
    [NotBuilt] public void InsetOneInfoTipDelay(InfoTipData data, float delay) { }
    [NotBuilt] public void InsetMisInfoTip(InfoTipData data, bool isNextWeekMis, bool force) { }

    /// <summary>The first notice that shows this mission.</summary>
    [NotBuilt] public InfoTipUnit? FindMission(MissionData mission) => null;

    /// <summary>Takes the missions of the week off the feed.</summary>
    [NotBuilt] public void CleanWeekMis() { }

    [NotBuilt] public void OnShowInfoDetail(string title, string content) { }
}
