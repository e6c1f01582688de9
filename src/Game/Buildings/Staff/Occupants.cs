namespace Lamplight.Game.Buildings;

/// <summary>Who is seen in a room where nobody really works: on photographs, and from the start screen.</summary>
public static class Occupants
{
    /// <summary>Homes show who lives there.</summary>
    static readonly Dictionary<int, (string Left, string Right)> Residents = new() { [107] = ("p.806", "p.800"), [110] = ("p.704", "p.700") };

    public static bool LiveIn(int room) => Residents.ContainsKey(room);

    /// <summary>The number of a manager ends like that of the room.</summary>
    public static (string Left, string Right) Of(int room) => Residents.GetValueOrDefault(room, ($"p.90{room % 10}", "p.482"));
}
