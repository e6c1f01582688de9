using System.Globalization;

namespace Lamplight.Game.Rocket;

/// <summary>
/// The boulders that fill the shaft. Their order in the scene is what is saved; whatever loses its hold rolls down until
/// something carries it.
/// </summary>
public sealed class StoneInRockCaveManager : Script, IStartsWithGame, ISaved
{
    /// <summary>Between the first that rolls and the next.</summary>
    const float OneAfterAnother = .15f;

    IReadOnlyList<StoneInRockCave>? stones;
    bool isLoose; // something may have lost its hold

    public IReadOnlyList<StoneInRockCave> stoneList => stones ??= [.. Object.Children.Select(child => child.Get<StoneInRockCave>()!)];

    public IEnumerable<StoneInRockCave> Left => stoneList.Where(stone => stone.IsThere);

    /// <summary>Where to go on: in the middle of the shaft, as high as possible, and nobody is coming for it yet.</summary>
    public StoneInRockCave? Next =>
        Left.Where(stone => !stone.job.Exists() && !RocketManager.Instance.IsAboutToBurst(stone)).MinBy(stone => Vector3.Distance(stone.Place, Top));

    static readonly Vector3 Top = new(43, -18, 0);

    public int IndexOf(StoneInRockCave stone) => stoneList.Index().First(entry => entry.Item == stone).Index;

    /// <summary>How many boulders lie above this height.</summary>
    public int CountAbove(float height) => Left.Count(stone => stone.Place.Y > height);

    /// <summary>Others that lie this near.</summary>
    public IEnumerable<StoneInRockCave> Around(StoneInRockCave middle, float within) =>
        Left.Where(stone => stone != middle && Vector3.Distance(stone.Place, middle.Place) < within);

    /// <summary>Breaking it this way would catch another crew at its work, or theirs would catch this one.</summary>
    public bool IsDangerous(StoneInRockCave stone, Breaking way) => Left.Any(other =>
        other != stone && other.job.Exists()
            && Vector3.Distance(other.Place, stone.Place) < MathF.Max(way.Reach, Breaking.Ways[other.job.way].Reach));

    /// <summary>The work is done. A charge takes those around with it, and the whole bunker feels it. Answers whether there were any.</summary>
    public bool Break(StoneInRockCave stone, Breaking way)
    {
        var neighbours = Around(stone, way.Reach).ToList();
        foreach (var neighbour in neighbours)
            if (neighbour.job.Exists()) neighbour.job.BeBombed();
        foreach (var broken in neighbours.Append(stone))
        {
            broken.Burst(way.Dust, byCharge: way.IsBlast && broken == stone);
            Deeds.Tell(Deed.BrokeBoulder);
        }
        if (way.IsBlast) Tremor.Shake(stone.Position);
        return neighbours.Count > 0;
    }

    /// <summary>A broken boulder is gone. Those that lay on it follow as soon as all that break with it are gone.</summary>
    public void OnDesotryStone(StoneInRockCave stone) => (stone.Object.Active, isLoose) = (false, true);

    protected override void LateUpdate()
    {
        if (isLoose) FlshStonePY();
    }

    /// <summary>Whatever hangs in the air falls, from the lowest upwards, until everything lies on something.</summary>
    public void FlshStonePY()
    {
        isLoose = false;
        var (fallen, before) = (0, -1);
        while (fallen > before)
        {
            before = fallen;
            foreach (var stone in Left.OrderBy(stone => stone.Place.Y))
                if (Pile.WayDown(stone, Left) is var way && way.Count > Pile.WorthAFall) stone.Roll(way, OneAfterAnother * fallen++);
        }
    }

    StartStep IStartsWithGame.StartStep => StartStep.Bunker;

    void IStartsWithGame.Init()
    {
        var places = Saved("poskey_");
        var turns = Saved("rotKey_");
        foreach (var (index, stone) in stoneList.Index())
        {
            if (index >= places.Length || places[index].Split('_').Select(Number).ToArray() is not [{ } x, { } y, { } z]) continue;
            stone.PutBack(new Vector3(x, y, z), index < turns.Length ? Number(turns[index]) ?? 0 : 0);
        }
        foreach (var gone in Saved("unActiveKey_").Select(Number))
            if (gone is { } index && index >= 0 && index < stoneList.Count) stoneList[(int)index].Object.Active = false;
    }

    string[] Saved(string key) => Stage.Store.Text(key + ArchiveInfo.Slot).Split('|');

    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    SaveStep ISaved.SaveStep => SaveStep.Boulders;

    void ISaved.Save(int slot, bool whole)
    {
        Keep("unActiveKey_", stoneList.Index().Where(entry => !entry.Item.IsThere).Select(entry => $"{entry.Index}"));
        Keep("poskey_", stoneList.Select(stone => FormattableString.Invariant($"{stone.Place.X}_{stone.Place.Y}_{stone.Place.Z}")));
        Keep("rotKey_", stoneList.Select(stone => stone.Turned.ToString(CultureInfo.InvariantCulture)));

        void Keep(string key, IEnumerable<string> pieces) => Stage.Store.Set(key + slot, string.Concat(pieces.Select(piece => piece + "|")));
    }
}
