/*
 * Shows a row of goods learnt by practice, either short of experience at 340 of 500 or, with
 * sampleDone, already learnt and without ingredients.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class ResearchUnitB : IHasSample
{
    public int sampleItem = 1004;
    public bool sampleDone;

    void IHasSample.ShowSample()
    {
        (itemIcon.sprite, itemName.text, typeSign.sprite, does.text) = (sampleItem.ToString(), Text(sampleItem.ToString()), "102", Text("102"));
        (techPointNum.text, lv.text) = ("340/500", sampleDone ? "lv 2" : "");
        techPointNum.colour = Tones.Bad;
        // The usual rule compares Have with Need, and both read a research that isn't set here.
        activeBut.Enabled = () => false;
        (hasActivedSign.Active, activeBut.Active, warringSign.Active) = (sampleDone, !sampleDone, !sampleDone);
        opens.Fill(sampleDone ? [] : new[] { 1003, 1002 }, (thing, id) => thing.Get<Sprite>()!.sprite = id.ToString());
    }
}
