namespace Lamplight.Game.Battle;

/// <summary>
/// What the player sees of a fight outside: who fights, how they are, what has been found, and a big word when the machine hits.
/// A blow at one hero is felt by all.
/// </summary>
public sealed class BattlePanel : PanelBase<BattlePanel>
{
    const int Faces = 3;

    public Grid heroIconList = null!, monIconList = null!, skillTopUnitList = null!;
    public Bar heroHP = null!, monHP = null!;
    public SceneObject reserve = null!; // how many wait
    public Label reserveNum = null!;
    public Label heroHPV = null!, monHPV = null!, waveNum = null!, brokenLine = null!;
    public Button norSpeedBut = null!, mulSpeedBut = null!, bagBut = null!;
    public BattleCleaningWin battleCleaningWin = null!;
    public BagShowWin bagShowWin = null!;

    public Slot? slot;
    public bool slotInWorking; // the machine turns; until it stops, everybody stands

    bool isHurried; // the player's choice, for this fight
    float getMatReftime;
    Tween? bagTween, growing, fading;

    static BattleFieldManager Field => BattleFieldManager.Instance;

    protected override bool KeepsPace => true;

    protected override void Start()
    {
        bagBut.Click = bagShowWin.FlashData;
        view.Get<Widget>()!.Back = () => { if (bagBut.Active) bagShowWin.FlashData(); };
        (norSpeedBut.Click, mulSpeedBut.Click) = (() => isHurried = false, () => isHurried = true);
        brokenLine.Active = false;
    }

    protected override void Update()
    {
        if (!IsOpen) return;
        // Windows set a pace of their own when they open and close; in a fight this one holds.
        Clock.Scale = bagShowWin.view.Active || WarringPanel.InstanceOrNull is { IsOpen: true } ? .01f : isHurried ? 2 : 1;
        (norSpeedBut.selected, mulSpeedBut.selected) = (!isHurried, isHurried);
    }

    public void Open(Slot machine)
    {
        (slot, slotInWorking, isHurried) = (machine, false, false);
        (brokenLine.Active, bagShowWin.view.Active, battleCleaningWin.view.Active, bagBut.Active) = (false, false, false, true);
        FlashData();
        FlashSkillTop();
        FlashAll();
    }

    /// <summary>The faces that were chosen for this fight.</summary>
    public void SetSlot(List<SlotSkillData> faces) => slot?.FlashData(faces);

    /// <summary>Whoever has had enough opens the bag, where one can also run.</summary>
    public override void CloseWithAll() { }

    public override void OnExit()
    {
        base.OnExit();
        Clock.Scale = 1; // a hurried fight ends here
        slot = null;
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    public void FlashAll()
    {
        heroIconList.Fill(Field.playedDataList.AsEnumerable().Reverse(), (FaceUnit face, ActorData hero) => face.Show(hero.ID));
        monIconList.Fill(Field.monList.Take(Faces), (FaceUnit face, Monster monster) => face.Show(monster.data.ID));
        (reserve.Active, reserveNum.text) = (Field.reserveList.Count > 0, string.Format(Text("reserve_waits"), Field.reserveList.Count));
        FlashHero();
        FlashMon();
    }

    public void FlashHero() => Show(heroHP, heroHPV, Field.playedDataList);

    public void FlashMon()
    {
        monHP.Parent!.Active = Field.monList.Count > 0;
        Show(monHP, monHPV, Field.monList.Select(monster => monster.data));
    }

    static void Show(Bar bar, Label figure, IEnumerable<ActorData> fighters)
    {
        var (left, whole) = (0f, 0);
        foreach (var fighter in fighters) (left, whole) = (left + MathF.Max(0, fighter.curHp), whole + fighter.GetDefHP());
        (bar.value, figure.text) = (whole > 0 ? left / whole : 0, $"{left:#,0}/{whole:#,0}");
    }

    public void FlashWave(int wave, int waves) => waveNum.text = $"{wave + 1}/{waves}{Text("波")}";

    public void FlashSkillTop() =>
        skillTopUnitList.Fill(Field.slotTopSkillDic, (SlotSkillTopUnit cell, KeyValuePair<int, int> skill) => cell.FlashData(skill.Key, skill.Value));

    /// <summary>Whoever is hit, everybody on that side bears a part of it.</summary>
    public void OnHurt(float hurtV, bool isHero)
    {
        if (isHero)
        {
            var standing = Field.Standing.ToList();
            foreach (var hero in standing) hero.HP -= hurtV / standing.Count;
            FlashHero();
            return;
        }
        var enemies = Field.Enemies.ToList();
        foreach (var monster in enemies) monster.OnHurt(hurtV / enemies.Count);
        FlashMon();
    }

    /// <summary>Something flies into the bag, which jumps a little.</summary>
    public void CollectItem(int id, int num)
    {
        if (Stage.Resources.Make("Battle/FoundThing", view)?.Get<FoundThing>() is { } found) found.FlyTo(bagBut, id, num);
        if (Now - getMatReftime <= .2f) return;
        getMatReftime = Now;
        bagTween?.Finish();
        bagTween = bagBut.Object.ShakeScale(.3f, .3f);
    }

    /// <summary>Big words across the field.</summary>
    public void OnBroken(string key)
    {
        growing?.Finish();
        fading?.Finish();
        (brokenLine.text, brokenLine.alpha, brokenLine.Active, brokenLine.Object.Scale) = (Text(key), 1, true, new Vector3(.4f));
        growing = brokenLine.Object.ScaleTo(1, .25f).Ease(Ease.OutBack);
        fading = brokenLine.FadeTo(0, .5f).After(1.4f);
    }

    public void ShowCleaning(bool won)
    {
        (bagShowWin.view.Active, bagBut.Active) = (false, false); // nobody runs from a fight that is over
        slot?.Object.Active = false;
        battleCleaningWin.FlashDataByExplore(won);
    }
}
