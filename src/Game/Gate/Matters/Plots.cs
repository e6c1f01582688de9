namespace Lamplight.Game.Gate;

/// <summary>Somebody has a story to tell, and wants the player to take part in it.</summary>
public class Plots : Matter
{
    public override infoType Type => infoType.plots;

    public override void Open(ActorBase visitor, EventData wish) => DialogSystem.InstanceOrNull?.ShowPlots(visitor);
}

/// <summary>The same, with a reward at its end.</summary>
public sealed class PlotsMis : Plots
{
    public override infoType Type => infoType.plotsMis;

    public override void OnRefuse(Client visitor, EventData wish) => visitor.Say("。。。。。。");
}
