/*
 * Puts a material cell into a given state without asking the research centre; the sample of
 * CallHeroWin fills its grid with it.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class CallHeroMatUnit : IHasSample
{
    internal void Show(int material, bool known, bool chosen)
    {
        (matId, isActive, isClick.on, tick.Active) = (material, known, chosen, chosen);
        (matIcon.sprite, matName.text) = (material.ToString(), Text(material.ToString()));
        (matIcon.Active, matName.Active, unActive.Active) = (known, known, !known);
    }

    void IHasSample.ShowSample()
    {
        // A cell with a parent is left as it is.
        if (Parent == null) Show(21, true, true);
    }
}
