namespace Lamplight.Game.Battle;

/// <summary>
/// The Lucky Lamp, which stands in the middle of every fight outside. After each round it is open for one pull: a lucky coin, the
/// lever, three drums. Two alike strike once, three alike three times, and after five misses it loses its temper and turns for
/// nothing. Lever, buttons, lamps and drums have classes of their own.
/// </summary>
public sealed class Slot : Script
{
    public const int Faces = 7;
    const int Triple = 3, MissesToRage = 5, FreePulls = 3;
    const float LeastSpin = .5f, LongestSpin = 5, BetweenStrikes = .5f, ShowLasts = 1.1f;
    static readonly float[] Stops = [.1f, .4f, .75f]; // the third one keeps everybody waiting

    public List<SlotSkillCycle> cycleList = [];
    public SpinBut spinBut = null!;
    public SetMulLuckBut onLuckBut = null!, threeLuckBut = null!;
    public AddLuckCoinBut tray = null!;
    public SlotLights slotLights = null!;
    public LuckCoinNumG luckCoinNum = null!;
    public SceneObject rageG = null!;
    public Text3D lockLabel = null!, pushSign = null!;

    const string StakeKey = "slotStake", MissesKey = "slotMisses";

    public bool isLock = true;
    public List<SlotSkillData> allSkillList = [];

    /// <summary>Coins for a pull, and results out of it. Whoever has chosen three stakes three in the next fight, too.</summary>
    public int mulLuckCoinNum
    {
        get => SlotManagerPanel.IsUnlocForSlotAttr(SlotAttr.threeClick) && Stage.Current.Store.Int(StakeKey) == Triple ? Triple : 1;
        private set => Stage.Current.Store.Set(StakeKey, value);
    }

    /// <summary>Misses since it last lost its temper. Between two fights it forgets none of them.</summary>
    public int nothingNum
    {
        get => Stage.Current.Store.Int(MissesKey);
        set => Stage.Current.Store.Set(MissesKey, value);
    }

    /// <summary>So long it waits for somebody to pull. Whoever reads the drums hears when it gets tired of that.</summary>
    const float Patience = 16, Counts = 5;

    const float PullsAfter = 1.2f; // by itself

    float openSince;
    int counted; // the second that was called last

    /// <summary>Seconds until the round goes on without a pull; whoever has no coin for one doesn't have to wait.</summary>
    public float LastCall => openSince + (Game.curLuckyCoin > 0 ? Patience : Counts) - Now;

    static GameInfo Game => GameInfo.Instance;
    static BattleFieldManager Field => BattleFieldManager.Instance;
    static BattlePanel Display => BattlePanel.Instance;

    /// <summary>A pull has been paid for and isn't over.</summary>
    public bool IsAtWork { get; private set; }

    protected override void Start()
    {
        pushSign.text = Text("slot_pull");
        SetMulLuckCoin(mulLuckCoinNum);
        BeginWave();
        ShowRage();
        luckCoinNum.SetAtOnce(Game.curLuckyCoin);
    }

    /// <summary>What the drums bear, in their order; only the first seven find room.</summary>
    public void FlashData(List<SlotSkillData> skills)
    {
        allSkillList = skills;
        foreach (var drum in cycleList) drum.FlashData(skills);
    }

    public void BeginWave() => InBattleInterval(false);

    /// <summary>Opens the machine for a pull, or closes it.</summary>
    public void InBattleInterval(bool isOpen)
    {
        (isLock, openSince, counted) = (!isOpen, Now, 0);
        ShowTitle(isOpen);
        slotLights.Show(isOpen ? SlotLights.Moods.Open : SlotLights.Moods.Closed);
        if (isOpen) MyTool.SetAudio("slotActive");
        pushSign.Object.Active = false;
    }

    void ShowTitle(bool isOpen) =>
        (lockLabel.text, lockLabel.colour) = isOpen ? (Text("Active"), Tones.Good) : (Text("slot_title"), Colour.Parse("FFE9A8"));

    /// <summary>Whoever waits is shown what to pull.</summary>
    protected override void Update()
    {
        pushSign.Object.Active = !isLock && !IsAtWork && Now - openSince > 1;
        pushSign.Object.Scale = new Vector3(1 + .12f * MathF.Sin(7 * Now));
        if (isLock || IsAtWork) return;
        CountDown((int)MathF.Ceiling(LastCall));
        if (Now - openSince > PullsAfter && Game.curLuckyCoin > 0 && SlotManagerPanel.PullsItself) PullByItself();
    }

    /// <summary>The last coins go in one at a time.</summary>
    void PullByItself()
    {
        spinBut.PressAuto();
        Stake(Game.curLuckyCoin < mulLuckCoinNum ? 1 : mulLuckCoinNum);
    }

    void CountDown(int left)
    {
        if (left is < 1 or > (int)Counts || left == counted) return;
        (counted, lockLabel.text, lockLabel.colour) = (left, left.ToString(), Tones.Amber);
        MyTool.SetAudio(Audio.tick);
    }

    /// <summary>Three coins, three pulls in one: the barracks have to be good enough for that.</summary>
    public void SetMulLuckCoin(int mul)
    {
        if (mul == Triple && !SlotManagerPanel.IsUnlocForSlotAttr(SlotAttr.threeClick))
        {
            Notices.ShowLine("老虎机三连触发还未解锁");
            return;
        }
        mulLuckCoinNum = mul;
        onLuckBut.SetActive(mul);
        threeLuckBut.SetActive(mul);
    }

