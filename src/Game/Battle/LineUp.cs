namespace Lamplight.Game.Battle;

/// <summary>
/// In which order the heroes stand outside. Whoever walks in front is struck, and the tougher he is, the less all of them feel of it.
/// If he strikes by hand, he strikes harder. The player's order is remembered.
/// </summary>
public static class LineUp
{
    const string Key = "heroLine";
    const float Least = .85f, Most = 1.15f, Momentum = 1.25f;

    static Store Store => Stage.Current.Store;

    /// <summary>
    /// As the player has put them the last time. Of others, those who shoot go behind; so does whoever can bear nothing today.
    /// </summary>
    public static List<ActorData> Of(IEnumerable<ActorData> heroes)
    {
        var line = heroes.OrderBy(hero => hero.type == Hero.Shoots).ToList();
        var remembered = Store.Text(Key).Split(',').ToList();
        int PlaceOf(ActorData hero) => remembered.IndexOf(hero.dateStamp.ToString());
        var known = new Queue<ActorData>(line.Where(hero => PlaceOf(hero) >= 0).OrderBy(PlaceOf));
        return [.. line.ConvertAll(hero => PlaceOf(hero) >= 0 ? known.Dequeue() : hero).OrderBy(hero => hero.curHp <= 0)];
    }

    /// <summary>Whoever stays at home today keeps his place behind them. Those who have long gone are forgotten one day.</summary>
    public static void Remember(IEnumerable<ActorData> line) =>
        Store.Set(Key, string.Join(',', line.Select(hero => hero.dateStamp.ToString()).Union(Store.Text(Key).Split(',')).Take(Barracks.MostHeroes)));

    /// <summary>How much of an enemy's blow is felt; 1 where all are alike.</summary>
    public static float GetsThrough(IReadOnlyList<ActorData> line) => line.Count == 0 ? 1 :
        Math.Clamp((float)line.Average(hero => hero.GetDefHP()) / MathF.Max(1, line[0].GetDefHP()), Least, Most);

    public static float AttackOf(ActorData hero, bool isFront) => hero.GetDefAttack() * (isFront && hero.type != Hero.Shoots ? Momentum : 1);
}
