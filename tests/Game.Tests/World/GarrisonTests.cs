namespace Lamplight.Game.Tests.World;

/// <summary>Soldiers who hold an area of the wasteland for the bunker.</summary>
public sealed class GarrisonTests
{
    const int Recruit = 1700, Shock = 1703, Day = 600;

    static AreaUIUnit Held(Play play, int index, int soldiers, float stock)
    {
        TimeSystem.Instance.curDay = 10.01f;
        var area = Areas.Instance.Get(index);
        area.SetSoldier(new() { [Recruit] = soldiers });
        (area.pepleMapData.foodNum, area.pepleMapData.waterNum, area.pepleMapData.oxygenNum) = (stock, stock, 100 * stock);
        area.ConfirmSoldier();
        return area;
    }

    [Theory]
    [InlineData(new[] { 1, 5, 0 }, 3, 1 + 2)]
    [InlineData(new[] { 2, 7, 1 }, 1 + 3 + 1, 2 + 2 + 1)]
    public void Hunger_takes_half_of_each_kind_and_a_raid_two_but_never_more_than_there_are(int[] garrison, int byHunger, int byRaid)
    {
        MapData Land() => new() { soldierA = Recruit, soldierANum = garrison[0], soldierB = Shock, soldierBNum = garrison[1], soldierC = garrison[2] > 0 ? 1710 : 0, soldierCNum = garrison[2] };
        var (hungry, raided) = (Land(), Land());
        Assert.Equal((byHunger, byRaid), (hungry.SubSolidersAsLuckItem(), raided.SubSolidersAsEvent()));
        Assert.Equal(garrison.Sum() - byHunger, hungry.GetSoldierDic().Values.Sum());
        Assert.DoesNotContain(hungry.GetSoldierDic(), kind => kind.Value < 1); // whose last one goes leaves the place free
    }

    /// <summary>Also after the game has been left: nothing is delivered twice for one day.</summary>
    [Fact]
    public void A_garrison_eats_and_sends_home_each_day_what_the_place_yields()
    {
        var store = new Store();
        int ore, sent;
        float food;
        using (var play = Play.InBunker(store))
        {
            var area = Held(play, 8, soldiers: 12, stock: 14);
            (ore, sent) = (area.pepleMapData.matA, area.OutputPerDay);
            var before = play.Game.GetObjStoredNum(ore);
            play.Run(.3f * Day); // before the night
            Assert.Equal(before + sent, play.Game.GetObjStoredNum(ore));
            food = area.pepleMapData.foodNum;
            Assert.InRange(food, 13.5f, 13.9f);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        var held = Areas.Instance.Get(8);
        var stock = again.Game.GetObjStoredNum(ore);
        again.Run(.12f * Day);
        Assert.True(held.IsHeld);
        Assert.Equal(12, held.pepleMapData.soldierANum);
        Assert.Equal(stock, again.Game.GetObjStoredNum(ore));
        Assert.True(held.pepleMapData.foodNum < food);
        again.HasNoFaults();
    }

    [Fact]
    public void A_garrison_without_supplies_melts_away_and_the_place_is_lost()
    {
        using var play = Play.InBunker();
        var area = Held(play, 8, soldiers: 6, stock: 14);
        area.pepleMapData.waterNum = 0;
        var far = Areas.Instance.Get(7);
        Assert.True(far.IsSeen); // from there one looks farther
        play.Run(AreaUIUnit.flashInterval + 2);
        Assert.Equal(3, area.pepleMapData.soldierANum);
        play.Run(3 * AreaUIUnit.flashInterval);
        Assert.False(area.IsHeld);
        Assert.True(area.IsSeen);
        play.HasNoFaults();
    }
}
