namespace Lamplight.Game.Rocket;

/// <summary>
/// The window of one of the Ember's rooms. All have the room's three components in it, and the way to the next room up and down.
/// </summary>
public abstract class RocketPanel : PanelBase
{
    public int part; // which room it belongs to
    public RocketPartsUnit rocketPartsUnit = null!;
    public Button upBut = null!, downBut = null!;

    public static RocketPanel? Of(int part) =>
        UICameraManager.InstanceOrNull?.panleList.OfType<RocketPanel>().FirstOrDefault(panel => panel.part == part);

    protected RocketPart? Room => RocketManager.InstanceOrNull?.GetRockpartByID(part);

    protected override void Awake()
    {
        base.Awake();
        Wire(upBut, part - 1, part > RocketPart.ControlRoom);
        Wire(downBut, part + 1, part < RocketPart.Engine);
        if (!upBut.Active) downBut.At = upBut.At;
    }

    void Wire(Button button, int neighbour, bool hasWindow)
    {
        button.Active = hasWindow;
        button.Click = () => GoTo(neighbour);
        button.Enabled = () => WhyNot(neighbour) == null;
        button.Why = () => Text(WhyNot(neighbour) ?? "");
    }

    static string? WhyNot(int neighbour) => RocketManager.InstanceOrNull?.GetRockpartByID(neighbour)?.WhyClosed();

    protected void GoTo(int neighbour)
    {
        if (neighbour == part || RocketManager.Instance.GetRockpartByID(neighbour) is not { } room) return;
        if (room.WhyClosed() == null)
        {
            OnExit();
            CamContrallor.InstanceOrNull?.SliderToPos(room.Position, false);
        }
        room.OnClick();
    }

    public override void FlashData()
    {
        if (Room is not { HasData: true } room) return;
        rocketPartsUnit.FlashData(room);
        Fill();
        base.FlashData();
        MakeWay(isOpen: true);
    }

    public override void OnExit()
    {
        var wasOpen = IsOpen;
        base.OnExit();
        if (wasOpen) MakeWay(isOpen: false);
    }

    /// <summary>Behind boulders there is nothing to see.</summary>
    void MakeWay(bool isOpen)
    {
        if (Room?.CanShowUI() == true) view.GetBelow<FitsGrid>()?.MakeWay(Room, isOpen);
    }

    /// <summary>Shows how the room stands now.</summary>
    protected abstract void Fill();
}

/// <summary>The same, reached as <c>T.Instance</c>.</summary>
public abstract class RocketPanel<T> : RocketPanel where T : RocketPanel<T>
{
    public static T Instance => Only<T>.Instance;

    protected override void Register() => Only<T>.Register((T)this);
}
