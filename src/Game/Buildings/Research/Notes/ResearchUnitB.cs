namespace Lamplight.Game.Buildings;

/// <summary>A thing that a factory can learn to make: where it is made, what can be made of it, and how much practice it takes.</summary>
public sealed partial class ResearchUnitB : Script
{
    public Sprite itemIcon = null!, typeSign = null!, warringSign = null!;
    public Label itemName = null!, does = null!, techPointNum = null!, lv = null!;
    public Grid opens = null!;
    public Widget hasActivedSign = null!;
    public Button activeBut = null!;
}
