namespace Lamplight.Game.Hud;

// The player's numbers at a glance. Labels ask for their value; only gains and shortages need to be watched for.
public sealed partial class MainUIPanel
{
    const float LackDays = 1.5f, WasteDays = 5, LackPower = .15f;
    const string PowerNotice = "电能不足";

    public Label coin = null!, diamond = null!, popularity = null!, honorCoin = null!, manualClick = null!, power = null!;
    public Label oxygenRate = null!, foodRate = null!, hygienicRate = null!;
    public Bar oxygenRateSlider = null!, foodRateSlider = null!, hygienicRateSlider = null!, powerRate = null!;
    public Sprite oxygenRateWarring = null!, foodRateWarring = null!, hygienicRateWarring = null!, addPowerWarring = null!;
    public Widget honorCoinG = null!;

    int preCoin = -1, prediamond = -1, prePopularity = -1;
    int prePower = -1;
    Every second = new(1);
    Supply[] supplies = [];

    /// <summary>A store that is used up day by day, and what lies about from which it could be filled.</summary>
    sealed record Supply(
        Label Days, Bar Bar, Sprite Warning, string Notice, int Window, float GoodFrom,
        Func<GameInfo, int> Reserve, Func<GameInfo, float> Left, Func<GameInfo, float> Fill)
    {
        /// <summary>Until there is a pharmacy nobody falls ill, and an empty cabinet is no cause for alarm.</summary>
        public bool Matters => Window != MainUIInfoShowWin.Drugs || GameInfo.HygieneCounts;

        /// <summary>A slider makes it last much longer. That is worth hearing while there still is something to save.</summary>
        public bool IsWasted(GameInfo game) => Window == MainUIInfoShowWin.Oxygen && game.WastesAir && Left(game) > 0;

        /// <summary>Fewer days than this are worth a warning.</summary>
        public float LeastDays(GameInfo game) => IsWasted(game) ? WasteDays : CooksForShop(game) ? GameInfo.SafeDays : LackDays;

        bool CooksForShop(GameInfo game) =>
            Window == MainUIInfoShowWin.Food && HomeFieldManager.Instance.GetProduceObjNumPreDay(Ids.foodId) < game.GetUseFoodNumPreDay();
    }

    void WireReadouts()
    {
        supplies =
        [
            new(oxygenRate, oxygenRateSlider, oxygenRateWarring, "氧气不足", MainUIInfoShowWin.Oxygen, GoodFrom: 5.0001f,
                game => game.curCoinNum, game => game.GetOxygenLastDay(), game => game.GetOxygenLastRate()),
            new(foodRate, foodRateSlider, foodRateWarring, "食物不足", MainUIInfoShowWin.Food, GoodFrom: 5.0001f,
                game => game.GetObjStoredNum(Ids.potatoId), game => game.GetFoodLastDay(), game => game.GetFoodLastDay() / 7),
            new(hygienicRate, hygienicRateSlider, hygienicRateWarring, "药品不足", MainUIInfoShowWin.Drugs, GoodFrom: 5,
                game => game.GetObjStoredNum(game.curDrugId), game => game.GetDrugLastDay(), game => game.GetDrugLastDay() / 7),
        ];
        foreach (var supply in supplies) supply.Warning.Active = false;
        addPowerWarring.Active = false;
        manualClick.Text = () => TimeSystem.InstanceOrNull?.manualClick.ToString() ?? "";
        honorCoin.Text = () => GameInfo.InstanceOrNull?.GetObjStoredNum(Ids.honorID).ToString() ?? "";
    }

    void UpdateReadouts()
    {
        var game = GameInfo.Instance;
        if (Changed(game.curCoinNum, ref preCoin, out var earned))
        {
            coin.text = MyTool.GetNumMathStr(game.curCoinNum, 2);
            if (earned > 0 && game.curCoinNum < TimeSystem.InstanceOrNull?.GetTotalExpnse()) dayAndDebt?.FlashDebt(true);
        }
        if (Changed(game.curdiamond, ref prediamond, out var gained))
        {
            diamond.text = game.curdiamond.ToString();
            if (gained > 0) Run(ShowAddedDiamondDelay(gained, 1));
        }
        if (Changed((int)game.curPopularity, ref prePopularity, out var liked))
        {
            popularity.text = Short(prePopularity);
            if (liked != 0) ShowPopularityChenge(liked);
            FlashCallClientBut();
        }
        manualClickBut.Active = TimeSystem.InstanceOrNull?.manualClick > 0;
        if (!second.Due()) return;
        foreach (var supply in supplies) Show(supply, game);
        ShowPower(game);
        if (exploreBut.Active != ExplorePanel.IsKnown) ShowOnlyWhatStands();
        FlashTopMoodUnitList();
    }

