namespace Lamplight.Game.World;

/// <summary>One order on the menu that floats over a unit.</summary>
/// <param name="Button">Its button in the layout, such as "fightBut".</param>
/// <param name="Why">Why it can't be given just now; empty when it can.</param>
public readonly record struct MapOrder(string Button, Action Give, string Why = "");
