/*
 * Checks the card of a crew by calling its handlers directly and reading the crew's data, the
 * store and the notices afterwards. The constructor makes the card under the main view, unfolds it
 * and fills it with a crew built by hand, so each test case starts with the same numbers.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Training a crew and putting it back on its feet.</summary>
public sealed class CrewCardTests : IDisposable
{
    readonly Bunker bunker = new();
    readonly TeamUIUnit card;
    readonly ProjectTeamData crew = new() { level = 3, defExp = 200, physicalV = 1799.5f };

    public CrewCardTests()
    {
        card = bunker.Stage.Resources.Make("People/TeamUIUnit", MainPanelView)!.Get<TeamUIUnit>()!;
        (card.building, card.fold.isOpen) = (bunker.Game.researchCenter, true);
        card.FlashData(crew);
    }

    static SceneObject MainPanelView => MainUIPanel.Instance.view;

    public void Dispose() => bunker.Dispose();

    /// <summary>
    /// Water costs 2 of 500 and brings stamina to 2600. Chocolate leaves the water alone and adds
    /// 200, so 1799.5 becomes 1999.5.
    /// </summary>
    [Theory, InlineData(true, 498, 2600), InlineData(false, 500, 1999.5f)]
    public void Rest_can_be_bought(bool byWater, int waterLeft, float stamina)
    {
        bunker.Game.wareHouse.warehouseObjDic[Ids.ChocolateID] = 1;
        card.rest.OnAddPhysicalByPay(byWater);
        Assert.Equal((waterLeft, stamina), (bunker.Game.curdiamond, crew.physicalV));
        Assert.Equal(byWater ? 1 : 0, bunker.Stored(Ids.ChocolateID));

        (crew.physicalV, bunker.Game.wareHouse.warehouseObjDic[Ids.ChocolateID]) = (100, 0);
        // With water and chocolate both at nothing, stamina must stay at 100 and the notice must
        // name what is lacking.
        bunker.Game.AddOrSubDiamond(-bunker.Game.curdiamond);
        card.rest.OnAddPhysicalByPay(byWater);
        Assert.Equal(100, crew.physicalV);
        Assert.Contains("waringLine " + (byWater ? Notices.lackDiamond : Notices.lackItem), bunker.Play.Said);
    }

    [Fact]
    public void A_lesson_takes_experience_and_lifts_the_crew_a_level()
    {
        (crew.level, crew.exp) = (2, 599);
        // 599 is one short, so nothing is learned. With 600 the lesson goes through and takes 200,
        // leaving 400.
        card.OnUpgradeAttr(true);
        Assert.Equal(0, crew.produceLV);
        crew.exp = 600;
        card.OnUpgradeAttr(true);
        Assert.Equal((1, 3, 400f), (crew.produceLV, crew.level, crew.exp));

        (crew.produceLV, crew.physicalLv, crew.exp) = (9, 9, 10_000);
        // With both skills at 9 there is nothing left to learn, however much experience there is.
        card.FlashData(crew);
        Assert.Equal((false, false, GUItool.LabeStrSet("已达最大")), (card.upgradeProduceLvBut.Active, card.upgradPhycialLvBut.Active, card.expV.text));
    }
}
