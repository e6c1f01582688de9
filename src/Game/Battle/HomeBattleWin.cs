namespace Lamplight.Game.Battle;

/// <summary>The page of a night that was held: loot, score, what it has cost, and the way home. Nobody has to close it.</summary>
public sealed class HomeBattleWin : Script
{
    const int Cells = 12, ClosesAfter = 30, CheapestDouble = 5;
    const int Faces = 3, Names = 4; // of those who fell
    const int Many = 10; // who fell where the player pointed
    const int Fame = 200; // for gangs that were sent home
    const float Sunrise = .075f; // part of a day

    public Widget view = null!;
    public Label winTip = null!, wavesHeld = null!, coinNum = null!, battleScore = null!, doubleCost = null!, countDown = null!;
    public Label minutes = null!, turret = null!, rounds = null!;
    public Grid objList = null!, fallenFaces = null!;
    public SceneObject fallen = null!, allBack = null!;
    public Label fallenNames = null!;
    public Button doubleBut = null!, backBut = null!;

    SceneObject? morning;

    static GameInfo Game => GameInfo.Instance;
    static HomeBattle Battle => HomeBattle.Instance;
    static Dictionary<int, int> Loot => HomeFieldManager.Instance.homeBattleOuputDic;

    protected override void Start()
    {
        Battle.Won += FlashData;
        backBut.Click = view.Back = OnBackAsWin;
        doubleBut.Click = OnDoblueGet;
        doubleBut.Enabled = () => Price.Water(DoubleGetCost(Loot)).CanPay();
        doubleBut.Why = () => Text(Notices.lackDiamond);
    }

    public void FlashData()
    {
        Fill();
        if (Battle.isRobBattle) Game.AddOrSubPopularity(Fame);
        RankPanel.OnSetRank(false, Battle.battleScore);
        Battle.GetOutput();
        if (TimeSystem.Instance.IsNight() && !RaidCalendar.IsDueTonight) ShowMorning();
        view.Active = true;
        MyTool.SetAudio(Audio.win);
        Run(Closing.After(ClosesAfter, countDown, () => view.Active, OnBackAsWin));
    }

    /// <summary>Out of the dark comes the gate in the first sun, with everybody who is still here.</summary>
    void ShowMorning()
    {
        WarringPanel.InstanceOrNull?.OpenEyes();
        HomeWeatherManager.Instance.shownHour = Sunrise;
        morning = Stage.Resources.Make("Prefabs/Scence/MorningAfter");
        CamContrallor.InstanceOrNull?.ShowTheGate();
    }

    void Fill()
    {
        var (loot, lasted) = (Loot, Battle.Minutes);
        winTip.key = Battle.WordsOfVictory;
        wavesHeld.text = string.Format(Text("battle_held"), Battle.maxWave, Battle.killed)
            + (Battle.isRobBattle ? string.Format(Text("battle_fame"), Fame) : BestGun());
        coinNum.text = Short(loot.GetValueOrDefault(Ids.coinID));
        battleScore.text = "+" + Battle.battleScore;
        minutes.text = lasted < 1.5f ? Text("battle_minute") : string.Format(Text("battle_minutes"), (int)MathF.Round(lasted));
        turret.text = string.Format(Text("battle_turret"),
            Game.battery is { } guns ? (int)Math.Max(0, guns.data.hp * 100 / Math.Max(1, guns.data.GetDefHP())) : 100);
        rounds.text = string.Format(Text("battle_rounds"), Battle.usedBulletDic.Values.Sum());
        objList.Fill(loot.Where(thing => thing.Key != Ids.coinID).Take(Cells),
            (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(thing.Key, thing.Value));
        ShowFallen(Fallen.Tonight);
        doubleBut.Active = loot.Keys.Any(id => id != Ids.coinID);
        doubleCost.text = DoubleGetCost(loot).ToString();
    }

    /// <summary>What the player's eye was worth, or which gun was worth its ammunition, where there were several.</summary>
    static string BestGun()
    {
        if (Battle.felledWherePointed >= Many) return string.Format(Text("battle_pointed"), Battle.felledWherePointed);
        var guns = Battle.felledBy.Where(gun => gun.Key != Monster.BySoldiers).OrderByDescending(gun => gun.Value).ToList();
        return guns.Count < 2 ? "" : string.Format(Text("battle_best_gun"), Text("weapon_" + guns[0].Key), guns[0].Value);
    }

    void ShowFallen(IReadOnlyList<ActorData> soldiers)
    {
        (fallen.Active, allBack.Active) = (soldiers.Count > 0, soldiers.Count == 0);
        fallenFaces.Fill(soldiers.Take(Faces), (FaceUnit face, ActorData soldier) => face.Show(soldier.ID));
        fallenNames.text = string.Format(Text("battle_fallen"),
            string.Join(Text("，"), soldiers.Take(Names).Select(soldier => soldier.actorName)), soldiers.Count);
    }

    /// <summary>Pure water for a second look at the field: by what lay there, in round numbers.</summary>
    static int DoubleGetCost(Dictionary<int, int> loot)
    {
        var worth = loot.Sum(thing => (long)thing.Value * MarketSystem.GetObjCurPrice(thing.Key)) / 5000;
        var step = worth switch { < 50 => 1, < 250 => 10, < 1000 => 50, _ => 100 };
        return (int)Math.Max(worth / step * step, CheapestDouble);
    }

    /// <summary>Everything but the coins is found a second time.</summary>
    public void OnDoblueGet()
    {
        var cost = DoubleGetCost(Loot);
        if (!Price.Water(cost).CanPay()) return;
        Loot.Remove(Ids.coinID);
        Battle.GetOutput();
        Price.Water(cost).Pay();
        AnalyticsCount.InstanceOrNull?.DoubleGetMat(TimeSystem.Instance.WeekIndex, cost);
        OnBackAsWin();
    }

    /// <summary>What was found flies home. Whoever has seen the sun rise doesn't come home into the night.</summary>
    public void OnBackAsWin()
    {
        if (!view.Active) return;
        view.Active = false;
        if (morning != null) TimeSystem.Instance.curDay = (int)TimeSystem.Instance.curDay + 1.01f;
        morning?.Destroy();
        morning = null;
        HomeWeatherManager.Instance.shownHour = null;
        Battle.GoHome();
        foreach (var (id, count) in Loot)
            HomeFieldManager.Instance.ShowFlyGetedMat(id, count, new Vector3(Chance.Range(-5, 9), Chance.Range(32, 39), 4), false);
    }
}
