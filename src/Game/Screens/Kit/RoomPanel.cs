namespace Lamplight.Game.Screens;

/// <summary>
/// The screen of one room. Its photograph, reinforcement and the ways to raise it, tear it down and read about it are the
/// same everywhere, and so is what closing it leaves behind.
/// </summary>
public abstract class RoomPanel : PanelBase
{
    public RoomBanner banner = null!;
    public StrongTypeUnit strongTypeUnit = null!;

    bool hasHiddenDisplay;
    Every second = new(1);

    protected abstract Building? Room { get; }

    protected override void Update()
    {
        if (!IsOpen || Room is not { } room) return;
        if (!room.Exists()) OnExit(); // a crew has just torn it down
        else if (second.Due()) EachSecond();
    }

    /// <summary>Once a second, as long as it is open: what has changed in the room.</summary>
    protected virtual void EachSecond() { }

    protected void WireRoomButtons(Button infoBut, Button? upgradeBut = null, Button? demolishBut = null)
    {
        infoBut.Click = OnShowBuilding;
        demolishBut?.Click = OnDemolish;
        if (upgradeBut == null) return;
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => Room is { } room && room.Exists() && room.data.level < GameInfo.Instance.ResearchLevel;
        upgradeBut.Why = () => Text("screen_centre_first");
        upgradeBut.Lead = LeadToCentre;
    }

    /// <summary>Calls somebody who will live here; a full room leads to its next level.</summary>
    protected void WireCallButton(Button callBut, Action call, Func<bool> hasRoom, Func<string> whyFull)
    {
        callBut.Click = call;
        callBut.Enabled = hasRoom;
        callBut.Why = whyFull;
        callBut.Lead = LeadToUpgrade;
    }

    /// <summary>Opens again for the same room, after a window that was opened here.</summary>
    public override void FlashData()
    {
        if (Room.Exists()) FlashDataAdmin(Room);
    }

    /// <summary>Shows the panel; a large one has the screen to itself.</summary>
    protected void Open(bool hidesDisplay = true)
    {
        base.FlashData();
        hasHiddenDisplay = hidesDisplay;
        if (hidesDisplay) MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        view.GetBelow<FitsGrid>()?.MakeWay(Room, isOpen: true);
    }

    protected void FlashStrongType()
    {
        strongTypeUnit.Object.Active = Room!.data.strongTypeA > 0 || Room.data.strongTypeB > 0;
        if (strongTypeUnit.Object.Active) strongTypeUnit.FlashData(Room);
    }

    public override void OnExit()
    {
        var wasOpen = IsOpen;
        base.OnExit();
        if (wasOpen) view.GetBelow<FitsGrid>()?.MakeWay(Room, isOpen: false);
        if (hasHiddenDisplay) MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        if (!Room.Exists()) return;
        Room.needSave = true;
        Room.homeClickUnit?.ShowOrHideDetail(false);
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }

    /// <summary>What a room has too little of, its next level has.</summary>
    bool LeadToUpgrade()
    {
        OnUpgrade();
        return true;
    }

    void OnUpgrade()
    {
        var room = Room!;
        OnExit();
        BuildingUpgradeWin.InstanceOrNull?.FlashData(room, this);
    }

    /// <summary>To what raises the research centre, for whatever waits for that.</summary>
    public static bool LeadToCentre()
    {
        if (GameInfo.Instance.researchCenter is not { } centre || !centre.Exists() || BuildingUpgradeWin.InstanceOrNull is not { } window)
            return false;
        window.FlashData(centre, null);
        return true;
    }

    void OnDemolish()
    {
        if (DemolishWin.InstanceOrNull is not { } window || !Room.Exists()) return;
        window.mPanel = this;
        window.FlashData(Room);
    }

    void OnShowBuilding()
    {
        if (Room.Exists()) ItemInfoWin.InstanceOrNull?.ShowBuildingInfo(Room.ID);
    }
}

/// <summary>The same, reached as <c>T.Instance</c>.</summary>
public abstract class RoomPanel<T> : RoomPanel where T : RoomPanel<T>
{
    public static T Instance => Only<T>.Instance;
    public static T? InstanceOrNull => Only<T>.OrNull;

    protected override void Register() => Only<T>.Register((T)this);
}
