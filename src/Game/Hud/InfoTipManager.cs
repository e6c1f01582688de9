using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Hud;

/// <summary>The feed of notices.</summary>
public sealed partial class InfoTipManager : Manager<InfoTipManager>
{
    [NotBuilt] public InfoTipUnit? InsetOneInfoTip(InfoTipData data) => null;
    [NotBuilt] public InfoTipUnit? InsetOneInfoTip(InfoTipData data, Vector3 pos) => null;
    [NotBuilt] public void InsetMisInfoTip(InfoTipData data, bool isNextWeekMis, bool force) { }
}
