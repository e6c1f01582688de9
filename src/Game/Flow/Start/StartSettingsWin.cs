namespace Lamplight.Game.Flow;

/// <summary>The settings that count before there is a game.</summary>
public sealed class StartSettingsWin : Script
{
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = Get<Widget>()!.Back = () => Object.Active = false;
}
