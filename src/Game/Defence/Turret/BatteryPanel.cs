namespace Lamplight.Game.Defence;

/// <summary>The guns of the turret: how many of each, how much ammunition, and what can be better about them.</summary>
public sealed class BatteryPanel : RoomPanel<BatteryPanel>, IHasSample
{
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;

    protected override Building? Room => GameInfo.InstanceOrNull?.battery;

    public override void FlashDataAdmin(Building building)
    {
        Open();
        var turret = (Battery)building;
        turret.guns.InitAndFlashSC();
        uiUnitBG.Fill(turret.data.weaponDataDic.Values.Where(kind => kind.isActive).OrderBy(kind => kind.ID),
            (BatteryWeaponUnit card, WeaponData kind) => card.FlashData(kind));
        mScrollView.Reset();
    }

    void IHasSample.ShowSample() => TurretSample.Show(this, FlashDataAdmin);
}
