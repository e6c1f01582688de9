/*
 * Checks how many days a material lasts on the overview board. A staffed factory with power works
 * twice, which gives the use to count with, and then LastsFor and the cards are compared at two
 * stocks.
 */
namespace Lamplight.Game.Tests.Hud;

public sealed class OverviewTests
{
    /// <summary>What a factory uses up is counted in days, and what nobody uses isn't.</summary>
    [Fact]
    public void The_board_says_how_long_a_material_lasts()
    {
        using var play = Play.InBunker();
        var factory = Play.Furnish(34, Ids.foodFactoryID);
        foreach (var thing in play.Game.matDefData.Keys) play.Game.wareHouse.warehouseObjDic[thing] = 500;
        Play.Employ(factory);
        factory.turnOnPower = true;
        factory.SetProcess(play.Game.itemDefData.Values.First(item => item.building == factory.ID).ID, true, 0);
        for (var second = 0; second < 2; second++) factory.FactoryWorkProcess();
        play.Game.powerStation!.AddOrSubCapcity(1000);
        var used = factory.processDataDic[0]!.matA;
        // The days follow the stock at an unchanged use: with 250 in place of 500 half of them
        // must be left. For a thing that no factory uses the answer is null, not zero or endless.
        var days = Overview.LastsFor(used)!.Value;
        play.Game.wareHouse.warehouseObjDic[used] = 250;
        Assert.Equal(days / 2, Overview.LastsFor(used)!.Value, .01f);
        Assert.Null(Overview.LastsFor(Ids.luckyCoinID));
        Assert.Contains(Overview.All[3].Cards(), card => card.Name == GUItool.NameOf(used) && card.Last == Days(days / 2));
        Assert.All(Overview.All, list => Assert.NotEmpty(list.Count()));
    }
}
