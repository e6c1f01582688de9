namespace Lamplight.Game.Defence;

/// <summary>Ammunition for pure water: as much as the gun that uses it needs for a while.</summary>
public static class BulletPack
{
    static readonly (int Below, int Size)[] Sizes = [(2, 2), (5, 5), (10, 10), (20, 20), (40, 40), (60, 60), (100, 100), (int.MaxValue, 150)];

    /// <summary>Whoever sells in the middle of a battle is glad to leave: this is far cheaper than by day.</summary>
    public static int InWater(int coins) => coins / 5000;

    /// <summary>How many there are in a pack, by the last chosen gun that uses them.</summary>
    public static int Size(int bulletId)
    {
        if (bulletId <= 0 || BatterBattlePanel.ChosenGuns().LastOrDefault(gun => gun.bulletId == bulletId) is not { } gun) return 0;
        var tenth = gun.GetMaxBulletCapcity() / 10;
        return tenth < 1 ? 1 : Sizes.First(step => tenth < step.Below).Size;
    }

    public static int Cost(int bulletId) =>
        bulletId < 1 ? 0 : 2 * Math.Max(1, InWater(Size(bulletId) * (GameInfo.Instance.itemDefData.GetValueOrDefault(bulletId)?.defPrice ?? 0)));

    public static Price Price(int bulletId) => Screens.Price.Water(Cost(bulletId));

    /// <param name="then">What shows the new stock.</param>
    public static void Buy(int bulletId, Action then)
    {
        if (Size(bulletId) is not (> 0 and var size)) return;
        Price(bulletId).PayFor(() => true, () =>
        {
            GameInfo.Instance.AddObjToWareHouse(bulletId, size, true);
            then();
        });
    }
}
