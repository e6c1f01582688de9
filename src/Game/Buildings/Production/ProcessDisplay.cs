namespace Lamplight.Game.Buildings;

/// <summary>
/// One production line: what it makes, how far it is, and the small screen that shows both. The line counts also while
/// the screens of a room are hidden.
/// </summary>
public sealed class ProcessDisplay : Script
{
    const int Off = -1, Idle = 0, Working = 1;

    public Building? mBuilding;
    public int index;
    public float process; // of the present piece, 0 to 1
    public bool inWorking = true;
    public int workType = Off;
    public int curItem = -1; // -1 none, 0 an empty line

    public Billboard? screenRender, workLight;
    public SceneObject? rateT; // the bar, 5 wide when full
    public string idleMat = "", turnOffMat = ""; // pictures of a line without work

    (int Type, int Item) shown = (Off, -1);
    Every second = new(1);

    bool IsOpen => mBuilding is { } room && room.data.lineProcessList.ElementAtOrDefault(index) >= 1;

    public void Flash(int itemId, float process)
    {
        (curItem, this.process) = (itemId, process);
        workType = itemId switch { < 0 => Off, 0 => Idle, _ => Working };
        ShowBar();
        SetScreenByType();
    }

    /// <summary>Grows in tenths.</summary>
    void ShowBar()
    {
        if (rateT == null) return;
        rateT.Scale = rateT.Scale with { X = (int)(process * 100) / 10 * 0.5f };
        rateT.Active = process > 0;
    }

    void SetScreenByType()
    {
        if (shown == (workType, curItem)) return;
        shown = (workType, curItem);
        screenRender?.picture = !IsOpen ? turnOffMat : workType == Working ? $"item/{curItem}" : idleMat;
        mBuilding?.display?.ShowProcess(index, IsOpen ? workType : Off);
    }

    protected override void Update()
    {
        if (mBuilding is not { } room) return;
        workLight?.colour = LampColour(room.turnOnPower);
        if (index == 0 && second.Due()) room.display?.ShowProcess(0, workType);
    }

    Colour LampColour(bool hasPower)
    {
        if (workType == Off || !hasPower) return new Colour(0.5f, 0.5f, 0.5f);
        if (workType == Idle) return Colour.Green;
        var pulse = WorkingLight.Pulse(Now);
        return new Colour(pulse, pulse * Colour.Yellow.G, pulse * Colour.Yellow.B, pulse);
    }
}
