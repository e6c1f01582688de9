namespace Lamplight.Game.Tribes;

/// <summary>The drawer with everything that was ever signed.</summary>
public sealed partial class AgreementShowWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!;
    public Grid rows = null!;
    public Label noAgreenment = null!;
}
