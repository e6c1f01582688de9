namespace Lamplight.Game.Combat;

/// <summary>What somebody carries before them: shots wear it down before they hurt.</summary>
public sealed class Shield(int strength)
{
    const int LeastScrap = 2, MostScrap = 3;
    static readonly int[] MadeOf = [11, 21];

    public float sheildV = strength;

    public bool IsBroken => sheildV <= 0;

    /// <summary>Flies off its owner, lies about for a moment and is picked up as scrap.</summary>
    public static void DoDeatroy(ActorBase owner)
    {
        var stage = owner.Stage;
        var thing = new SceneObject("shield", owner.Parent) { WorldPosition = owner.Position + Vector3.UnitY };
        thing.Add(new Model { use = "shield.torn" });
        thing.Add<SphereCollider>().radius = 0.3f;
        var body = thing.Add<Body>();
        body.Velocity = (stage.Chance.InSphere() + Vector3.UnitY) * 5;
        body.Spin = stage.Chance.InSphere() * MathF.PI;
        thing.Destroy(after: 3);
        if (HomeBattle.IsOn)
            HomeFieldManager.InstanceOrNull?.SetOutputInHomeBattle(stage.Chance.Pick(MadeOf),
                stage.Chance.Range(LeastScrap, MostScrap), owner.Position);
    }
}
