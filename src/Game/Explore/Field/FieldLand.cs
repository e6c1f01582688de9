namespace Lamplight.Game.Explore;

/// <summary>
/// What one sees of a field. It looks at the cells in each frame and shows whatever has changed: fog that sinks, somebody who has
/// walked on, ground that was dug up. Nobody has to tell it.
/// </summary>
public sealed partial class FieldLand : Script
{
    /// <summary>A cell is as wide as two metres, and so deep that it looks square from where one stands.</summary>
    public static readonly Vector2 Cell = new(3.2f, 5.333f);
    static readonly Vector3 Corner = new(2000, Altitude.Road, -66); // far from the bunker, and from the map on its other side

    public Eye eye = null!;
    public SceneObject cells = null!, people = null!, trail = null!, party = null!, mark = null!;
    public Lamp lantern = null!;

    ExploreFieldWin field = null!;
    readonly List<CellLook> looks = [];
    readonly Dictionary<ExploreEventData, FieldPeople> crowds = [];

    static readonly string[] FarAway = ["lantern", "farDog", "lantern", "farMetal"];
    readonly Chance chance = new(17); // its own, so that the journey is the same whether or not somebody listens
    Every surprise = new(11);

    public static FieldLand Open(ExploreFieldWin field)
    {
        var land = Stage.Current.Resources.Make("Explore/Field/FieldLand")!.Get<FieldLand>()!;
        land.field = field;
        land.Object.Position = Corner;
        land.Spread();
        return land;
    }

    public static Vector3 PlaceOf(float x, float y) => new(x * Cell.X, 0, y * Cell.Y);
    public static Vector3 PlaceOf(ExploreFieldUnit cell) => PlaceOf(cell.x, cell.y);

    /// <summary>Fog as far as one can see, and the party at the way in.</summary>
    void Spread()
    {
        foreach (var unit in field.ground.unitList) looks.Add(new CellLook(unit, field.curExploreUnit.data.areaId, cells));
        SpreadFog();
        MakeParty();
        Fit();
        Follow(0);
    }

    protected override void Update()
    {
        Fit();
        // Of several things that come into sight together, one is heard.
        if (looks.Where(look => look.HasChanged).Select(look => look.Refresh()).ToList().Find(sound => sound != null) is { } heard)
            MyTool.SetAudio(heard);
        if (surprise.Due()) MyTool.SetAudio(chance.Pick(FarAway));
        SinkLandmarks();
        ShowPeople();
        Follow(Delta);
    }

    /// <summary>Whoever waits in a cell that has been seen stands there, or walks there if he came from another.</summary>
    void ShowPeople()
    {
        foreach (var unit in field.ground.unitList)
        {
            if (unit is not { isActive: true, eventData: { } met } || !FieldPeople.Lives(met)) continue;
            if (!crowds.TryGetValue(met, out var crowd)) crowds[met] = crowd = new FieldPeople(met, unit, people);
            crowd.Follow(unit, Delta);
        }
        foreach (var (met, crowd) in crowds.ToList())
        {
            if (field.ground.unitList.Exists(unit => unit.eventData == met && unit.isActive)) continue;
            crowd.Leave();
            crowds.Remove(met);
        }
    }

    /// <summary>An effect of the game at a cell.</summary>
    public void Play(VFX effect, ExploreFieldUnit unit) => MyTool.SetVFX(null, effect, Object.ToWorld(PlaceOf(unit) + new Vector3(0, .6f, -1)));

    /// <summary>Look here.</summary>
    public void Mark(ExploreFieldUnit unit)
    {
        var look = looks[unit.x * FieldGround.Rows + unit.y];
        look.Refresh();
        look.Shake();
    }
}
