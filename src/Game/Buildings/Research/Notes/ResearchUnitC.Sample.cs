/*
 * Shows a row for steam with 60 points of the 45 it takes, so neither the sign for done nor the
 * warning is lit.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class ResearchUnitC : IHasSample
{
    void IHasSample.ShowSample()
    {
        (scienceIcon.sprite, scienceName.text, typeSign.sprite, does.text, techPointNum.text) = ("type_steam", Text("SC_20"), "speed", Text("notes_sample_steam"), "60/45");
        (hasActivedSign.Active, warringSign.Active) = (false, false);
        opens.Fill(new[] { 1130, 1023, 1024 }, (thing, id) => thing.Get<Sprite>()!.sprite = id.ToString());
    }
}
