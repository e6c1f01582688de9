namespace Lamplight.Game.Combat;

/// <summary>A shot that arrives at once: a bullet too fast to see, or a beam.</summary>
static class Ray
{
    const float Reaches = 500;

    /// <summary>Hurts who stands in its way and says where it ends.</summary>
    /// <param name="goesOn">It goes through everybody; else through as many as the weapon's record says.</param>
    /// <param name="spark">Shows where somebody or something was hit.</param>
    public static Vector3 Hit(Weapon weapon, Vector3 way, Action<SceneObject?, Vector3> spark, bool goesOn = false)
    {
        way = Vector3.Normalize(way);
        var (stage, from, attack) = (weapon.Stage, weapon.Muzzle, weapon.Attack);
        var wall = stage.Bodies.Ray(from, way, Reaches, Reach.Solid);
        var end = wall?.Point ?? from + way * Reaches;
        if (!weapon.belongPlayer) return HitDefenders(weapon, from, end, wall, way, spark);
        var through = 0;
        foreach (var (monster, at) in Reach.Line<ActorBase>(stage, from, end, Reach.Monsters))
        {
            if (monster.isDead) continue;
            monster.OnHurtByWeapon(attack, weapon);
            if (through < weapon.data.GetThroughV()) spark(monster.Object, at - way * 0.3f);
            if (through++ >= weapon.data.GetThroughV() && !goesOn) return at;
        }
        if (wall != null && through == 0) spark(wall.Value.Object, end - way * 0.3f);
        return end;
    }

    static Vector3 HitDefenders(Weapon weapon, Vector3 from, Vector3 end, Hit? wall, Vector3 way, Action<SceneObject?, Vector3> spark)
    {
        foreach (var (person, at) in Reach.Line<ActorBase>(weapon.Stage, from, end, Reach.People))
        {
            person.OnHurt(weapon.Attack);
            spark(person.Object, at - way * 0.3f);
            return at;
        }
        wall?.Object.GetAbove<Battery>()?.OnHurt(weapon.Attack);
        spark(wall?.Object, end - way * 0.3f);
        return end;
    }
}
