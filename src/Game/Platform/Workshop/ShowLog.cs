namespace Lamplight.Game.Platform;

/// <summary>The last faults of the game, in red over everything else, for whoever tries it out.</summary>
public sealed partial class ShowLog : Script
{
    public Label txt = null!;
    public Button xx = null!;
    public bool isPause;
}
