/*
 * Presents one matter at a time and carries the player's answer back to the visitor. ShowEvent
 * keeps the matter in eventData and chooses the page: applicants go to askJobWin, others through
 * ShowVisitor to the sale window or the normal one. Update then keeps the clock running and closes
 * the panel when time is up. The buttons of the normal window come back to OnAgreeOrRefuseDeal,
 * OnDrived and GotoWareHouse, which work on the stored matter.
 */
namespace Lamplight.Game.Events;

/// <summary>What a visitor at the gate wants, how long they will wait, and the player's answer.</summary>
public sealed class EventShowPanel : PanelBase<EventShowPanel>
{
    public SceneObject showEventG = null!; // the page of everybody who doesn't ask for work
    public AskJobWin askJobWin = null!;
    public EventNormalWin nomalEventG = null!;
    public SaleGoodsWin saleGoodsWin = null!;
    public Sprite actorIcon = null!;
    public Label actorName = null!, infoContent = null!, infoTime = null!, waitTime = null!;
    public Bar waiterSlider = null!;
    public Button actorInfoBut = null!;

    public EventData? eventData;

    Every refresh = new(1);

    protected override void Awake()
    {
        base.Awake();
        actorInfoBut.Click = OnShowActorInfo;
    }

    public void ShowEvent(EventData eventData)
    {
        this.eventData = eventData;
        var asksForWork = eventData.type == infoType.askForJob;
        (askJobWin.Object.Active, showEventG.Active) = (asksForWork, !asksForWork);
        // The close button is anchored to the page on show, so both pages need a child named
        // "back" with a Frame.
        closeBut!.Get<Anchor>()!.to = (asksForWork ? askJobWin.Object : showEventG).Find("back")!.Get<Frame>();
        // The panel opens before it is filled, because ShowVisitor ends with the clock, and that
        // closes the panel again if no time is left.
        HideOrShow(true);
        if (asksForWork) askJobWin.FlashData(eventData);
        else ShowVisitor(eventData);
    }

    void ShowVisitor(EventData matter)
    {
        var kind = ActorData.KindOf(matter.actorId);
        actorIcon.sprite = $"photo/guest/p.{kind}";
        // A name from the story goes first, then that of a visitor who still exists, and last the
        // general name for the kind.
        actorName.text = matter.story?.Name ?? (matter.actor.Exists() ? matter.actor.data.actorName : GUItool.NameOf(kind));
        infoContent.text = OwnWords.Of(matter);
        infoTime.text = GUItool.GetBeforeDataStr(matter.date);
        actorInfoBut.Object.Active = Stage.Texts.Has("handbook_" + kind);
        var sells = matter.type == infoType.askForSale;
        (nomalEventG.Object.Active, saleGoodsWin.Object.Active) = (!sells, sells);
        nomalEventG.eventType.text = Text(matter.type.ToString());
        if (sells) saleGoodsWin.FlashData(matter);
        else nomalEventG.FlashData(matter);
        ShowWaitingTime();
    }

    protected override void Update()
    {
        if (IsOpen && showEventG.Active && refresh.Due()) ShowWaitingTime();
    }

    const int Hurry = 15; // seconds from which on the clock is red

    void ShowWaitingTime()
    {
        // Without an actor nobody is waiting, so clock and panel stay as they are. An actor who no
        // longer exists counts as 0 seconds left, which closes the panel.
        if (eventData?.actor is not { } visitor) return;
        var left = visitor.Exists() ? visitor.GetWaitTimeForEvent() : 0;
        waiterSlider.value = left / (float)GameInfo.Instance.maxWaitTimeForClient;
        (waitTime.text, waitTime.colour) = (GUItool.TimeDispley(left), left <= Hurry ? Tones.Bad : Colour.White);
        if (left <= 0) OnExit();
    }

    /// <summary>The player's answer. What is lacking is said, and the visitor waits until it is there.</summary>
    public void OnAgreeOrRefuseDeal(bool isAgree)
    {
        if (eventData is { actor: { } visitor } matter && visitor.Exists())
        {
            if (isAgree && Matter.Of(matter).Lacks(matter) is { } lacking)
            {
                Notices.ShowLine(Text(lacking));
                return;
            }
            // Agreeing to a treaty settles nothing yet: Sign runs as the callback of the signing
            // window, and this panel stays open until then. A refusal needs no signature and goes
            // straight to the visitor.
            if (isAgree && matter.agreement is { } treaty)
            {
                SignAgreementWin.Instance.FlashData(treaty, () => Sign(visitor));
                return;
            }
            visitor.OnResPonseEvent(isAgree);
        }
        OnExit();
    }

    /// <summary>The ink counts as long as the envoy is still there, and the fee.</summary>
    string Sign(Client envoy)
    {
        // Time has passed since the player agreed, so presence and means are checked again before
        // the envoy gets the answer. The result is the key of a text saying what went wrong, or
        // empty when the treaty is signed.
        OnExit();
        if (!envoy.Exists() || envoy.actionState != ActionState.waitForEvent) return "log_gone";
        if (Matter.Of(envoy.eventData).Lacks(envoy.eventData!) is { } lacking) return lacking;
        envoy.OnResPonseEvent(true);
        return "";
    }

    /// <summary>No more words.</summary>
    public void OnDrived()
    {
        if (eventData?.actor is not { } visitor) return;
        // The visitor was taken from eventData beforehand, so sending them away doesn't depend on
        // what closing leaves there.
        OnExit();
        Visit.SendAway(visitor);
    }

    public void GotoWareHouse()
    {
        OnExit();
        Panels.Open("WarehousePanel");
    }

    public void OnShowActorInfo() => HandBookInfoWin.InstanceOrNull?.FlashData(ActorData.KindOf(eventData!.actorId));
}
