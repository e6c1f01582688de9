namespace Lamplight.Game.Gate;

/// <summary>A storm drives a whole crowd to the gate. It comes while the weather lasts, and only once those before it have left again.</summary>
public sealed class AskForAsylumByWeatherEvent : GateVisit
{
    const int Leader = 361; // who has the umbrella
    const int FromCrowdToCrowd = 120; // seconds
    const int MostCrowds = 2; // whoever has turned two away has made himself clear

    public override int CurType => (int)infoType.askForAsylumByWeather;

    /// <summary>One crowd sets out, and another one if the storm will last.</summary>
    public static void ComeFor(int seconds)
    {
        for (var crowd = 1; crowd <= Math.Clamp(seconds / FromCrowdToCrowd / 2, 1, MostCrowds); crowd++)
            RandomSystem.Instance.Expect(new RandomEvent
            {
                curType = (int)infoType.askForAsylumByWeather, actorId = Leader, delayTime = crowd * FromCrowdToCrowd,
            });
    }

    public override bool CanCome(RandomEvent coming) => base.CanCome(coming) && !UnderWay.Any(visit => visit.curType == CurType);

    protected override EventData? Wish()
    {
        if (!coming!.curFeedBack && !HomeWeatherManager.Instance.Climate.DrivesPeopleIn) return null;
        if (coming.itemNum < 1) coming.itemNum = Chance.Range(10, 19);
        return new EventData
        {
            type = infoType.askForAsylumByWeather, isNormalInfo = false, actorId = Leader, objNum = coming.itemNum + 1,
            content = "天气太糟糕了，已经没有可以躲避的地方，能在你们这里避过这可恶的天气么。",
        };
    }

    protected override void BringAlong(Client visitor)
    {
        visitor.visit = this;
        visitor.refugeesType = 1;
        visitor.SetMaxSpeed(Chance.Range(3.7f, 4));
        for (var i = 0; i < coming!.itemNum; i++)
            if (Follow(visitor, GetCivilianID(), 3.7f, 4) is { } follower) follower.refugeesType = 1;
    }
}
