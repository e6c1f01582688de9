namespace Lamplight.Game.Common;

/// <summary>What the handbook says about a room, a person or a creature, and what somebody once wrote beside it.</summary>
public sealed class HandBookInfoWin : PanelBase<HandBookInfoWin>
{
    const int FirstStory = 150, FirstPerson = 200, FirstThing = 1000;
    static readonly Vector2 Face = new(430), Wide = new(700, 360), WhiteEdge = new(44, 60);

    public Sprite unitIcon = null!;
    public Frame photo = null!;
    public Label unitName = null!, content = null!, margin = null!;

    protected override bool KeepsPace => true;

    /// <summary>The photograph of a room or a person, the picture of a story, or the icon of a thing.</summary>
    public static string PictureOf(int id) => id switch
    {
        Ids.batteryID => "photo/turret",
        Ids.liveAreaID => "photo/street",
        < 100 or >= FirstThing => id.ToString(),
        >= FirstPerson => "actor/" + id,
        >= FirstStory => "guidance/plot_" + id,
        _ => "room/" + id,
    };

    public void FlashData(int id)
    {
        unitIcon.sprite = PictureOf(id);
        unitIcon.size = id is >= 100 and < FirstPerson ? Wide : Face;
        photo.size = unitIcon.size + WhiteEdge;
        unitName.text = Text((id is >= FirstStory and < FirstPerson ? "plots_" : "") + id);
        content.text = Text("handbook_" + id);
        var note = "margin_" + id;
        margin.text = Stage.Texts.Has(note) ? Text(note) : "";
        HideOrShow(true);
    }
}
