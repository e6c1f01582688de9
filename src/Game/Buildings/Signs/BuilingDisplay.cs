using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Game.Buildings;

/// <summary>The small panel over a room: its name and level, what it is doing, and what it lacks.</summary>
public sealed partial class BuilingDisplay : Script
{
    public Building? mBuilding;
    public Text3D? buildingName;
    public Text3D? displayText; // its plate is the coloured background
    public SceneObject? warrignSign;
    public Billboard? deng; // the state lamp
    public Billboard? grow; // and its glow
    public List<Billboard> lineDengList = [];
    public SceneObject? processLineG, titleDeng;
    public Text3D? autoTitle; // lit while the room goes on by itself
    public Billboard? sign; // ripe or not
    public Billboard? upgradeSign, turnOffMesh;
    public SceneObject? callClientOn, onObj, offObj;
    public Billboard? mulSpeedSign; // a wheel that spins as long as the work goes faster
    public BuildingSignUnit? signUnit;
    public superSetSign? superSetSign;
    public BuildingSetUnitManager? setManager;

    static readonly Colour Yellow = Tones.Amber, Red = Colour.Parse("B3261A"), Green = new(0, 1, 0),
        Grey = new(0.5f, 0.5f, 0.5f), Dark = new(0, 0, 0, 0.8f), greenColor = new(0.3f, 1, 0.4f),
        Busy = new(1, 0.4f, 0, 0.3f), Pale = Tones.Dim, Shade = Colour.Black.WithAlpha(.45f);

    /// <summary>Names between these lengths keep their size; others grow or shrink towards the longer one.</summary>
    const int ShortName = 6;
    const float LongName = 10, NameSize = 0.46f, EmHeight = 1.25f;

    float nameWidth; // in units of the world
    (string Name, int Level) shownName;

    public void Init(Building building)
    {
        mBuilding = building;
        autoTitle?.text = Text("自动");
        FlashData();
        titleDeng?.Active = !building.isFactory;
        processLineG?.Active = building.ShowsLines;
        upgradeSign?.Object.Active = building.data.hasBuilded;
        superSetSign?.FlashData(building);
        setManager?.FlashData(building);
        signUnit?.Init(building);
    }

    /// <summary>The plain state, wherever no warning is being shown.</summary>
    public void FlashData()
    {
        if (mBuilding is not { } room) return;
        grow?.Object.Active = room.HasPart(1) || room.turnOnPower;
        if (room.isDown) ShowBroken(room);
        else if (!room.turnOnPower) ShowOff();
        else if (!showSpecalMode) ShowRunning(room);
        FlashBuilidngName();
        autoTitle?.Object.Active = room is { ShowsAuto: true, turnOnPower: true, data.isAuto: true } && displayText is { text: "" };
        onObj?.Active = room.turnOnPower;
        offObj?.Active = !room.turnOnPower;
    }

    void ShowOff()
    {
        ShowText(Text("turnOff"), Pale, Shade);
        SetLamp(Grey, Colour.Clear);
        warrignSign?.Active = false;
    }

    void ShowRunning(Building room)
    {
        if (room.InProuce()) SetLamp(Busy, Busy.WithAlpha(0.2f));
        else SetLamp(Green, Green.WithAlpha(0.2f));
        ShowText(room.ID == Ids.batteryID ? LevelOf(room) : "", Dark, greenColor);
        warrignSign?.Active = false;
    }

    void ShowText(string text, Colour colour, Colour background)
    {
        if (displayText == null) return;
        (displayText.text, displayText.colour, displayText.plateColour) = (text, colour, background);
    }

    void SetLamp(Colour lamp, Colour glow)
    {
        deng?.colour = lamp;
        grow?.colour = glow;
    }

    /// <summary>The alarm pulses through lamp and glow.</summary>
    public void Glow(Colour colour) => SetLamp(colour, colour.WithAlpha(0.2f));

    static string LevelOf(Building room) => GUItool.Level(room.data.level);

    /// <summary>Two corners of the name's plate, for what floats over the room.</summary>
    public (Vector3 Low, Vector3 High)? NamePlate => buildingName?.Object is not { IsShown: true } name ? null
        : (name.WorldPosition - new Vector3(.2f, .36f, 0), name.WorldPosition + new Vector3(nameWidth, .36f, 0));

    protected override void OnEnable() => BubbleLayer.Here.KeepClear(this);
    protected override void OnDisable() => BubbleLayer.InstanceOrNull?.Forget(this);

    public void FlashBuilidngName()
    {
        if (buildingName == null || mBuilding is not { } room) return;
        buildingName.Object.Active = room.data.hasBuilded;
        var name = GUItool.NameOf(room.ID);
        if (shownName == (name, room.data.level)) return;
        shownName = (name, room.data.level);
        buildingName.text = name;
        if (room.ID <= 199)
        {
            buildingName.text += " " + Tones.InAmber(LevelOf(room));
            name += LevelOf(room);
        }
        buildingName.size = NameSize * MathF.Min(SizeFor(name), 1); // all rooms in one size, but for the longest names
        nameWidth = WidthOf(name) * buildingName.size * EmHeight;
        // The arrow stands behind the name, however long that is.
        if (upgradeSign?.Object.Parent is { } arrow)
            arrow.Position = arrow.Position with { X = buildingName.Object.Position.X + nameWidth + buildingName.size * EmHeight };
    }

    /// <summary>In Chinese characters, so that English names aren't punished for their spelling.</summary>
    public static float WidthOf(string name) => name.EnumerateRunes().Sum(LetterWidths.Of);

    public static float SizeFor(string name)
    {
        if (name.Length < ShortName) return MathF.Min(LongName / MathF.Max(name.Length, 1), 1.4f);
        return MathF.Min(LongName / WidthOf(name), 1);
    }
}
