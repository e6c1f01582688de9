/*
 * Sorts the feed's notices by kind; the full-disk notice is a warning.
 */
namespace Lamplight.Game.State;

/// <summary>Kinds of notices.</summary>
public enum infoTipType
{
    info, warning, gather, weatherTip, warWarning, warring, topTip, misEvent, salaryTip,
}
