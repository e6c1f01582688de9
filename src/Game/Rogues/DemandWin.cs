namespace Lamplight.Game.Rogues;

/// <summary>Somebody at the gate wants money, and the player pays or doesn't. Whoever has lost patience takes the question along.</summary>
public abstract class DemandWin<T> : PanelBase<T> where T : DemandWin<T>
{
    public Button payBut = null!, refuseBut = null!;

    Client? speaker;

    protected void Open(Client speaker, Price price)
    {
        this.speaker = speaker;
        (payBut.Click, refuseBut.Click) = (() => Answer(true), () => Answer(false));
        (payBut.Enabled, payBut.Why) = (price.CanPay, price.WhyInShort);
        FlashData();
    }

    void Answer(bool isAgree)
    {
        OnExit();
        speaker?.OnResPonseEvent(isAgree);
    }

    protected override void Update()
    {
        if (IsOpen && speaker != null && !GateVisit.WaitsForAnswer(speaker)) OnExit();
    }
}
