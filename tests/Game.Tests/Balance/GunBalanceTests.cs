using System.Globalization;
using Lamplight.Game.Tests.Combat;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class GunBalanceTests
{
    const float Minute = 60;
    const int Level = 4; // of attack; what a player gives each gun sooner or later
    const float Near = 24, Far = 58;

    /// <summary>Whom a gun may have to deal with, and how many of them stand on the field at a time.</summary>
    static readonly (string Name, int Kind, int Count)[] Enemies =
        [("walkers", 500, 40), ("runners", 501, 40), ("crawlers", 502, 30), ("shields", 506, 12), ("flyers", 517, 16), ("throwers", 511, 20),
            ("brutes", 514, 8), ("giants", 507, 4)];

    /// <summary>
    /// Printed by <c>./test --balance</c>: thousands of hit points that one gun of each kind takes in a minute from each kind of enemy,
    /// firing by itself, and how much one piece of its ammunition does; last, how much of what a crowd does to the wall beside
    /// a main gun alone is left when this gun helps it. LAMPLIGHT_GUNS=10,14 tries only those.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void What_each_gun_is_good_for()
    {
        int[] kinds;
        using (var play = Play.InBunker()) kinds = [.. play.Game.battery!.data.weaponDataDic.Keys.Order()];
        if (Environment.GetEnvironmentVariable("LAMPLIGHT_GUNS") is { Length: > 0 } wanted) kinds = [.. wanted.Split(',').Select(int.Parse)];
        var rows = new string[kinds.Length];
        var alone = Hold(GunRack.MainGun, isHelped: false);
        Parallel.For(0, kinds.Length, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 4) }, i =>
        {
            var tries = Enemies.Select(enemy => Try(kinds[i], enemy.Kind, enemy.Count)).ToList();
            var damages = string.Concat(tries.Select(trial => $"{trial.Damage / 1000,9:0.0}"));
            var perRound = tries.Sum(trial => trial.Damage) / Math.Max(1, tries.Sum(trial => trial.Rounds));
            var wall = Hold(kinds[i], isHelped: true) * 100 / alone;
            rows[i] = string.Create(CultureInfo.InvariantCulture,
                $"{tries[0].Gun,-18}{damages}  {perRound / 1000,9:0.0}  {tries.Average(trial => trial.Rounds),6:0}  {wall,4:0}%");
        });
        Figures.Note([$"a minute of       {string.Concat(Enemies.Select(enemy => $"{enemy.Name,9}"))}  per round  rounds  wall", .. rows, ""]);
    }

    static (string Gun, float Damage, int Rounds) Try(int kind, int enemy, int count)
    {
        using var play = Armed([kind]);
        var came = 0f;
        for (var second = 0; second < Minute; second++)
        {
            while (HomeBattle.Instance.LastMonNum() < count && play.Send(enemy, Near, Far) is { } monster) came += monster.data.curHp;
            play.Run(1);
        }
        return (play.Stage.Texts["weapon_" + kind], came - HomeBattle.Instance.Alive.Sum(monster => monster.data.curHp),
            HomeBattle.Instance.usedBulletDic.Values.Sum());
    }

    /// <summary>What the wall suffers in two minutes from a crowd that grows faster than one main gun can fell it; of three such nights.</summary>
    static float Hold(int kind, bool isHelped) =>
        Enumerable.Range(1, 3).Sum(seed => Hold(isHelped ? [GunRack.MainGun, kind] : [GunRack.MainGun], seed));

    static float Hold(int[] kinds, int seed)
    {
        int[] crowd = [500, 501, 502, 511];
        using var play = Armed(kinds, seed);
        var (turret, suffered) = (play.Game.battery!, 0f);
        for (var second = 0; second < 2 * Minute; second++)
        {
            for (var i = 0; i < 4; i++) play.Send(crowd[i], Far, Far);
            play.Run(1);
            suffered += turret.data.GetDefHP() - turret.data.hp;
            turret.data.hp = turret.data.GetDefHP();
        }
        return suffered;
    }

    static Play Armed(int[] kinds, int seed = 1)
    {
        var play = Gunnery.Armed(kinds, seed, record => record.attackLv = Level);
        play.Stage.Texts.Language = Language.English;
        return play;
    }
}
