namespace Lamplight.Game.Buildings;

// What the calendar brings to the quarter, and the missions it gives.
public sealed partial class LiveArea
{
    [NotBuilt] public void AddNomalPopulaceV() { }
    [NotBuilt] public void FlashNewEvent() { }
    [NotBuilt] public void FlashNewMisList() { }
    [NotBuilt] public void UpdateMisList(misType type, int addedNum, int conditionId) { }
}
