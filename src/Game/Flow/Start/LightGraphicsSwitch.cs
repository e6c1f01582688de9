namespace Lamplight.Game.Flow;

/// <summary>Lets a slow machine paint the world with fewer pixels. Without it the game finds out by itself, but later.</summary>
public sealed class LightGraphicsSwitch : Script
{
    Toggle Switch => Get<Toggle>()!;

    protected override void Start() => Switch.Click = () => Stage.Host.PaintsCoarsely = Switch.on;

    protected override void Update() => Switch.on = Stage.Host.PaintsCoarsely;
}
