namespace Lamplight.Game.Weather;

/// <summary>
/// The weather over the bunker. Once a week it may announce something bad, which comes some days later, changes what is wise
/// for a while, and passes.
/// </summary>
public sealed class HomeWeatherManager : Manager<HomeWeatherManager>, IStartsWithGame, ISaved
{
    const float SkyPace = 0.02f; // parts of a day in a second
    const float Jump = 0.05f; // a game was loaded
    const float Dearer = 2;
    const float ShowsBefore = 60; // seconds in which the sky already tells

    public DisasterData curDisaster = Fine;
    public DisasterData? nextDisasData; // announced
    public Sky? sky;
    public Sound? sound;
    /// <summary>The sky shows this part of the day, whatever the clock says.</summary>
    public float? shownHour;

    InfoTipUnit? weatherTipUnit, weatherTopUnit;
    Routine? effects, priceNews;

    static DisasterData Fine => new() { defCycle = -1 };
    static TimeSystem Time => TimeSystem.Instance;

    /// <summary>What the weather over the bunker is like; fine where there is none.</summary>
    public static Disaster Current => InstanceOrNull?.curDisaster.disaster ?? Disaster.fine;

    public Climate Climate => Climate.Of(curDisaster.disaster);
    bool IsFine => curDisaster.disaster == Disaster.fine;

    /// <summary>What the sky shows, and how strongly. A little of it comes ahead, for those who look up.</summary>
    public (Disaster Kind, float Strength) InSky =>
        !IsFine ? (curDisaster.disaster, .75f + .25f * (curDisaster.defCycle % 100) / 100)
        : nextDisasData is { delayTime: < (int)ShowsBefore } coming ? (coming.disaster, .3f * (1 - coming.delayTime / ShowsBefore))
        : (Disaster.fine, 1);

    /// <summary>The clock moves in steps, the sun doesn't.</summary>
    protected override void Update()
    {
        if (sky == null || TimeSystem.InstanceOrNull is not { } clock) return;
        sky.Enabled = MyTool.InHome; // other places have their own
        var ahead = (shownHour ?? clock.GetDayRate()) - sky.hour;
        if (ahead < -0.5f) ahead++; // a new day begins where the old one ends
        if (MathF.Abs(ahead) < Jump) ahead = Math.Clamp(ahead, -SkyPace * Delta, SkyPace * Delta);
        sky.hour = (sky.hour + ahead + 1) % 1;
    }

    /// <summary>A new week, perhaps with new weather.</summary>
    public void OnSetSpecailWeatherByWeek()
    {
        var settings = GameInfo.Instance.settingData;
        if (!IsFine || nextDisasData != null || Chance.Range(0f, 1) > settings.weatherRate) return;
        var day = (int)Time.oneDayTime;
        var delay = (int)(Chance.Range(1f, 4) * day);
        var kind = Chance.Pick(Climate.Bad);
        var length = (int)(settings.weatherTime * day * Chance.Range(.7f, 1.5f));
        if (delay + length > 6 * day) delay = (int)(5.5f * day) - length; // it is over before the week's raid
        var coming = new DisasterData(kind, length, delay);
        coming.EffectHome();
        Run(WeekWeaherDisaserAction(coming));
    }

