namespace Lamplight.Game.Combat;

/// <summary>A jet pack: its flame burns while somebody is in the air.</summary>
public sealed class FlyBag : Script
{
    public SceneObject fireFx = null!;

    public void TurnOn(bool isTurenOn) => fireFx.Active = isTurenOn;

    protected override void Start() => TurnOn(false);
}
