namespace Lamplight.Game.Defence;

/// <summary>
/// The raid of each week's last night: makes up its waves when the week begins, warns five days ahead whether the ammunition will
/// do, and lets them come after dark.
/// </summary>
public sealed class RaidCalendar : Manager<RaidCalendar>, ISaved
{
    const string FirstWeekKey = "firstRaidWeek_", WavesKey = "raidWaves_", NightKey = "raidNight_";
    const int WarnsBefore = 5, Month = 28;
    const int Fewest = 3, Most = 6; // waves
    const float AfterDark = 30;

    public bool inZombieFloorEnvent; // a raid is being prepared
    public int firstWeek = -1; // in which the first raid came
    public List<List<Dictionary<int, int>>> zombieFloorList = []; // the waves of the coming or the last raid

    string madeUpFor = ""; // the occasion for which they were made up
    Routine? week, night;

    static TimeSystem Calendar => TimeSystem.Instance;
    static int Today => (int)Calendar.curDay;

    /// <summary>How many weeks of raids make them stronger: whoever builds the loud factory late meets the same first raid as everybody.</summary>
    public static int WeeksOfRaids
    {
        get
        {
            const int firstRaid = 2;
            var began = InstanceOrNull?.firstWeek ?? -1;
            return Math.Min(Calendar.WeekIndex, began < 0 ? firstRaid : firstRaid + Calendar.WeekIndex - began);
        }
    }

    static bool IsFirstMonth => Calendar.curDay <= Month;

    /// <summary>It rises in this week.</summary>
    public static bool IsFirstBloodMoon => IsFirstMonth && HomeBattle.IsBloodMoon(7 * Calendar.WeekIndex + 6);

    /// <summary>The week's raid is still to come tonight: nobody sleeps through it because a gang came first.</summary>
    public static bool IsDueTonight => Calendar.zombieBattleDay == Today;

    /// <summary>The coming raid is the first one of this game.</summary>
    public static bool IsFirstRaid => InstanceOrNull is { } calendar && (calendar.firstWeek < 0 || calendar.firstWeek == Calendar.WeekIndex);

    SaveStep ISaved.SaveStep => SaveStep.Bunker;

    void ISaved.Save(int slot, bool whole)
    {
        Stage.Store.Set(FirstWeekKey + slot, firstWeek);
        Stage.Store.Set(WavesKey + slot, Json.Write(zombieFloorList));
        Stage.Store.Set(NightKey + slot, madeUpFor);
    }

    protected override void Start()
    {
        if (Stage.Store.Has(FirstWeekKey + ArchiveInfo.Slot)) firstWeek = Stage.Store.Int(FirstWeekKey + ArchiveInfo.Slot);
        zombieFloorList = Json.Read<List<List<Dictionary<int, int>>>>(Stage.Store.Text(WavesKey + ArchiveInfo.Slot)) ?? [];
        madeUpFor = Stage.Store.Text(NightKey + ArchiveInfo.Slot);
    }

    /// <summary>From now on a raid is on its way; an older one is forgotten.</summary>
    public void Prepare()
    {
        week?.Stop();
        week = Run(WeekZombieFloorEventAction());
    }

    /// <summary>
    /// A lost raid costs a week, not the game: each makes whoever attacks a fifth weaker, and each that is won takes back one of these
    /// steps, or a quarter of many. Who has neither crews nor rounds left would lose the next one just as often, if it came at full
    /// strength; and who has lost for months isn't left alone for as long.
    /// </summary>
    public static float Mercy => MathF.Pow(.8f, GameInfo.Instance.UserData.raidsLost);

    /// <summary>Part of a raid that doesn't find the way, because soldiers have swept the streets this week: at most a third of it.</summary>
    public static float StaysAway => HomeFieldManager.Instance.weekSaveV * .0035f;

    /// <summary>The night is over, also if searchlights had called them early: neither the calendar nor a loaded game sends them again.</summary>
    public void OnRaidOver(bool isWin)
    {
        var player = GameInfo.Instance.UserData;
        player.raidsLost = isWin ? player.raidsLost * 3 / 4 : player.raidsLost + 1;
        if (IsDueTonight)
        {
            Calendar.zombieBattleDay = 0;
            night?.Stop();
        }
        else if (isWin) madeUpFor = Occasion; // those of the week's last night stay as they are
    }

    /// <summary>The coming raid's night, and how many were lost before it.</summary>
    static string Occasion => $"{Calendar.zombieBattleDay} {GameInfo.Instance.UserData.raidsLost}";

    IEnumerable<Wait> WeekZombieFloorEventAction()
    {
        inZombieFloorEnvent = true;
        if (Calendar.zombieBattleDay < Today) (Calendar.zombieBattleDay, Calendar.needSave) = (Calendar.WeekIndex * 7 + 6, true);
        var day = Calendar.zombieBattleDay;
        if (firstWeek < 0) firstWeek = day / 7;
        // After loading, those come for whom the player has prepared. Next week others do, and after a defeat fewer.
        if (madeUpFor != Occasion) (zombieFloorList, madeUpFor) = (MakeUp(), Occasion);
        InfoTipUnit? warning = null;
        var isWarned = false;
        while (Calendar.curDay < day + .5f)
        {
            if (!isWarned && day - Today <= WarnsBefore) (isWarned, warning) = (true, Warn(day));
            if (Today == day && HomeBattle.IsBloodMoon(day)) ExplainBloodMoon();
            if (warning.Exists())
            {
                (warning.data!.infoContent, warning.data.infoDitailContent) = (Verdict(), GetMonInfo());
                warning.FlashData(warning.data);
            }
            yield return Seconds(10);
        }
        if (!isWarned && Calendar.zombieBattleDay == day) warning = Warn(day); // whoever goes on with a game after dark
        if (warning.Exists())
        {
            warning.data!.battleDay = 0;
            warning.FlashData(warning.data);
        }
        yield return Seconds(AfterDark);
        if (Calendar.zombieBattleDay == day) ZombieFloorAction();
        inZombieFloorEnvent = false;
    }

