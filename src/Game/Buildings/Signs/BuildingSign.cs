namespace Lamplight.Game.Buildings;

/// <summary>A sign to tap: the one called "callClient" calls customers for pay, any other offers the upgrade.</summary>
public sealed class BuildingSign : Script
{
    public BuilingDisplay? display;
}

/// <summary>The power switch of a room, to be tapped.</summary>
public sealed class BuildingSwitch : Script
{
    public BuilingDisplay? display;
}
