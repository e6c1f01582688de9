namespace Lamplight.Game.Hud;

/// <summary>
/// What a talk or a window would half cover is away meanwhile: somebody who talks has the lower half of the screen, a window in a
/// wide one hardly leaves more than a corner of a button, which nobody can press then.
/// </summary>
public sealed class StepsAside : Script
{
    const float GoesIn = .2f; // seconds

    float gone; // from 0 to 1

    protected override void LateUpdate()
    {
        var isAway = DialogPanel.SomebodyTalks ? Object.WorldPosition.Y < 0 : Stage.Screen is { Veils: > 0, Breadth: >= 1 };
        if (!isAway && gone == 0) return; // others may fade it
        gone = Math.Clamp(gone + Clock.RealDelta / GoesIn * (isAway ? 1 : -1), 0, 1);
        Get<Widget>()!.alpha = 1 - gone;
    }
}