    /// <summary>Notes the new value; the first one is no gain.</summary>
    static bool Changed(int now, ref int shown, out int by)
    {
        by = shown < 0 ? 0 : now - shown;
        if (now == shown) return false;
        shown = now;
        return true;
    }

    void Show(Supply supply, GameInfo game)
    {
        var days = supply.Left(game);
        supply.Days.text = Days(days);
        supply.Days.colour = !supply.Matters ? Tones.Dim : days < 1 ? Tones.Bad : days >= supply.GoodFrom ? Tones.Good : Tones.Amber;
        supply.Bar.value = Math.Clamp(supply.Fill(game), 0, 1);
        supply.Bar.colour = supply.Days.colour;
        if (days < supply.LeastDays(game) && CanBeFilled && supply.Matters)
            Run(ShowLackE(supply.Warning, supply.Notice, () => WordsFor(supply, game), () => ShowRemedy(supply, game)));
        else supply.Warning.Active = false;
    }

    /// <summary>Into its window, if it can be filled there. Meals have to be cooked, and so has medicine of which none is left.</summary>
    void ShowRemedy(Supply supply, GameInfo game)
    {
        var lessons = GameBeginFlow.InstanceOrNull;
        var made = supply.Window switch
        {
            MainUIInfoShowWin.Food => game.curFoodId,
            MainUIInfoShowWin.Drugs when supply.Reserve(game) < 1 => game.curDrugId,
            _ => 0,
        };
        if (made > 0)
        {
            lessons?.ShowHowToMake(made);
            return;
        }
        OnShowMainUnitInfo(supply.Window);
        lessons?.ShowRemedy(supply.Window, isEnough: () =>
            !supply.IsWasted(game) && (supply.Left(game) >= GameInfo.SafeDays || supply.Reserve(game) < 1));
    }

    /// <summary>Before the first kitchen nobody can do anything about it. Whoever tears the last one down later has to hear of it.</summary>
    static bool CanBeFilled => GameInfo.Instance.ResearchLevel > 0
        || HomeFieldManager.InstanceOrNull?.GetBuildingByID(Ids.foodFactoryID) is { data.hasBuilded: true };

    /// <summary>Says what there is: "Medicine for 0.4d. 50 more lie in the warehouse". Only an empty store wants more made.</summary>
    static string WordsFor(Supply supply, GameInfo game) =>
        supply.IsWasted(game) ? string.Format(Text("air_is_wasted"), Days(supply.Left(game)), Days(game.GetOxygenLastDayAtHalf()))
        : supply.Reserve(game) is > 0 and var reserve ? string.Format(Text(supply.Notice + "_reserve"), Days(supply.Left(game)), Short(reserve))
        : Text(supply.Notice);

    void ShowPower(GameInfo game)
    {
        if (game.powerStation is not { } centre) return;
        var stored = centre.GetCurCapcity();
        var ratio = stored / MathF.Max(1, centre.GetMaxCapcity());
        if ((int)stored != prePower)
        {
            prePower = (int)stored;
            powerRate.value = Math.Clamp(ratio, 0, 1);
            power.text = Short(prePower);
        }
        if (ratio >= LackPower) addPowerWarring.Active = false;
        else if (centre.GetPorduceV() < centre.curUsedPowerPerDay)
            Run(ShowLackE(addPowerWarring, PowerNotice, () => Text(PowerNotice), () => Panels.Open("PowerStationPanel")));
    }

    /// <summary>The sign beside the supply blinks; a notice says what is short, each once a day at most.</summary>
    IEnumerable<Wait> ShowLackE(Sprite sign, string lack, Func<string> words, Action opens)
    {
        if (InfoTipManager.IsNewsThat(lack)) InfoTipManager.Remind(words(), opens);
        sign.Active = true;
        for (var end = Now + .95f; Now < end;)
        {
            sign.alpha = Math.Clamp(MathF.Sin(3.14f * Now) + .5f, 0, 1);
            yield return NextFrame;
        }
        sign.Active = false;
    }
}
