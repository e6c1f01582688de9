namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Prices and times of a good are summed over its parts, and over theirs: a good that needs itself would never end.</summary>
public sealed class RecipesHaveNoCycles : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content) =>
        from row in content["itemDefData"].Rows
        where Needs(content, row, row.Id, [])
        select $"{row.At}: {row.Id} needs itself to be made";

    static bool Needs(ContentFiles content, TableRow good, int wanted, HashSet<int> seen)
    {
        foreach (var part in Recipe.PartsOf(good))
        {
            if (part.Id == wanted) return true;
            var next = content["itemDefData"].Find(part.Id);
            if (next != null && seen.Add(part.Id) && Needs(content, next, wanted, seen)) return true;
        }
        return false;
    }
}
