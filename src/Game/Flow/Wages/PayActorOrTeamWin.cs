namespace Lamplight.Game.Flow;

/// <summary>Pays a person or a crew what they are owed. A manager who is paid may offer to stay on other terms.</summary>
public sealed partial class PayActorOrTeamWin : PanelBase<PayActorOrTeamWin>
{
    static readonly Dictionary<int, string> KindIcons = new() { [0] = "repair", [1] = "haverest", [2] = "getGas", [TimeSystem.Turret] = "repair" };

    public Sprite payTypeIcon = null!, actorIcon = null!;
    public Label belong = null!, actorName = null!, payNum = null!, askPayRate = null!, askPeriodOfWalidity = null!;
    public Label queue = null!, offer = null!;
    public Button payBut = null!, refuseBut = null!, continueBut = null!, refuseContinuBut = null!;
    public Widget payG = null!, continueG = null!;

    public ActorBase? actor;
    public ProjectTeamData? team;
    public int rateV; // percent by which the offered wage differs from the old one
    public int periodOfValidity; // offered weeks

    Price Owed => Price.Coins(team?.curExpense ?? (actor.Exists() ? actor.data.weekSalary : 0));

    int Sum => Owed.Parts.Sum(part => part.Num);

    /// <summary>
    /// All that is in the purse, where it holds too little for everything and enough to be taken seriously. Heroes wouldn't stay for it.
    /// </summary>
    int Part => actor is not Hero && GameInfo.Instance.curCoinNum is var coins && coins < Sum && coins >= Sum / 4 ? coins : 0;

    protected override void Start()
    {
        (payBut.Hold, payBut.holdInterval) = (OnPay, .45f);
        payBut.Enabled = () => payG.Active && (Owed.CanPay() || Part > 0);
        payBut.Why = () => Owed.WhyInShort();
        payBut.Lead = () => Owed.LeadToLacking();
        refuseBut.Click = OnRefuse;
        continueBut.Click = OnContinueHire;
        refuseContinuBut.Click = OnRefuseHire;
    }

    public void FlashData(ActorBase person)
    {
        (actor, team) = (person, null);
        var data = person.data;
        Open();
        continueG.Active = data.weekSalary < 1;
        payG.Active = !continueG.Active;
        var isHero = person is Hero;
        belong.text = Text((isHero ? data.ID : ActorData.RoomOfTrade(data.ID)).ToString());
        (payTypeIcon.sprite, actorIcon.sprite, actorName.text) = ("", isHero ? $"figure/{data.ID}" : "actor/" + data.GetLook(), data.actorName);
        refuseBut.Active = !isHero; // they ask once, and go
        MakeOffer(data);
    }

    /// <summary>Before payday nobody can be put off; who comes by earlier only wants to pay.</summary>
    public void FlashData(ProjectTeamData team)
    {
        (actor, this.team) = (null, team);
        Open();
        (continueG.Active, payG.Active, refuseBut.Active) = (false, true, team.asksForPay);
        belong.text = Text(TimeSystem.Instance.typeDic.GetValueOrDefault(team.type));
        (payTypeIcon.sprite, actorIcon.sprite, actorName.text) = (KindIcons.GetValueOrDefault(team.type, ""), team.Face, Text(team.teamName));
        if (queue.Active || !team.asksForPay) return;
        (queue.Active, queue.text) = (true, Text("wages_crew_waits"));
    }

    /// <summary>The game all but stops meanwhile.</summary>
    public override float Pace => .001f;

    void Open()
    {
        FlashData();
        payNum.text = Short(Sum);
        payBut.key = Part > 0 ? "部分支付" : "支付";
        payBut.about = Part > 0 ? this : null; // who holds it down doesn't mean to empty the purse
        payNum.colour = Owed.CanPay() ? Tones.Amber : Tones.Bad;
        int[] others =
        [
            .. Payday.Waiting.Where(other => other != actor).Select(other => other.data.weekSalary),
            .. Payday.WaitingCrews.Where(other => other != team).Select(other => other.curExpense),
        ];
        queue.Active = others.Length > 0;
        queue.text = string.Format(Text("wages_queue"), others.Length, Short(others.Sum()));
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
        (actor, team) = (null, null);
        base.OnExit();
    }
}
