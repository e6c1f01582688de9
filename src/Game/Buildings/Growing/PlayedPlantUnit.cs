/*
 * Shows one material of a building, either the crop being worked or a proposal handed in by the
 * panel. Both ways go through FlashByData, which stores building and data together and then lets
 * ShowWork choose between progress with a stop button and the stamina a crew would need. Stopping
 * clears the building's crop, redraws the card and then calls Stopped.
 */
namespace Lamplight.Game.Buildings;

/// <summary>
/// The large card of a greenhouse or sorting plant: the material that is worked now with its crew, or one that the player
/// thinks about.
/// </summary>
public sealed class PlayedPlantUnit : Script
{
    public SceneObject noneG = null!, produceG = null!;
    public Label idleTeam = null!, matName = null!, output = null!, team = null!, havestTip = null!, matNum = null!;
    public Sprite icon = null!;
    public Bar rate = null!;
    public Button stopBut = null!;

    public MatData? data;
    public Greenhouse? building;

    /// <summary>The player has taken the material out.</summary>
    public Action? Stopped;

    protected override void Awake()
    {
        stopBut.Click = OnStopProduce;
        icon.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(data!.ID);
        rate.Value = () => building.Exists() ? building.Growth : 0;
    }

    /// <summary>What is worked now, possibly nothing.</summary>
    public void FlashData(Greenhouse building) => FlashByData(building, building.data.curProduceMat);

    public void FlashByData(Greenhouse building, MatData? data)
    {
        (this.building, this.data) = (building, data);
        (noneG.Active, produceG.Active) = (data == null, data != null);
        // Set before the null check, because the count is wanted on an empty card too.
        idleTeam.text = $"{Text("screen_idle_crews")} {ProjectTeamManager.InstanceOrNull?.GetIdleTeamCount() ?? 0}";
        if (data == null) return;
        (icon.sprite, matName.text) = (data.ID.ToString(), GUItool.NameOf(data.ID));
        matNum.text = Short(GameInfo.Instance.GetObjStoredNum(data.ID));
        output.text = "+" + ADay((int)data.GetBatchNum(building));
        ShowWork(building, data);
    }

    void ShowWork(Greenhouse building, MatData data)
    {
        // A proposal from the panel has another ID than the crop in work, so it never equals it
        // and gets neither bar nor stop button.
        var isWorked = data == building.data.curProduceMat;
        rate.Active = stopBut.Active = isWorked;
        rate.colour = building.data.isMulSpeed ? Tones.Amber : Tones.Good;
        // The first case that holds wins: an order to switch off hides a full store, which hides a
        // missing charge, and harvesting comes last.
        havestTip.text = !isWorked ? ""
            : building.data.isOffByOrder ? Tones.InBad(Text("turnOff"))
            : !building.HasRoomFor(data.ID) ? Tones.InBad(Text("仓库已满"))
            : building.AwaitedMaterial > 0 ? Tones.InBad(building.ChargeFor(data.ID).Why())
            : canHavest() ? Text("screen_harvesting") : "";
        // A worked crop whose crew isn't known yet also gets the requirement instead of a name.
        team.text = isWorked && data.curTeam is { } crew
            ? $"{Text("当前工程队：")}{Text(crew.teamName)} ({Text("体力：")}{(int)crew.physicalV}/{crew.GetDefPhysicalV()})"
            : $"{Text("工程队队伍体力要求")} >= {ProjectTeamData.GetCrewTireByWorkTime((int)data.GetBatchCycle(building))}";
    }

    /// <summary>
    /// With a batch cycle of 100, this is false at 99.9 and true from 100 on.
    /// </summary>
    public bool canHavest() => data != null && data.GetBatchCycle(building!) - data.cycle <= 0;

    /// <summary>The crew goes home; what has come in stays.</summary>
    public void OnStopProduce()
    {
        if (!building.Exists()) return;
        // The crew is reached through the crop, so it must be sent home before the crop is
        // cleared.
        if (building.data.curProduceMat?.curTeam is { } crew) ProjectTeamManager.InstanceOrNull?.GoBackHouse(crew);
        (building.data.curProduceMat, building.needSave) = (null, true);
        FlashData(building);
        Stopped?.Invoke();
    }
}
