namespace Lamplight.Game.Events;

/// <summary>Turns a story into the lines of a conversation and lets the dialogue window play them.</summary>
public sealed class DialogSystem : Manager<DialogSystem>
{
    const int OrdinaryMission = 100;

    /// <summary>Begins what this visitor at the gate has come to tell.</summary>
    public void ShowPlots(ActorBase actor)
    {
        if (actor.eventData?.plots is not { } plots) return;
        var lines = plots.misId > 0 ? MissionOffer(actor, plots) : LinesOf(plots);
        if (lines.Count == 0)
        {
            Stage.Log.Write($"显示剧情对话 失败 {actor.Object.Name}  {Json.Write(plots)}");
            return;
        }
        DialogPanel.Instance.curActor = actor;
        DialogPanel.Instance.FlashData(lines, false);
    }

    /// <summary>Begins a story that nobody came to the gate for. Who tells it is a stranger, unless somebody is named.</summary>
    /// <param name="settleOnTheWay">For a party that hears it outside.</param>
    public void ShowPlots(PlotsData plots, ActorData? speaker = null, Func<int, int, bool>? settleOnTheWay = null)
    {
        speaker ??= new ActorData { ID = plots.actorId, actorName = ActorAttrManager.GetActorName(plots.actorId) };
        var lines = LinesOf(plots);
        foreach (var line in lines) line.actorData = speaker;
        DialogPanel.Instance.settleOnTheWay = settleOnTheWay;
        DialogPanel.Instance.FlashData(lines, false);
    }

    /// <summary>Whoever gave a mission hears that it is done.</summary>
    public void ShowSubmitPlotsMis(ActorBase misActor)
    {
        if (!GameInfo.Instance.curPlotsMisActor.Contains(misActor) || misActor.eventData?.plots is not { } plots) return;
        DialogPanel.Instance.curActor = misActor;
        DialogPanel.Instance.FlashData(Written(misActor, plots, step => step == 2), false);
    }

    static List<ChatData> LinesOf(PlotsData plots) => [.. plots.contentList.Select(text => new ChatData(plots, text))];

    /// <summary>Once the mission runs, its giver only reminds the player of it.</summary>
    static List<ChatData> MissionOffer(ActorBase actor, PlotsData plots)
    {
        var runs = GameInfo.Instance.curPlotsMisActor.Contains(actor);
        return Written(actor, plots, step => runs ? step == 1 : step <= 1);
    }

    static List<ChatData> Written(ActorBase actor, PlotsData plots, Predicate<int> isSaidAt) => [.. GameInfo.Instance.chatDefData.Values
        .Where(line => line.misId == plots.misId && isSaidAt(line.misStep))
        .Select(line => new ChatData(line) { actorData = actor.data, type = OrdinaryMission })];
}
