namespace Lamplight.Game.Flow;

/// <summary>
/// A hall under the town of the start screen. Whoever has a bunker of his own sees that: the room which stands there in the game
/// that can go on, lit or dark as it was left, or the rock that nobody has dug yet.
/// </summary>
[OwnObject]
public sealed class SavedHall : Script
{
    static readonly string[] Crews = ["p.482", "p.483", "p.484", "p.485", "p.486", "p.487"];

    /// <summary>The number of its cave, or of the room that every bunker has from the first day.</summary>
    public int cave, room;
    /// <summary>What fills the cave until it is dug, where the town shows a room there to those who have never played.</summary>
    public string rock = "";
    public Model hall = null!;
    public SceneObject? people; // those whom newcomers see

    protected override void Awake()
    {
        if (ArchiveInfo.InstanceOrNull?.curArchive == null) return;
        people?.Active = false;
        var saved = room > 0 ? Json.Read<BuildingData>(Stage.Store.Text(UnitBase.RecordKey(room, 0))) : Cave.SavedRoom(cave);
        if (saved != null) Show(saved);
        else if (cave > 0) (hall.use, hall.working) = (Cave.SavedWalls(cave, rock == "" ? hall.use : rock), false);
    }

    void Show(BuildingData saved)
    {
        hall.use = Building.LookOf(saved.ID, saved.level);
        hall.working = saved.isTurnOn;
        hall.power = saved.isTurnOn ? 1 : Building.NightLight;
        if (!saved.isTurnOn) return;
        var (left, right) = Occupants.Of(saved.ID);
        if (!Occupants.LiveIn(saved.ID)) right = Chance.Pick(Crews);
        var pose = Occupants.LiveIn(saved.ID) ? "talk" : "work";
        Place(left, pose, new Vector3(-2.6f, 0, 1.4f), 25);
        Place(right, pose, new Vector3(2.9f, 0, 1.1f), -30);
    }

    void Place(string look, string pose, Vector3 at, float turn) =>
        new SceneObject("person", Object) { Position = at, Angles = new Vector3(0, turn, 0) }
            .Add(new Figure { look = look, pose = pose, phase = Chance.Range(0f, 6) });
}
