/*
 * Goes through the achievement rows and yields one message for each broken rule, so a single row
 * can be reported up to three times.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>An achievement needs deeds that are counted and pays coins or pure water.</summary>
public sealed class AchievementsCanBeReached : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var row in content["achievementDefData"].Rows)
        {
            var kind = row.Text("type");
            // killNum_518 is a valid name of the enum and would parse, so it has to be refused
            // separately.
            if (!Enum.TryParse<achievmentType>(kind, out var counted) || counted == achievmentType.killNum_518)
                yield return $"{row.At}: nobody counts \"{kind}\"";
            if (row["defNum"] < 1 || row["rewardNum"] < 1) yield return $"{row.At}: defNum and rewardNum must be above 0";
            if (row["rewardID"] is not (ObjectIds.Coins or ObjectIds.Premium)) yield return $"{row.At}: achievements pay coins or pure water";
        }
    }
}
