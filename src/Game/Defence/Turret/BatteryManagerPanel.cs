/*
 * Shows the turret's health, power and repair, and lets the player switch its automatic fire.
 * Start gives the widgets functions that look the turret up anew through GameInfo whenever they
 * are asked, so those readings need no refresh. What isn't bound, such as the title, the toggle
 * and the cards, is set by FlashDataAdmin when the panel opens for a building. EachSecond rewrites
 * the list of fallen guns, which can change while the panel is open.
 */
namespace Lamplight.Game.Defence;

/// <summary>The turret itself: its strength, its watch over the gate at night, and the light shows of its searchlights.</summary>
public sealed class BatteryManagerPanel : RoomPanel<BatteryManagerPanel>
{
    public Window window = null!;
    public Bar HPSlider = null!;
    public Label hpV = null!, power = null!;
    public SceneObject autoAttack = null!;
    public Toggle autoAttackBut = null!;
    public Button infoBut = null!, upgradeBut = null!, repairBut = null!;
    public Grid shows = null!;
    public ArmourCard armour = null!;
    public SceneObject down = null!; // guns that have been shot off
    public Label downGuns = null!;

    static Battery? Turret => GameInfo.InstanceOrNull?.battery;
    /// <summary>
    /// The comparison with false makes a missing turret count as undamaged, so the repair functions
    /// may use Turret! once this holds.
    /// </summary>
    static bool IsDamaged => Turret?.RepairIsOver() == false;
    protected override Building? Room => Turret;

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut);
        HPSlider.Value = () => Turret is { } turret ? turret.Strength : 0;
        hpV.Text = () => Turret is { } turret ? $"{turret.data.hp:0}/{turret.data.GetDefHP()}" : "";
        power.Text = () => ADay(Turret?.GetCurPower() ?? 0);
        autoAttackBut.Changed = on => Turret?.data.isAuto = on;
        repairBut.Click = () => Turret?.CallRepairOrder();
        repairBut.Text = () => $"{Text("维修")}  {Turret?.RepairFee.Words}";
        repairBut.Tip = () => Turret?.RepairFee.Tip ?? "";
        repairBut.Enabled = () => IsDamaged && Turret!.RepairFee.Why.Length == 0;
        repairBut.Why = () => IsDamaged ? Turret!.RepairFee.Why : Text("turret_whole");
        repairBut.Lead = () => IsDamaged && Turret!.RepairFee.LeadOn();
    }

    public override void FlashDataAdmin(Building building)
    {
        Open();
        var turret = (Battery)building;
        window.Title = $"{GUItool.NameOf(turret.ID)} {GUItool.Level(turret.data.level)}";
        autoAttackBut.on = turret.data.isAuto;
        autoAttack.Active = turret.guns.WeaponIsChoiced(0);
        armour.Show();
        // Called by hand so that the list of fallen guns is right from the moment of opening.
        EachSecond();
        shows.Fill(Enumerable.Range(0, LightShowBut.Kinds), (LightShowBut button, int kind) => button.FlashData(kind));
    }

    /// <summary>Crews may be mending just now.</summary>
    protected override void EachSecond()
    {
        var lost = Turret!.guns.Damaged.Select(NameAndNumber).ToList();
        down.Active = lost.Count > 0;
        downGuns.text = string.Format(Text("turret_guns_down"), string.Join(Text("，"), lost));
    }

    /// <summary>
    /// A single loss gives the bare name; three of a kind add " x3".
    /// </summary>
    static string NameAndNumber(WeaponData gun) => Text("weapon_" + gun.ID) + (gun.downNum > 1 ? " x" + gun.downNum : "");
}
