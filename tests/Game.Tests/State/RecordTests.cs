namespace Lamplight.Game.Tests.State;

public class RecordTests
{
    public static TheoryData<string, object, object> Formulas()
    {
        var tired = new ActorData { physicalV = 299 };
        var trained = new ProjectTeamData { intervalLv = 2 };
        var data = new TheoryData<string, object, object>
        {
            { "experience, first level", 100, new ActorData().GetDefExp() },
            { "experience, third level", 500, new ActorData { level = 2 }.GetDefExp() },
            { "experience is at least 100", 100, new ActorData { defExp = 10, level = 1 }.GetDefExp() },
            { "pause between blows", 0.1f, new ActorData { attackInterval = 50, stepInterval = 9, level = 9 }.GetDefAttackInterval() },
            { "a team's pause", 0.4f, new ActorData { attackInterval = 50, stepInterval = 5 }.GetDefAttackInterval(trained) },
            { "wage", 520, new ActorData { salaryRate = -20, produceV = 2, reseachV = 1 }.GetAdminDefWeekSalary() },
            { "wage of ordinary people", 0, new ActorData { step = -1 }.GetAdminDefWeekSalary() },
            { "wage of a day", 114, new ActorData { defWeekSalary = 800 }.GetAdminDaySalary() },
            { "wage of the caretaker", 0, new ActorData(909) { defWeekSalary = 800 }.GetAdminDaySalary() },
            { "fee below 100", 0, new ActorData { salary = 99, level = 3 }.GetHeroAppearanceFee() },
            { "fee", 320, new ActorData { salary = 200, level = 3 }.GetHeroAppearanceFee() },
            { "shield", 130, new ActorData { defence = 100, level = 3 }.GetDefShield() },
            { "a monster's rarity", 100, WithHp(new ActorData(500) { baseHp = 200 }).step },
            { "weak stamina is red", Tones.Bad, tired.GetTireLableColor() },
            { "bed", 0.99f, new GeneData { quality = 99, special = 99 }.GetRate() },
            { "gene of more than all", 1f, new GeneData { quality = 150, special = 80 }.GetRate() },
            { "new extra", 900, new SetData().GetUpgradeCost() },
            { "top level of an extra", 1300, new SetData { curLv = 3 }.GetUpgradeCost() },
            { "extra of a dearer room", 3000, new SetData { curLv = 0, buildingStep = 1 }.GetUpgradeCost() },
            { "effect of a new extra", 5, new SetData().GetCurEffectV() },
            { "effect of an extra", 20, new SetData { curLv = 2 }.GetCurEffectV() },
            { "an extra that saves power", -20, new SetData { ID = 71, curLv = 1 }.GetPowerRate() },
            { "an extra that draws little", 10, new SetData { ID = 72, curLv = 1 }.GetPowerRate() },
            { "power for any other extra", 20, new SetData { ID = 70, curLv = 1 }.GetPowerRate() },
            { "single research", 10, new ScienceData { scDefNum = 10, curStep = 3 }.GetDefScNum() },
            { "research in steps", 16, new ScienceData { scDefNum = 10, curStep = 3, maxStep = 5 }.GetDefScNum() },
            { "price of a third room", 30, new ScienceData { type = 104, matNum = 10, curStep = 2, maxStep = 4 }.GetAddUnitNumPowerNum() },
            { "shelves are no further room", 10, new ScienceData { type = 104, matNum = 10, curStep = 2, maxStep = -1 }.GetAddUnitNumPowerNum() },
            { "turret", 210, new BuildingData { ID = 100, level = 3, baseHp = 100, stepHp = 10, defenceLv = 2 }.GetDefHP() },
            { "other room", 130, new BuildingData { ID = 102, level = 3, baseHp = 100, stepHp = 10, defenceLv = 2 }.GetDefHP() },
            { "store, level 2", 9250, new BuildingData { level = 2 }.GetStoreV(false) },
            { "store, next after 1", 9250, new BuildingData { level = 1 }.GetStoreV(true) },
            { "crews of a training room", 3, new BuildingData { ID = 125, level = 5 }.GetMaxCrewNum() },
            { "worst factory", 0.6f, BuildingData.GetFactoryRate(106) },
            { "bigger harvest", 2000, new MatData { defPrice = 10 }.GetUpgradeCost() },
            { "still bigger harvest", 1200 + 2000, new MatData { defPrice = 10, level = 1 }.GetUpgradeCost() },
        };
        return data;

        static ActorData WithHp(ActorData monster)
        {
            monster.GetDefHP();
            return monster;
        }
    }

    [Theory, MemberData(nameof(Formulas))]
    public void Formulas_give_the_numbers_of_the_tables(string what, object expected, object given) =>
        Assert.True(expected is float number ? MathF.Abs(number - (float)given) < 1e-5f : expected.Equals(given),
            $"{what}: {given} instead of {expected}");

    [Fact]
    public void Copies_share_no_lists()
    {
        var row = new ActorData { attrList = [attrType.body_1] };
        var copy = row.Clone();
        copy.attrList.Clear();
        copy.superAttrList[1] = 2;
        Assert.Equal([attrType.body_1], row.attrList);
        Assert.Equal([0, 0, 0], row.superAttrList);

        var room = new BuildingData();
        var placed = room.Clone();
        placed.saleItemList[0] = 1000;
        placed.weaponDataDic[1] = new();
        Assert.Equal(-1, room.saleItemList[0]);
        Assert.Empty(room.weaponDataDic);
    }

    [Fact]
    public void A_save_of_an_older_or_newer_build_can_be_read()
    {
        var settings = Json.Read<GameSettingData>("""{"oneDayTime":420,"feature of tomorrow":{"a":[1]}}""")!;
        Assert.True(settings is { oneDayTime: 420, DieLine: 200 });
        Assert.Equal(10, Json.Read<ActorData>("""{"ID":5}""")!.effWeapon3);
    }

    [Fact]
    public void Houses_hold_people_and_missions_survive_saving()
    {
        var area = new LiveAreaData();
        area.Init();
        Assert.Equal((10, 875), (area.houseLvList.Count, area.GetTotalActorNum()));
        area.OnUpgradeHouse(0);
        Assert.Equal(905, area.GetTotalActorNum());
        area.houseLvList[0] = 2;
        Assert.Equal(925, area.GetTotalActorNum());
        area.houseLvList = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0];
        Assert.Equal(2075, area.GetTotalActorNum());
        Assert.Equal((210, 55), (area.GetUpgradeMatA(9), area.GetUpgradeMatB(9)));

        area.misList = [new() { ID = 4 }, new() { ID = 3, curNum = 2 }];
        area.SetDataListToStr();
        area.misStrList.Insert(1, "{damaged");
        var loaded = Json.Read<LiveAreaData>(Json.Write(area))!;
        loaded.Init();
        Assert.Equal([(4, 0), (3, 2)], loaded.misList.Select(mission => (mission.ID, mission.curNum)));
    }

    [Fact]
    public void A_bed_takes_three_guests()
    {
        var bed = new BedData();
        bed.EnterActor(7);
        Assert.Equal(0, bed.state);
        bed.Reset();
        for (var guest = 1; guest <= 4; guest++) bed.EnterActor(guest);
        Assert.Equal((2, 1, 2, 3), (bed.state, bed.curActorId, bed.actorBId, bed.actorCId));
    }
}
