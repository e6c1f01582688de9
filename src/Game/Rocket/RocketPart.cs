namespace Lamplight.Game.Rocket;

/// <summary>A part of the Ember. It can be used once the boulders above it are gone, and lacks three components.</summary>
public partial class RocketPart : UnitBase, ITapped
{
    public const int EscapePod = 200;
    const int Hotel = 203, Slots = 3;

    public bool inBuilding; // a crew works on it

    Every second = new(1);
    bool preIsActive; // the player knows that it can be reached

    public override void Init()
    {
        base.Init();
        preIsActive = CanShowUI();
    }

    /// <summary>Each part further down puts up with one more boulder.</summary>
    public bool CanShowUI() => ID - EscapePod >= RocketManager.Instance.stoneManager.CountAbove(Position.Y - 1);

    protected override void Update()
    {
        if (HasData && second.Due()) UpdateFunction();
    }

    /// <summary>One second has passed.</summary>
    public virtual void UpdateFunction()
    {
        if (preIsActive || !CanShowUI()) return;
        preIsActive = true;
        var news = GUItool.NameOf(ID) + Text("激活");
        Stage.Messages.Send(Notices.waringLine, news);
        InfoTipManager.Tell(news, infoTipType.warning);
    }

    /// <summary>The hotel's takings are paid out; other parts only count.</summary>
    public void ResetWeekProfit()
    {
        if (data.weekProfitV < 1) return;
        if (ID == Hotel) GameInfo.Instance.AddOrSubCoin(data.weekProfitV);
        (data.weekProfitV, needSave) = (0, true);
    }

    public void OnTapped()
    {
        if (!CanShowUI()) Warn("当前部件周围还有巨石未清理，不能交互");
        else if (inBuilding) Warn("建筑在维护中！");
        else if (ID == EscapePod) Warn("逃生舱，暂无交互。");
        else OpenPanel();
    }

    [NotBuilt] void OpenPanel() { }

    void Warn(string key) => Stage.Messages.Send(Notices.waringLine, Text(key));

    /// <summary>A guest has come in.</summary>
    [NotBuilt] public virtual void OnActorReched(Client actor) { }
}
