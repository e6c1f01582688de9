/*
 * Fills one handbook photograph from plain arguments, with no Chapter to ask.
 */
namespace Lamplight.Game.Tutorial;

public sealed partial class HandbookUnit : IHasSample
{
    static readonly Colour Ink = new(.2f, .14f, .1f), Pencil = new(.4f, .3f, .21f), Outline = new(.24f, .17f, .12f, .86f);

    void IHasSample.ShowSample() => ShowSample(508, true, "508", "508", "508");

    public void ShowSample(int id, bool isKnown, string picture, string name, string unmet)
    {
        (this.id, isActive) = (id, isKnown);
        GlueIn();
        // Only an unmet picture that is a number from 200 to 999 gets the outline sprite: "508"
        // becomes "shadow/508", while "skillTexture/3" doesn't parse and is merely tinted.
        icon.sprite = isKnown || !int.TryParse(picture, out var person) || person is < 200 or >= 1000 ? picture : "shadow/" + picture;
        icon.colour = isKnown ? Colour.White : Outline;
        Get<Frame>()!.style = isKnown ? "snapshot" : "snapshot.empty";
        unitName.text = Text(isKnown ? name : "unmet_" + unmet);
        (unitName.colour, unitName.fontSize) = isKnown ? (Ink, 25) : (Pencil, 20);
        clickSprite.Active = false;
    }
}
