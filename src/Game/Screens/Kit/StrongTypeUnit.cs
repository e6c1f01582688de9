/*
 * Shows which reinforcement works in a room and can wipe it: FlashData remembers the room,
 * OnSwitch hands it to a question together with OnConfirmB, and that clears both counts and closes
 * the panel.
 */
namespace Lamplight.Game.Screens;

/// <summary>How a room is reinforced, inside the room's own panel. It can be undone there, without any refund.</summary>
public sealed class StrongTypeUnit : Script
{
    public Sprite strongTypeIcon = null!;
    public Label strongTypeTitle = null!, strongTypeStep = null!, attrV = null!;
    public Button switchBut = null!;

    public Building? building;

    protected override void Awake() => switchBut.Click = OnSwitch;

    public void FlashData(Building building)
    {
        this.building = building;
        // With nothing in force, the earlier picture and words stay.
        if (Reinforcement.InForce(building) is not { } shown) return;
        strongTypeIcon.sprite = shown.Icon;
        strongTypeTitle.text = Text(shown.Summary);
        strongTypeStep.text = shown.StepOf(building).ToString();
        attrV.text = shown.Now(building);
    }

    public void OnSwitch()
    {
        if (building.Exists())
            WarringPanel.Instance.warringWin.FlashData("确定要重置建筑强化类型。（已有强化参数会清零）", OnConfirmB, building);
    }

    public void OnConfirmB(Building room)
    {
        (room.data.strongTypeA, room.data.strongTypeB, room.needSave) = (0, 0, true);
        // Comes after the counts are set to 0, so that the sign follows the new state.
        room.display?.superSetSign?.FlashData(room);
        Notices.ShowLine("强化类型重置成功！");
        Object.GetAbove<PanelBase>()?.OnExit();
    }
}