    /// <summary>A fourth wave is as strong as half of the others: in the first month nobody meets it by chance.</summary>
    List<List<Dictionary<int, int>>> MakeUp()
    {
        var waves = IsFirstMonth ? Fewest : Today % Month > 20 ? Most : Chance.Range(Fewest, Fewest + 1);
        return WaveMakeup.CountMonDicIDList(waves, true, WaveMakeup.WildTribe);
    }

    /// <summary>The night of the raid: they come as soon as it is dark, nobody else attacks and the player is at home.</summary>
    public void ZombieFloorAction()
    {
        night?.Stop();
        night = Run(LotsZombieMonAction());
    }

    /// <summary>They stand before the gate, and the player is somewhere else.</summary>
    public bool WaitsForPlayer { get; private set; }

    IEnumerable<Wait> LotsZombieMonAction()
    {
        yield return Seconds(5);
        var isBloodMoon = HomeBattle.IsBloodMoon(Today);
        while (HomeBattle.IsOn || HomeBattle.Instance.IsFought || !Calendar.IsNight()) yield return Seconds(1);
        while (WaitsForPlayer = !GameInfo.Instance.InHome) yield return NextFrame;
        MyTool.SetAudio(Audio.warwarring2, isLoop: true, interval: 3);
        Notices.ShowTip(Text(isBloodMoon ? "有大量夜袭者即将袭击地堡。异常凶险!" : "有多股夜袭者入侵!"));
        HomeBattle.Instance.ZombieFloorAttack(isBloodMoon);
    }

    /// <summary>On the morning of the first one there is still time to stock up.</summary>
    static void ExplainBloodMoon()
    {
        if (GameBeginFlow.InstanceOrNull is not { } lessons || lessons.hasActivedStep(flowStep.bloodMoon) || DialogPanel.SomebodyTalks) return;
        lessons.ActiveStepByOutside(flowStep.bloodMoon);
        var caretaker = new ActorData(Ids.caretakerID);
        DialogPanel.InstanceOrNull?.FlashData(
            [.. from words in (string[])["当血月升起的时候，一定是夜袭者最幸福的时刻。", "每四周就会经历依次血月，一定要有充分的准备。"]
                select new ChatData { content = words, actorId = caretaker.ID, actorData = caretaker }], isGuildChat: false);
    }

    InfoTipUnit? Warn(int day)
    {
        if (HomeBattle.IsBloodMoon(day)) GameInfo.Instance.battery?.armour.RemindOfSteel();
        if (InfoTipManager.InstanceOrNull is not { } feed) return null;
        var notice = feed.InsetTopInfoTip(new InfoTipData(Verdict(), 35, infoTipType.warWarning) { battleDay = day, infoDitailContent = GetMonInfo() });
        notice?.zombieFloorList = [.. zombieFloorList.SelectMany(wave => wave)];
        return notice;
    }

    /// <summary>Whether the rounds will do, as things stand.</summary>
    static string Verdict()
    {
        var ratio = Strength / Firepower(GameInfo.Instance.battery);
        var (colour, verdict) = ratio switch
        {
            < .8f => ("[33FF00]", "弹药储备充分"), > 1.2f => ("[FF0000]", "弹药储备不足"), _ => ("[FFFFFF]", "弹药多多益善"),
        };
        return $"{Text("夜袭者预警")}     {colour}({Text(verdict)})";
    }

    /// <summary>What lies in store for the guns; each round does as much more as the main gun has been improved.</summary>
    static float Firepower(Battery? turret) => turret?.data.weaponDataDic.GetValueOrDefault(GunRack.MainGun) is { baseAttack: > 0 } main
        ? turret.guns.GetTotalAttack() * main.curWeaponNum * main.GetAttack() / main.baseAttack : 0;

    static int HpOf(int id) => GameInfo.Instance.monsterDefData.TryGetValue(id, out var kind) ? kind.GetDefHP() : 0;

    /// <summary>Hit points of a whole raid.</summary>
    public static int GetMonTotalAttack(List<List<Dictionary<int, int>>> waves) =>
        waves.SelectMany(wave => wave).SelectMany(group => group).Sum(kind => Math.Max(0, kind.Value) * HpOf(kind.Key));

    /// <summary>Hit points of the coming raid, without those who stay away.</summary>
    public static float Strength => GetMonTotalAttack(Instance.zombieFloorList) * (1 - StaysAway);

    string GetMonInfo()
    {
        var safety = StaysAway > 0
            ? string.Format(Text("raid_stays_away"), HomeFieldManager.Instance.weekSaveV, (int)(100 * StaysAway))
            : Text("raid_all_come");
        return $"{Text("战斗波次")}{zombieFloorList.Count}  {Text("地堡安全值：")}{safety}\n{Text("预估总战力")}{Text("：")}{Short((int)Strength)}";
    }
}
