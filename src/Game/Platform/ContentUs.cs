namespace Lamplight.Game.Platform;

/// <summary>The box by the stairs: complaints, ideas, and the codes that are good for water.</summary>
public sealed partial class ContentUs : PanelBase<ContentUs>
{
    public TextInput input = null!;
    public Button sentMsgBut = null!;
}
