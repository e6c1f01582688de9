/*
 * Walks each room up level by level and keeps two running sums, paid and back, valued through
 * PriceOf. The room is reported at the first level where back is greater; equal sums pass.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Half of all upgrade prices up to the next level comes back when a room is torn down. Building must cost more.</summary>
public sealed class NothingIsEarnedByTearingDown : IDataCheck
{
    const int HighestLevel = 79;

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var room in content["buildingDefData"].Rows.Where(row => row["buildingMatNum"] > 0))
        {
            var paid = room["buildingMatNum"] * content.PriceOf(room["buildingMat"]);
            var back = 0;
            for (var level = 0; level <= HighestLevel; level++)
            {
                var steps = level * (level + 1) / 2;
                // With baseMatA 10 and stepMatANum 4, level 3 gives steps 6 and 1.9 * 34 = 64.6,
                // cut to 64. Half of it, 32, joins back before the 64 join paid.
                var countA = (int)((1 + 0.3 * level) * (room["baseMatA"] + room["stepMatANum"] * steps));
                var countB = room["baseMatB"] + room["stepMatBNum"] * steps;
                back += countA / 2 * content.PriceOf(room["matA"]) + countB / 2 * content.PriceOf(room["matB"]);
                if (back > paid)
                {
                    yield return $"{room.At}: room {room.Id} of level {level} gives back {back}, it cost {paid}";
                    break;
                }
                paid += countA * content.PriceOf(room["matA"]) + countB * content.PriceOf(room["matB"]);
            }
        }
    }
}
