namespace Lamplight.Game.Defence;

/// <summary>One lesson of a lost night.</summary>
public sealed class CounselLine : Script
{
    public Sprite icon = null!;
    public Label words = null!;

    public void FlashData(Counsel counsel) => (icon.sprite, words.text) = (counsel.Icon, counsel.Words);
}
