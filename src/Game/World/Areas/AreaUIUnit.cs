namespace Lamplight.Game.World;

/// <summary>
/// One of the areas round Lastlight: who lives there, how hard it is to take, what an informant has told about it, and the
/// soldiers who hold it for the bunker. It works without being seen.
/// </summary>
public sealed partial class AreaUIUnit(int index) : IContestedArea
{
    public const int Recruit = 1700; // what all strength is measured in

    /// <summary>Which areas lie beside which.</summary>
    static readonly int[][] aroundAreaList =
    [
        [1, 6], [0, 2, 3, 6], [1, 3, 4], [1, 2, 4, 5, 6, 8], [2, 3, 5, 10], [3, 4, 10, 9, 8], [0, 1, 3, 8, 7], [6, 8, 14, 13],
        [6, 3, 5, 9, 7], [8, 5, 10, 14], [4, 5, 9, 12, 11], [10, 12], [13, 14, 10, 11], [7, 14, 12], [7, 9, 10, 12, 13],
    ];

    /// <summary>Where they lie on the map of the region, from its middle.</summary>
    static readonly Vector2[] Places =
    [
        new(-340, 540), new(-90, 510), new(320, 530), new(0, 270), new(360, 260), new(190, 30), new(-360, 270), new(-400, -170),
        new(-190, 40), new(0, -235), new(370, -130), new(420, -390), new(190, -490), new(-350, -480), new(-80, -460),
    ];

    /// <summary>The nearest ones, which can be seen from the lamp.</summary>
    static readonly int[] FirstSeen = [5, 8, 9];

    public readonly int index = index;
    public MapData pepleMapData { get; private set; } = new();

    static GameInfo Game => GameInfo.Instance;
    static Chance Chance => Stage.Current.Chance;

    public string Name => Text("area_" + index);
    public string Photo => "photo/banner/place/" + index;
    public static int Count => aroundAreaList.Length;
    public IReadOnlyList<int> Neighbours => aroundAreaList[index];

    /// <summary>Somebody of ours stands near enough to look at it.</summary>
    public bool IsSeen => pepleMapData.activeStep > 0;
    public bool IsHeld => pepleMapData.HasSoldier();

    /// <summary>The people who own it; none in no man's land.</summary>
    public Tribe? Owner => pepleMapData.trideId is >= 0 and < Tribe.Gangs and var id ? TribeSystem.InstanceOrNull?.GetTibeByTribeId(id) : null;

    public void InitMapData(MapData map)
    {
        pepleMapData = map;
        map.pos = Places[index];
        if (FirstSeen.Contains(index) && map.activeStep == 0) map.activeStep = 1;
    }

    /// <summary>How strong those are who would be in the way, in seconds of work on their kit.</summary>
    public int Strength
    {
        get
        {
            var level = Game.ResearchLevel;
            return (int)((level * (level + 127) + 3200) / 3200f * (5 * AreaBattle.WorthOf(Recruit) * (pepleMapData.diffLevel + 1)));
        }
    }

    /// <summary>The same for heroes who go so far into it: each gang there has one more.</summary>
    public int StrengthAt(int depth) => Strength * (4 + depth) / 4;

    /// <summary>How strong they are today.</summary>
    public int GetMonTotalValue() => Strength + Chance.Range(-5, 5) * (Strength / 100);
}
