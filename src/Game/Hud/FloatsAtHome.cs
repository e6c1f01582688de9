namespace Lamplight.Game.Hud;

/// <summary>What hangs over people and rooms of the bunker isn't seen while the player looks at another place.</summary>
public sealed class FloatsAtHome : Script
{
    protected override void LateUpdate() => Get<Widget>()!.alpha = MyTool.InHome ? 1 : 0;
}
