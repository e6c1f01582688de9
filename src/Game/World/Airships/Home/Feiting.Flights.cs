namespace Lamplight.Game.World;

// Flying about over the ruins, the first way home, and out to the map and back.
public sealed partial class Feiting
{
    static readonly Vector3 Gate = new(60, 100, 30), Seller = new(150, 150, 30);

    const float Overhead = 10, HighUp = 120;
    const float NewFlight = 30, InRaid = 5, Turn = 3;

    Routine? flight;

    /// <summary>Bought or sent home, and not yet on the ground.</summary>
    public bool IsArriving { get; private set; }

    void StopFlying()
    {
        flight?.Stop();
        Object.StopTweens();
    }

    /// <summary>In a straight line, nose ahead, wherever it was heading.</summary>
    Wait FlyTo(Vector3 place, float seconds)
    {
        Object.StopTweens();
        Object.TurnTo(new Vector3(0, place.X < Object.Position.X ? 180 : 0, 0), MathF.Min(seconds / 2, Turn));
        Object.MoveTo(place, seconds).Ease(Ease.InOutSine);
        return Seconds(seconds);
    }

    void DoFreeFly()
    {
        StopFlying();
        flight = Run(FlyAbout());
    }

    /// <summary>
    /// Far back over the ruins until it has learnt to look out. In a gale or a sandstorm it climbs over the weather; when raiders come it
    /// keeps close over the turret, and in motion.
    /// </summary>
    IEnumerable<Wait> FlyAbout()
    {
        while (true)
        {
            var isRaid = HomeBattle.IsOn;
            var (aside, back) = Airships.KnowsFarSight ? (40, 6) : (30, 14);
            var place = isRaid ? new Vector3(Chance.Range(-5f, 19), Chance.Range(45f, 51), Chance.Range(10f, 14))
                : Chance.Roll(.3f) ? Object.Position + new Vector3(Chance.Range(-10f, 10), Chance.Range(-3f, 3), 0)
                : new Vector3(Chance.Range(-14f, 14), Chance.Range(40f, 44), Chance.Range(back, back + 14f));
            if (!isRaid) place = Vector3.Clamp(place, new(-aside, 40, back), new(aside, 46, back + 14));
            if (HomeWeatherManager.Current is Disaster.inWind or Disaster.inSGS) place.Y = HighUp;
            var arrives = Now + (isRaid ? InRaid : NewFlight);
            FlyTo(place, arrives - Now);
            yield return Until(() => Now >= arrives || HomeBattle.IsOn != isRaid);
        }
    }

    /// <summary>Bought: whoever sold it needs a minute to empty it.</summary>
    public void BuyAndBackHome()
    {
        (data.isActive, data.inFly, data.curPower) = (true, false, data.GetDefPower());
        Object.Position = Seller;
        IsArriving = true;
        flight = Run(FirstWayHome());
    }

    IEnumerable<Wait> FirstWayHome()
    {
        yield return Seconds(60);
        Notices.ShowTip(Text("购买的货运飞艇返回地堡"));
        Back();
    }

    /// <summary>Down through the clouds to its place, where it is unloaded. A game that ends meanwhile goes on with the landing.</summary>
    public void Back()
    {
        (data.isLanding, data.inWalk, data.powerUsedRate, IsArriving) = (true, false, 1, true);
        ShowOrHide(true);
        flight?.Stop();
        flight = Run(Land());
    }

    IEnumerable<Wait> Land()
    {
        Object.Position = Gate;
        yield return FlyTo(IdlePlace + Overhead * Vector3.UnitY, 10);
        yield return FlyTo(IdlePlace, 3);
        Unload();
    }

    void Unload()
    {
        if (data.GetSoldierDic().Count > 0 && GameInfo.Instance.InHome) Notices.ShowTip(Text("货运飞艇返回！"));
        Tell("货运飞艇卸下士兵：", data.GetSoldierDic());
        Tell("货运飞艇卸下货物：", data.GetCarriedDic());
        FromHome.GiveBack(data.GetAllCarried());
        data.SetAllObj([]);
        (data.inFly, data.isLanding, IsArriving) = (false, false, false);

        static void Tell(string key, Dictionary<int, int> things)
        {
            if (things.Count > 0) InfoTipManager.Tell(Text(key) + FromHome.Words(things), seconds: 10);
        }
    }

    /// <summary>Loaded and sent out: it rises and is gone behind the clouds, while the map already shows it.</summary>
    public void DoCarrayOrder()
    {
        charging?.Stop();
        StopAsking();
        (data.inCongdian, eVfx.Active) = (false, false);
        flight = Run(Leave());
    }

    IEnumerable<Wait> Leave()
    {
        yield return FlyTo(Object.Position + 1.5f * Overhead * Vector3.UnitY, 10);
        yield return FlyTo(Gate, 3);
        if (data.inFly && !data.isLanding) ShowOrHide(false);
    }

    /// <summary>It came down somewhere out there, and nobody will mend it. Another one can be bought in its place.</summary>
    public void DoDestory()
    {
        data.SetAllObj([]);
        (data.isActive, data.inFly, data.inWalk, data.powerUsedRate) = (false, false, false, 1);
        ShowOrHide(false);
    }
}
