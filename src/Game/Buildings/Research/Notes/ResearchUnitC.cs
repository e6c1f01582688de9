namespace Lamplight.Game.Buildings;

/// <summary>A piece of know-how: what it does, what it opens and what it costs.</summary>
public sealed partial class ResearchUnitC : Script
{
    public Sprite scienceIcon = null!, typeSign = null!, warringSign = null!;
    public Label scienceName = null!, does = null!, techPointNum = null!;
    public Grid opens = null!;
    public Widget hasActivedSign = null!;
    public Button activeBut = null!;
}
