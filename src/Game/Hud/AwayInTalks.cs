namespace Lamplight.Game.Hud;

/// <summary>Buttons that a talk would half cover are away while somebody speaks.</summary>
public sealed class AwayInTalks : Script
{
    const float GoesIn = .2f; // seconds

    float gone; // from 0 to 1

    protected override void LateUpdate()
    {
        var isAway = DialogPanel.SomebodyTalks;
        if (!isAway && gone == 0) return; // others may fade it
        gone = Math.Clamp(gone + Clock.RealDelta / GoesIn * (isAway ? 1 : -1), 0, 1);
        Get<Widget>()!.alpha = 1 - gone;
    }
}
