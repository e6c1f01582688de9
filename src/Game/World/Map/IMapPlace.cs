namespace Lamplight.Game.World;

/// <summary>Something that stays where it is on the map: travellers end their way there and do business.</summary>
public interface IMapPlace
{
    Vector3 Position { get; }

    string NameOnMap { get; }

    /// <summary>What follows the name of whoever has arrived: " has reached Green Utopia".</summary>
    string Arrival { get; }

    /// <summary>An army that comes here stays, if this is its place.</summary>
    bool TakeIn(WorldArmyUnit army) => false;

    /// <summary>An army that was here goes its own way again.</summary>
    void LetGo(WorldArmyUnit army) { }

    /// <summary>What lies on its side of the table when an airship or an army wants something.</summary>
    DealSide DealSide { get; }

    /// <summary>Who wants money for it; none where things are only loaded and unloaded.</summary>
    DealPartner? DealPartner => null;
}
