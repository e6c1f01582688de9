namespace Lamplight.Game.World;

/// <summary>What things weigh on a soldier's back, in a hold and in an outpost's store. Coins and what has no shelf at home weigh nothing.</summary>
public static class Weight
{
    const int FirstGood = 1000, LastMaterial = 99;

    public static int Of(int id) => id switch
    {
        >= FirstGood => GameInfo.Instance.itemDefData.GetValueOrDefault(id)?.mass ?? 1,
        > 0 and <= LastMaterial => GameInfo.Instance.matDefData.GetValueOrDefault(id)?.mass ?? 1,
        _ => 0,
    };

    public static int Of(IEnumerable<KeyValuePair<int, int>> goods) => goods.Sum(thing => Of(thing.Key) * thing.Value);

    /// <summary>How many more of a thing can be carried; what weighs nothing always finds room.</summary>
    public static int Room(int id, float free) => Of(id) is > 0 and var each ? Math.Max(0, (int)free / each) : int.MaxValue;
}
