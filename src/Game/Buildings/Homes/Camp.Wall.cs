/*
 * Keeps the IDs of the fallen in the saved data and shows the newest as pictures on the wall.
 * Mourn records a death and rebuilds the pictures at once; Furnish rebuilds them when the level
 * has changed or none hang. Both go through HangPhotographs, which takes down the old set before
 * it hangs the new one, so photographs and buildingModelG stay in step.
 */
namespace Lamplight.Game.Buildings;

// Over the desk hang the photographs of those who didn't come back. A bigger camp has room for more; the latest stay.
public sealed partial class Camp
{
    const int MostPhotographs = 8, InRow = 4;
    const float Apart = .43f;
    static readonly string[] Portraits = ["fallen.olive", "fallen.red", "fallen.white", "fallen.steel"];

    readonly List<SceneObject> photographs = [];

    /// <summary>In metres: where the first one hangs, and how many there is room for.</summary>
    (Vector3 First, int Places) Wall => LookOf(ID, data.level) switch
    {
        "room.110" => (new(-.02f, 1.42f, 3.86f), 2),
        "room.110.3" => (new(.12f, 1.42f, 3.86f), InRow),
        _ => (new(.12f, 1.4f, 3.86f), MostPhotographs),
    };

    internal void Mourn(ActorData soldier)
    {
        data.fallenList.Add(soldier.ID);
        if (data.fallenList.Count > MostPhotographs) data.fallenList.RemoveAt(0);
        needSave = true;
        HangPhotographs();
    }

    protected override void Furnish()
    {
        if (preLevel != data.level || photographs.Count == 0) HangPhotographs();
        base.Furnish();
    }

    void HangPhotographs()
    {
        foreach (var old in photographs)
        {
            buildingModelG.Remove(old);
            old.Destroy();
        }
        photographs.Clear();
        // Without a room the list stays empty, so the next Furnish tries again.
        if (buildingG == null) return;
        var (first, places) = Wall;
        var hall = buildingModelG.Find(piece => piece.Name == "hall");
        foreach (var kind in data.fallenList.TakeLast(places))
        {
            // Count is the index of the next picture: the sixth has index 5, which gives row 1,
            // column 1.
            var (row, column) = Math.DivRem(photographs.Count, InRow);
            var photograph = new SceneObject("photograph", buildingG)
            {
                Position = (first + new Vector3(column, row, 0) * Apart) * Model.ArtScale,
                Layer = hall?.Layer ?? 0,
            };
            photograph.Add(new Model { use = Portraits[kind % Portraits.Length], power = hall?.Get<Model>()?.power ?? 1 });
            photographs.Add(photograph);
        }
        buildingModelG.AddRange(photographs);
    }
}
