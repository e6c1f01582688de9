/*
 * Puts literal figures into the battle panel's widgets, where FlashWeaponUnits would take them
 * from the turret's records. The guns repeat those of the preparation panel's sample, except for
 * the last place of the second list, which is empty there and holds gun 8 here. The lists must
 * already have their places, five in each gun list.
 */
namespace Lamplight.Game.Defence;

public sealed partial class BatterBattlePanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        (batteryHpSlider.value, batterHpV.text) = (.74f, "7400/10000");
        (powerRate.value, powerV.text, teamNum.text) = (.62f, "3120", "2/ 4");
        (waveNumLabel.text, killMonNum.text) = (Text("波次") + ": 7/12", "48");
        (monHpSlider.value, monHpV.text, timeRate.text) = (.66f, "38600/58200", "x1");
        // One entry for each of the 12 waves, counted from 0: leaders[6] belongs to wave 7, the
        // one named in the label 7/12. A shorter array would fail on the index.
        var leaders = new[] { 0, 0, 0, 0, 0, 0, 507, 0, 515, 0, 518, 508 };
        waves.Fill(Enumerable.Range(0, 12), (WaveSign sign, int wave) => sign.Show(wave, 6, leaders[wave]));
        teams.Fill([(1711, 8, .82f, true), (1712, 5, .46f, true), (1724, 3, .34f, true), (1720, 10, 1f, false)],
            (SoldierUnitB card, (int Id, int Standing, float Health, bool Fights) team) => card.Show(team.Id, team.Standing, team.Health, team.Fights));
        outputG.Fill([(0, 1240), (11, 86), (12, 31), (97, 4), (26, 2)], (ObjUnit loot, (int Id, int Count) of) => loot.ShowAtRest(of.Id, of.Count));

        weaponUnitList[0].Show(0, 860, 1200, fires: true, chosen: true);
        weaponUnitList[1].Show(4, 164, 300, loaded: .58f, seconds: 3, power: 12);
        weaponUnitList[2].Show(2, 9, 60);
        weaponUnitList[3].Show(3, 48, 80, fires: true);
        weaponUnitList[4].Show(10, 72, 160);
        // The second list continues the turret's order, so its places 0 to 4 stand for places 5 to
        // 9 there.
        weaponUnitListB[0].Show(1, 118, 200, loaded: .82f, seconds: 1);
        weaponUnitListB[1].Show(5, 40, 60);
        weaponUnitListB[2].Show(6, 66, 90);
        weaponUnitListB[3].Show(18, 14, 40, power: 30);
        weaponUnitListB[4].Show(8, 1, 3, loaded: .3f, seconds: 42);
        weaponSkillList[0].Show(0, 1041, 40);
        weaponSkillList[1].Show(3, 1027, 8, loaded: .7f, seconds: 9);
        weaponSkillList[2].Show(2, 1047, 12, canPay: false);
    }
}
