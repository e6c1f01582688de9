/*
 * Selects a notice's look, top icon and handling in its ticks.
 */
namespace Lamplight.Game.Hud;

/// <summary>Kinds of notices.</summary>
public enum infoTipType
{
    info, warning, gather, weatherTip, warWarning, warring, topTip, misEvent, salaryTip,
}
