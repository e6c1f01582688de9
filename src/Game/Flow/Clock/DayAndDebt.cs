/*
 * Draws day, week, weather and debt from TimeSystem, with Update refreshing the debt first and the
 * day after it, once a second. The last values shown are kept in preDay and preDebt, so those
 * labels are rewritten only on a change or by force, while the dial, the day and night signs and
 * the blink for lacking coins follow at every refresh. Start empties the labels, and ShowSoon
 * fills in the day half a second later. FlashDisaster and ShowCount work outside that rhythm. The
 * countdown to the settlement and the warning of the end share willCountTip.
 */
namespace Lamplight.Game.Flow;

/// <summary>The clock's face: day, week and time of day, the weather, and what is owed.</summary>
public sealed class DayAndDebt : Script
{
    public Label dayNum = null!, before = null!, countDownSign = null!, weekNum = null!, debtNum = null!, willCountTip = null!, lastDayLabel = null!;
    public Sprite lackCoinSign = null!, clock = null!, dayIcon = null!;
    public SceneObject zhenT = null!, daySign = null!, neightSign = null!;
    public Button weatherBut = null!, showSettlementBut = null!;
    public Bar disasterSlider = null!;
    public Button debtG = null!;

    /// <summary>
    /// Starting at -1 makes even a first debt of 0 count as a change, so ShowDebt runs and hides
    /// the empty debt button.
    /// </summary>
    int tickNum, preDay = -1, preDebt = -1;
    Tween? shake;
    Every second = new(1);
    int refreshes;

    static TimeSystem Time => TimeSystem.Instance;

    protected override void Start()
    {
        foreach (var label in new[] { dayNum, weekNum, debtNum, willCountTip }) label.text = "";
        willCountTip.alpha = 0;
        lastDayLabel.colour = Tones.Dim;
        weatherBut.Click = OnShowWeatherInfo;
        showSettlementBut.Click = () => MainUIPanel.Instance.FlashSettlement(false);
        debtG.Click = Payday.Open;
        debtG.Tip = () => string.Format(Text("wages_so_far"), Time.OwedByKind());
        Run(ShowSoon());
    }

    IEnumerable<Wait> ShowSoon()
    {
        yield return Seconds(.5f);
        FlashDay(true);
        SetWeekNum((int)Time.curDay);
    }

    protected override void Update()
    {
        if (TimeSystem.InstanceOrNull == null || !second.Due()) return;
        FlashDebt(false);
        // Every 30th refresh is forced, so a changed isCountDown reaches the labels even within
        // the same day.
        FlashDay(++refreshes % 30 == 0);
    }

    public void FlashDay(bool isForce)
    {
        tickNum++;
        var day = (int)Time.curDay;
        if (isForce || day != preDay) ShowDay(day);
        ShowDayOrNight();
        // A quarter into the day, at rate .25, the fill is .75 and the hand stands at -90 degrees.
        clock.fill = 1 - Time.GetDayRate();
        zhenT.Rotation = Turn.FromAngles(new Vector3(0, 0, -360 * Time.GetDayRate()));
    }

    void ShowDay(int day)
    {
        preDay = day;
        // Days are counted from 1; of those that are left today is one.
        var shown = Time.GetLastDay() + (Time.isCountDown ? 0 : 1);
        dayNum.text = shown.ToString(day < 100 ? "000" : "0");
        dayNum.colour = Time.isCountDown ? Tones.Amber : Colour.White;
        (countDownSign.Active, countDownSign.key) = (Time.isCountDown, shown == 1 ? "day_left" : "倒数");
        before.key = Time.isCountDown ? "day_before_end" : "day_before";
        SetWeekNum(day);
        // Day 9 leaves 2 and is good, day 12 leaves 5 and is dim, day 13 leaves 6 and is amber.
        // Days 0 and 1 keep the colour they have.
        if (day >= 2) lastDayLabel.colour = (day % 7) switch { <= 3 => Tones.Good, <= 5 => Tones.Dim, _ => Tones.Amber };
        lastDayLabel.key = GameInfo.Instance.weekStrDic[day % 7];
        WarnOfTheEnd();
    }

