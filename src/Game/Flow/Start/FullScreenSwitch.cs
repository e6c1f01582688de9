namespace Lamplight.Game.Flow;

/// <summary>Lets the window fill the screen, as F11 does.</summary>
public sealed class FullScreenSwitch : Script
{
    Toggle Switch => Get<Toggle>()!;

    protected override void Start() => Switch.Click = () => Stage.Host.FillsScreen = Switch.on;

    protected override void Update() => Switch.on = Stage.Host.FillsScreen;
}
