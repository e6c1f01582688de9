namespace Lamplight.Game.World;

/// <summary>A goods airship on its way over the map. Its record is the one of the airship at home, which also uses the power.</summary>
public sealed class WorldFeitingUnit : MapTraveller
{
    const float PowerWidth = 5.6f;

    public Billboard powerSlider = null!;
    public SceneObject lackPowerTip = null!;

    public FeitingData data = null!;
    public float speedRate = 1;

    MapUnit? curNeartObj;

    /// <summary>What a storm does to its speed, and to the power that it needs against it.</summary>
    static readonly Dictionary<Disaster, (float Speed, float Power)> Weather = new()
    {
        [Disaster.inWind] = (.1f, 1.8f), [Disaster.inRain] = (.7f, 1.3f), [Disaster.inFlash] = (1.1f, 1.1f), [Disaster.inSGS] = (.4f, 1.2f),
        [Disaster.inFog] = (.6f, 1.1f), [Disaster.inDry] = (1.1f, 1.2f),
    };

    public override TravellerData? Record => data;
    public override string NameOnMap => data.FeitingName();
    public override float Speed => data.GetSpeed() * speedRate;
    public override float Lasts => data.PowerLasts;
    protected override float Near => 1; // or it would hover out of reach of whoever was halted at the far side of a square

    public override Vector3 Seen => mainObj.Children.First().WorldPosition;

    public void Init(FeitingData data)
    {
        this.data = data;
        Position = data.pos;
        ShowPower();
    }

    public override void UpdataPreSec()
    {
        (speedRate, data.powerUsedRate) = Weather.GetValueOrDefault(curDisaster, (1, 1));
        MeetSomebody();
        ShowPower();
        if (data.curPower <= 0) Crash();
        else WarnInTime(data.GetSpeed());
    }

    void ShowPower()
    {
        PowerBar.Show(powerSlider, PowerWidth, data.PowerPart);
        lackPowerTip.Active = data.PowerPart < .1f;
    }

    void MeetSomebody()
    {
        var met = UnitBeside(World.worldMonArymyUnitList.Concat<MapUnit>(World.worldArmyList.Where(army => !army.data.inGarrison)), Meeting);
        if (met == curNeartObj) return;
        curNeartObj = met;
        if (met is WorldMonArymyUnit) Tell(Text("兵团相遇夜袭者"));
        else if (met is WorldArmyUnit && !data.inWalk) Tell(Text("和兵团相遇"));
    }

    /// <summary>It is lost, with all that was in it; the seller has others.</summary>
    void Crash()
    {
        Tell(Text("运输船因电量不足坠毁"));
        Airships.Instance.Of(data)?.DoDestory();
        World.DelOneFeiting(this);
    }

    public override bool DoChengePos(Vector3 point)
    {
        if (!base.DoChengePos(point)) return false;
        data.GoTaget();
        return true;
    }

    protected override void OnReachTarget()
    {
        data.inWalk = false;
        if (Vector3.Distance(Position, World.Home) < Near)
        {
            Tell(Text("返回地堡！"));
            Airships.Instance.BackOnFeiting(data);
            World.DelOneFeiting(this);
        }
        else if (PlaceBeside is { } place)
        {
            Tell(place.Arrival);
            ShowOrHideMood(true);
        }
        else Tell(Text("到达目的地！"));
    }

    /// <summary>An army beside it that could be supplied.</summary>
    public WorldArmyUnit? ArmyBeside => UnitBeside(World.worldArmyList.Where(army => !army.data.inGarrison));

    public override IEnumerable<MapOrder> Orders
    {
        get
        {
            if (data.inWalk) yield return new("stopBut", () => data.inWalk = false);
            else if (PlaceBeside is { DealPartner: null }) yield return new("chengGoodsBut", () => WorldDealWin.Instance.FlashData(this));
            else
            {
                // An army that came to trade may have run out of everything there.
                if (PlaceBeside != null) yield return new("dealBut", () => WorldDealWin.Instance.FlashData(this));
                if (ArmyBeside is { } army) yield return new("chengGoodsBut", () => WorldDealWin.Instance.FlashData(this, army));
            }
            yield return new("chengePosBut", OnChengePos);
            yield return new("infoBut", () => WorldFeitingWin.Instance.FlashData(this));
        }
    }
}
