namespace Lamplight.Game.Combat;

/// <summary>The sound cannon: everybody within earshot is hurt and stunned at once, and needles in the road begin to sing.</summary>
public sealed class AcousticWeapon : Weapon
{
    static readonly Vector3 Field = new(35, 30, 6), HalfOfIt = new(35, 10, 10);

    public SceneObject? airFlashFx; // the wave that fills the sky

    public override void DoShot()
    {
        var hasFlyMon = false;
        var attackers = HomeBattle.InstanceOrNull?.baseMonsList ?? NoMonsters;
        for (var i = attackers.Count - 1; i >= 0; i--)
        {
            var monster = attackers[i];
            if (!monster.Lives() || monster.Position.X > data.GetFarRange()) continue;
            hasFlyMon |= monster.data.Flies;
            monster.OnHurt(Attack, this);
            if (monster.data.curHp <= 0) continue;
            monster.OnDizziness(data.GetDizzyV());
            monster.OnEleShock(null);
        }
        var current = new TransFlashData();
        foreach (Bullet needle in Reach.Box<Bullet>(Stage, Field, HalfOfIt, Reach.Shots)) needle.OnGetFlash(current);
        CreateFireFx();
        if (hasFlyMon && airFlashFx != null) EffectPool.Here.Leave(airFlashFx);
    }
}
