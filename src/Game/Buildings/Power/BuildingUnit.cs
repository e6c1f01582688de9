/*
 * Shows one row of the power list, for either a room or a rocket part. FlashData fills the row and
 * decides which of the two it stands for; after that Update keeps a room's figures fresh through
 * ShowPower, while a part's stay as they were set. The switch acts on rooms only, and a tap on the
 * frame closes the panel and moves the camera to the place.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A room in the list of those that draw power. A tap leads to it.</summary>
public sealed class BuildingUnit : Script
{
    public Sprite buildingIcon = null!;
    public Label buildingName = null!, buildingLv = null!, powerNum = null!, unActive = null!;
    public Bar powerSlider = null!;
    public Toggle buildingSwitch = null!;

    /// <summary>
    /// At most one of these two is set, because each FlashData clears the other.
    /// </summary>
    public Building? building;
    RocketPart? part; // or this

    Every refresh = new(2);

    protected override void Awake()
    {
        Get<Frame>()!.Click = OnChoiceBuilding;
        buildingSwitch.Click = OnSwitchPower;
    }

    public void FlashData(Building building)
    {
        (this.building, part) = (building, null);
        var id = building.ID.ToString();
        (buildingIcon.sprite, buildingName.text) = (id, Text(id));
        buildingLv.text = GUItool.Level(building.data.level);
        ShowPower(building);
    }

    /// <summary>A part of the Ember has nothing to switch.</summary>
    public void FlashData(RocketPart part)
    {
        (building, this.part) = (null, part);
        (buildingIcon.sprite, buildingName.text, buildingLv.text) = ("rocket", Text(part.ID.ToString()), "");
        (powerNum.text, powerNum.colour) = (ADay(part.Power), Tones.Text);
        (powerSlider.value, powerSlider.colour) = (1, Tones.Good);
        (buildingSwitch.Active, unActive.Active) = (false, true);
    }

    void ShowPower(Building room)
    {
        var (power, usual) = (room.GetCurPower(), room.data.GetCurDefPower(false));
        powerNum.text = room.turnOnPower ? ADay(power) : Text("turnOff");
        powerNum.colour = room.turnOnPower ? Tones.Text : Tones.Bad;
        // Present power against the usual: 30 of 40 fills the bar to 0.75. A usual of zero leaves
        // it empty instead of dividing by it.
        powerSlider.value = usual > 0 ? power / (float)usual : 0;
        powerSlider.colour = room.data.isMulSpeed ? Tones.Amber : Tones.Good;
        (buildingSwitch.on, buildingSwitch.Active, unActive.Active) = (room.turnOnPower, room.ObeysSwitch, !room.ObeysSwitch);
    }

    protected override void Update()
    {
        if (building.Exists() && refresh.Due()) ShowPower(building);
    }

    void OnSwitchPower()
    {
        // The room may be gone while its row is still on show.
        if (!building.Exists()) return;
        building.OrderPower(buildingSwitch.on);
        // Reads the state back from the room, so the switch shows what the room did with the
        // order, not what was tapped.
        ShowPower(building);
    }

    /// <summary>The same as a tap on the room itself, once it can be seen.</summary>
    void OnChoiceBuilding()
    {
        // For a part, building is null, so the check below ends the method.
        if (part.Exists())
        {
            Object.GetAbove<PanelBase>()?.OnExit();
            CamContrallor.InstanceOrNull?.SliderToBuildingPos(part, false);
        }
        if (!building.Exists()) return;
        Object.GetAbove<PanelBase>()?.OnExit();
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(building, false);
        UICameraManager.InstanceOrNull?.OnClick(building);
    }
}
