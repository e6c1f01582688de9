namespace Lamplight.Game.Rogues;

/// <summary>Somebody at the gate wants money, and the player pays or doesn't. Whoever has lost patience takes the question along.</summary>
public abstract class DemandWin<T> : PanelBase<T> where T : DemandWin<T>
{
    public Label speech = null!;
    public Button payBut = null!, refuseBut = null!;

    Client? speaker;

    /// <param name="demand">The key of what they say, each in their own way.</param>
    protected void Open(Client speaker, string demand, Price price)
    {
        this.speaker = speaker;
        speech.text = OwnWords.Of(demand, speaker);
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
