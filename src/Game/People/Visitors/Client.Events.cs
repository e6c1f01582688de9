using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Visitors with a wish: they wait before the turret until the player answers.
public partial class Client
{
    const int SlowMerchant = 495;
    const float MerchantWaitsLonger = 180;

    /// <summary>Goes to the turret and waits there for the player's answer.</summary>
    public void GoEventPos() => TransState(goWaitForEvent);

    bool IsApplicant => data.ID is >= 3000 and <= 3999;

    void OnGoEventPos()
    {
        if (GameInfo.Instance.battery is { } turret) SetTarget(turret.GetWaitPos());
    }

    void KeepGoingToGate()
    {
        if (Chance.Roll(0.2f)) OnGoEventPos();
    }

    void ReachEventPos()
    {
        if (GameInfo.Instance.battery is not { } turret) return;
        turret.AddEventCliend(this);
        if (Vector3.Distance(Position with { Y = 0 }, turret.Position with { Y = 0 }) > 20) OnGoEventPos();
        else TransState(waitForEvent);
    }

    void OnWaitForEvent()
    {
        eventWaitRefTime = Now;
        StandStill();
        if (data.ID == SlowMerchant)
        {
            eventWaitRefTime += MerchantWaitsLonger;
            if (GameBeginFlow.InstanceOrNull is { } lessons) lessons.signObjT = Object;
        }
        if (eventData == null) return;
        var who = GUItool.NameOf(data.ID);
        GUItool.SetInfoMessage(who + ":" + OwnWords.Of(eventData), true);
        ShowMood(eventData);
        if (eventData.type == infoType.askForJob && IsApplicant) GameInfo.Instance.FlashGuid(GuidType.askforJoy);
        if (GameInfo.Instance.inHome && !rocketPart.Exists()) MyTool.SetAudio(Audio.dingdong, Object);
    }

    /// <summary>Each second before the turret.</summary>
    void WaitForAnswer()
    {
        if (!moodUnit.Exists() && eventData != null) ShowMood(eventData);
        // Who has given the player a task of the story waits for its end.
        var isOver = Now - eventWaitRefTime > GameInfo.Instance.maxWaitTimeForClient * (IsApplicant ? 2 : 1)
            && !GameInfo.Instance.curPlotsMisActor.Contains(this);
        if (isOver)
        {
            if (eventData != null) tribe?.GetDealFailed(eventData);
            OnResPonseEvent(false);
        }
        else if (HomeBattle.IsOn) OnResPonseEvent(false);
    }

    /// <summary>Applicants have twice the patience of others.</summary>
    public override int GetWaitTimeForEvent() =>
        Math.Max(0, GameInfo.Instance.maxWaitTimeForClient * (IsApplicant ? 2 : 1) - (int)(Now - eventWaitRefTime));

    /// <summary>The player's answer. Without a wish of its own a visitor just goes.</summary>
    public override void OnResPonseEvent(bool isAgree)
    {
        if (!this.Exists()) return;
        if (GameInfo.Instance.battery is { } turret && turret.Exists()) turret.RemoveWaitActor(this);
        var (matter, leaves) = (Matter.Of(eventData), true);
        if (eventData != null && isAgree) leaves = matter.OnAgree(this, eventData);
        else if (eventData != null) matter.OnRefuse(this, eventData);
        if (leaves && this.Exists()) Run(LeaveDelay());
    }
}
