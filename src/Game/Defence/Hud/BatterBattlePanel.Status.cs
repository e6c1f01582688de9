namespace Lamplight.Game.Defence;

// How the fight stands: the turret, who is at its wall, the waves, the loot, and what runs out.
public sealed partial class BatterBattlePanel
{
    const float Little = .1f; // of a gun's ammunition
    const int ShortageFrom = 5; // days; before that there is nobody to buy from
    const float AtTheWall = 4;
    const int LootLines = 8; // down to where the attackers are

    static readonly Colour Whole = Colour.Parse("A8E05A"), Struck = Colour.Parse("FFE14A");

    public TurretCard turretCard = null!;
    public Bar monHpSlider = null!;
    public Sprite comers = null!; // who they are
    public Label waveNumLabel = null!, killMonNum = null!, monHpV = null!;
    public Button lackPowerBut = null!, lackBulletBut = null!;
    public Widget atWall = null!; // whoever strikes the turret most
    public Sprite atWallFace = null!;
    public Label atWallNum = null!;
    public Grid waves = null!, outputG = null!, teams = null!, barriers = null!;
    public LackPowerInBattleWin lackPowerWin = null!;
    public LackBulletWin lackBulletWin = null!;
    public MonInfoWin monInfoWin = null!;

    /// <summary>Of the present wave: hit points when it began and those still to shoot away, and how many are alive.</summary>
    public float oriTotalMonHp = 1000, lastTotalMonHP;
    public int killNum;

    public SceneObject marks = null!; // what hangs over the field

    readonly HashSet<Monster> badges = []; // leaders that wear one
    Every second = new(1);
    float lastHp;
    Tween? struck;

    void PrepareStatus()
    {
        lackPowerBut.Click = lackPowerWin.FlashData;
        lackBulletBut.Click = lackBulletWin.FlashData;
        Battle.Sighted += monInfoWin.ShowMonInfo;
    }

    void InitTopUI()
    {
        waveNumLabel.text = Text("准备战斗");
        lastHp = Turret?.data.hp ?? 0;
        badges.Clear();
        ShowWaves();
        second.MakeDue();
    }

    /// <summary>Once a second; the turret's own bar at once.</summary>
    void FlashHomeBattleInfo()
    {
        FlashBatteryHP();
        if (!second.Due()) return;
        FlashPower();
        var lacked = LackedBullets();
        lackBulletBut.Active = TimeSystem.Instance.curDay > ShortageFrom && lacked.Count > 0;
        if (lacked.Count > 0) lackBulletBut.icon = lacked[0].ToString();
        turretCard.FlashCrews();
        FlashMonRes();
        FlashFriends();
        ShowWhoStrikes();
        MarkLeaders();
    }

    void FlashPower()
    {
        turretCard.FlashPower();
        lackPowerBut.Active = (Game.powerStation?.GetCurCapcity() ?? 0) <= 0;
        Blink(lackPowerBut);
        Blink(lackBulletBut);
    }

    static void Blink(Widget sign)
    {
        if (!sign.Active) return;
        sign.alpha = .5f;
        sign.FadeTo(1, .4f).RealTime();
    }

    /// <summary>Ammunition of chosen guns of which hardly anything is left.</summary>
    public static List<int> LackedBullets() =>
        [.. from gun in ChosenGuns() where !gun.IsDown && Ammunition.FillOf(gun) <= Little select gun.bulletId];

    internal static IEnumerable<WeaponData> ChosenGuns() =>
        from kind in repairBattleList.Take(GunRack.ChosenKinds)
        where kind >= 0
        let gun = Turret?.data.weaponDataDic.GetValueOrDefault(kind)
        where gun is { isActive: true }
        select gun;

    public void FlashBatteryHP()
    {
        if (Turret?.data is not { } turret) return;
        turretCard.FlashBatteryHP();
        if (turret.hp < lastHp && struck is not { IsRunning: true }) FlashBatterHpOnAttacked();
        lastHp = turret.hp;
    }

