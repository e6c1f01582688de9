namespace Lamplight.Game.Combat;

/// <summary>A pod that the dead throw: where it lands, a small one climbs out and fights for as long as its strength lasts.</summary>
public sealed class Hatches : ShotPart
{
    const float Young = 0.6f, Lives = 10;

    public int first = 500, last = 503;

    public override bool Fly()
    {
        if (Position.Y < Low || Position.X < 1) CreateMon();
        return false;
    }

    public override bool Touch(SceneObject thing)
    {
        if (Shot.Age > Young && Position.Y < 32) CreateMon();
        return true;
    }

    void CreateMon()
    {
        if (!Shot.IsFlying) return;
        Shot.DoDell();
        if (Shot.belongPlayer || HomeBattle.InstanceOrNull?.CreateMon(Chance.Range(first, last), true, Position.Z) is not { } small) return;
        small.Position = Position with { Y = 30.5f };
        small.Object.Scale = new Vector3(0.6f);
        small.data.baseHp /= 3;
        small.HP = small.data.GetDefHP();
        small.DoDestroyDelay(Lives);
    }
}
