/*
 * Handles a customer who can't buy. Complain and Ask put it into the state askforAdmin, in which
 * LookForAdministrator tries for a shop again and otherwise walks to the administrator. There
 * SpeakTo either gets it served or starts the routine that strikes and may end in GiveUpOrder.
 * Wandering is the other branch: its rounds add up in randomemMoveNum, which makes later
 * complaints more insistent.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// No place, no goods, nobody who sells: the customer complains, wanders, and gives up.
public partial class Client
{
    const float AtHand = 1.6f; // as near as others let it come
    const int FewRounds = 2, ManyRounds = 5;

    public int randomemMoveNum; // rounds of wandering
    public Administrator? finedAdim; // whom it complains to

    Routine? wandering;
    Tween? adminScaleT;
    float attackRefTime;

    /// <summary>
    /// Without a leader, and half a day after borthTime, FindFactory sends it to complain instead
    /// of wandering when no shop is open.
    /// </summary>
    bool IsFedUp => !leader.Exists() && Now - borthTime > TimeSystem.Instance.oneDayTime / 2;

    void Complain()
    {
        eventWaitRefTime = Now;
        Ask(curBuilding?.Manager);
    }

    /// <summary>
    /// Null is allowed: LookForAdministrator then finds nobody alive and falls back on FindFactory.
    /// </summary>
    void Ask(Administrator? administrator)
    {
        finedAdim = administrator;
        TransState(askforAdmin);
    }

    /// <summary>Each second: a free place in the queue, or a word with whoever is in charge.</summary>
    void LookForAdministrator()
    {
        if (!finedAdim.Lives())
        {
            targetType = -1;
            FindFactory();
            return;
        }
        if (finedAdim.mBuilding is { } room && room.Exists() && room.CanWaitForOrder())
        {
            // If FindFactory gets no shop, it seeks an administrator in this kind of room, so
            // finedAdim may be another one afterwards.
            targetType = room.data.ID;
            FindFactory();
            if (curBuilding.Exists() || !finedAdim.Lives()) return;
        }
        if (inClimb) return;
        WalkOn();
        SetTarget(finedAdim.Position);
        if (Vector3.Distance(finedAdim.Position, Position) <= AtHand) SpeakTo(finedAdim);
    }

    void SpeakTo(Administrator administrator)
    {
        SetTarget(Position);
        Voice(scoldAudio);
        if (Chance.Roll(0.1f)) Say(randomemMoveNum < FewRounds ? "没有位置了么！！！" : "什么时候才能排到我！！！");
        waitRefTime = Now + 3;
        if (!IsServedAtOnce()) Run(OnAttackAdiminAfWaitPosActionE(administrator));
    }

    /// <summary>What it wants is there, and the room sells without being asked.</summary>
    bool IsServedAtOnce()
    {
        if (!StoreCoversOrder || !curBuilding.Exists() || !SellsByItself(curBuilding)) return false;
        curBuilding.ReceiveOrderByManual(this);
        return true;
    }

    IEnumerable<Wait> OnAttackAdiminAfWaitPosActionE(Administrator administrator)
    {
        // With fewer than two rounds, a blow within 3 of the last is dropped: after one at 100,
        // 102 is too early. From two rounds on this pause no longer holds.
        if (Now - attackRefTime <= 3 && randomemMoveNum < FewRounds) yield break;
        attackRefTime = Now;
        if (administrator.Exists()) Face(administrator.Position);
        yield return Seconds(0.5f);
        if (administrator.Exists()) Hit(administrator);
        mAnimator?.Play("attackAdmin");
        if (Chance.Roll(0.5f)) ShowMood(Mood.angry);
        yield return Seconds(1);
        if (administrator is { mAnimator: { } body } && administrator.Exists()) body.Object.Scale = Vector3.One;

        var hasEnough = Chance.Roll(0.8f);
        if (hasEnough) targetType = -1;
        // Reached with the roll failed, this still ends the visit if targetType was -1 already and
        // more than five rounds are done.
        var hasWandered = targetType == -1 && randomemMoveNum > ManyRounds;
        if (!hasEnough && !hasWandered) yield break;
        GiveUp();
    }

    void GiveUp()
    {
        Say("放弃了");
        GiveUpOrder();
    }

    void Hit(Administrator administrator)
    {
        MyTool.SetVFX(Object, VFX.fx_hitAdmin, (Position + administrator.Position) / 2 + 0.8f * Vector3.UnitY, false, 2);
        administrator.OnComplaint();
        if (administrator.mAnimator is not { } body) return;
        // A shake still running is ended and the size restored, so that the new one starts from
        // full scale.
        adminScaleT?.Stop();
        body.Object.Scale = Vector3.One;
        adminScaleT = body.Object.ShakeScale(0.5f, 0.3f);
    }

    /// <summary>Goes away with empty hands and tells everybody.</summary>
    public void GiveUpOrder()
    {
        GameInfo.Instance.AddOrSubPopularity(-1);
        GUItool.SetInfoMessage(GUItool.NameOf(data.ID) + Text("终止了采购并离开了。声望-1"), true);
        if (GameInfo.Instance.InHome) Customers.Instance.haveGivenUp.Tell(this);
        TransState(leave);
    }

    void OnRandomMove()
    {
        // Two routines at once would count the rounds twice.
        wandering?.Stop();
        wandering = Run(RandomeMove());
    }

    IEnumerable<Wait> RandomeMove()
    {
        var (began, patience) = (Now, curBuilding.Exists() ? 8 : 30);
        while (true)
        {
            GoRandomMove();
            yield return Seconds(1);
            if (actionState != randomMove) yield break;
            // Checked one second into each six-second round: a patience of 8 ends at about 13
            // seconds, with two rounds counted.
            if (Now - began > patience)
            {
                // Whoever gives up is already leaving, and FindFactory would overwrite that state.
                if (!GivesUpAfterADay(borthTime)) FindFactory();
                yield break;
            }
            yield return Seconds(5);
            randomemMoveNum++;
        }
    }

    /// <summary>At the end of a stroll: perhaps there is a place now.</summary>
    void LookAgain()
    {
        if (curOrder != null && !GivesUpAfterADay(borthTime)) FindFactory();
    }
}
