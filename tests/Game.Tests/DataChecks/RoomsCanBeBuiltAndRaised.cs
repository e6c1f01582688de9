/*
 * Checks each room by itself first, then groups the rooms by activeOrder to find places taken
 * twice. A negative activeOrder means that the room isn't in the build list, so many rooms may
 * share -1.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Places in the build list, upgrade goods and reinforcement of the rooms.</summary>
public sealed class RoomsCanBeBuiltAndRaised : IDataCheck
{
    // These stand there from the start or are built elsewhere.
    static readonly int[] NotInTheList = [99, 100, 101, 109, 112, 130, 200, 201, 202, 203, 204, 205, 206];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var rooms = content["buildingDefData"].Rows;
        foreach (var room in rooms)
        {
            if (room["matA"] == room["matB"]) yield return $"{room.At}: matA and matB must differ";
            if (NotInTheList.Contains(room.Id) && room["activeOrder"] >= 0)
                yield return $"{room.At}: {room.Id} doesn't belong into the build list (activeOrder -1)";
            // Only a room with strongA or strongB above 0 needs the two super counts.
            if (Math.Max(room["strongA"], room["strongB"]) > 0 && (room["superMatNum"] < 1 || room["superEleNum"] < 1))
                yield return $"{room.At}: superMatNum and superEleNum must be above 0";
        }
        foreach (var place in rooms.Where(room => room["activeOrder"] >= 0).GroupBy(room => room["activeOrder"]).Where(group => group.Count() > 1))
        {
            // Gives one message for each shared place, at its last row; the number offered is the
            // highest place plus one, so gaps below aren't named.
            yield return $"{place.Last().At}: place {place.Key} in the build list is taken, the next free one is {rooms.Max(room => room["activeOrder"]) + 1}";
        }
    }
}
