/*
 * Shows the panel with a staffed, powered room whose work has already run twenty steps.
 */
using Lamplight.Game.Buildings;

namespace Lamplight.Game.Screens;

public sealed partial class FactoryPanelB : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, 102, FlashData, room =>
    {
        SampleRoom.Hire(room);
        (room.data.strongTypeA, room.turnOnPower) = (1, true);
        // First throws if no item names this room as its building.
        room.SetProcess(Game.itemDefData.Values.First(item => item.building == room.ID).ID, true, 0);
        for (var second = 0; second < 20; second++) room.FactoryWorkProcess();
    });
}
