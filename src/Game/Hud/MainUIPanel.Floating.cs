namespace Lamplight.Game.Hud;

// All that hangs over people, rooms and caves is made here, each kind in a layer of its own.
public sealed partial class MainUIPanel
{
    const int LinePlaces = 5, LineStep = 100;

    /// <summary>The layer of bubbles; a room's people share one of eleven others, so that their bubbles lie together.</summary>
    public SceneObject moodG = null!;
    public List<SceneObject> buildingMoodGList = [];
    /// <summary>The line at the top that repeats what visitors want.</summary>
    public Widget topMoodLineBG = null!;
    public LiveAreaCreateMood? createLiveAreaMood;
    public LiveAreaMood? liveAreaMood;

    readonly List<MoodUnit> topMoodUnitList = [];

    void HideTemplates()
    {
        foreach (var template in new[] { flyIcon.Object, addedCoin.Object, clickBuildingCycle.Object, matUnitPrefab }) template.Active = false;
        hygienicDown.Active = false;
    }

    /// <summary>A widget from its own layout file, put into a layer; none when the layout is missing.</summary>
    T? Make<T>(string layout, SceneObject layer) where T : Script => Stage.Resources.Make(layout, layer)?.Get<T>();

    /// <summary>The layer for a person's bubble: that of the room where the person is.</summary>
    public SceneObject LayerFor(Building? room) =>
        room.Exists() && buildingMoodGList.Count > 0 ? buildingMoodGList[room.ID % buildingMoodGList.Count] : moodG;

    /// <summary>The ring of buttons round a room.</summary>
    public UnitHomeClickUnit? InitBuilingClickUnit(Building building)
    {
        var unit = Make<UnitHomeClickUnit>("Screens/UnitHomeClickUnit", moodG);
        unit?.FlashData(building);
        return unit;
    }

    /// <summary>The bar over a room that is being worked on.</summary>
    public BuildingActionUnit? CrateBuildingActionMood(UnitBase building) => MakeBar(building.Object);

    public BuildingActionUnit? CrateCaveActionMood(Cave cave) => MakeBar(cave.Object);

    public BuildingActionUnit? DesotyStoneActionMood(StoneInRockCave boulder) => MakeBar(boulder.Object);

    /// <summary>The order over an airship that needs power, or is getting it.</summary>
    public BuildingActionUnit? CrateFeitingCongdianMood(SceneObject airship)
    {
        var bar = MakeBar(airship);
        bar?.KeepUnderDisplay();
        return bar;
    }

    BuildingActionUnit? MakeBar(SceneObject over)
    {
        var bar = Make<BuildingActionUnit>("Screens/BuildingActionUnit", moodG);
        if (bar != null) bar.target = over;
        return bar;
    }

    /// <summary>The sign over a cave that can be dug or can take a room.</summary>
    public CaveMood? CreateCaveBuildingMood(Cave cave, SceneObject? layer = null)
    {
        var sign = Make<CaveMood>("Screens/CaveMood", layer ?? moodG);
        if (sign == null) return null;
        sign.cave = cave;
        sign.ShowMood();
        return sign;
    }

    /// <summary>Repeats what a visitor wants in the line at the top, where it can't be overlooked.</summary>
    public void CreatRightMood(MoodUnit eventMood)
    {
        if (!topMoodLineBG.Exists() || eventMood.actor is not { eventData: { } wish } visitor) return;
        var copy = BubbleLayer.Here.Make<MoodUnit>(topMoodLineBG.Object);
        copy.Object.Name = "right " + visitor.Name;
        (copy.actor, copy.isRigtSide, copy.parentMood) = (visitor, true, eventMood);
        copy.ShowMood(wish);
        copy.ShowFace(visitor.data.GetLook());
        copy.Object.ShakeScale(1, .3f);
        topMoodUnitList.Add(copy);
        FlashTopMoodUnitList();
    }

    void FlashTopMoodUnitList()
    {
        topMoodUnitList.RemoveAll(bubble => !bubble.Exists());
        for (var i = 0; i < topMoodUnitList.Count; i++)
        {
            topMoodUnitList[i].Object.Position = new Vector3(50 + LineStep * i, 0, 0);
            if (topMoodUnitList[i].Get<Widget>() is { } widget) widget.alpha = i < LinePlaces ? 1 : 0;
        }
    }
}
