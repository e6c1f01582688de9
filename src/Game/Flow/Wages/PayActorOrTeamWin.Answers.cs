/*
 * Settles the case that FlashData has put in the window, either a person or a crew. Answers change
 * the debt or the flags behind Payday's queues, then Next reads those queues anew. Only a paid
 * person whose contract is over is shown once more before that.
 */
namespace Lamplight.Game.Flow;

// What the four buttons do. Then the next one in the queue comes in.
public sealed partial class PayActorOrTeamWin
{
    /// <summary>Whose contract is over stays to talk about the future.</summary>
    public void OnPay()
    {
        // With 40 coins against a debt of 100, Part is 40, since it reaches a quarter (25) but not
        // the whole; 60 stays owed.
        if (Part > 0)
        {
            PayPart(Part);
            return;
        }
        if (!Owed.Ask()) return;
        Owed.Pay();
        Stage.Widgets.PlaySound("coin");
        if (team != null)
        {
            TimeSystem.Instance.CloseAccountOf(team);
            team.GetLeader()?.Say(OwnWords.InTurn("wages_thanks", Payday.Waiting.Count));
        }
        if (actor.Exists())
        {
            actor.data.OnPay();
            actor.Say(OwnWords.InTurn("wages_thanks", Payday.Waiting.Count)); // no two of them alike
        }
        if (actor.Exists() && actor.data.IsOverPeriod()) FlashData(actor);
        else Next();
    }

    /// <summary>The rest stays owed, and nobody holds it against the bunker: they ask for it the next time.</summary>
    void PayPart(int coins)
    {
        Price.Coins(coins).Pay();
        Stage.Widgets.PlaySound("coin");
        // Both branches clear the flag that keeps the debtor's case in the queue, or Next would
        // open it again at once.
        if (team != null)
        {
            TimeSystem.Instance.DoAccountByTeam(team, -coins);
            team.asksForPay = false;
        }
        else if (actor.Exists()) (actor.data.weekSalary, actor.data.hasShowSalaryTip) = (actor.data.weekSalary - coins, false);
        (actor.Exists() ? actor : team?.GetLeader())?.Say("wages_part");
        Next();
    }

    void Next()
    {
        // Managers come before crews; creditors who aren't asking are in neither list, so the
        // window closes on them.
        if (Payday.Waiting is [var next, ..]) FlashData(next);
        else if (Payday.WaitingCrews is [var crew, ..]) FlashData(crew);
        else OnExit();
    }

    public void OnRefuse()
    {
        if (actor.Exists()) Refuse(actor);
        else if (team != null) Notices.ShowLine(Payday.PutOff(team));
        Next();
    }

    void Refuse(ActorBase person)
    {
        // weekSalary isn't touched, so the debt stands and Payday.Call can queue them again.
        var data = person.data;
        data.hasShowSalaryTip = false; // asks again tomorrow
        if (Chance.Roll(.5f))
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

    public void OnContinueHire()
    {
        if (actor.Exists())
        {
            var data = actor.data;
            data.OnPay();
            data.curPeriod = 0;
            // Whole coins, rounded down: 505 at +3 percent gives 520.
            data.defWeekSalary = OfferedWage(data);
            data.periodOfValidity = periodOfValidity;
        }
        Next();
    }

    public void OnRefuseHire()
    {
        if (actor.Exists())
        {
            Notices.ShowLine(actor.data.actorName + Text("失落地离开了！"));
            (actor as Administrator)?.Quit();
        }
        Next();
    }
}
