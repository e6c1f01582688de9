namespace Lamplight.Game.World;

/// <summary>
/// The bunker's airships. Its own one sees the country from above; those for goods are bought from merchants, one after
/// another, and sent out over the map.
/// </summary>
public sealed class Airships : Manager<Airships>, IStartsWithGame, ISaved
{
    public Feiting feiting = null!;
    public List<Feiting> goodsFeitingList = [];

    StartStep IStartsWithGame.StartStep => StartStep.People; // when the power stations stand
    SaveStep ISaved.SaveStep => SaveStep.Airships;

    IEnumerable<Feiting> All => goodsFeitingList.Prepend(feiting);
    IEnumerable<Feiting> Bought => goodsFeitingList.Where(airship => airship.data.isActive);

    public void Init()
    {
        foreach (var airship in All) airship.Init();
        if (KnowsFarSight && !feiting.data.isActive) ActiveHomeFeiting();
    }

    void ISaved.Save(int slot, bool whole)
    {
        foreach (var airship in All) airship.data.Save(Stage.Store, slot);
    }

    public static bool KnowsFarSight => ResearchCenter.Knows(scienceType.scanArea);

    public static int InService => InstanceOrNull?.Bought.Count() ?? 0;
    public static bool HasRoom => InstanceOrNull is { } all && InService < all.goodsFeitingList.Count;

    /// <summary>Records of those that are out on the map.</summary>
    public IEnumerable<FeitingData> Away =>
        Bought.Where(airship => airship.data is { inFly: true, isLanding: false }).Select(airship => airship.data);

    /// <summary>Those that stand at home and could be loaded.</summary>
    public List<FeitingData> AtHome => [.. Bought.Where(airship => !airship.data.inFly && !airship.IsArriving).Select(airship => airship.data)];

    /// <summary>The bunker's own one begins to look out for the player, as soon as it has power.</summary>
    public void ActiveHomeFeiting()
    {
        feiting.data.isActive = true;
        feiting.GoCongdian();
    }

    /// <summary>Lightning has struck the bunker's own one, which is made for it.</summary>
    public void CatchBolt()
    {
        var (ship, full) = (feiting.data, feiting.data.GetDefPower());
        if (ship.isActive) ship.curPower = MathF.Max(ship.curPower, MathF.Min(full, ship.curPower + full / 5));
    }

    /// <summary>One more enters service and flies home by itself.</summary>
    public static void ActiveOneFeiting() => InstanceOrNull?.goodsFeitingList.Find(airship => !airship.data.isActive)?.BuyAndBackHome();

    /// <summary>The one of this record has left the map and comes down at home.</summary>
    public void BackOnFeiting(FeitingData data) => Of(data)?.Back();

    public Feiting? Of(FeitingData data) => goodsFeitingList.Find(airship => airship.data == data);

    /// <summary>Somebody up there tells where the attackers stand thickest.</summary>
    public static bool SeeTheRaid => InstanceOrNull is { feiting.data.helpsInBattle: true, WhyBlind: "" };

    /// <summary>Why the country can't be seen just now; empty while it can.</summary>
    public string WhyBlind =>
        !KnowsFarSight ? string.Format(Text("airship_needs_research"), Text($"SC_{(int)scienceType.scanArea}"))
        : feiting.data.inCongdian ? Text("airship_charges")
        : feiting.WaitsForPower || feiting.data.curPower <= 0 ? Text("遥感飞艇急需充电！")
        : HomeWeatherManager.Current == Disaster.inSGS ? Text("airship_sand")
        : "";
}
