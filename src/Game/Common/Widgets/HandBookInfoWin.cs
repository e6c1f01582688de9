namespace Lamplight.Game.Common;

/// <summary>What the handbook says about a room, a person or a creature, and what somebody once wrote beside it.</summary>
public sealed class HandBookInfoWin : PanelBase<HandBookInfoWin>, IHasSample
{
    const float FaceSize = 430;

    public Sprite unitIcon = null!;
    public Frame photo = null!;
    public Label unitName = null!, content = null!, margin = null!;

    public void FlashData(int id)
    {
        var name = id.ToString();
        var isRoom = id is >= 100 and < 200;
        unitIcon.sprite = isRoom ? "room/" + name : id is >= 200 and < 1000 ? "actor/" + name : name;
        unitIcon.size = isRoom ? new(700, 240) : new(FaceSize);
        photo.size = unitIcon.size + new System.Numerics.Vector2(44, 60);
        unitName.text = Text(name);
        content.text = Text("handbook_" + name);
        var note = "margin_" + name;
        margin.text = Stage.Texts.Has(note) ? Text(note) : "";
        HideOrShow(true);
    }

    /// <summary>It lies over another window, which keeps the game's pace.</summary>
    public override void OnExit() => HideOrShow(false);

    /// <summary>Whose page the sample shows.</summary>
    public int sampleId = 510;

    void IHasSample.ShowSample() => FlashData(sampleId);
}
