namespace Lamplight.Game.Buildings;

// What distinguishes one kind of room from another. Plain factories answer as here; every other kind replaces what differs.
public partial class Building
{
    /// <summary>People live here; those who work have their place elsewhere.</summary>
    public virtual bool IsHome => false;

    /// <summary>What becomes of them when it is torn down.</summary>
    public virtual string Farewell => AdminstorManager.Instance.ResidentsOf(this) switch
    {
        (0, _) => "",
        (_, 0) => Tones.InGood(Text("screen_people_move")),
        var (_, leaving) => string.Format(Text("screen_people_leave"), leaving),
    };

    public virtual bool DrawsPower => true;

    /// <summary>Customers or visitors line up here.</summary>
    protected virtual bool HasQueue => isFactory;

    /// <summary>Pure water can hurry its work.</summary>
    public virtual bool CanHurry => isFactory;

    /// <summary>Where the store keeps the day on which its work may be finished for nothing.</summary>
    public virtual string? FreeFinishKey => null;

    /// <summary>Its panel has lamps for what is being made, and a screen that says whether it works by itself.</summary>
    public virtual bool ShowsLines => isFactory;
    public virtual bool ShowsAuto => false;

    /// <summary>The signs of its two reinforcements.</summary>
    public virtual (string A, string B)? StrengthSigns => isFactory ? ("powerSub", "produceEff") : null;

    /// <summary>In which ways it can be reinforced, A before B.</summary>
    public virtual IReadOnlyList<Reinforcement> Reinforcements => data.GetMaxStrongLV(true) > 0 ? [Reinforcement.Faster] : [];

    /// <summary>What the next level brings.</summary>
    public IEnumerable<Gain> Gains => [PowerGain, .. OwnGains, .. NewExtras(data.level + 1)];

    protected virtual Gain PowerGain => new(Text("powerBurn"), data.GetCurDefPower(false).ToString(), Plus(data.stepPower), false);

    protected virtual IEnumerable<Gain> OwnGains => !isFactory ? [] :
    [
        new(Text("额定效率"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%"),
        new(Text("加速时长"), GUItool.TimeDispley(GetMulSpeedTimeRange()), $"+{LongerFast}{Text("second")}"),
        new(Text("经验"), $"{data.GetExpRate()}%", "+5%"),
    ];

    protected Gain MoreBeds => new(Text("人员数量"), data.GetMaxActorNum().ToString(), Plus(data.stepBeds));

    protected static string Plus(int value) => value > 0 ? "+" + value : "";
}
