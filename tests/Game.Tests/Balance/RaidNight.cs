using Lamplight.Game.Tests.Army;

namespace Lamplight.Game.Tests.Balance;

/// <summary>One raid in the real bunker, fought by the guns that a player has by that week, all of them automatic.</summary>
public sealed record RaidNight(bool IsWon, float TurretLeft, int Attackers, int HitPoints, int MostAtOnce, int Rounds, float Minutes, int Coins, int Faults)
{
    /// <summary>What an average player has in each week: the centre's level, main guns and their attack, the cannon's attack.</summary>
    static readonly (int Level, int Guns, int Attack, int Cannon)[] Road =
    [
        (3, 1, 0, -1), (4, 1, 1, -1), (5, 1, 2, -1), (6, 1, 3, -1), (6, 1, 5, -1), (7, 2, 5, -1),
        (8, 2, 6, 0), (8, 3, 7, 2), (9, 3, 7, 3), (10, 3, 8, 4), (10, 3, 8, 5), (11, 3, 9, 6),
    ];

    const float LongestNight = 1500;

    /// <param name="week">Counted from 1, as players do.</param>
    /// <param name="effort">1 for what the road expects, .5 for half of the levels, 0 for the turret as it was found.</param>
    /// <param name="soldiers">Of one squad, before the gate: shock troopers, from week 8 on veterans.</param>
    public static RaidNight Fight(int difficulty, int week, float effort = 1, int seed = 1, int soldiers = 0)
    {
        using var play = Play.InBunker(seed: seed, difficulty: difficulty).FightAtOnce();
        Prepare(play, week, effort);
        var (battle, turret) = (HomeBattle.Instance, play.Game.battery!);
        RaidCalendar.Instance.firstWeek = Math.Min(2, week - 1);
        var day = TimeSystem.Instance.curDay;
        var waves = WaveMakeup.CountMonDicIDList(day > 28 && (int)day % 28 > 20 ? 6 : 3 + seed % 2, true, 4);
        RaidCalendar.Instance.zombieFloorList = waves;
        bool? isWon = null;
        battle.Ended += won => isWon = won;
        battle.ZombieFloorAttack(HomeBattle.IsBloodMoon((int)day));
        var (began, most) = (play.Stage.Clock.Now, 0);
        if (soldiers > 0) play.Squad(play.BuildCamp(), week < 8 ? 1703 : 1704, soldiers).TakePosts(8);
        while (isWon == null && play.Stage.Clock.Now - began < LongestNight)
        {
            play.Run(1);
            play.LetGunsFire();
            most = Math.Max(most, battle.LastMonNum());
        }
        return new RaidNight(isWon == true, turret.data.hp / turret.data.GetDefHP(), waves.SelectMany(wave => wave).Sum(group => group.Values.Sum()),
            RaidCalendar.GetMonTotalAttack(waves), most, battle.usedBulletDic.Values.Sum(), (play.Stage.Clock.Now - began) / 60,
            HomeFieldManager.Instance.homeBattleOuputDic.GetValueOrDefault(Ids.coinID), play.Stage.Log.Faults);
    }

    static void Prepare(Play play, int week, float effort)
    {
        var (level, guns, attack, cannon) = Road[week - 1];
        TimeSystem.Instance.curDay = week * 7 - 1 + .55f;
        TimeSystem.Instance.curWeek = week - 1;
        play.Game.researchCenter!.data.level = level;
        play.Game.powerStation?.AddOrSubCapcity(1_000_000);
        var turret = play.Game.battery!;
        turret.turnOnPower = true;
        turret.data.level = Math.Max(0, level - 4);
        turret.data.hp = turret.data.GetDefHP();
        var main = turret.data.weaponDataDic[0];
        (main.curWeaponNum, main.attackLv, main.isAuto) = (Math.Clamp((int)MathF.Round(guns * effort), 1, main.maxWeaponNum), (int)(attack * effort), true);
        play.Game.AddObjToWareHouse(main.bulletId, 5000, true);
        if (cannon >= 0 && effort > 0)
        {
            turret.guns.DoActiveWeapon(1);
            var second = turret.data.weaponDataDic[1];
            (second.attackLv, second.isAuto) = ((int)(cannon * effort), true);
            play.Game.AddObjToWareHouse(second.bulletId, 2000, true);
        }
        turret.guns.InitWeapons();
    }
}
