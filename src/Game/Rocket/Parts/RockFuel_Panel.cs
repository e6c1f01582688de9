namespace Lamplight.Game.Rocket;

/// <summary>The three tanks of the Ember. The emptiest one counts.</summary>
public sealed class RockFuel_Panel : RocketPanel<RockFuel_Panel>
{
    protected override void Fill() { }
}
