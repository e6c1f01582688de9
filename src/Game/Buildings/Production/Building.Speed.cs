namespace Lamplight.Game.Buildings;

// How fast a factory works: its level, staff, enhancement and the weather decide.
public partial class Building
{
    protected static Disaster Weather => HomeWeatherManager.Current;

    /// <summary>1 makes a piece in the time of its table.</summary>
    public virtual float GetCurEffectV() => Factors.Aggregate(1f, (pace, factor) => pace * factor.Times);

    /// <summary>What makes this room faster or slower, and how many times as fast.</summary>
    protected virtual IEnumerable<(string Name, float Times)> Factors =>
    [
        ("工厂效率", data.GetLevelEffectRate(false) * .01f * (1 + data.GetFactoryEffRate(false) * .01f)),
        ("extras_part", 1 + GainFrom(SetData.Pace) * .01f),
        ("人员效率", GetCurActorEfficient() * .01f),
        ("pace_fast", data.isMulSpeed ? 2 : 1),
        ("pace_steam", Boiler.HelpFor(this)),
        ("pace_parts", SpeedOfParts),
        ("天气影响效率", GetDissterRate()),
    ];

    /// <summary>"Tools 160%", "Manager 124%": the room itself, and whatever else counts just now.</summary>
    public List<string> FactorsInWords =>
        [.. Factors.Where((factor, place) => place == 0 || MathF.Abs(factor.Times - 1) > .001f)
            .Select(factor => $"{Text(factor.Name)}{(100 * factor.Times).ToString("0.#")}%")];

    const int LongerFast = 30; // seconds that each level adds to a speed-up

    public override int GetMulSpeedTimeRange() => base.GetMulSpeedTimeRange() + (isFactory ? LongerFast * data.level : 0);

    /// <summary>What the staff knows about these goods in particular.</summary>
    public int GetActorSpecailObjEfficient(int itemId) =>
        itemId < 1000 ? 0 : actorList.Where(person => person.Exists() && person.data.objA == itemId).Sum(person => person.data.effRate);

    public virtual float GetDissterRate() => isFactory && Weather == Disaster.inSGS ? 0.5f : 1;

    /// <summary>Research has shown this kind how to work under pressure.</summary>
    public bool CanSuperProduce() =>
        data.hasBuilded && Ids.IsOneOfTheFiveFactories(ID) && ResearchCenter.Knows(scienceType.superProduce_102 + (ID - Ids.foodFactoryID));

    /// <summary>Having everything done at once leaves the staff exhausted.</summary>
    public void OnActonceFinishProduceByFactory()
    {
        foreach (var person in actorList.Where(person => person.Exists()))
            person.ChengeTire(-150 / TimeSystem.Instance.oneDayTime * 600);
    }
}
