namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Whoever has a row can walk in, and every room can be built: so each needs its model, named by its number.</summary>
public sealed class EverybodyHasAModel : IDataCheck
{
    // A parcel and a pod come down by themselves and look like what they are.
    static readonly int[] NoPeople = [498, 499];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var table in new[] { "clientDefData", "adminDefData", "heroDefData", "soldierDefData", "monsterDefData" })
        {
            foreach (var row in content[table].Rows.Where(row => !NoPeople.Contains(row.Id)))
            {
                // Those who ask for work look the way they will look once they have it.
                var look = row.Id > 3000 ? row.Id - 3000 : row.Id;
                if (!content.Models.Contains($"p.{look}")) yield return $"{row.At}: no model p.{look}";
            }
        }
        foreach (var room in content["buildingDefData"].Rows.Where(row => row["activeOrder"] >= 0 && !content.Models.Contains($"room.{row.Id}")))
        {
            yield return $"{room.At}: no model room.{room.Id}";
        }
    }
}
