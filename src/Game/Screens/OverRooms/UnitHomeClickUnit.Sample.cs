namespace Lamplight.Game.Screens;

public sealed partial class UnitHomeClickUnit : IHasSample
{
    void IHasSample.ShowSample()
    {
        // Without a room it would vanish at once.
        Enabled = false;
        SampleRoom.Show(this, Ids.foodFactoryID, room =>
        {
            Enabled = true;
            FlashData(room);
            ShowOrHideDetail(true);
        }, SampleRoom.Employ);
    }
}
