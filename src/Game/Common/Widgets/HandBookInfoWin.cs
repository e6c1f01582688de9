namespace Lamplight.Game.Common;

/// <summary>What the handbook says about a room, a person or a creature.</summary>
public sealed class HandBookInfoWin : PanelBase<HandBookInfoWin>, IHasSample
{
    public Sprite unitIcon = null!;
    public Label unitName = null!, content = null!;

    public void FlashData(int id)
    {
        var name = id.ToString();
        unitIcon.sprite = name;
        unitName.text = Text(name);
        content.text = Text("handbook_" + name);
        HideOrShow(true);
    }

    /// <summary>It lies over another window, which keeps the game's pace.</summary>
    public override void OnExit() => HideOrShow(false);

    void IHasSample.ShowSample() => FlashData(101);
}
