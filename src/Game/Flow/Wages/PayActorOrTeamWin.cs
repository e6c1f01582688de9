namespace Lamplight.Game.Flow;

/// <summary>Pays somebody what they are owed. Who is paid may offer to stay on other terms.</summary>
public sealed partial class PayActorOrTeamWin : PanelBase<PayActorOrTeamWin>
{
    public Sprite actorIcon = null!;
    public Label belong = null!, actorName = null!, payNum = null!, askPayRate = null!, askPeriodOfWalidity = null!;
    public Label queue = null!, offer = null!;
    public Button payBut = null!, refuseBut = null!, continueBut = null!, refuseContinuBut = null!;
    public Widget payG = null!, continueG = null!;

    public ActorBase? actor;
    public int rateV; // percent by which the offered wage differs from the old one
    public int periodOfValidity; // offered weeks

    Price Owed => Price.Coins(actor.Exists() ? actor.data.weekSalary : 0);

    protected override void Start()
    {
        payBut.Click = OnPay;
        payBut.Enabled = () => Owed.CanPay();
        payBut.Why = () => Owed.WhyInShort();
        refuseBut.Click = OnRefuse;
        continueBut.Click = OnContinueHire;
        refuseContinuBut.Click = OnRefuseHire;
    }

    public void FlashData(ActorBase person)
    {
        actor = person;
        var data = person.data;
        Open();
        continueG.Active = data.weekSalary < 1;
        payG.Active = !continueG.Active;
        belong.text = Text((data.ID % 10 + 100).ToString());
        (actorIcon.sprite, actorName.text) = ("actor/" + data.GetLook(), data.actorName);
        var others = Payday.Waiting.FindAll(other => other != person);
        queue.Active = others.Count > 0;
        queue.text = string.Format(Text("wages_queue"), others.Count, Short(others.Sum(other => other.data.weekSalary)));
        MakeOffer(data);
    }

    /// <summary>The game all but stops meanwhile.</summary>
    public override float Pace => .001f;

    void Open()
    {
        FlashData();
        payNum.text = Short(Owed.Parts.Sum(part => part.Num));
        payNum.colour = Owed.CanPay() ? Tones.Amber : Tones.Bad;
    }

    void MakeOffer(ActorData data)
    {
        rateV = Chance.Range(-3, 4);
        if (rateV == 0) rateV = 2;
        periodOfValidity = Chance.Range(2, 6);
        askPeriodOfWalidity.text = periodOfValidity + Text("week");
        offer.key = data.WorksForNothing ? "wages_first" : "续约条件";
        askPayRate.text = data.WorksForNothing ? Short(OfferedWage(data)) : $"{Short(OfferedWage(data))} ({rateV:+0;-0}%)";
    }

    /// <summary>Whoever has worked for nothing asks for no more than a beginner, however much they know by now.</summary>
    int OfferedWage(ActorData data) => (data.WorksForNothing ? ActorData.LeastWage : data.defWeekSalary) * (100 + rateV) / 100;

    public override void OnExit()
    {
        actor = null;
        base.OnExit();
    }
}
