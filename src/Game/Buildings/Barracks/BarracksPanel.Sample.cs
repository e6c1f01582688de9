/*
 * Fills the barracks panel with ready-made figures through SampleRoom; rest, costs and the count
 * of heroes are written in, and only the power is asked of the room.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class BarracksPanel : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.barracksID, home =>
    {
        building = (Barracks)home;
        home.data.level = 6;
        view.Active = true;
        FlashStrongType();
        banner.Show(home);
        banner.facts.text = $"{Text("screen_beds")} 6/30   {Text("powerBurn")} {ADay(home.GetCurPower())}";
        heroNum.note.text = string.Format(Text("army_ready"), 3, 6);
        // The second number of each pair is rest from 0 to 1, so .1f shows a hero with a tenth of
        // the sleep.
        uiUnitBG.Fill([(803, 1f), (806, .35f), (800, 1), (809, .8f), (808, 1), (805, .1f)], (HeroUnit card, (int Id, float Rested) hero) => card.Show(HeroUnit.Someone(hero.Id), hero.Rested));
        (addSpeedCost.text, finishCost.text, updateCost.text) = ("300", "38", "4800");
    });
}
