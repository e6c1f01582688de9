using Lamplight.Game.Tests.Army;

namespace Lamplight.Game.Tests.Balance;

/// <summary>One raid in the real bunker, fought by the guns that a player has by that week, all of them automatic.</summary>
public sealed record RaidNight(bool IsWon, float TurretLeft, int Attackers, int HitPoints, int MostAtOnce, int Rounds,
    float Minutes, int Coins, int Faults)
{
    /// <summary>Of the turret; nothing after a lost night.</summary>
    public float Kept => IsWon ? TurretLeft : 0;

    /// <summary>What an average player has in each week: the centre's level, main guns and their attack.</summary>
    static readonly (int Level, int Guns, int Attack)[] Road =
    [
        (3, 1, 0), (5, 1, 3), (6, 2, 4), (6, 3, 5), (7, 3, 6), (7, 3, 6), (8, 3, 6), (9, 3, 8), (9, 3, 8), (10, 3, 8), (10, 3, 9), (11, 3, 10),
    ];

    /// <summary>Which other kinds of gun join in which week, half as well kept as the main gun.</summary>
    static readonly (int Week, int Kind)[] Others = [(2, 6), (3, 1), (4, 3), (5, 17), (6, 13), (6, 7), (7, 4), (8, 16), (10, 18)];

    /// <summary>Layers of steel that an average player has bolted on by then.</summary>
    static readonly int[] Layers = [0, 0, 0, 0, 0, 0, 1, 2, 2, 3, 4, 5];

    const int RoundsForOthers = 60;

    const float LongestNight = 1500;

    /// <param name="week">Counted from 1, as players do.</param>
    /// <param name="effort">1 for what the road expects, .5 for half of the levels, 0 for the turret as it was found.</param>
    /// <param name="soldiers">Of one squad, before the gate: shock troopers, from week 8 on veterans.</param>
    /// <param name="points">The player clicks where they stand thickest, every few seconds.</param>
    public static RaidNight Fight(int difficulty, int week, float effort = 1, int seed = 1, int soldiers = 0, bool points = false)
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
            if (points && (int)play.Stage.Clock.Now % 4 == 0) PointAtCrowd(turret);
            most = Math.Max(most, battle.LastMonNum());
        }
        return new RaidNight(isWon == true, turret.data.hp / turret.data.GetDefHP(), waves.SelectMany(wave => wave).Sum(group => group.Values.Sum()),
            RaidCalendar.GetMonTotalAttack(waves), most, battle.usedBulletDic.Values.Sum(), (play.Stage.Clock.Now - began) / 60,
            HomeFieldManager.Instance.homeBattleOuputDic.GetValueOrDefault(Ids.coinID), play.Stage.Log.Faults);
    }

    static void PointAtCrowd(Battery turret)
    {
        const float inReach = 25, near = 4;
        var there = HomeBattle.Instance.Alive.Select(monster => monster.Position).Where(place => place.X < inReach).ToList();
        if (there.Count > 0) turret.fire.PointAt(there.MaxBy(place => there.Count(other => Vector3.Distance(place, other) < near)));
    }

    static void Prepare(Play play, int week, float effort)
    {
        var (level, guns, attack) = Road[week - 1];
        TimeSystem.Instance.curDay = week * 7 - 1 + .55f;
        TimeSystem.Instance.curWeek = week - 1;
        play.Game.researchCenter!.data.level = level;
        play.Game.powerStation?.AddOrSubCapcity(1_000_000);
        var turret = play.Game.battery!;
        turret.turnOnPower = true;
        turret.data.level = Math.Max(0, level - 4);
        turret.data.hp = turret.data.GetDefHP();
        for (var layer = 0; layer < (int)(Layers[week - 1] * effort) && turret.armour.Next is { } next; layer++)
        {
            foreach (var (id, num) in next.Price.Parts) play.Game.AddObjToWareHouse(id, num, true);
            turret.armour.BoltOn();
        }
        var main = turret.data.weaponDataDic[0];
        (main.curWeaponNum, main.attackLv, main.isAuto) =
            (Math.Clamp((int)MathF.Round(guns * effort), 1, main.maxWeaponNum), (int)(attack * effort), true);
        play.Game.AddObjToWareHouse(main.bulletId, 5000, true);
        var others = Others.Where(gun => gun.Week <= week).Select(gun => gun.Kind).ToList();
        foreach (var kind in others.Take((int)MathF.Round(others.Count * MathF.Min(1, effort))))
        {
            turret.guns.DoActiveWeapon(kind);
            var gun = turret.data.weaponDataDic[kind];
            (gun.attackLv, gun.isAuto) = ((int)(attack * effort / 2), true);
            play.Game.AddObjToWareHouse(gun.bulletId, RoundsForOthers, true);
        }
        turret.guns.InitWeapons();
    }
}