    /// <summary>The lever goes down.</summary>
    public void OnSlotActive() => Stake(mulLuckCoinNum);

    void Stake(int coins)
    {
        if (isLock || IsAtWork || allSkillList.Count < Faces) return;
        if (Game.curLuckyCoin < coins)
        {
            Notices.ShowLine(Notices.lackLuckCoin);
            tray.Press(); // where more of them can be had
            return;
        }
        Game.AddOrSubLuckCoin(-coins);
        luckCoinNum.SetNum(Game.curLuckyCoin);
        IsAtWork = Display.slotInWorking = true;
        ShowTitle(false);
        Run(Pull(coins));
    }

    /// <summary>The player goes on without a pull.</summary>
    public void SkillpCurStep()
    {
        if (!isLock && !IsAtWork) Field.SlotIsOver(true);
    }

    IEnumerable<Wait> Pull(int paid)
    {
        for (var i = 0; i < paid; i++)
        {
            if (i > 0) spinBut.PressAuto();
            yield return ToEnd(Spin(whilePressed: i == 0));
            yield return ToEnd(Judge(isFree: false));
        }
        if (nothingNum >= MissesToRage)
            yield return ToEnd(Rage());
        (isLock, IsAtWork, Display.slotInWorking) = (true, false, false);
        Field.SlotIsOver(true);
    }

    /// <summary>The drums turn as long as the lever is held, and then stop from left to right.</summary>
    IEnumerable<Wait> Spin(bool whilePressed)
    {
        slotLights.Show(SlotLights.Moods.Spinning);
        foreach (var drum in cycleList) drum.Begin();
        var hum = MyTool.SetAudio("slotWorking");
        var began = Now;
        yield return Seconds(LeastSpin);
        while (whilePressed && spinBut.isPress && Now - began < LongestSpin) yield return NextFrame;
        if (hum.Exists()) hum.Destroy();
        var released = Now;
        for (var i = 0; i < cycleList.Count; i++)
        {
            yield return Seconds(MathF.Max(0, released + Stops[i] - Now));
            cycleList[i].Stop(Chance.Range(0, Faces - 1));
            MyTool.SetAudio($"slotStop{i + 1}");
        }
        yield return Seconds(SlotSkillCycle.StopsIn);
    }

    IEnumerable<Wait> Judge(bool isFree)
    {
        var (face, times) = Result(cycleList.Select(drum => drum.GetCurSkill()).ToArray());
        if (face == null)
        {
            yield return ToEnd(Miss(isFree));
            yield break;
        }
        slotLights.Show(SlotLights.Moods.Winning);
        foreach (var drum in cycleList) drum.ShowSlotCleaning(face.ID);
        if (times == Triple) Display.OnBroken("三联！！！");
        MyTool.SetVFX(null, "slotwin", Position);
        for (var i = 0; i < times; i++)
        {
            Object.ShakePlace(.4f, new Vector3(.02f, .06f * times, 0));
            Field.SkillAction(face);
            yield return Seconds(BetweenStrikes);
        }
        yield return Seconds(ShowLasts);
    }

    /// <summary>What three faces are worth: the face that won, as good as those that show it, and how often it strikes.</summary>
    public static (SlotSkillData? Face, int Times) Result(SlotSkillData[] shown)
    {
        if (shown.Where(face => face.ID >= 0).GroupBy(face => face.ID).FirstOrDefault(alike => alike.Count() > 1) is not { } alike) return (null, 0);
        var face = new SlotSkillData(alike.First()) { level = alike.Sum(one => one.level) / alike.Count() };
        return (face, alike.Count() == Triple ? Triple : 1);
    }

    /// <summary>Nothing. Some take it badly, others enjoy it; while the machine rages, it throws coins instead.</summary>
    IEnumerable<Wait> Miss(bool isFree)
    {
        if (isFree)
        {
            Field.CreateCoinFall(Chance.Range(10, 29), true);
            yield return Seconds(ShowLasts);
            yield break;
        }
        nothingNum++;
        ShowRage();
        MyTool.SetAudio("slotFailed");
        if (Chance.Roll(.5f))
            foreach (var hero in Field.heroList) hero.Say("可恶！！！");
        else
        {
            foreach (var enemy in Field.Enemies) enemy.Say("呵呵");
            MyTool.SetAudio("enemyLaugh");
        }
        yield return Seconds(.7f);
    }

    /// <summary>It has had enough of missing.</summary>
    IEnumerable<Wait> Rage()
    {
        Display.OnBroken("怒！！！");
        Object.ShakePlace(.8f, new Vector3(.1f, .1f, 0));
        nothingNum = 0;
        for (var i = 0; i < FreePulls && Field.LastMonNum() > 0; i++)
        {
            spinBut.PressAuto();
            yield return ToEnd(Spin(whilePressed: false));
            yield return ToEnd(Judge(isFree: true));
        }
        ShowRage();
    }

    void ShowRage()
    {
        rageG.Active = nothingNum > 0;
        rageG.ScaleTo(new Vector3(MathF.Min(1, nothingNum / (float)MissesToRage), 1, 1), .3f);
    }
}
