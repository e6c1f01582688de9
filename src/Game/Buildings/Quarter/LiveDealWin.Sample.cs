/*
 * Fills the exchange with fixed figures, so that the gun tab can be looked at without wares or a
 * player's stock behind it.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class LiveDealWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.ShowSample(2);
        for (var i = 0; i < tabList.Count; i++) tabList[i].on = i == 1;
        (int Gun, int Cost)[] guns = [(2, 800), (4, 1200), (7, 1500), (8, 9000), (9, 2500), (12, 4000)];
        // Gun 4 is the marked card; the details below must agree with it, hence its cost of 1200
        // again in payNum.
        cards.Fill(guns, (DealUnit_LiveArea card, (int Gun, int Cost) gun) =>
            card.Show(Text("weapon_" + gun.Gun), "skillTexture/" + gun.Gun, gun.Cost, gun.Gun == 4));
        (itemObjIcon.sprite, itemName.text, itemInfo.text) = ("skillTexture/4", Text("weapon_4"), Text("weaponInfo_4"));
        (itemNum.text, payNum.text) = ("1/2", "1,200");
        // One gun at a time.
        (subBut.Active, addBut.Active, curNum.Active) = (false, false, false);
    }
}
