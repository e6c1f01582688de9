namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Name and icon are found by the bare number, so no two things may share one.</summary>
public sealed class OneNumberNamesOneThing : IDataCheck
{
    static readonly string[] Things =
    [
        "matDefData", "itemDefData", "buildingDefData", "clientDefData", "monsterDefData", "soldierDefData", "heroDefData", "adminDefData",
    ];

    // The cave has no name of its own; the escape pod is never named, so the first visitor lends it his.
    static readonly int[] Shared = [99, 200];

    public IEnumerable<string> Problems(ContentFiles content) =>
        Things.SelectMany(table => content[table].Rows)
            .Where(row => !Shared.Contains(row.Id))
            .GroupBy(row => row.Id)
            .Where(group => group.Count() > 1)
            .Select(group => $"{group.Last().At}: {group.Key} is already the number of {group.First().At}");
}
