namespace Lamplight.Game.Screens;

/// <summary>
/// Hangs over each room: a bubble that shows what it makes, and, once the room is tapped, a fan of round buttons that lead
/// to everything the room can do. Only one room's fan is open at a time.
/// </summary>
public sealed partial class UnitHomeClickUnit : Script
{
    internal const int TurretOpensFrom = 4;
    const float ButtonReach = 90, HurryReach = 265; // from the middle to the outer edge, with some air
    const float UnderRoom = -50, TopBar = 96, MostDown = 320;
    const float HalfRoom = 220; // one that is tapped at the edge of an upright picture comes in whole
    const float FromEdge = 440; // so high over the lower edge nothing covers an open room

    public SceneObject typeG = null!;
    public Button closeBut = null!;
    public Label roomName = null!;
    public Building? building;
    public bool show;

    public readonly List<UnitTypeClickUnit> typeList = [];

    float fanReach, fanHeight;
    Vector2 openedAt; // from the middle of the picture

    /// <summary>Half the angle between the outermost buttons, by their number.</summary>
    static readonly float[] Spread = [0, 0, 40, 60, 75, 90, 100, 108];

    protected override void Awake()
    {
        typeG.Active = false;
        closeBut.Click = typeG.Get<Widget>()!.Back = Close;
        WireBubble();
    }

    public void FlashData(Building room)
    {
        if (HomeBattle.IsOn) return;
        building = room;
        this.StandOver(room.Object, room.ID == Ids.batteryID ? new Vector3(-5, 3, 0) : new Vector3(0, 2.9f, 0));
        // Over the sign that shows the same from afar, and never before a face.
        selfSprite.Object.GetOrAdd<FollowWorld>().Point = () => room.Exists() ? room.SignPlace : default;
        ShowOrHideDetail(false);
    }

    /// <summary>Opens the fan; closes it when it is open already.</summary>
    public void ShowOrHideDetail(bool open)
    {
        if (!open || show || !building.Exists() || IsRefused(building))
        {
            Close();
            return;
        }
        show = true;
        MyTool.SetAudio(Audio.click2);
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding())
            if (room != building && room.homeClickUnit is { show: true } other) other.ShowOrHideDetail(false);
        typeG.Active = true;
        building.display?.Object.Active = false; // its name stands in the middle of the fan
        StandIn(InfoTipManager.InstanceOrNull?.frontG);
        roomName.text = $"{building.NumberedName}  {Tones.InAmber(GUItool.Level(building.data.level))}";
        Fan(ButtonsOf(building));
        openedAt = FromMiddle;
        FlashHomeUnitShow();
        CamContrallor.InstanceOrNull?.BringClear(building.Position, FromEdge, FromEdge + fanHeight * typeG.Scale.X, HalfRoom);
    }

    void Close()
    {
        if (show && building.Exists()) building.display?.Object.Active = building.data.hasBuilded;
        show = false;
        foreach (var button in typeList) button.Object.Destroy();
        typeList.Clear();
        typeG.Active = false;
        StandIn(MainUIPanel.InstanceOrNull?.moodG);
        FlashHomeUnitShow();
    }

    /// <summary>An open fan lies over the notices, all else over rooms under them.</summary>
    void StandIn(SceneObject? layer)
    {
        if (layer.Exists() && Object.Parent != layer) Object.SetParent(layer);
    }

    bool IsRefused(Building room)
    {
        var centre = GameInfo.Instance.researchCenter;
        if (room.ID == Ids.batteryID && centre?.data.level < TurretOpensFrom)
        {
            Notices.ShowLine(Text("炮台操作开启需要科研中心升级到6级！"));
            return true;
        }
        if (room is not ResearchCenter || !ResearchCenter.IsDark) return false;
        Panels.Open("ResearchCenterPanel", room);
        return true;
    }

    internal static List<unitClickType> ButtonsOf(Building room)
    {
        List<unitClickType> kinds = [.. room.Menu];
        if (room.ID == Ids.batteryID && room.data.hp >= room.data.GetDefHP()) kinds.Remove(unitClickType.repair);
        if (room.GetMissedPartId() > 0) kinds.Insert(0, unitClickType.repair);
        if (room.Reinforcements.Any(way => way.HasNext(room))) kinds.Add(unitClickType.superMode);
        if (room.isFactory && room.data.wastesGasV >= 18) kinds.Add(unitClickType.westGas);
        return kinds.FindAll(kind => UnitTypeClickUnit.LeadsSomewhere(kind, room));
    }

    void Fan(List<unitClickType> kinds)
    {
        var radius = kinds.Count < 6 ? 250 : 25 * kinds.Count + 125;
        fanHeight = radius + ButtonReach;
        fanReach = kinds.Count > 0 ? MathF.Abs(PlaceOf(0, kinds.Count).X) * radius + ButtonReach : 0;
        for (var i = 0; i < kinds.Count; i++)
        {
            if (Stage.Resources.Make("Screens/UnitTypeClickUnit", typeG)?.Get<UnitTypeClickUnit>() is not { } button) return;
            button.FlashData(building!, kinds[i]);
            typeList.Add(button);
            var place = PlaceOf(i, kinds.Count) * radius;
            (button.Object.Position, button.Object.Scale) = (place / 2, new Vector3(.6f));
            button.Object.MoveTo(place, .1f).RealTime();
            button.Object.ScaleTo(1, .18f).Ease(Ease.OutBack).RealTime();
        }
    }

    /// <summary>Buttons fan out above the room, from the left to the right.</summary>
    static Vector3 PlaceOf(int index, int count)
    {
        var half = Spread[Math.Min(count, Spread.Length - 1)];
        var angle = count < 2 ? 0 : (-half + 2 * half * index / (count - 1)) * MathF.PI / 180;
        return new Vector3(MathF.Sin(angle), MathF.Abs(MathF.Cos(angle)), 0);
    }

    protected override void Update()
    {
        if (!building.Exists()) Object.Destroy();
        else UpdateBubble();
    }

    protected override void LateUpdate()
    {
        if (!show) return;
        // Whoever goes on elsewhere would find these buttons over somebody else's room, or over the readouts.
        var edge = Vector2.Max(openedAt, Stage.Screen.Size / 2);
        if (FromMiddle.X > edge.X || FromMiddle.Y > edge.Y) Close();
        else KeepOnScreen();
    }

    Vector2 FromMiddle => new(MathF.Abs(Object.WorldPosition.X), MathF.Abs(Object.WorldPosition.Y));

    /// <summary>Beside the edge of the screen the fan moves aside, so that all of its buttons can be reached.</summary>
    void KeepOnScreen()
    {
        var (unit, middle, half) = (Object.Scale.X, Object.WorldPosition, Stage.Screen.Size / 2);
        var size = typeG.Scale.X * unit;
        var aside = MathF.Max(0, half.X - MathF.Max(fanReach, mulspeedG.Active ? HurryReach : 0) * size);
        var under = half.Y - TopBar - fanHeight * size;
        typeG.Position = new Vector3(Math.Clamp(middle.X, -aside, aside) - middle.X, Math.Clamp(under - middle.Y, -MostDown, UnderRoom * unit), 0)
            / unit;
    }
}
