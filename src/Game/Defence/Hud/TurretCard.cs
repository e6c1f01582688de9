namespace Lamplight.Game.Defence;

/// <summary>How the turret stands, before a battle and in it: its plates, its power and the crews. Its button sends for one.</summary>
public sealed class TurretCard : Script
{
    public Bar batteryHpSlider = null!, powerRate = null!;
    public Label batterHpV = null!, powerV = null!, teamNum = null!;
    public Button repairBut = null!;

    static Battery? Turret => GameInfo.InstanceOrNull?.battery;

    static IEnumerable<ProjectTeamData> Crews =>
        HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.trainRoomID).SelectMany(home => home.teamList);

    /// <summary>Somebody is free to mend the turret, and can be paid. Nobody is talked into debts.</summary>
    public bool CanCallCrew => repairBut.Active && Crews.Any(Battery.CanMend) && Turret!.RepairFee.CanPay;

    protected override void Awake()
    {
        repairBut.Click = () => Turret?.CallRepairOrder();
        repairBut.Text = () => Turret?.RepairFee.Words ?? "";
        repairBut.Tip = () => Turret?.RepairFee is { Tip: { Length: > 0 } tip } ? tip : Text("battle_call_crew");
    }

    public void FlashBatteryHP()
    {
        if (Turret?.data is not { } turret) return;
        var whole = turret.GetDefHP();
        (batteryHpSlider.value, batterHpV.text) = (whole > 0 ? turret.hp / whole : 0, $"{turret.hp:0}/{whole}");
    }

    public void FlashPower()
    {
        var (stored, room) = GameInfo.Instance.powerStation is { } power ? (power.GetCurCapcity(), power.GetMaxCapcity()) : (0, 0);
        (powerV.text, powerRate.value) = (stored.ToString("0"), room > 0 ? stored / room : 0);
    }

    public void FlashCrews()
    {
        var crews = Crews.ToList();
        teamNum.text = $"{crews.Count(Battery.CanMend)}/ {crews.Count}";
        repairBut.Active = Turret is { } turret && !turret.RepairIsOver();
        repairBut.icon = Turret is { RepairFee.IsOnCredit: true } ? "" : "coin"; // a promise needs the room for words
    }
}
