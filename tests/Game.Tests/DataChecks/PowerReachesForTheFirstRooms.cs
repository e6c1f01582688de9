namespace Lamplight.Game.Tests.DataChecks;

/// <summary>One power station carries the first rooms, and its store holds what a new game puts into it.</summary>
public sealed class PowerReachesForTheFirstRooms : IDataCheck
{
    static readonly int[] FirstRooms = [101, 102, 108, 111, 112, 125, 126];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var rooms = content["buildingDefData"];
        var station = rooms.Find(109)!;
        var use = FirstRooms.Sum(room => rooms.Find(room)!["basePower"]);
        if (use >= station["basePower"]) yield return $"{station.At}: makes {station["basePower"]} a day, the first rooms use {use}";
        if (station["baseHp"] < 15000) yield return $"{station.At}: baseHp {station["baseHp"]} can't hold the 15000 of a new game";
    }
}
