namespace Lamplight.Game.Defence;

// From the alarm to the last monster.
public sealed partial class HomeBattle
{
    const float BetweenWaves = 10, FirstLook = 20, Silence = 5;
    const int Drums = -1, Fifes = -2; // the music of a fight, and of one against people

    /// <summary>The picture has turned to the field. Who shows the preparation sets <see cref="enterBattle"/> once the player is ready.</summary>
    public event Action? Opened;
    public event Action? WaveBegan;
    /// <summary>Won (true) or lost; the field has not been cleared yet.</summary>
    public event Action<bool>? Ended;

    Routine? CreateMonAndBattleE, JudgeHomeClearningE;
    (bool IsZombie, int LightShow)? waiting;
    (int Fallen, int Most, float Wall, float At) looked; // how things stood when somebody fell or joined them last

    /// <summary>
    /// Begins a battle with the waves that are ready. Before that the game is saved, so that whatever happens costs no more than
    /// this fight; while the player is away, they wait.
    /// </summary>
    public void SetMonAttackEvent(bool isZombie, int lightShowType)
    {
        if (!GameInfo.Instance.InHome)
        {
            if (waiting == null) Run(AttackOnceHome());
            waiting = (isZombie, lightShowType);
            return;
        }
        waiting = null;
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
        (IsFought, isOfTheDead, battleScore, beganAt) = (true, isZombie, 0, Now);
        felledBy.Clear();
        felledWherePointed = 0;
        HomeFieldManager.Instance.homeBattleOuputDic.Clear();
        Fallen.Forget();
        GameInfo.Instance.battery?.Rise();
        GameInfo.Instance.battery?.InBattleMode = true;
        CreateMonAndBattleE?.Stop();
        CreateMonAndBattleE = Run(CreateMonAndBattleAction(isZombie, lightShowType));
    }

    /// <summary>A fight without horn, waves or morning: whoever tells it says who comes, and when it is over.</summary>
    public void BeginAt(int wave, int of) => (IsFought, isOfTheDead, curWave, maxWave) = (true, true, wave, of);

    IEnumerable<Wait> AttackOnceHome()
    {
        while (!GameInfo.Instance.InHome) yield return NextFrame;
        yield return NextFrame;
        if (waiting is { } attack) SetMonAttackEvent(attack.IsZombie, attack.LightShow);
    }

    IEnumerable<Wait> CreateMonAndBattleAction(bool isZombie, int lightShowType)
    {
        this.lightShowType = lightShowType;
        CleanMonAsOverBattle();
        GameInfo.Instance.battery?.battle.ShowWarring();
        Visitors.Instance.EffectClientByWarWarring();
        (maxWave, enterBattle) = (monDicListList.Count, false);
        battleScore = GetBattleScore(maxWave, lightShowType);
        JudgeHomeClearningE?.Stop();
        JudgeHomeClearningE = Run(JudgeHomeClearning(isZombie));

        WarWarringWin.InstanceOrNull?.CountDown(Neighbour);
        yield return Seconds(3.5f);
        WarringPanel.InstanceOrNull?.FlashMask(true, .7f, .5f);
        yield return Seconds(.6f);
        // Whoever has gone out since the horn is waited for, too.
        while (!GameInfo.Instance.InHome) yield return NextFrame;
        UICameraManager.InstanceOrNull?.HidePanels();
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        CamContrallor.InstanceOrNull?.SetHomeBattleCam(true);
        usedBulletDic.Clear();
        ways.Clear();
        if (Opened == null) enterBattle = true;
        else Opened();
        while (!enterBattle) yield return NextFrame;

        HomeFieldManager.Instance.PlayBgAudioByType(isZombie ? Drums : Fifes);
        if (lightShowType > 0) DrawMore(1 + .3f * lightShowType);
        var pause = Chance.Range(.5f, 1);
        for (var wave = 0; wave < maxWave; wave++)
        {
            curWave = wave;
            GameInfo.Instance.battery?.battle.FlashWave(wave, maxWave);
            WaveBegan?.Invoke();
            var size = Spawn(monDicListList[wave], wave, isZombie);
            looked = default;
            yield return Seconds(pause + BetweenWaves);
            do yield return Seconds(1);
            while (!IsBeaten(wave, size));
            yield return Seconds(1);
        }
        curWave = -1;
        FlashBaseMon();
    }

    void DrawMore(float rate)
    {
        foreach (var group in monDicListList.SelectMany(wave => wave))
            foreach (var id in group.Keys.ToArray()) group[id] += (int)(rate * group[id]);
    }

    const float Patience = 120, WorthIt = .35f; // seconds, and of the turret in that time

    /// <summary>
    /// Silent guns on one side, a few with hammers on the other: that could take all night. Whoever hatches and is gone again
    /// neither falls nor makes them more than they were.
    /// </summary>
    bool GetsNowhere(int alive)
    {
        var (wall, whole) = GameInfo.Instance.battery is { } turret ? (turret.data.hp, turret.data.GetDefHP()) : (0, 1);
        var isMoving = killed > looked.Fallen || alive > looked.Most;
        if (!isMoving && Now - looked.At <= Patience) return false;
        var isSlow = !isMoving && looked.Wall - wall < WorthIt * whole;
        looked = (killed, Math.Max(alive, looked.Most), wall, Now);
        return isSlow;
    }

    /// <summary>
    /// Nobody is left or on the way, or nobody is there any more who could wait for it. The last quarter grows restless.
    /// </summary>
    bool IsBeaten(int wave, int size)
    {
        var alive = LastMonNum();
        if (!InBattle()) return true;
        if (alive == 0) return !arriving.Exists(crowd => crowd.IsRunning);
        if (GetsNowhere(alive))
        {
            Notices.ShowTip(Text("battle_give_up"));
            CleanMons(5);
            return true;
        }
        if (wave == maxWave - 1 || alive >= size / 4) return false;
        foreach (var monster in baseMonsList)
            if (monster.Exists() && monster is { IsAlive: true, motionType: 0 } && Chance.Roll(.2f)) monster.DoRandomMove(3);
        return false;
    }

    /// <summary>Notices when it is over, and how it went.</summary>
    IEnumerable<Wait> JudgeHomeClearning(bool isZombie)
    {
        while (!enterBattle) yield return NextFrame;
        yield return Seconds(FirstLook);
        bool isWin;
        do
        {
            while (InBattle()) yield return NextFrame;
            isWin = GameInfo.Instance.battery is not { data.hp: <= 0 }; // now: crews go on mending what has fallen
            yield return Seconds(Silence);
        }
        while (InBattle());
        CreateMonAndBattleE?.Stop();
        curWave = -1;
        var clock = TimeSystem.Instance;
        Ended?.Invoke(isWin);
        if (isZombie) ShowHomeCleaningByZombieBattle(isWin);
        else ShowHomeCleaning(isWin);
        if (isWin) Deeds.Tell(Deed.HeldGate, about: Neighbour?.ID ?? -1);
        if (isWin && isZombie && IsBloodMoon((int)clock.curDay)) Deeds.Tell(Deed.WonBloodMoon);
        foreach (var way in isWin ? ways.In(maxWave) : []) Deeds.Tell(Deed.FoughtThrough, about: way);
        if (clock.IsNight() && !RaidCalendar.IsDueTonight) clock.curDay = (int)clock.curDay + .9f;
    }

    /// <summary>The last night of every fourth week, after the first such week.</summary>
    public static bool IsBloodMoon(int day) => day > 21 && (day + 1) % 28 == 0;
}
