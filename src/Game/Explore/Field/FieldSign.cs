namespace Lamplight.Game.Explore;

/// <summary>A sign in a bubble over somebody who waits, never before his face.</summary>
public sealed class FieldSign : Script
{
    const float Swings = .12f;

    public string icon = "";

    float height;

    protected override void Start()
    {
        height = Object.Position.Y;
        Object.Add(new Billboard { picture = "bubble", size = 1.65f, width = 1.5f });
        new SceneObject("icon", Object) { Position = new Vector3(0, .1f, -.1f) }.Add(new Billboard { picture = icon, size = 1.05f });
    }

    protected override void Update() => Object.Position = Object.Position with { Y = height + Swings * MathF.Sin(2 * Now + Object.WorldPosition.X) };
}
