/*
 * Puts literal figures into the preparation panel's widgets through ShowSample, which hands the
 * gun lists to ShowGuns. Nothing here goes through BattleChoice or the turret's repairBattleList,
 * so the remembered selection stays as it was. Gun 2 is the one being read about: its 9 of 60
 * recurs in the gun list, the slider and the label, and these have to change together.
 */
namespace Lamplight.Game.Defence;

public sealed partial class RepairBattlePanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        (batteryHpSlider.value, batterHpV.text) = (.82f, "8200/10000");
        (teamNum.text, powerRate.value, powerV.text) = ("2/ 4", .62f, "3120");
        comers.Fill([500, 501, 504, 507, 515, 508], (ObjUnit face, int monster) => face.ShowAtRest(monster));
        // Has to run before weaponAList[2] is shown again as chosen, or this plainer call would
        // replace it.
        ShowGuns(weaponAList, (0, 860, 1200), (4, 164, 300), (2, 9, 60), (3, 48, 80), (10, 72, 160));
        ShowGuns(weaponBList, (1, 118, 200), (5, 40, 60), (6, 66, 90), (18, 14, 40), (-1, 0, 1));
        weaponAList[2].Show("skillAtlas/2", "9", .15f, chosen: true);
        foreach (var (place, id, count) in new[] { (0, 1711, 10), (1, 1712, 8), (2, 1704, 7), (3, 1720, 10) }) soliderList[place].Show(id.ToString(), count + "/10");
        foreach (var (place, id, count) in new[] { (0, 1300, 6), (1, 1301, 4), (2, 1302, 3), (3, -1, 0) }) defenceList[place].Show(id < 0 ? "" : id.ToString(), id < 0 ? "" : "x" + count);
        candidates.Fill([(0, 3), (2, 2), (3, 2), (4, 1), (7, 1), (9, 2), (10, 2), (14, 1), (19, 1)],
            (ChoiceUnit card, (int Id, int Guns) gun) => card.Show("skillAtlas/" + gun.Id, "weapon_" + gun.Id, "x" + gun.Guns, gun.Id == 2));
        (objIcon.sprite, objName.key, objNum.text) = ("skillAtlas/2", "weapon_2", Text("battle_mounts") + 2);
        (numSlider.value, numSlider.colour, bulletNum.text) = (.15f, Tones.Bad, "9/60");
        objContent.key = "weaponInfo_2";
        (buyNum.text, costNum.text) = (Text("battle_buy") + 10, "2");
    }

    /// <summary>
    /// Zip pairs by position and stops at the shorter side, so surplus places keep what they had.
    /// </summary>
    static void ShowGuns(List<SetedUnit> places, params (int Id, int Bullets, int Room)[] guns)
    {
        // The cast comes before the division: 9 / 60 gives .15, where whole numbers would give 0.
        // An empty place such as (-1, 0, 1) still needs a Room above 0, since 0 / 0 would be NaN.
        foreach (var (place, gun) in places.Zip(guns))
            place.Show(gun.Id < 0 ? "" : "skillAtlas/" + gun.Id, gun.Id < 0 ? "" : gun.Bullets.ToString(), (float)gun.Bullets / gun.Room);
    }
}
