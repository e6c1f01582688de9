namespace Lamplight.Game.Platform;

/// <summary>The console and the log over the running game. In an ordinary game nothing of it is left after the first moment.</summary>
public sealed class Workshop : Script
{
    public Button door = null!;
    public GameContrallerWin console = null!;

    protected override void Awake()
    {
        if (!Stage.Host.IsWorkshop) Object.Destroy();
        else door.Click = () => console.Object.Active = !console.Object.Active;
    }
}
