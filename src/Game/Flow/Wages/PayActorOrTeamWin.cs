namespace Lamplight.Game.Flow;

/// <summary>Pays a person or a team what they are owed. Who is paid may offer to stay on other terms.</summary>
public sealed partial class PayActorOrTeamWin : PanelBase<PayActorOrTeamWin>
{
    static readonly Dictionary<int, string> KindIcons = new() { [0] = "repair", [1] = "haverest", [2] = "getGas" };

    public Sprite payTypeIcon = null!, actorIcon = null!;
    public Label belong = null!, actorName = null!, payNum = null!, askPayRate = null!, askPeriodOfWalidity = null!;
    public Button payBut = null!, refuseBut = null!, continueBut = null!, refuseContinuBut = null!;
    public Widget payG = null!, continueG = null!;

    public ActorBase? actor;
    public ProjectTeamData? team;
    public int rateV; // offered change of the share, in percent points
    public int periodOfValidity; // offered weeks

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        payBut.Click = OnPay;
        refuseBut.Click = OnRefuse;
        continueBut.Click = OnContinueHire;
        refuseContinuBut.Click = OnRefuseHire;
    }

    public void FlashData(ActorBase person)
    {
        actor = person;
        var data = person.data;
        Open(data.weekSalary);
        continueG.Active = data.weekSalary < 1;
        payG.Active = !continueG.Active;
        belong.text = Text((data.ID % 10 + 100).ToString());
        (payTypeIcon.sprite, actorIcon.sprite, actorName.text) = ("", data.ID.ToString(), data.actorName);
        MakeOffer(data);
    }

    public void FlashData(ProjectTeamData team)
    {
        this.team = team;
        Open(team.curExpense);
        (continueG.Active, payG.Active) = (false, true);
        belong.text = Text(TimeSystem.Instance.typeDic.GetValueOrDefault(team.type, ""));
        if (KindIcons.TryGetValue(team.type, out var icon)) payTypeIcon.sprite = icon;
        (actorIcon.sprite, actorName.text) = ("", Text(team.teamName));
    }

    /// <summary>The game all but stops meanwhile.</summary>
    void Open(int owed)
    {
        FlashData();
        Clock.Scale = .001f;
        var canPay = owed < Game.curCoinNum;
        payNum.text = MyTool.GetNumMathStr(owed, 1);
        payNum.colour = canPay ? Colour.Yellow : Colour.Red;
        payBut.key = canPay ? "支付" : "部分支付";
    }

    void MakeOffer(ActorData data)
    {
        rateV = Chance.Range(-3, 4);
        if (rateV == 0) rateV = 2;
        periodOfValidity = Chance.Range(2, 6);
        askPeriodOfWalidity.text = periodOfValidity + Text("week");
        askPayRate.text = $"{data.commissionRate + rateV}%({rateV:+0;-0}%)";
    }

    public override void OnExit()
    {
        (actor, team) = (null, null);
        base.OnExit();
    }

    void Say(string text) => Stage.Messages.Send(Notices.waringLine, text);
}
