namespace Lamplight.Game.Events;

// What the player answers, and what comes of it.
public sealed partial class DialogPanel
{
    internal const string SkipGuild = "skipGuild"; // the player wants no lessons, in any game
    const int Plot = 8, FieldBattle = 11, PlotMission = 100, AsksForBattle = 1000;
    const int Offer = 1, HandIn = 2;

    /// <summary>Heard after an answer that leads to another line.</summary>
    public List<Action> onYes = [], onNo = [];

    bool agreed; // the visitor hears of it with the last word, and then goes

    bool HasVisitor => curActor.Exists();

    static bool IsBattle(ChatData line) => line.type == FieldBattle || line.mapStep == AsksForBattle;

    /// <summary>Reads on; after the last line the conversation is settled.</summary>
    void OnSkip()
    {
        if (curIndex + 1 < chatList.Count)
        {
            curIndex++;
            ShowChat();
            return;
        }
        if (curChat is not { } line || !Settle(line)) LetGo();
        else Conclude(line);
    }

    void OnYes()
    {
        if (curChat is not { } line || JumpTo(line.yesId, onYes)) return;
        if (HasVisitor && line is { type: PlotMission, misStep: Offer })
        {
            Accept(curActor!, line);
            return;
        }
        if (HasVisitor && line.mapStep == AsksForBattle) BattleFieldManager.InstanceOrNull?.OnChoiceYesOrNo(curActor!, true);
        if (Settle(line)) Conclude(line);
    }

    void OnNo()
    {
        if (curChat is not { } line || JumpTo(line.noId, onNo)) return;
        if (HasVisitor && line is { type: PlotMission, misStep: Offer })
        {
            GameInfo.Instance.curPlotsMisActor.Remove(curActor!);
            curActor!.OnResPonseEvent(false);
        }
        if (HasVisitor && line.mapStep == AsksForBattle) BattleFieldManager.InstanceOrNull?.OnChoiceYesOrNo(curActor!, false);
        LetGo();
    }

    /// <summary>True when the answer belongs to a line that leads on, whether or not there is such a line.</summary>
    bool JumpTo(int index, List<Action> listeners)
    {
        if (index < 1) return false;
        if (index >= chatList.Count) return true;
        curIndex = index;
        ShowChat();
        foreach (var listener in listeners.ToList()) listener();
        return true;
    }

    void OnChoiceOption(int index)
    {
        if (curChat is not { } line) return;
        var isRight = index == line.answer;
        if (isRight && line.rewardNum > 0) SetRewardByPlotNpc(line);
        if (HasVisitor)
        {
            curActor!.OnResPonseEvent(isRight);
            curActor!.Say(isRight ? "好厉害。这都知道！！！" : "走了，好失望！！！");
        }
        if (isRight || settleOnTheWay == null) OnExit();
        else PlayOnly(new ChatData(line.actorData, "走了，好失望！！！"));
    }

    /// <summary>Gives or takes what the line is about and answers the visitor. False, and a warning, if the player can't pay.</summary>
    bool Settle(ChatData line)
    {
        if (line.type == PlotMission)
        {
            if (HasVisitor && line.misStep == HandIn) SetRewardByMisNPC(line, true);
            return true;
        }
        if (line.rewardNum > 0) SetRewardByPlotNpc(line);
        else if (line is { rewardId: 0, rewardNum: < 0 } && !PayFor(line)) return false;
        if (!HasVisitor || line.type != Plot) return true;
        agreed = true;
        // Whatever cuts the talk short: what was paid for is known.
        if (curActor is Client { randomEvent: { } visit }) visit.curFeedBack = true;
        if (line.plotsId == GameInfo.Instance.attackHomePlotsId) RandomSystem.InstanceOrNull?.SendWarWarringByPlots();
        return true;
    }

    bool PayFor(ChatData line)
    {
        if (settleOnTheWay != null)
        {
            if (settleOnTheWay(Ids.coinID, line.rewardNum)) return true;
            Notices.ShowLine(Notices.lackCoin);
            return false;
        }
        var price = Price.Coins(-line.rewardNum);
        if (!price.Ask()) return false;
        price.Pay();
        return true;
    }

    /// <summary>A last word, if there is one, and goodbye.</summary>
    void Conclude(ChatData line)
    {
        if (line.finalContent is { Length: > 0 }) PlayOnly(new ChatData(curActor?.data ?? line.actorData, line.finalContent));
        else LetGo();
    }

    void PlayOnly(ChatData line)
    {
        chatList = [line];
        FlashData();
    }

    /// <summary>
    /// The visitor goes its way, or draws its weapon, and the window closes. Whoever speaks in a lesson has come for something else
    /// and still waits for the answer.
    /// </summary>
    void LetGo()
    {
        if (HasVisitor && agreed) curActor!.OnResPonseEvent(true);
        if (HasVisitor && !isGuildChat) curActor!.TransState(curChat is { } line && IsBattle(line) ? ActionState.fight : ActionState.leave);
        OnExit();
    }

    /// <summary>He stays where he is, and heroes see to it.</summary>
    void Accept(ActorBase giver, ChatData offer)
    {
        var givers = GameInfo.Instance.curPlotsMisActor;
        if (!givers.Contains(giver)) givers.Add(giver);
        giver.ShowMood(Mood.happy);
        OnExit();
        PlotsMis.TakeOn(offer);
    }

    /// <summary>Neither the rest of the opening nor any lesson.</summary>
    public void OnSkipGuild()
    {
        Stage.Store.Set(SkipGuild, 1);
        OnExit();
        if (HomeFieldManager.IsLanding) HomeFieldManager.Instance.SkipDropFromRoket();
    }
}
