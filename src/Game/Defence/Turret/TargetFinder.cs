namespace Lamplight.Game.Defence;

/// <summary>Chooses whom the turret's guns shoot at: flyers, shields or whoever is nearest, as each kind of gun likes it.</summary>
public sealed class TargetFinder : Script
{
    const float LowFlight = 31.5f, HighFlight = 32, ShieldsCountWithin = 40;
    const int BreaksShields = 20;

    /// <summary>How far from the player's finger each kind looks for somebody.</summary>
    static readonly int[] weaponScanRangeDic = [3, 5, 10, 5, 5, 5, 5, 10, 10, 5, 3, 5, 10, 5, 5, 5, 5, 10, 10, 5, 3];

    readonly List<Monster> flyMonList = [], nearMonList = [], shieldMonList = [];

    Battery Turret => Get<Battery>()!;
    SceneObject Aim => Turret.fire.aimRef;

    /// <summary>Whether this kind of gun can hit somebody who walks or flies there.</summary>
    public static bool CanHit(WeaponData weapon, Monster monster) => weapon.attackRangeType switch
    {
        <= 0 => !monster.data.Flies || monster.Position.Y < LowFlight,
        1 => monster.data.Flies,
        2 => true,
        _ => false,
    };

    /// <summary>
    /// The best target for this gun; where the player aims if he does. Without any, guns that aim get a place on the field, those
    /// that throw get none.
    /// </summary>
    public SceneObject? GetFreeTargetAroundWeapon(Weapon weapon)
    {
        var (data, range) = (weapon.data, weapon.data.GetRangeV());
        if (Turret.fire.IsLed && !data.IsDropWeapon()) return GetNeastTargetAroundClickPos(weapon);
        Forget();
        if (data.IsDropWeapon())
            foreach (var monster in weapon.GetCanAttackMonList()) Sort(monster, weapon, range);
        else
            foreach (Monster monster in Reach.Ball<Monster>(Stage, weapon.Position, range, Reach.Monsters))
                if (monster.IsAlive && monster.Position.X <= range) Sort(monster, weapon, range);
        var chosen = data.attackRangeType >= 1 && flyMonList.Count > 0 ? Nearest(flyMonList, weapon)
            : data.GetBrokenShieldV() >= BreaksShields && shieldMonList.Count > 0 ? Nearest(shieldMonList, weapon)
            : nearMonList.Count > 0 ? Nearest(nearMonList, weapon)
            : null;
        if (chosen != null || data.IsDropWeapon()) return chosen?.Object;
        Aim.WorldPosition = new Vector3(0.75f * range + Chance.Range(-0.25f * range, -2), Altitude.Field, Chance.Range(2f, 8));
        return Aim;
    }

    void Sort(Monster monster, Weapon weapon, float range)
    {
        if (monster.inFlyAndFall && !monster.ball.Exists()) return;
        if (monster.data.Flies)
        {
            flyMonList.Add(monster);
            return;
        }
        if (monster.data.defence > 0 && Vector3.Distance(monster.Position, Position) < ShieldsCountWithin) shieldMonList.Add(monster);
        var ahead = monster.Position.X - weapon.Position.X;
        if (ahead > 0 && ahead < range && CanHit(weapon.data, monster)) nearMonList.Add(monster);
    }

    static Monster Nearest(List<Monster> monsters, Weapon weapon)
    {
        var (best, distance) = (monsters[0], float.MaxValue);
        foreach (var monster in monsters)
            if (Vector3.DistanceSquared(monster.Position, weapon.Position) is var way && way < distance) (best, distance) = (monster, way);
        return best;
    }

    /// <summary>Whoever is under the player's finger, or the place itself.</summary>
    SceneObject GetNeastTargetAroundClickPos(Weapon weapon)
    {
        Look(Aim, weapon.ID >= 0 && weapon.ID < weaponScanRangeDic.Length ? weaponScanRangeDic[weapon.ID] : 5);
        if (nearMonList.Count == 0) return Aim;
        return weapon.data.attackRangeType > 0 && weapon.ID != 0 && flyMonList.Count > 0 ? flyMonList[0].Object : nearMonList[0].Object;
    }

    void Look(SceneObject around, float range)
    {
        Forget();
        foreach (Monster monster in Reach.Ball<Monster>(Stage, around.WorldPosition, range, Reach.Monsters))
        {
            nearMonList.Add(monster);
            if (monster.data.Flies && monster.Position.Y > HighFlight) flyMonList.Add(monster);
        }
    }

    void Forget()
    {
        flyMonList.Clear();
        nearMonList.Clear();
        shieldMonList.Clear();
    }
}