    /// <summary>Says what is coming, and lets it come.</summary>
    public IEnumerable<Wait> WeekWeaherDisaserAction(DisasterData coming, bool isNews = true)
    {
        nextDisasData = coming;
        weatherTipUnit?.DoDestroy();
        yield return Seconds(1);
        var words = $"{Text("将有恶劣天气")}{Text("：")}{Text(coming.disaster.ToString())}";
        weatherTipUnit = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(
            new InfoTipData(words, false, 10) { type = infoTipType.warning, infoDitailContent = GetWeatherInfo(coming) });
        if (isNews) GUItool.SetInfoMessage(words + Text("。") + Climate.Of(coming.disaster).Advice, true);
        yield return Seconds(5);
        weatherTopUnit = InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData(words, true, Math.Max(1, coming.delayTime - 1))
        {
            type = infoTipType.weatherTip, disaster = coming.disaster, infoDitailContent = GetWeatherInfo(coming),
        });
        while (--coming.delayTime >= 1) yield return Seconds(1);
        if (weatherTopUnit.Exists()) weatherTopUnit.DoDestroy();
        nextDisasData = null;
        ShowCurWeather(coming);
    }

    /// <summary>Begins now, or goes on after loading.</summary>
    public void ShowCurWeather(DisasterData weather)
    {
        effects?.Stop();
        priceNews?.Stop();
        if (weather.disaster == Disaster.fine)
        {
            ResetWeather();
            return;
        }
        var now = new DisasterData(weather) { delayTime = -1 };
        if (now is { curCycle: 0, effectMatList.Count: 0 }) now.EffectHome();
        Change(now);
        if (now.curCycle == 0)
        {
            priceNews = Run(ShowItemPriceChenge());
            if (Climate.DrivesPeopleIn) AskForAsylumByWeatherEvent.ComeFor(now.defCycle);
        }
        effects = Run(ShowSpecailWeatherAction());
    }

    /// <summary>Today's prices follow at once; a market that opens later asks by itself.</summary>
    void Change(DisasterData weather)
    {
        var market = MarketSystem.InstanceOrNull;
        market?.ChangeToday(Scarce, 1 / Dearer);
        curDisaster = weather;
        market?.ChangeToday(Scarce, Dearer);
    }

    /// <summary>Display, sound and customers learn of it. The sky asks by itself.</summary>
    void OnSentDisaster()
    {
        MainUIPanel.InstanceOrNull?.dayAndDebt?.FlashDisaster(curDisaster);
        Customers.InstanceOrNull?.createClientRate = Climate.ClientRate;
        if (sound == null) return;
        sound.Stop();
        sound.use = Climate.Sound;
        if (sound.use != "") sound.Play();
    }

    IEnumerable<Wait> ShowSpecailWeatherAction()
    {
        OnSentDisaster();
        while (curDisaster.curCycle++ < curDisaster.defCycle)
        {
            MainUIPanel.InstanceOrNull?.dayAndDebt?.FlashDisaster(curDisaster);
            if (!HomeBattle.IsOn) Climate.EachSecond();
            yield return Seconds(1);
        }
        Notices.ShowTip(Text(curDisaster.disaster.ToString()) + Text("结束！"));
        ResetWeather();
    }

    /// <summary>Of what lies in the store, so that it can be sold while it is dear.</summary>
    IEnumerable<Wait> ShowItemPriceChenge()
    {
        yield return Seconds(10);
        var inStore = Scarce.Where(thing => GameInfo.Instance.GetObjStoredNum(thing) > 0).Select(GUItool.NameOf).ToList();
        if (inStore.Count > 0) InfoTipManager.Tell(string.Join(Text("，"), inStore) + Text("价格上涨了"), seconds: 12);
    }

    IEnumerable<int> Scarce => curDisaster.effectMatList.Concat(curDisaster.effectGoodsList);

    /// <summary>How many times their usual price traders pay for things while the weather lasts.</summary>
    public float PriceRise(int thing) => !IsFine && Scarce.Contains(thing) ? Dearer : 1;

    /// <summary>It is fine from now on, whatever was coming.</summary>
    public void ClearUp()
    {
        StopRoutines();
        nextDisasData = null;
        ResetWeather();
    }

    public void ResetWeather()
    {
        Change(Fine);
        OnSentDisaster();
    }

    /// <summary>How many customers one radio call brings in this weather.</summary>
    public int GetCallClientNum() => Climate.CustomersPerCall;

    // ---- What the player reads

    /// <summary>Before it comes: what it is like, how long it should last, what gets dear, and what to do about it.</summary>
    public string GetWeatherInfo(DisasterData coming)
    {
        var climate = Climate.Of(coming.disaster);
        var dear = coming.effectMatList.Concat(coming.effectGoodsList).Select(GUItool.NameOf).ToList();
        return $"{Text(climate.Info)}\n{Text(climate.Effects)}\n\n{Text("预计持续时间")}{Text("：")}{Days(coming.defCycle / Time.oneDayTime)}\n"
            + (dear.Count > 0 ? $"{Text("此次天气的其他影响")}{Text("：")}{string.Join(Text("weather_and"), dear)}\n" : "")
            + $"\n{climate.Advice}";
    }

    /// <summary>While it lasts; how long still stands in the title.</summary>
    public string GetDisasterInfo(DisasterData disaster)
    {
        var climate = Climate.Of(disaster.disaster);
        return $"{Text(climate.Info)}\n\n{Text(climate.Effects)}";
    }

    // ---- Saving

    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void IStartsWithGame.Init() => LoadCurData();

    public void LoadCurData()
    {
        ShowCurWeather(Read("disasterKey_") ?? Fine);
        if (Read("nextDisasData_") is { disaster: not Disaster.fine } coming)
            Run(WeekWeaherDisaserAction(coming, isNews: false));
    }

    /// <summary>Whatever would have passed while nobody played has passed.</summary>
    DisasterData? Read(string key)
    {
        if (Json.Read<DisasterData>(Stage.Store.Text(key + ArchiveInfo.Slot)) is not { } weather) return null;
        var left = Math.Max(0, weather.delayTime) + weather.defCycle - weather.curCycle;
        return (Clock.Calendar - SavedText.Date(weather.dateStr)).TotalSeconds < left ? weather : null;
    }

    SaveStep ISaved.SaveStep => SaveStep.Weather;

    void ISaved.Save(int slot, bool whole)
    {
        Write("disasterKey_", slot, curDisaster);
        Write("nextDisasData_", slot, nextDisasData);
    }

    void Write(string key, int slot, DisasterData? weather)
    {
        if (weather == null) Stage.Store.Delete(key + slot);
        else
        {
            weather.dateStr = SavedText.Date(weather.date = Clock.Calendar);
            Stage.Store.Set(key + slot, Json.Write(weather));
        }
    }
}
