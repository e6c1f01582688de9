namespace Lamplight.Game.Rocket;

/// <summary>Where fuel is pumped aboard. Each <see cref="FuelTank"/> in it shows itself.</summary>
public sealed class RockFuel_Panel : RocketPanel<RockFuel_Panel>
{
    protected override void Fill() { }
}
