namespace Lamplight.Game.Tutorial;

/// <summary>A photograph in the handbook. Of what hasn't been met yet there is an outline and what people say about it.</summary>
public sealed class HandbookUnit : Script
{
    /// <summary>Degrees. Whoever glued these in had other things to do.</summary>
    static readonly float[] Crooked = [-1.4f, .8f, -.4f, 1.6f, .3f, -1.1f, 1.2f];
    static readonly Colour Ink = new(.2f, .14f, .1f), Pencil = new(.4f, .3f, .21f), Outline = new(.24f, .17f, .12f, .86f);

    public int id;
    public Sprite icon = null!;
    public Label unitName = null!;
    public Widget clickSprite = null!;
    public bool isActive = true;

    internal void Show(int entry, Chapter chapter)
    {
        (id, isActive) = (entry, chapter.IsKnown(entry));
        Object.Rotation = Turn.FromAngles(new Vector3(0, 0, Crooked[id % Crooked.Length]));
        icon.sprite = chapter.ArePictures ? HandBookInfoWin.PictureOf(id) : (isActive ? "" : "shadow/") + id;
        icon.colour = isActive ? Colour.White : Outline;
        Get<Frame>()!.style = isActive ? "snapshot" : "snapshot.empty";
        unitName.text = Text((isActive ? chapter.NameOf : "unmet_") + id);
        (unitName.colour, unitName.fontSize) = isActive ? (Ink, 25) : (Pencil, 20);
        clickSprite.Active = false;
    }

    public void OnClickSelf()
    {
        clickSprite.Active = true;
        Object.ShakeScale(.08f, .4f);
    }

    public void OnCancelClick() => clickSprite.Active = false;
}
