namespace Lamplight.Game.Gate;

/// <summary>Workers buy weapons for a gang's war.</summary>
public sealed class BuyersForBattle : Visit
{
    static readonly int[] Armouries = [Ids.energyFactoryID, Ids.bulletFactoryID, Ids.drugFactoryID];

    public int workerId;

    protected override IEnumerable<Wait> Come()
    {
        if (Home.GetActivedBuildingList().FindAll(room => Armouries.Contains(room.data.ID)) is not { Count: > 0 } factories) yield break;
        var factory = Chance.Pick(factories);
        var workers = Chance.Range(10, 14);
        for (var i = 0; i < workers; i++)
        {
            if (Visitors.CreatClient(Chance.Roll(0.6f) ? workerId : workerId + 1, null) is not { } worker) continue;
            worker.curBuilding = factory;
            worker.GoFactory();
            if (Chance.Roll(Game.settingData.richRate)) worker.curOrder?.WantMany();
            worker.SetMaxSpeed(Chance.Range(5f, 7));
        }
    }
}
