namespace Lamplight.Game.Combat;

/// <summary>The ring under a hero's feet, and the health over the head.</summary>
public sealed class HeroBar : HealthMark
{
    /// <param name="part">From 0 to 1.</param>
    public void Show(float part) => Fill(part, full: 1.22f, least: .16f);

    public void ShowFigure(bool show) => hp.Object.Parent!.Active = show;
}
