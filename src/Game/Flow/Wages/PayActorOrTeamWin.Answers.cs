namespace Lamplight.Game.Flow;

// What the four buttons do.
public sealed partial class PayActorOrTeamWin
{
    /// <summary>Whose contract is over stays to talk about the future.</summary>
    public void OnPay()
    {
        if (!Owed.Ask()) return;
        Owed.Pay();
        Stage.Widgets.PlaySound("coin");
        if (actor.Exists()) actor.data.OnPay();
        team?.OnPayInHome();
        if (actor.Exists() && actor.data.IsOverPeriod()) FlashData(actor);
        else OnExit();
    }

    public void OnRefuse()
    {
        var isAccepted = Chance.Value > .5f;
        if (actor.Exists()) Refuse(actor, isAccepted);
        else if (team != null) Refuse(team, isAccepted);
        OnExit();
    }

    void Refuse(ActorBase person, bool isAccepted)
    {
        var data = person.data;
        data.hasShowSalaryTip = false; // asks again tomorrow
        if (isAccepted)
        {
            data.curPeriod -= (int)TimeSystem.Instance.oneDayTime;
            Notices.ShowLine(data.actorName + Text("心情很糟，但是同意了。"));
            person.ChengeTire(-20);
            return;
        }
        data.curPeriod = 0;
        Notices.ShowLine(data.actorName + Text("拒绝了，管理员很愤怒！"));
        person.ShowAngreyAsUnpayWages(0);
    }

    /// <summary>Workers who aren't paid know somebody who will ask for them.</summary>
    void Refuse(ProjectTeamData crew, bool isAccepted)
    {
        if (!isAccepted)
        {
            var worker = new ActorData
            {
                ID = Committee.WorkerOf(crew.type),
                teamType = crew.type,
                teamDateStamp = crew.dateStamp,
            };
            Committee.Here?.OnAcceptDemandPay(crew.curExpense, worker);
        }
        Notices.ShowLine(Text(crew.teamName) + Text(isAccepted ? "基于你得信誉，认可了延期支付。" : "拒绝了，你赖账得信息将会在世界中流传！"));
    }

    public void OnContinueHire()
    {
        if (actor.Exists())
        {
            var data = actor.data;
            data.OnPay();
            data.curPeriod = 0;
            data.defWeekSalary = OfferedWage(data);
            data.periodOfValidity = periodOfValidity;
        }
        OnExit();
    }

    public void OnRefuseHire()
    {
        if (actor.Exists())
        {
            Notices.ShowLine(actor.data.actorName + Text("失落地离开了！"));
            (actor as Administrator)?.Quit();
        }
        OnExit();
    }
}
