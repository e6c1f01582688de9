namespace Lamplight.Game.Buildings;

// What a room lacks. A warning that is held stays for two seconds, so that one that is repeated stands still.
public sealed partial class BuilingDisplay
{
    const float HoldTime = 2, GasTime = 5, Askew = 7;

    public bool showSpecalMode;
    Routine? ResetE;
    Every textShake = new(1);

    public void ShowLackPower() => Warn("电能不足！");
    public void ShowWarring() => Warn("warWarning");
    public void ShowOvervoltageWarring() => Warn("过压！");

    public void ShowOverWareHouseCapcity()
    {
        if (mBuilding is not { turnOnPower: true }) return;
        Warn("仓库已满！");
        ShowSpecailState();
    }

    public void ShowLackMatOrFill(bool hasEnoughMat)
    {
        Warn(hasEnoughMat ? "fill" : "lackMat");
        grow?.colour = Busy;
    }

    /// <summary>How much of the air isn't air any more, long enough to be read.</summary>
    public void ShowWasteGas(int percent)
    {
        if (showSpecalMode || mBuilding is not { turnOnPower: true }) return; // what stops the work is more urgent
        ShowText($"{Text("污染")}{percent}%", Yellow, Red);
        grow?.colour = Busy;
        ShowSpecailState(GasTime);
    }

    /// <summary>It hangs by one screw, and says how far the fitters are.</summary>
    void ShowBroken(Building room)
    {
        ShowText(room.InRepair ? $"{Text("room_in_repair")} {room.RepairedPercent}%" : Text("room_broken"), Red, Yellow);
        SetLamp(Red, Colour.Clear);
        warrignSign?.Active = true;
    }

    /// <summary>One of its screws has gone.</summary>
    public void HangAskew(bool isAskew)
    {
        Object.StopTweens();
        Object.TurnTo(new Vector3(0, 0, isAskew ? -Askew : 0), 0.3f).Ease(isAskew ? Ease.OutBack : Ease.InOutQuad);
    }

    void Warn(string key)
    {
        ShowText(Text(key), Red, Yellow);
        deng?.colour = Red;
    }

    /// <summary>Ripe crops shine.</summary>
    public void ShowHavest(bool canHavest)
    {
        displayText?.plateColour = canHavest ? Yellow : greenColor;
        sign?.colour = canHavest ? new Colour(0.7f, 0.7f, 0) : new Colour(0, 0.5f, 0);
    }

    /// <summary>Why the first line stands still, if it does.</summary>
    public void ShowProcess(int index, int workType)
    {
        if (index != 0 || mBuilding is not { turnOnPower: true } room) return;
        if (room.TakesStaff) ShowAdminList();
        if (workType < 0) return;
        if (!room.Output.Any()) ShowHeld("闲置中！");
        else if (room.PlanIsDone(0)) ShowHeld("planFinshed");
        else if (room.LacksRoom) ShowObstacle("仓库已满！");
        else if (room.LineLacksSteam(0)) ShowObstacle("steam_short");
        else if (room.lackMat) ShowLackOfMaterials();
        else warrignSign?.Active = false;
    }

    public void ShowLackOfMaterials() => ShowObstacle("材料不足！");

    void ShowAdminList()
    {
        if (mBuilding!.actorList.Count == 0) ShowHeld("未设置管理员！");
    }

    void ShowObstacle(string key)
    {
        ShowHeld(key);
        if (textShake.Due()) displayText?.Object.ShakeScale(0.2f, 0.3f);
        warrignSign?.Active = true;
    }

    void ShowHeld(string key)
    {
        ShowText(Text(key), Red, Yellow);
        if (Object.IsShown) ShowSpecailState();
    }

    void ShowSpecailState(float seconds = HoldTime)
    {
        ResetE?.Stop();
        ResetE = Run(Reset(seconds));
    }

    IEnumerable<Wait> Reset(float seconds)
    {
        showSpecalMode = true;
        yield return Seconds(seconds);
        showSpecalMode = false;
        FlashData();
    }
}
