/*
 * Compares the header and cells of each content table with the record class that GameInfo keeps
 * for it. Reflection finds the record through the GameInfo field named like the table, or through
 * FiledAs where the names differ. Each column must then be a public instance field of that record,
 * must not be listed in Live, and must hold only cells that Fits accepts for the field's type.
 */
using System.Globalization;
using System.Reflection;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// A column fills the field of its name. One that names none is passed over without a word, one that
/// names a live value breaks the game.
/// </summary>
public sealed class ColumnsAreFieldsOfTheirRecords : IDataCheck
{
    /// <summary>Tables whose records the game files under another name.</summary>
    static readonly Dictionary<string, string> FiledAs = new()
    {
        ["exploreEventDefData"] = nameof(GameInfo.exploreEventData),
        ["tribeEventData"] = nameof(GameInfo.tribeEventDefData),
        ["weaponDefDataB"] = nameof(GameInfo.weaponDefData),
    };

    /// <summary>Values that a running game keeps in the same records.</summary>
    static readonly Dictionary<string, string> Live = new()
    {
        ["buildingDefData"] = "level hasBuilded inUpgrade isSale inBedMode maxNum order hp",
        ["itemDefData"] = "level priceRate curClipNum curCycle",
        ["matDefData"] = "level isActive cycle inHavest hasHavest",
        ["scienceDefData"] = "isActive curScNum curStep",
        ["misDefData"] = "type curNum hasGeted hasChoiced date",
        ["weaponDefData"] = "isActive isAuto attackLv attackMulByOutSide",
        ["adminDefData"] = "curHp dateStamp star skillLv",
        ["clientDefData"] = "curHp dateStamp star skillLv",
    };

    public IEnumerable<string> Problems(ContentFiles content) => TablesAreReadable.Names.SelectMany(name => ProblemsOf(content[name], name));

    static IEnumerable<string> ProblemsOf(Table table, string name)
    {
        // The record is the second type argument of the field, the value type of a dictionary by
        // number. A table whose GameInfo field has another name needs an entry in FiledAs,
        // otherwise the lookup gives null and the rule throws instead of reporting.
        var record = typeof(GameInfo).GetField(FiledAs.GetValueOrDefault(name, name))!.FieldType.GetGenericArguments()[1];
        // A table without an entry yields a single empty name, which forbids no column.
        var live = Live.GetValueOrDefault(name, "").Split(' ');
        foreach (var column in table.Columns)
        {
            var field = record.GetField(column, BindingFlags.Instance | BindingFlags.Public);
            if (field == null)
            {
                // Without a field there is no type to hold the cells against, so the column gets
                // this one sentence and its rows are skipped.
                yield return $"{table.File}: {record.Name} has no field {column}";
                continue;
            }
            if (live.Contains(column)) yield return $"{table.File}: {column} belongs to the running game and can't be a column";
            foreach (var row in table.Rows.Where(row => !Fits(field.FieldType, row.Text(column))))
            {
                yield return $"{row.At}: {column} can't be \"{row.Text(column)}\"";
            }
        }
    }

    /// <summary>
    /// An int takes a sign but no point or spaces, so "-5" fits and "1.5" doesn't; a float also
    /// takes "1.5e3". A bool must be lower case or a digit, so "True" is reported. An empty cell
    /// fits only a string, and a field of any other type fits no cell at all.
    /// </summary>
    static bool Fits(Type type, string cell)
    {
        if (type == typeof(int)) return int.TryParse(cell, NumberStyles.AllowLeadingSign, null, out _);
        if (type == typeof(float)) return float.TryParse(cell, NumberStyles.Float, null, out _);
        if (type == typeof(bool)) return cell is "true" or "false" or "0" or "1";
        return type == typeof(string);
    }
}
