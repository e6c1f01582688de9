/*
 * Checks each row of misDefData against what its kind of mission allows. Kinds sorts the kinds by
 * condition, ConditionFits tests whether conditionId names a thing of that sort, and the rest
 * checks that the goal and the way of counting suit the kind. A new kind of mission must be
 * entered in Kinds before a row can use it.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A mission counts deeds of its kind; a wrong kind, condition or way of counting leaves it unfinished for ever.</summary>
public sealed class MissionsCanBeFinished : IDataCheck
{
    /// <summary>Kinds by what their condition must name, and whether deeds add up or a state is reached.</summary>
    static readonly (string Condition, string Kinds)[] Kinds =
    [
        ("nothing", "addAdmin addCrew addSolider sortNum drageCave createGoods activeSCNum activeSale saleGood saleNorGoodNum saleHighClassGoodNum"),
        ("nothing", "saleLegendGoodNum upgradeBuildingNum createFood createBullet plantNum fMulSpeedNum helpBeger dealToGameBusnessman dealNum"),
        ("nothing", "addNorPipes addSuperPipes storngPowerStationA lookGoods callClientInFactory driveThief melter autoSale"),
        ("nothing", "fireDrivedNum gatherStoneNum passengerNum testRunNum monitorStoneOutput callGatherTeam callBusnessman"),
        ("nothing", "callClient callHero updateAdmin explorerNum keepingALowProfile repairBatteryInLuckHp"),
        ("nothing", "openBoxInField snakeKillNum winInGamble attackMoonAttack manualDefence"),
        ("nothing, reached", "foodNum powerCapcity acotorNum"),
        ("room", "plantAtOnce createBuilind setAdminToWork mulSpeedNum"),
        ("room, reached", "upgradeBuilding_101 upgradeBuilding_108 upgradeBuilding_109 upgradeBuilding_111 upgradeBuilding_112 upgradeBuilding_125"),
        ("object", "createGood gather gatherMat supllyGoods"),
        ("research", "activeSC"),
        ("outing", "soldierMis"),
        ("one", "weaponNum"),
        ("gun", "missleInBattle canInBattle mineInBattle UAVFightInBattle"),
    ];

    /// <summary>
    /// The only values of conditionId that a soldierMis mission may have.
    /// </summary>
    static readonly int[] Outings = [15, 21, 22, 23, 94];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        // Turns the lines of Kinds into a lookup from kind to condition, with ", reached" still
        // attached. A kind listed twice makes ToDictionary throw.
        var conditions = Kinds.SelectMany(line => line.Kinds.Split(' ').Select(kind => (kind, line.Condition)))
            .ToDictionary(pair => pair.kind, pair => pair.Condition);
        foreach (var row in content["misDefData"].Rows)
        {
            var kind = row.Text("typeStr");
            if (!conditions.TryGetValue(kind, out var condition))
            {
                yield return $"{row.At}: nothing in the game reports \"{kind}\"";
                // An unknown kind has no condition to test against, so the row's other values are
                // left unchecked.
                continue;
            }

            var target = row["conditionId"];
            if (!ConditionFits(content, condition, kind, target)) yield return $"{row.At}: condition {target} doesn't fit {kind} ({condition})";
            if (row["defNum"] < 1) yield return $"{row.At}: defNum must be above 0";

            var addsUp = row["accumulated"] == 1;
            // Kinds marked this way report a level such as the food in store, and adding up such
            // reports would count the same stock again and again.
            var reached = condition.EndsWith("reached");
            if (reached && addsUp) yield return $"{row.At}: {kind} reports a state, so accumulated must be 0";
            // With a goal of 1 a single deed is enough, so accumulated may be 0. A gather mission
            // with defNum 5 and accumulated 0 is reported, while createBuilind and supllyGoods are
            // exempt.
            if (!reached && !addsUp && row["defNum"] > 1 && kind is not ("createBuilind" or "supllyGoods"))
                yield return $"{row.At}: {kind} reports one deed at a time, so accumulated must be 1";
            if (kind == "supllyGoods" && row["needSubmit"] != 1) yield return $"{row.At}: goods are handed in only with needSubmit 1";
        }
    }

    /// <summary>
    /// Only the word before the comma chooses the case, so "room, reached" is tested as "room". An
    /// upgrade kind names its room twice: upgradeBuilding_108 needs conditionId 108, and the
    /// underscore in the comparison keeps a shorter number from matching the end of a longer one.
    /// The last arm serves "one", but would also take any word without an arm, so a new condition
    /// needs its own.
    /// </summary>
    static bool ConditionFits(ContentFiles content, string condition, string kind, int target) => condition.Split(',')[0] switch
    {
        "nothing" => target == 0,
        "room" => content["buildingDefData"].Has(target) && (!kind.StartsWith("upgradeBuilding_") || kind.EndsWith("_" + target)),
        "object" => content.IsObject(target),
        "research" => target == 101 || content["itemDefData"].Has(target) || content["scienceDefData"].Has(target),
        "outing" => Outings.Contains(target),
        "gun" => content["weaponDefData"].Has(target),
        _ => target == 1,
    };
}
