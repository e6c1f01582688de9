/*
 * Shows the five shares of Readiness, their total, the weather and the next raid, and starts the
 * launch. Start ties each rate to the room behind it; after that, Update calls Fill once a second
 * while the panel is open. Fill has to show the five rates before ShowTotal, because Least finds
 * the weakest one by reading their bars. The button leads through OnFireRocket and a question to
 * Fire, and both ask Readiness again instead of going by what is on screen.
 */
namespace Lamplight.Game.Rocket;

/// <summary>Where the Ember is launched. Everything that isn't ready yet can be seen from here, and a tap on it leads there.</summary>
public sealed class RockControlRoom_Panel : RocketPanel<RockControlRoom_Panel>
{
    public Sprite ship = null!; // in colour as far as it is ready
    public Label totalFinishRate = null!, note = null!, weatherState = null!, safeState = null!;
    public RocketRate fuelRate = null!, engineRate = null!, componentRate = null!, actorRate = null!, supplyRate = null!;
    public SceneObject warringSign = null!, fireScienceTip = null!;
    public Button enterFireBut = null!;

    const string TooEarly = "综合完成度低，发射条件不满足。不能启动发射程序";

    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        enterFireBut.Click = OnFireRocket;
        // Each room is a function so that it's looked up at the tap: the first unfinished room
        // changes as components are fitted.
        foreach (var (rate, room) in new (RocketRate, Func<int>)[]
        {
            (fuelRate, () => RocketPart.Tanks), (engineRate, () => RocketPart.Engine), (componentRate, Unfinished),
            (actorRate, () => RocketPart.PassengerDeck), (supplyRate, () => RocketPart.Hold),
        }) rate.Get<Widget>()!.Click = () => GoTo(room());
    }

    /// <summary>The first room that lacks a component.</summary>
    static int Unfinished() => RocketManager.Instance.rockPartList.Skip(1).FirstOrDefault(part => !part.IsWhole)?.ID ?? RocketPart.ControlRoom;

    protected override void Update()
    {
        if (IsOpen && second.Due()) Fill();
    }

    protected override void Fill()
    {
        fuelRate.Show(Readiness.GetFuelRate(), string.Join(" / ", Readiness.Tanks.data.fuelCapcityList.Select(tank => $"{tank:N0}")));
        engineRate.Show(Readiness.GetEngingRate(),
            $"{Math.Min(Readiness.Tests, RocketEnginie.TestsNeeded)} / {RocketEnginie.TestsNeeded}" + Text("ember_tests"));
        componentRate.Show(Readiness.GetComponentRate(), $"{Readiness.Fitted} / {Readiness.Components}" + Text("ember_fitted"));
        actorRate.Show(Readiness.GetActorRate(), $"{Readiness.Passengers.Count} / {Readiness.GetMaxActorNum()}" + Text("ember_seats"));
        supplyRate.Show(Readiness.GetSupplyRate(),
            $"{Game.GetRocketHasedGoodsCapcity():N0} / {Game.GetTotalStoreByRocket():N0}" + Text("ember_hold"));
        Show(weatherState, Readiness.GetWeatherState());
        Show(safeState, Readiness.GetSafeState());
        ShowTotal(Readiness.Total, Readiness.CanLeave);
        TellDiary((int)(Readiness.Total * 100));
    }

    static void Show(Label word, int state) =>
        (word.key, word.colour) = state < 0 ? ("差", Tones.Bad) : state == 0 ? ("一般", Tones.Amber) : ("良", Tones.Good);

    void ShowTotal(float total, bool canLeave)
    {
        (totalFinishRate.text, ship.fill) = ($"{total * 100:0}%", total);
        // The colour follows canLeave and not the rounded text: .797 reads 80% but stays amber.
        totalFinishRate.colour = canLeave ? Tones.Good : Tones.Amber;
        var hasClue = Game.researchCenter?.ItemIsActived(Ids.rocketKnown) == true;
        // Without the clue the player gets only the general refusal; with it the line names the
        // weakest share.
        note.text = canLeave ? Text("ember_launch_note") : hasClue ? string.Format(Text("ember_held_down"), Text(Least().words)) : Text(TooEarly);
        note.colour = canLeave ? Tones.Text : Tones.Amber;
        warringSign.Active = !canLeave;
        fireScienceTip.Active = !canLeave && !hasClue;
    }

    /// <summary>
    /// On a tie the first in this order is named, so fuel comes before engine.
    /// </summary>
    RocketRate Least() => new[] { fuelRate, engineRate, componentRate, actorRate, supplyRate }.MinBy(rate => rate.bar.value)!;

    /// <summary>The week's page tells how much nearer the stars have come.</summary>
    void TellDiary(int percent)
    {
        var record = Room!.data;
        if (percent > record.toldRate) Deeds.Tell(Deed.Assembled, percent);
        // Stored after a fall as well: going from 60 down to 55 tells nothing, but 56 is then told
        // again.
        record.toldRate = percent;
    }

    void OnFireRocket()
    {
        if (Readiness.CanLeave)
        {
            WarringPanel.Instance.warringWin.FlashData("ember_sure", Fire);
            return;
        }
        Notices.ShowLine(Text(TooEarly));
        totalFinishRate.Object.ShakeScale(.3f, .1f).RealTime();
    }

    void Fire()
    {
        // Readiness may have dropped while the question stood open.
        if (!Readiness.CanLeave) return;
        OnExit();
        Launch.Begin();
    }
}