    void WarnOfTheEnd()
    {
        var isNear = Time.isCountDown && Time.GetLastDay() < 10;
        willCountTip.alpha = isNear && !debtG.Active ? 1 : 0; // what is owed stands in the same place
        if (!isNear) return;
        willCountTip.text = Text("即将完结");
        if (tickNum % 5 == 0) lastDayLabel.Object.ShakeScale(.5f, .1f);
    }

    /// <summary>
    /// Day 13 still belongs to week 02; day 14 opens week 03.
    /// </summary>
    public void SetWeekNum(int day) => weekNum.text = (day / 7 + 1).ToString(day < 100 ? "00" : "0");

    public void FlashDebt(bool isforce)
    {
        var owed = Time.GetTotalExpnse();
        if (isforce || owed != preDebt) ShowDebt(owed);
        // By now preDebt equals owed, whether or not ShowDebt ran. Having exactly the sum is not
        // short.
        var isShort = GameInfo.Instance.curCoinNum < preDebt;
        (debtG.style, debtNum.colour) = isShort ? ("chip.bad", Tones.Bad) : ("chip", Tones.Amber);
        lackCoinSign.Active = isShort;
        if (lackCoinSign.Active) Blink(lackCoinSign);
    }

    void ShowDebt(int owed)
    {
        preDebt = owed;
        debtNum.text = Short(owed);
        // A shake that is cut off may leave the label at an odd size, so the scale is reset before
        // the next one starts.
        shake?.Stop();
        debtNum.Object.Scale = Vector3.One;
        shake = debtNum.Object.ShakeScale(.2f, .2f);
        debtG.Active = owed > 0;
        if (owed < 1) return;
        Payday.Tell();
        Deeds.Tell(Deed.PaydayNears);
    }

    static void Blink(Widget widget)
    {
        // Both fades together last one second, the pace of Update and CountDown, so each blink
        // ends as the next begins.
        widget.FadeTo(1, .5f);
        widget.FadeTo(0, .5f).After(.5f);
    }

    void ShowDayOrNight()
    {
        var night = Time.IsNight();
        (daySign.Active, neightSign.Active) = (!night && !Time.isCountDown, night && !Time.isCountDown); // "left" takes their place
        ShowWeather(HomeWeatherManager.InstanceOrNull?.curDisaster);
    }

    /// <summary>
    /// Missing weather counts as fine: both show the time of day.
    /// </summary>
    void ShowWeather(DisasterData? weather) =>
        dayIcon.sprite = weather is { disaster: not Disaster.fine } ? weather.disaster.ToString() : Time.IsNight() ? "night" : "day";

    /// <summary>A disaster begins, goes on or has passed.</summary>
    public void FlashDisaster(DisasterData weather)
    {
        disasterSlider.Active = weather.disaster != Disaster.fine;
        // With 1 of 4 cycles gone the bar stands at .75; the floor of 1 avoids dividing by zero.
        disasterSlider.value = 1 - (float)weather.curCycle / Math.Max(1, weather.defCycle);
        ShowWeather(weather);
    }

    void OnShowWeatherInfo()
    {
        if (HomeWeatherManager.InstanceOrNull is not { curDisaster: { } weather } sky)
        {
            // No weather worth a word: then the week itself.
            MainUIPanel.Instance.FlashSettlement(false);
            return;
        }
        var title = Text(weather.disaster.ToString());
        if (weather.disaster != Disaster.fine)
        {
            // Cycles are measured in the same unit as oneDayTime, so the quotient is in days.
            var days = (weather.defCycle - weather.curCycle) / Time.oneDayTime;
            title += $" ({Text("剩余时间：")}{Days(days)})";
        }
        InfoTipManager.InstanceOrNull?.OnShowInfoDetail(title, sky.GetDisasterInfo(weather));
    }

    /// <summary>The week is about to be settled.</summary>
    public void ShowCount() => Run(CountDown());

    IEnumerable<Wait> CountDown()
    {
        willCountTip.text = Text("即将结算");
        for (var times = 0; times < 3; times++)
        {
            // Each of the three rounds starts dark, and Blink ends dark, so the tip is gone after
            // the last.
            willCountTip.alpha = 0;
            lastDayLabel.colour = Tones.Bad;
            lastDayLabel.Object.ShakeScale(.5f, .3f);
            Blink(willCountTip);
            yield return Seconds(1);
        }
    }
}
