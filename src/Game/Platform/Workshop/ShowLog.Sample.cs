/*
 * Fills the label with two made-up reports, written straight to it, so the count of reports and
 * the panel's visibility stay as they are.
 */
namespace Lamplight.Game.Platform;

public sealed partial class ShowLog : IHasSample
{
    void IHasSample.ShowSample() => txt.text =
        "condition = Object reference not set to an instance of an object \n stackTrace = Lamplight.Game.Buildings.Cave.Dig () at Cave.cs:84\n"
        + "Lamplight.Game.People.Client.DoBuilding () at Client.Work.cs:31 \n type = Exception\n"
        + "condition = No picture \"lamp.broken\" \n stackTrace = PictureLibrary.Find (String) \n type = Error";
}
