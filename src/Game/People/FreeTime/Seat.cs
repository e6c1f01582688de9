namespace Lamplight.Game.People;

/// <summary>
/// A place in a home where one resident can sit, lie or do something, facing where the object's front points. The body
/// goes there; the feet stay on the floor before it.
/// </summary>
public sealed class Seat : Script
{
    public string pose = "sit";

    internal ActorBase? user;

    public bool IsFree => !user.Exists() || user.seat != this;

    public bool IsBed => pose == "sleep";
    public bool IsSofa => pose == "sit";
}
