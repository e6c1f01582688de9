namespace Lamplight.Game.Events;

/// <summary>What a visitor at the gate wants, how long they will wait, and the player's answer.</summary>
public sealed partial class EventShowPanel : PanelBase<EventShowPanel>, IHasSample
{
    public SceneObject showEventG = null!; // the page of everybody who doesn't ask for work
    public AskJobWin askJobWin = null!;
    public EventNormalWin nomalEventG = null!;
    public SaleGoodsWin saleGoodsWin = null!;
    public SceneObject actorG = null!;
    public Sprite actorIcon = null!;
    public Label actorName = null!, infoContent = null!, infoTime = null!, waitTime = null!;
    public Bar waiterSlider = null!;
    public Button agreeBut = null!, refuseBut = null!, actorInfoBut = null!;

    public EventData? eventData;

    Every refresh = new(1);

    protected override void Awake()
    {
        base.Awake();
        agreeBut.Click = () => OnAgreeOrRefuseDeal(true);
        refuseBut.Click = () => OnAgreeOrRefuseDeal(false);
    }

    public void ShowEvent(EventData eventData)
    {
        this.eventData = eventData;
        var asksForWork = eventData.type == infoType.askForJob;
        (askJobWin.Object.Active, showEventG.Active) = (asksForWork, !asksForWork);
        closeBut!.Get<Anchor>()!.to = (asksForWork ? askJobWin.Object : showEventG).Find("back")!.Get<Frame>();
        HideOrShow(true);
        if (asksForWork) askJobWin.FlashData(eventData);
        else ShowVisitor(eventData);
    }

    void ShowVisitor(EventData matter)
    {
        var kind = ActorData.KindOf(matter.actorId);
        actorIcon.sprite = $"photo/guest/p.{kind}";
        actorName.text = matter.actor.Exists() ? matter.actor.data.actorName : GUItool.NameOf(kind);
        nomalEventG.eventType.text = Text(matter.type.ToString());
        infoContent.text = OwnWords.Of(matter);
        infoTime.text = GUItool.GetBeforeDataStr(matter.date);
        ShowWaitingTime();
    }

    protected override void Update()
    {
        if (IsOpen && showEventG.Active && refresh.Due()) ShowWaitingTime();
    }

    void ShowWaitingTime()
    {
        if (eventData?.actor is not { } visitor || !visitor.Exists()) return;
        var left = visitor.GetWaitTimeForEvent();
        waiterSlider.value = left / (float)GameInfo.Instance.maxWaitTimeForClient;
        waitTime.text = GUItool.TimeDispley(left);
        if (left <= 0) OnExit();
    }

    public void OnAgreeOrRefuseDeal(bool isAgree)
    {
        if (eventData?.actor is { } visitor && visitor.Exists()) visitor.OnResPonseEvent(isAgree);
        OnExit();
    }
}
