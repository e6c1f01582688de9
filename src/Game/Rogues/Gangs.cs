namespace Lamplight.Game.Rogues;

/// <summary>
/// People who live off the bunker's mistakes. Every few minutes they think of something; what that is, each kind decides. They
/// remember how they were treated.
/// </summary>
public abstract class Gangs : Script, IStartsWithGame, ISaved
{
    protected const int MostHate = 100;

    public int index;
    public GangsData data = new();
    public float interval = 420; // seconds from one idea to the next
    public float refTimeForAction;
    public bool inAttackAction; // a raid is being prepared or fought
    public List<ActorBase> crewList = []; // who of them is here just now

    Every second = new(1);

    protected static GameInfo Game => GameInfo.Instance;

    /// <summary>In the first weeks nobody has heard of the bunker.</summary>
    static bool IsKnown => Game is { isInit: true, researchCenter: not null } game && game.ResearchLevel >= game.activeGangsLv;

    /// <summary>What they do when their time has come. False when it has to wait for a better moment.</summary>
    protected abstract bool Act();

    protected override void Update()
    {
        if (!second.Due() || GameInfo.InstanceOrNull == null || !IsKnown) return;
        crewList.RemoveAll(member => !member.Exists());
        if (Now - refTimeForAction > interval) FlashUpdataFun();
    }

    public void FlashUpdataFun() => refTimeForAction = Act() ? Now : Now - interval + 30;

    /// <summary>0 to 100.</summary>
    public virtual void SetHaveV(int v) => data.hateV = Math.Clamp(v, 0, MostHate);

    /// <summary>For once both sides want the same enemy gone. It costs some pride, which they won't forget.</summary>
    public void AgreeHelpAttack()
    {
        SetHaveV(data.hateV + 10);
        TribeSystem.InstanceOrNull?.noMansLand.AgreeHelpAttack();
    }

    /// <summary>The player has driven one of them off.</summary>
    public void OnAcceptDrivedMes() => SetHaveV(data.hateV + 10);

    /// <summary>The player's answer to an envoy.</summary>
    public virtual void OnAcceptAfProtest(bool isAgree) { }

    /// <summary>Somebody whom the player hasn't paid asks them for help.</summary>
    public virtual void OnAcceptDemandPay(int payNum, ActorData actorData) { }

    /// <summary>A few of them come to see what isn't nailed down.</summary>
    public virtual void SendSomeThiefOrRober(bool isFew, bool forceThief) { }

    /// <summary>The player has robbed a merchant who knows them.</summary>
    public virtual void RobBusinessBattle(string actorName) { }

    /// <summary>Their raid is over.</summary>
    public virtual void OnBattleCleaning(bool isWin)
    {
        if (isWin) data.attackNum++;
        else
        {
            data.attackNum = 0;
            SetHaveV(0);
        }
    }

    /// <summary>The raid waits until the player is home and nobody else attacks.</summary>
    protected static IEnumerable<Wait> WaitForPeace()
    {
        do yield return Seconds(1);
        while (HomeBattle.Instance.IsFought || !Game.InHome);
    }

    protected static void ShowEventInfo(string words, bool isWarring, int showTime) =>
        InfoTipManager.Tell(words, isWarring ? infoTipType.warning : infoTipType.info, showTime);

    /// <summary>The last word before they stand at the gate.</summary>
    protected static InfoTipUnit? Warn(string words, int seconds)
    {
        Notices.ShowTip(Text(words));
        return InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData(Text(words), true, seconds) { type = infoTipType.warWarning });
    }

    // ---- Saving

    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void IStartsWithGame.Init()
    {
        data = Json.Read<GangsData>(Stage.Store.Text(Key(ArchiveInfo.Slot))) ?? new GangsData(index);
        refTimeForAction = Now - data.sinceAction;
        OnLoaded();
    }

    protected virtual void OnLoaded() { }
    protected virtual void OnSaving() { }

    string Key(int slot) => $"gangs_{index}_{slot}";

    SaveStep ISaved.SaveStep => SaveStep.Gangs;

    void ISaved.Save(int slot, bool whole)
    {
        data.sinceAction = Now - refTimeForAction;
        OnSaving();
        Stage.Store.Set(Key(slot), Json.Write(data));
    }
}
