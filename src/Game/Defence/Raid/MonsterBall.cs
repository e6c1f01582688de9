namespace Lamplight.Game.Defence;

/// <summary>
/// Scrap from the streets with some of the dead in it. It rolls to the wall by itself; there, at a barrier, or when half of it is shot
/// away, it bursts and lets them out. Until then it takes every hit for them.
/// </summary>
public sealed class MonsterBall : Script
{
    public const float Whole = 2000;
    const float Fastest = 5, Gains = 1, Radius = 2, AtTheWall = 10, Stray = .4f;

    readonly List<(Monster Monster, Vector3 Place)> monList = [];
    float hp = Whole, speed, turned;

    /// <summary>They crawl in, and it sets off so far from the wall.</summary>
    public static MonsterBall Roll(float from, List<Monster> crowd)
    {
        var ball = Stage.Current.Resources.Make("Prefabs/Monster/ball")!.Get<MonsterBall>()!;
        ball.Position = new Vector3(from, Altitude.Field + Radius, 5);
        ball.Carry(crowd);
        return ball;
    }

    void Carry(List<Monster> crowd)
    {
        foreach (var monster in crowd)
        {
            monster.Grab();
            (monster.ball, monster.Position) = (this, Position);
            monster.mAnimator?.figure.Play("thrown");
            monList.Add((monster, Chance.OnSphere() * Radius));
        }
    }

    protected override void Update()
    {
        monList.RemoveAll(carried => !carried.Monster.Exists() || !carried.Monster.IsAlive);
        speed = MathF.Min(speed + Gains * Delta, Fastest);
        var ahead = Position - new Vector3(speed * Delta, 0, 0);
        if (monList.Count == 0 || ahead.X < AtTheWall || !HomeBattle.IsOn || Horde.Here.HoldBack(Position, ahead, Radius) > ahead.X)
        {
            OnBreak();
            return;
        }
        Position = ahead;
        turned += speed * Delta / Radius;
        Object.Angles = new Vector3(0, 0, turned * 180 / MathF.PI);
        var round = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turned);
        foreach (var (monster, place) in monList)
            monster.Position = Position - Vector3.UnitY + Vector3.Transform(place, round) + Stray * Chance.InSphere();
    }

    public void OnHurt(float hurtV)
    {
        hp -= hurtV;
        if (hp < Whole / 2) OnBreak();
    }

    void OnBreak()
    {
        if (!this.Exists()) return;
        Object.Destroy();
        EffectPool.Here.Play(VFX.fx_StoneDestroyB, Position);
        foreach (var (monster, _) in monList)
        {
            if (!monster.Exists()) continue;
            monster.ball = null;
            monster.Position = monster.Position with { Y = Altitude.Field };
            monster.Release();
            if (monster.IsAlive) monster.DoAttackByHomefieldManager();
        }
        monList.Clear();
    }
}
