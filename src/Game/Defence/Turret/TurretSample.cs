/*
 * Builds a turret in a sample room and fills the shared game state that goes with it: stock,
 * research, seen monsters and barriers. The callback gets the turret last, when all of this is
 * set.
 */
namespace Lamplight.Game.Defence;

/// <summary>A turret with a few guns, damaged a little, for panels that are looked at alone.</summary>
static class TurretSample
{
    static readonly int[] Guns = [0, 1, 2, 5, 6];

    public static void Show(Script panel, Action<Battery> show) => SampleRoom.Show(panel, Ids.foodFactoryID, _ =>
    {
        var game = GameInfo.Instance;
        var turret = new SceneObject("turret", stage: panel.Stage).Add<Battery>();
        (turret.ID, game.battery) = (Ids.batteryID, turret);
        turret.LoadCurData();
        foreach (var kind in Guns) turret.guns.DoActiveWeapon(kind);
        turret.data.weaponDataDic[0].attackLv = 3;
        (turret.data.hasBuilded, turret.data.hp, game.researchCenter!.data.level) = (true, turret.data.GetDefHP() * 0.7f, 7);
        foreach (var (id, num) in new[] { (Ids.bulletID, 460), (1042, 12), (Ids.missileID, 4), (Ids.canID, 40), (Ids.partsId, 60) }) game.wareHouse.warehouseObjDic[id] = num;
        // Except reads the seen kinds whole before it yields the first, so adding inside the loop
        // is no trouble and no kind is added twice.
        foreach (var kind in new[] { 500, 504, 511 }.Except(SeenMonsters.All)) SeenMonsters.Add(kind);
        foreach (var barrier in game.researchCenter.data.scienceDataList.Where(science => science.forItemId >= Barriers.FirstID).Take(3)) barrier.isActive = true;
        show(turret);
    });
}
