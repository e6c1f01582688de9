using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Visitors with a wish: they wait before the turret until the player answers.
public partial class Client
{
    const int SlowMerchant = Ids.busnessManID;
    const float MerchantWaitsLonger = 180;

    /// <summary>Goes to the turret and waits there for the player's answer.</summary>
    public void GoEventPos() => TransState(goWaitForEvent);

    bool IsPatient => AsksForWork || data.ID is >= 3000 and <= 3999;

    /// <summary>Most were called for pure water.</summary>
    public bool AsksForWork => eventData?.type == infoType.askForJob;

    /// <summary>The player has taken on what he came for, and he waits here for its end.</summary>
    public bool WaitsForHeroes => GameInfo.Instance.curPlotsMisActor.Contains(this);

    /// <summary>Nobody loses them to the weather, a night raider, a full queue or an impatient finger.</summary>
    public bool StandsFast => AsksForWork || WaitsForHeroes;

    public bool isHeard { get; private set; } // the player has answered, or has had time enough to
    bool hasAnswer; // and packs up: silence or a second word changes nothing any more

    /// <summary>Frightened, pushed aside or killed before the player could say anything: somebody comes in their place.</summary>
    void ComeAgain()
    {
        isHeard = true;
        RandomSystem.Instance.ComeAgain(eventData!);
    }

    void OnGoEventPos()
    {
        if (GameInfo.Instance.battery is { } turret) SetTarget(turret.GetWaitPos());
    }

    void KeepGoingToGate()
    {
        if (Chance.Roll(0.2f)) OnGoEventPos();
        if (eventData?.building?.ID == Ids.campID && Chance.Roll(0.05f) && BubbleLayer.Here.IsQuietAround(Position))
            Say(ActorAttrManager.GetGobuildingChat(Ids.campID));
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
        if (data.ID == SlowMerchant) eventWaitRefTime += MerchantWaitsLonger;
        if (eventData == null) return;
        InfoPanel.InstanceOrNull?.SetInfoMessage(eventData);
        ShowMood(eventData);
        if (AsksForWork && data.ID >= Ids.applicants) Deeds.Tell(Deed.AskedForWork);
        if (GameInfo.Instance.InHome && !rocketPart.Exists()) MyTool.SetAudio(Audio.dingdong, Object);
    }

    /// <summary>Each second before the turret.</summary>
    void WaitForAnswer()
    {
        if (hasAnswer) return;
        if (!moodUnit.Exists() && eventData != null) ShowMood(eventData);
        if (!GameInfo.Instance.InHome) eventWaitRefTime++; // nobody is here who could answer
        if (WaitsForHeroes) return;
        var isOver = Now - eventWaitRefTime > GameInfo.Instance.maxWaitTimeForClient * (IsPatient ? 2 : 1);
        if (HomeBattle.IsOn && (AsksForWork || isBad)) Visitors.Instance.ScareOff(this);
        else if (isOver && !HomeBattle.IsOn && Matter.Of(eventData).OnSilence(this)) GoUnheard();
        else if (isOver || HomeBattle.IsOn) OnResPonseEvent(Matter.Of(eventData).IsContent(this));
    }

    void GoUnheard()
    {
        isHeard = hasAnswer = true;
        if (GameInfo.Instance.battery is { } turret && turret.Exists()) turret.RemoveWaitActor(this);
        SetMaxSpeed(3);
        Run(LeaveDelay());
    }

    /// <summary>Applicants have twice the patience of others; whoever is on the way home has none left.</summary>
    public override int GetWaitTimeForEvent() => actionState is leave or escape ? 0
        : Math.Max(0, GameInfo.Instance.maxWaitTimeForClient * (IsPatient ? 2 : 1) - (int)(Now - eventWaitRefTime));

    /// <summary>The player's answer, or that none has come. Whoever can't be served yet goes on waiting.</summary>
    public override void OnResPonseEvent(bool isAgree)
    {
        if (!this.Exists() || hasAnswer) return;
        var matter = Matter.Of(eventData);
        if (isAgree && eventData != null && matter.Lacks(eventData) is { } lacking)
        {
            Notices.ShowLine(Text(lacking));
            return;
        }
        if (!isAgree || eventData == null || !matter.TakesMore(this, eventData, () => Take(true))) Take(isAgree);
    }

    void Take(bool isAgree)
    {
        if (!this.Exists() || hasAnswer) return;
        if (GameInfo.Instance.battery is { } turret && turret.Exists()) turret.RemoveWaitActor(this);
        if (eventData == null) Run(LeaveDelay());
        else Hear(isAgree, Matter.Of(eventData), eventData);
    }

    void Hear(bool isAgree, Matter matter, EventData wish)
    {
        isHeard = true;
        ClearMood();
        if (wish.story is { } story && !isKnownGuest) StoryBook.Instance.Remember(story, isAgree);
        var leaves = true;
        if (isAgree) leaves = matter.OnAgree(this, wish);
        else
        {
            matter.OnRefuse(this, wish);
            GiveUpEvent(wish);
        }
        if (wish.type == infoType.protest && mGangs.Exists()) mGangs.OnAcceptAfProtest(isAgree);
        if (randomEvent is { } request)
        {
            request.curFeedBack = isAgree;
            RandomSystem.Instance.FlashRandomEvent(wish, request);
        }
        wish.tribe?.GetDealRespond(isAgree, wish);
        hasAnswer = leaves;
        if (leaves && this.Exists() && actionState != leave) Run(LeaveDelay());
    }

    /// <summary>Everybody hears who has left in a temper. The window closes only if it was theirs.</summary>
    void GiveUpEvent(EventData wish)
    {
        if (EventShowPanel.InstanceOrNull is { IsOpen: true } window && window.eventData == wish && wish.type != infoType.askForJob) window.OnExit();
        if (MainUIPanel.InstanceOrNull is { IsOpen: true })
            GUItool.SetInfoMessage(GUItool.NameOf(ActorData.KindOf(data.ID)) + OwnWords.Anew("生气地离开了。"), true);
    }
}