    /// <summary>Whoever looks at the field sees from the corner of the eye that somebody strikes the turret.</summary>
    void FlashBatterHpOnAttacked()
    {
        turretCard.batteryHpSlider.Object.ShakeScale(.2f, .1f).RealTime();
        struck = this.Count(0, 1, .5f, part => turretCard.batteryHpSlider.colour = Colour.Mix(Struck, Whole, part)).RealTime();
    }

    /// <summary>The kind of which most stand at the wall, and how many are there in all.</summary>
    void ShowWhoStrikes()
    {
        var there = Battle.Alive.Where(monster => monster.Position.X < AtTheWall).ToList();
        atWall.Active = there.Count > 0;
        if (there.Count == 0) return;
        atWallFace.sprite = there.GroupBy(monster => monster.ID).MaxBy(kind => kind.Count())!.Key.ToString();
        atWallNum.text = string.Format(Text("battle_at_wall"), there.Count);
    }

    void MarkLeaders()
    {
        foreach (var monster in Battle.Alive)
            if (monster is { isLeader: true, crewList.Count: > 0 } && badges.Add(monster))
                Stage.Resources.Make("Combat/Marks/MonLeaderMood", marks)?.Get<MonLeaderMood>()?.FlashData(monster);
    }

    /// <summary>What was picked up so far, as much as there is room for.</summary>
    public void FlashMonRes() =>
        outputG.Fill(HomeFieldManager.Instance.homeBattleOuputDic.Take(LootLines),
            (ObjUnit cell, KeyValuePair<int, int> loot) => cell.FlashData(loot.Key, loot.Value));

    // The waves

    void ShowWaves() => waves.Fill(Enumerable.Range(0, Battle.maxWave),
        (WaveSign sign, int wave) => sign.Show(wave, Math.Max(Battle.curWave, 0), WaveMakeup.LeaderOf(Battle.monDicListList[wave])));

    /// <summary>A wave begins: this is how much there is of it.</summary>
    public void FlashTotalMon(int wave)
    {
        var groups = Battle.monDicListList.ElementAtOrDefault(wave) ?? [];
        var kinds = groups.SelectMany(group => group).Where(kind => Game.monsterDefData.ContainsKey(kind.Key)).ToList();
        lastTotalMonHP = oriTotalMonHp = kinds.Sum(kind => (float)kind.Value * Game.monsterDefData[kind.Key].GetDefHP());
        killNum = kinds.Sum(kind => kind.Value);
        comers.sprite = Battle.isOfTheDead || kinds.Count == 0 ? "zombie" : kinds.MaxBy(kind => kind.Value).Key.ToString();
        waveNumLabel.text = $"{Text("波次")}{Text("：")}{wave + 1}/{Battle.maxWave}";
        ShowWaves();
        ShowWhatIsLeft();
    }

    /// <summary>One less.</summary>
    public void FlashKillMon(ActorData monData)
    {
        if (!view.Active) return;
        lastTotalMonHP = MathF.Max(0, lastTotalMonHP - monData.GetDefHP());
        killNum = Math.Max(Battle.Alive.Count(), killNum - 1); // some come late from the wave before, and some are called
        ShowWhatIsLeft();
        Deeds.Tell(Deed.Killed, about: monData.ID);
    }

    void ShowWhatIsLeft()
    {
        killMonNum.text = killNum.ToString();
        (monHpSlider.value, monHpV.text) = (oriTotalMonHp > 0 ? lastTotalMonHP / oriTotalMonHp : 0, $"{lastTotalMonHP:0}/{oriTotalMonHp:0}");
    }

    // Friends

    /// <summary>The squads and barriers that were chosen for this night.</summary>
    public void FlashFriends()
    {
        teams.Fill(Squads.Chosen, (SoldierUnitB card, ProjectTeamData team) => card.FlashData(team));
        barriers.Fill(Barriers.AtHand, (BarrierCard card, int barrier) => card.FlashData(barrier));
    }
}
