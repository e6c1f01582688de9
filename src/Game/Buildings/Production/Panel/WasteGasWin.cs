/*
 * Shows how bad the air of one building is and passes the player's choice on to that building.
 * FlashData stores the building and draws everything from it, so it has to run before the two
 * button handlers, which work on the stored one. The switch picks which control is seen, the
 * automatic crew or the call button.
 */
namespace Lamplight.Game.Buildings;

/// <summary>How bad the air in a factory is, and who cleans it: a crew that is called now, or that comes by itself.</summary>
public sealed class WasteGasWin : PanelBase<WasteGasWin>
{
    public Window window = null!;
    public Sprite buildingIcon = null!;
    public Label gasRate = null!;
    public Bar gas = null!;
    public SceneObject autoG = null!;
    public Button callWorkersBut = null!;
    public Toggle autoCallSwitchBut = null!;

    public Building? building;

    protected override void Start()
    {
        callWorkersBut.Click = OnCallWorkers;
        autoCallSwitchBut.Click = OnSwith;
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building building)
    {
        if (FactoryPanelB.InstanceOrNull is { IsOpen: true } panel) panel.OnExit();
        this.building = building;
        buildingIcon.sprite = building.ID.ToString();
        window.photo.sprite = "room/" + building.ID;
        var rate = building.GasRate;
        // Halves round away from zero, so 12.5 reads 13%; plain rounding would give 12%.
        gasRate.text = ((int)MathF.Round(rate, MidpointRounding.AwayFromZero)).ToString() + "%";
        gas.value = rate / 100;
        // The limit itself is already bad, and OnSwith calls a crew from that same rate.
        gas.colour = rate < Building.TooMuchGas / 2 ? Tones.Good : rate < Building.TooMuchGas ? Tones.Amber : Tones.Bad;
        autoCallSwitchBut.on = building.data.maxGasRateForAutoGather > 0;
        ShowWhoCalls();
        base.FlashData();
    }

    void ShowWhoCalls()
    {
        autoG.Active = autoCallSwitchBut.on;
        callWorkersBut.Active = !autoCallSwitchBut.on;
    }

    /// <summary>What the switch shows is stored at once. With bad air the crew is called right away.</summary>
    public void OnSwith()
    {
        if (!building.Exists()) return;
        building.SetAutoGather(autoCallSwitchBut.on);
        ShowWhoCalls();
        // Switching off stops here and leaves the panel open.
        if (!autoCallSwitchBut.on) return;
        if (building.GasRate >= Building.TooMuchGas) building.CallGasGatherByAdmin();
        Run(CloseSoon());
    }

    IEnumerable<Wait> CloseSoon()
    {
        yield return Seconds(.5f);
        // Half a second is enough to close the panel or turn the switch back, so both are asked
        // again.
        if (IsOpen && autoCallSwitchBut.on) OnExit();
    }

    public void OnCallWorkers()
    {
        if (building.Exists()) building.CallGasGatherByAdmin();
        OnExit();
    }
}
