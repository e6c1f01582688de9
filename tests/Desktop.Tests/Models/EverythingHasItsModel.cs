/*
 * Checks the text models against the game's tables. Lines and Rows read a table's files as cells
 * split at commas, and the tests turn ids from them into model names such as "p.5" or "held.7"
 * that Text must have. One test starts from the models instead and builds each one that Text
 * names.
 */
using Lamplight.Desktop.World.Drawing;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine.Loading;
using Lamplight.Game.Explore;
using Lamplight.Game.State;

namespace Lamplight.Desktop.Tests.Models;

/// <summary>The text models of the game itself: all can be built, and nobody in the tables is without a figure.</summary>
public sealed class EverythingHasItsModel
{
    /// <summary>
    /// Loaded once for all tests here. Assert.Fail is handed over to receive faults, so a fault
    /// reported to it fails the test.
    /// </summary>
    static readonly ModelText Text = ModelText.Load(Path.Combine(ContentFolder.Root, "models"), Assert.Fail);

    /// <summary>With the names of the columns, above each file's rows.</summary>
    static IEnumerable<string[]> Lines(string table) => TableFile.FilesOf(table).SelectMany(file => ContentFolder.Lines("tables", file))
        .Where(line => !line.StartsWith("//")).Select(line => line.Split(','));

    /// <summary>
    /// Headings drop out because their first cell isn't a whole number.
    /// </summary>
    static IEnumerable<string[]> Rows(string table) => Lines(table).Where(row => int.TryParse(row[0], out _));

    [Fact]
    public void Every_model_can_be_built()
    {
        // Faults are gathered instead of thrown, so that one run names every broken model.
        var faults = new List<string>();
        var effects = EffectRecipe.Load(ContentFolder.File("effects"), Text.Palette, Assert.Fail);
        foreach (var name in Text.Names)
        {
            var fault = Record.Exception(() =>
            {
                var shape = ShapeBuilder.Build(Text, name);
                Assert.NotEmpty(shape.Faces);
                Assert.All(shape.Puffs, puff => Assert.Contains(puff.Effect, effects.Keys));
                Assert.Contains(shape.Stance, Poses.Names);
            });
            if (fault != null) faults.Add($"{name}: {fault.Message}");
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("clientDefData")]
    [InlineData("adminDefData")]
    [InlineData("heroDefData")]
    [InlineData("soldierDefData")]
    [InlineData("monsterDefData")]
    public void Everybody_in_the_tables_has_a_figure(string table)
    {
        // Applicants look like the staff or heroes they become.
        var looks = Rows(table).Select(row => int.Parse(row[0])).Select(id => "p." + (id >= 3000 ? id - 3000 : id));
        // Ids from 3000 on lose 3000: both 3005 and 5 need "p.5".
        Assert.All(looks, look => Assert.True(Text.Has(look), look));
    }

    [Fact]
    public void Every_ruin_that_is_told_about_and_everything_that_can_be_dug_up_is_seen_on_the_field()
    {
        // Only events with 11 in their third column are looked up as ruins. Each row of the map
        // table is asked for in six variants, 0 to 5.
        var ruins = Rows("exploreEventDefData").Where(row => row[2] == "11").Select(row => "area_expedition." + row[0]);
        var deposits = from row in Rows("mapDefData") from variant in Enumerable.Range(0, 6) select FieldDeposits.ModelOf(int.Parse(row[4]), variant);
        Assert.All(ruins.Concat(deposits).Distinct(), look => Assert.True(Text.Has(look), look));
    }

    /// <summary>Soldiers and monsters are given the weapon of their row, whatever it is.</summary>
    [Theory]
    [InlineData("soldierDefData")]
    [InlineData("monsterDefData")]
    [InlineData("heroDefData")]
    public void Every_weapon_that_is_carried_can_be_seen(string table)
    {
        // The first line must hold the column names: without weaponId among them the index is -1
        // and reading a row throws. Ids of 0 or less need no model.
        var column = Array.IndexOf(Lines(table).First(), "weaponId");
        var carried = Rows(table).Select(row => row[column]).Where(id => int.Parse(id) > 0).Distinct();
        Assert.All(carried, id => Assert.True(Text.Has("held." + id), id));
    }
}
