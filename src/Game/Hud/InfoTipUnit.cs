using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Hud;

/// <summary>One notice of the feed.</summary>
public sealed partial class InfoTipUnit : Script
{
    public InfoTipData? data;
    public Vector3 infoPos; // where a tap leads
    public ActorBase? actor; // or whom it follows

    [NotBuilt] public void FlashData(InfoTipData data) => this.data = data;
    public void DoDestroy() => Object.Destroy();
}
