namespace Lamplight.Game.Tutorial;

/// <summary>
/// The lessons of the first days. Something in the game triggers a lesson, mostly the reward of a main mission; it plays
/// once and counts as done as soon as it begins. Other files of this class hold the lessons themselves, the finger that
/// points at things, and the scenes that missions play.
/// </summary>
public sealed partial class GameBeginFlow : Manager<GameBeginFlow>
{
    const string DoneKey = "beginFlow", WaitingKey = "beginFlowWaits";

    /// <summary>These stay due until the player has done what they are about.</summary>
    static readonly HashSet<flowStep> DueUntilDone = [flowStep.dropFromRocket, flowStep.activeRC];

    /// <summary>Without these two nobody would ever work here, so they play even for those who skip all lessons.</summary>
    static readonly HashSet<flowStep> NeverSkipped = [flowStep.callFirstCrew, flowStep.firstAdminTip];

    /// <summary>In games from before lessons could wait, those with an occasion were ticked off unheard.</summary>
    const string KnowsWaiting = "waits";

    readonly HashSet<flowStep> waiting = []; // called, and not heard to the end yet

    /// <summary>Done lessons, in the order in which the player came to them.</summary>
    public List<flowStep> hasActivedStepList = [];

    public SceneObject? dorpStoneVfx; // stones that fall when something hits the ground above

    bool SkipsLessons => Stage.Store.Has(DialogPanel.SkipGuild);

    protected override void Awake()
    {
        LoadData();
        Stage.Messages.Listen<SceneObject, bool>(Notices.pointAt, this, ShowFingerForObj);
    }

    protected override void Start() => Run(CatchUp());

    public bool hasActivedStep(flowStep step) => hasActivedStepList.Contains(step);

    /// <summary>Something has happened that a lesson is about: it begins, if it is still due.</summary>
    public void ActiveGuildByFinishMis(flowStep step)
    {
        if (step != flowStep.none && !hasActivedStep(step)) ShowGuild(step);
    }

    /// <summary>The player has done this without a lesson.</summary>
    public void ActiveStepByOutside(flowStep step)
    {
        if (hasActivedStep(step)) return;
        hasActivedStepList.Add(step);
        SaveData();
    }

    /// <summary>Forgets all lessons for a new game.</summary>
    public void ClearData()
    {
        hasActivedStepList.Clear();
        waiting.Clear();
        Stage.Store.Delete(DoneKey);
        Stage.Store.Delete(WaitingKey);
    }

    void ShowGuild(flowStep step)
    {
        if (SkipsLessons && step == flowStep.dropFromRocket)
        {
            HomeFieldManager.Instance.SkipDropFromRoket(); // the game was left between the skip and its end
            return;
        }
        if (Occasions.ContainsKey(step) && !SkipsLessons)
        {
            waiting.Add(step);
            SaveData();
            return;
        }
        if (!SkipsLessons || NeverSkipped.Contains(step)) Run(ShowGuildAction(step));
        if (IsToldAgain(step)) waiting.Add(step);
        if (!DueUntilDone.Contains(step)) ActiveStepByOutside(step);
    }

    /// <summary>
    /// Whoever leaves in the middle of this lesson hears it on the next visit. Those of the first day are taken up by their missions, and
    /// whatever the bunker can't do without is watched over anyway.
    /// </summary>
    bool IsToldAgain(flowStep step) => !SkipsLessons && !Missions.Instance.IsFirstDay && Lessons.ContainsKey(step)
        && !DueUntilDone.Contains(step) && !NeverSkipped.Contains(step) && step != flowStep.firstClientSale;

    /// <summary>A game that was left in the middle of a lesson must not stay without a crew, a manager or customers for ever.</summary>
    IEnumerable<Wait> CatchUp()
    {
        yield return Until(() => GameInfo.InstanceOrNull is { isInit: true } && AdminstorManager.Instance.isInit);
        Run(ShowWhoComes());
        if (hasActivedStep(flowStep.callFirstCrew)) Run(PickUpTheThread());
        if (hasActivedStep(flowStep.firstClientSale) && !SkipsLessons && HasNeverSold) Run(ShowGuildAction(flowStep.firstClientSale));
        if (!SkipsLessons)
            foreach (var step in waiting.Except(Occasions.Keys).ToList()) Run(ShowGuildAction(step));
        while (true)
        {
            if (!isHiring && LacksPeople() is { } call) Run(ShowGuildAction(call));
            yield return Seconds(20);
        }
    }

    /// <summary>A lesson of the first day that was left in its middle isn't told again; the finger comes back and shows what was to be done.</summary>
    IEnumerable<Wait> PickUpTheThread()
    {
        yield return Until(() => Missions.Instance.curMainMisData != null);
        var asked = Missions.Instance.curMainMisData!;
        if (!Missions.Instance.IsFirstDay) yield break;
        yield return Seconds(2);
        yield return Until(() => HasTime || Missions.Instance.curMainMisData != asked);
        if (Missions.Instance.curMainMisData == asked) ShowWay(asked);
    }

    /// <summary>Without a crew nothing is built, without a manager nothing is made; whoever was lost is followed by others.</summary>
    static flowStep? LacksPeople()
    {
        var lessons = Instance;
        return lessons.hasActivedStep(flowStep.callFirstCrew) && Staff.crewDataList.Count == 0 ? flowStep.callFirstCrew
            : lessons.hasActivedStep(flowStep.firstAdminTip) && Staff.adminstorDataList.Count == 0 ? flowStep.firstAdminTip
            : null;
    }

    static bool HasNeverSold => TimeSystem.Instance is { WeekIndex: 0, WeekTakings: 0 };

    void SaveData()
    {
        Stage.Store.Set(DoneKey, string.Concat(hasActivedStepList.Select(step => step + "_")));
        Stage.Store.Set(WaitingKey, string.Concat(waiting.Select(step => step + "_")) + KnowsWaiting);
    }

    void LoadData()
    {
        hasActivedStepList.Clear();
        hasActivedStepList.AddRange(Read(DoneKey));
        waiting.UnionWith(Read(WaitingKey));
        if (!Stage.Store.Text(WaitingKey).Contains(KnowsWaiting)) Unlearn();
        // A bunker with people and without lessons is older than the lessons; nobody falls from the sky there again.
        if (hasActivedStepList.Count == 0 && AdminstorManager.HasSavedCrews)
            hasActivedStepList.AddRange(Enum.GetValues<flowStep>());
    }

    IEnumerable<flowStep> Read(string key)
    {
        foreach (var name in Stage.Store.Text(key).Split('_'))
            if (Enum.TryParse<flowStep>(name, out var step)) yield return step;
    }

    /// <summary>Nobody had ever come whom these lessons could have shown.</summary>
    void Unlearn()
    {
        waiting.UnionWith(hasActivedStepList.Where(Occasions.ContainsKey));
        hasActivedStepList.RemoveAll(Occasions.ContainsKey);
        // Whoever has a kitchen has met its first cook.
        if (hasActivedStep(flowStep.setAdminToWork) || hasActivedStep(flowStep.firstGreenhouse)) hasActivedStepList.Add(flowStep.admin902InitChat);
    }
}
