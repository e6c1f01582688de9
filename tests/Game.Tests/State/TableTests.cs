/*
 * Checks the way from a line of a table file to the game's data. TableFile turns lines into rows
 * of JSON text, and ReadDefCSV files those rows under their ids. The tests cover short, quoted and
 * repeated rows, and a second table that is laid over the first.
 */
namespace Lamplight.Game.Tests.State;

public class TableTests
{
    /// <summary>
    /// The last key is an end mark and is not written, which is why the second case loses its
    /// price. A column named int is written without quotes. A line that starts with two slashes or
    /// has no ID gives an empty row.
    /// </summary>
    [Theory]
    [InlineData("ID,name,price,", "3,apple,7,", """{"ID":"3","name":"apple","price":"7"}""")]
    [InlineData("ID,name,price", "3,apple,7", """{"ID":"3","name":"apple"}""")]
    [InlineData("ID,int,end", "3,7,0", """{"ID":"3","int":7}""")]
    [InlineData("ID,a,b,end", "3,7", """{"ID":"3","a":"7",}""")]
    [InlineData("ID,name,end", "//3,apple,0", "")]
    [InlineData("ID,name,end", ",apple,0", "")]
    public void A_line_becomes_a_row(string keys, string line, string row) =>
        Assert.Equal(row, TableFile.ReadCSVLine("test", line, keys.Split(','), _ => { }));

    [Fact]
    public void A_broken_row_loses_only_itself()
    {
        using var play = Play.Begin();
        var game = play.Game;
        List<string> Rows(params string[] lines) => TableFile.Rows("test", lines, _ => { });

        // 7.9 is cut to 7 and a mass of 0 becomes 5. The rows of 5002 and 5003 are lost, "yes"
        // counts as false, the first 5004 wins over the second, and the short 5005 is kept.
        game.ReadDefCSV("itemDefData", Rows("a line before the keys", "ID,defPrice,mass,isSuperCycle,end", "5001,7.9,0,1,0",
            "5002,\"7\",1,1,0", "5003,many,1,1,0", "5004,4,2,yes,0", "5004,9,2,0,0", "5005,3"));
        Assert.Equal([5001, 5004, 5005], game.itemDefData.Keys.Where(id => id is > 5000 and < 5010));
        Assert.True(game.itemDefData[5001] is { defPrice: 7, mass: 5, isSuperCycle: true });
        Assert.True(game.itemDefData[5004] is { defPrice: 4, mass: 2, isSuperCycle: false });
        Assert.Equal(2, play.Stage.Log.Lines.Count(line => line.StartsWith("itemDefData data is wrong !")));

        // Ids in the 800s go to the guide's own table, so 850 is found there; 702 has an unknown
        // type and lands in neither.
        game.ReadDefCSV("misDefData", Rows("ID,typeStr,end", "850,addCrew,0", "701,addCrew,0", "702,dance,0"));
        Assert.Equal([701], game.misDefData.Keys);
        Assert.Equal([850], game.guidMisDefData.Keys);
    }

    [Fact]
    public void The_second_table_of_weapons_refines_the_first()
    {
        using var play = Play.Begin();
        var game = play.Game;
        game.weaponDefData[3] = new WeaponData { ID = 3, baseAttack = 1, attackLv = 4, cd = 50 };
        // Fields named in the second table replace the old ones and attackLv, which is not named,
        // stays 4. Weapon 4 is not in the first table and is not added.
        game.ReadDefCSV("weaponDefDataB", ["""{"ID":"3","baseAttack":"2.5","cd":"70"}""", """{"ID":"4","baseAttack":"9"}"""]);
        Assert.Equal([3], game.weaponDefData.Keys);
        Assert.True(game.weaponDefData[3] is { baseAttack: 2.5f, attackLv: 4, cd: 70 });
    }
}
