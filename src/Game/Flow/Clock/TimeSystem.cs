namespace Lamplight.Game.Flow;

/// <summary>
/// The game's clock. It moves on every few seconds while the player is at home and nobody attacks, and tells everybody
/// of new days, weeks and months. What is owed and what is saved have files of their own.
/// </summary>
public sealed partial class TimeSystem : Manager<TimeSystem>
{
    public bool needSave;
    public int curWeek; // of the last day change
    public float oneDayTime = 600; // seconds, as everybody else counts them; the settings change it
    public float deltalDayV = 0.01f; // days in a step
    public float interval = 6; // seconds between steps

    /// <summary>Days since the start; the first half of each is light.</summary>
    public float curDay;

    public int protectionWeek; // in which the gangs keep away
    public int manualClick; // helping hands left for today
    public int zombieBattleDay; // of the next raid

    public bool inFlash; // the week wants to be settled
    public float refTime; // of the last step
    bool isWeekAnnounced; // its end, to the player
    public bool curDayStateIsNight; // as announced
    public bool isCountDown; // the game ends on its last day
    public int lastDay; // known as soon as the game counts down
    public int preDay, preWeek, premouth; // the last ones that were greeted

    public int WeekIndex => (int)(curDay / 7);
    public int MonIndex => (int)(curDay / 28);

    public float GetDayRate() => curDay - (int)curDay;

    public bool IsNight() => GetDayRate() is >= 0.5f or < 0;

    /// <summary>From 0 by day to 1 at night; lamps follow it.</summary>
    public float Darkness
    {
        get
        {
            const float duskLasts = 0.05f; // of a day
            var hour = GetDayRate();
            return Math.Clamp((hour < 0.5f ? hour - 0.5f + duskLasts : 1 - hour) / duskLasts, 0, 1);
        }
    }

    /// <summary>The day; while the game counts down, the days that are left.</summary>
    public int GetLastDay() => isCountDown ? lastDay - (int)curDay : (int)curDay;

    /// <summary>From now on there are only so many days left as the settings say.</summary>
    public void SetCountDown()
    {
        lastDay = (int)curDay + GameInfo.Instance.settingData.DieLine;
        isCountDown = needSave = true;
    }

    protected override void Start()
    {
        refTime = Now;
        deltalDayV = interval / oneDayTime;
        LoadData();
    }

    protected override void Update()
    {
        if (Now - refTime <= interval) return;
        refTime = Now;
        if (GameInfo.InstanceOrNull is not { InHome: true } || HomeBattle.InstanceOrNull is { IsFought: true } || IsBeforeTheStart) return;
        curDay += deltalDayV;
        ShowDayOrNight();
        ChengeDay();
        needSave = true;
        if (inFlash && MainUIPanel.InstanceOrNull is { IsOpen: true } && (!DialogPanel.SomebodyTalks || NobodyListens)) SettleWeek();
    }

    /// <summary>
    /// Nobody is cut short by the end of a week. But whoever has left a talk open for half a day is away, and the bunker waits for
    /// him behind the window of the week, instead of going on without air and wages.
    /// </summary>
    bool NobodyListens => curDay % 7 > .5f;

    /// <summary>Nobody loses a day to the story: time begins when the player can do something.</summary>
    static bool IsBeforeTheStart => HomeFieldManager.IsLanding
        || DialogPanel.SomebodyTalks && GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.firstScrapFactoy) == false;

    /// <summary>One step of the clock warns, the next one opens the end of the week.</summary>
    void SettleWeek()
    {
        if (curDay <= 5) return;
        if (isWeekAnnounced)
        {
            SettlementManager.Instance.FlashData(true);
            inFlash = false;
            return;
        }
        isWeekAnnounced = true;
        Notices.ShowTip(Text("即将进行周结算，请准备好资金！"));
        Deeds.Tell(Deed.EndedWeek);
    }

    void ShowDayOrNight()
    {
        if (Now <= 10 || IsNight() == curDayStateIsNight) return;
        curDayStateIsNight = IsNight();
        if (MoveMask.InstanceOrNull?.inShow != true)
        {
            MyTool.SetAudio(curDayStateIsNight ? "nightFalls" : "morning");
            Run(Announce(curDayStateIsNight ? "夜幕降临！" : "天亮了！"));
        }
        if (curDayStateIsNight && GameInfo.Instance is { ResearchLevel: > 3 } game && curDay >= game.activeTroubleDay) NightWalkers.Instance.CreateNightZombieEvent();
    }

    IEnumerable<Wait> Announce(string key)
    {
        yield return Seconds(3);
        Tell(OwnWords.InTurn(key, (int)curDay));
    }

    /// <summary>What the feed says of it: that a day is kept, that it is morning, and who is out there at night.</summary>
    public const string Hour = nameof(Hour);

    /// <summary>Nobody has asked for it, so it stands in the feed rather than across the middle; and nobody looks it up among the news.</summary>
    void Tell(string text)
    {
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(text, false, 12) { about = Hour });
        Notices.ShowLine(text);
    }
}
