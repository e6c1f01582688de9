using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class GunBalanceTests
{
    const float Minute = 60;
    const int Level = 4; // of attack; what a player gives each gun sooner or later
    const float Near = 24, Far = 58, Ground = 30.5f;

    /// <summary>Whom a gun may have to deal with, and how many of them stand on the field at a time.</summary>
    static readonly (string Name, int Kind, int Count)[] Enemies =
        [("walkers", 500, 40), ("runners", 501, 40), ("crawlers", 502, 30), ("shields", 506, 12), ("flyers", 517, 16), ("throwers", 511, 20), ("brutes", 514, 8), ("giants", 507, 4)];

    /// <summary>
    /// Printed by <c>./test --balance</c>: thousands of hit points that one gun of each kind takes in a minute from each kind of
    /// enemy, firing by itself, and how much one piece of its ammunition does.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void What_each_gun_is_good_for()
    {
        int[] kinds;
        using (var play = Play.InBunker()) kinds = [.. play.Game.battery!.data.weaponDataDic.Keys.Order()];
        var rows = new string[kinds.Length];
        Parallel.For(0, kinds.Length, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 4) }, i =>
        {
            var tries = Enemies.Select(enemy => Try(kinds[i], enemy.Kind, enemy.Count)).ToList();
            rows[i] = string.Create(CultureInfo.InvariantCulture, $"{tries[0].Gun,-18}{string.Concat(tries.Select(trial => $"{trial.Damage / 1000,9:0.0}"))}  {tries.Sum(trial => trial.Damage) / Math.Max(1, tries.Sum(trial => trial.Rounds)) / 1000,9:0.0}  {tries.Average(trial => trial.Rounds),5:0}");
        });
        Figures.Note([$"a minute of    {string.Concat(Enemies.Select(enemy => $"{enemy.Name,9}"))}  per round  rounds", .. rows, ""]);
    }

    static (string Gun, float Damage, int Rounds) Try(int kind, int enemy, int count)
    {
        using var play = Play.InBunker().FightAtOnce();
        play.Stage.Texts.Language = Language.English;
        var (turret, battle) = (play.Game.battery!, HomeBattle.Instance);
        var record = turret.data.weaponDataDic[kind];
        play.Game.powerStation?.AddOrSubCapcity(1_000_000);
        play.Game.AddObjToWareHouse(record.bulletId, 1000, true);
        turret.guns.DoActiveWeapon(kind);
        (record.attackLv, record.isAuto, turret.turnOnPower) = (Level, true, true);
        for (var place = 0; place < GunRack.ChosenKinds; place++) turret.data.repairBattleList[place] = place == 0 ? kind : -1;
        turret.guns.InitWeapons();
        battle.curWave = 0;
        play.Run(2);
        var came = 0f;
        for (var second = 0; second < Minute; second++)
        {
            turret.data.hp = turret.data.GetDefHP();
            while (battle.LastMonNum() < count && battle.CreateMon(enemy, true, play.Stage.Chance.Range(Near, Far), Ground, play.Stage.Chance.Range(0f, 10)) is { } monster) came += monster.data.curHp;
            play.Run(1);
        }
        return (play.Stage.Texts["weapon_" + kind], came - battle.Alive.Sum(monster => monster.data.curHp), battle.usedBulletDic.Values.Sum());
    }
}
