/*
 * Opens the panel on a sample food factory with staff and one strong type.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class FactoryPanelB : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.foodFactoryID, FlashData, room =>
    {
        room.data.strongTypeA = 1;
        SampleRoom.Employ(room);
    });
}
