namespace Lamplight.Game.World;

/// <summary>An airship over the bunker. What it does in the air has its own files: charging, and the flights.</summary>
public sealed partial class Feiting : Script, ITapped
{
    const int ShownFromLevel = 4;

    public bool isGoodsType;
    public int index;
    public FeitingData data = new();

    public SceneObject mainActiveObj = null!, eVfx = null!;
    public Billboard powerSlider = null!;
    public float powerWidth = 3;

    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// Where a goods airship lies: three in a row, the next three higher and farther back. The bunker's
    /// own one hovers over the turret.
    /// </summary>
    Vector3 IdlePlace => isGoodsType ? new(-20 - 10 * (index % 3), 33 + 4 * (index / 3), 10 + 3 * (index / 3)) : new(0, 40, 6);

    protected override void Awake() => ShowOrHide(false);

    public void Init()
    {
        data = FeitingData.Load(Stage.Store, ArchiveInfo.Slot, isGoodsType, index);
        Object.Position = IdlePlace;
        if (!isGoodsType) return;
        ShowOrHide(data is { isActive: true, inFly: false });
        if (data.isLanding) Back();
    }

    public void ShowOrHide(bool show) => mainActiveObj.Active = Get<Collider>()!.Enabled = show;

    void ITapped.OnTapped() => HomeFeitingPanel.InstanceOrNull?.FlashData(this);

    protected override void Update()
    {
        if (GameInfo.InstanceOrNull is { isInit: true } && second.Due())
        {
            if (!isGoodsType && !mainActiveObj.Active && Game.ResearchLevel >= ShownFromLevel) BeginToFly();
            if (data.isActive && Airships.KnowsFarSight) UsePower();
            PowerBar.Show(powerSlider, powerWidth, data.PowerPart);
        }
        // What lies farther back looks smaller than the distance alone would make it.
        Object.Scale = new Vector3(MathF.Max(.15f, 1 - (Object.Position.Z - 6) / 40));
    }

    void BeginToFly()
    {
        ShowOrHide(true);
        if (data.isActive && data.curPower <= 0) GoCongdian();
        else DoFreeFly();
    }

    /// <summary>Each second. Only who is at home can be sent to be charged; out on the map the captain has to see to it himself.</summary>
    void UsePower()
    {
        if (data.inCongdian || HomeBattle.IsOn) return;
        data.curPower = MathF.Max(0, data.curPower - data.TDP());
        var isOut = isGoodsType && (data.inFly || IsArriving);
        if (!isOut && data.curPower <= data.GetDefPower() / (isGoodsType ? 3 : 10)) GoCongdian();
    }
}
