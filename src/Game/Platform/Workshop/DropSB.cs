namespace Lamplight.Game.Platform;

/// <summary>Drops one more soft box onto the road, now and then a quarter turned.</summary>
public sealed class DropSB : Script
{
    const int Spread = 3;

    public SceneObject dorpPoint = null!;
    public Button drop = null!;

    protected override void Awake() => drop.Click = Drop;

    void Drop()
    {
        var body = Stage.Resources.Make("Platform/Workshop/SoftBox", Object)!;
        if (Chance.Roll(.3f)) body.Angles = new Vector3(0, -90, 0);
        body.WorldPosition = dorpPoint.WorldPosition + new Vector3(Chance.Range(-Spread, Spread), 0, Chance.Range(-Spread, Spread));
    }
}
