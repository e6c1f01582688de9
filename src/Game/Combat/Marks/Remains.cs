namespace Lamplight.Game.Combat;

/// <summary>Whoever fell lies on the field until the fight is over, or until too many others have fallen since.</summary>
public sealed class Remains : Manager<Remains>
{
    const int Most = 40;
    const float Faded = .6f; // so that nobody aims at them

    readonly Queue<Figure> bodies = [];

    public static Remains Here => InstanceOrNull ?? new SceneObject("remains", stage: Stage.Current).Add<Remains>();

    /// <summary>The body stays when whoever moved it is gone.</summary>
    public void Keep(Figure body)
    {
        body.Object.SetParent(Object);
        body.opacity = Faded;
        bodies.Enqueue(body);
        if (bodies.Count > Most) Bury();
    }

    void Bury() => bodies.Dequeue().Object.Destroy();

    protected override void Update()
    {
        while (bodies.Count > 0 && HomeBattle.InstanceOrNull is not { IsFought: true }) Bury();
    }
}
