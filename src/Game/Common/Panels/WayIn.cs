namespace Lamplight.Game.Common;

/// <summary>On a button: opens a panel by its name. As long as that panel doesn't stand in the scene the button stays out of sight.</summary>
public sealed class WayIn : Script
{
    public string panel = "";

    protected override void Start()
    {
        var button = Get<Button>()!;
        button.Active = Panels.Stands(panel);
        button.Click = () => Panels.Open(panel);
    }
}
