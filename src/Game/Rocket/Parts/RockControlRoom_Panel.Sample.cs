/*
 * Fills the launch panel with one of two fixed sets of numbers, picked by sampleIsReady, and works
 * out the total from them instead of asking Readiness.
 */
namespace Lamplight.Game.Rocket;

public sealed partial class RockControlRoom_Panel : IHasSample
{
    /// <summary>
    /// Readiness has the same limit, and the same sum in Total; a change there has to be made here
    /// too, or the sample shows a state the game doesn't.
    /// </summary>
    const float Enough = .8f;

    public bool sampleIsReady = true;

    public void ShowSample()
    {
        if (sampleIsReady) Show(.96f, "2,000 / 1,440 / 960", 1, "6 / 6", 1, 18, .89f, "8 / 9", .93f, "4,650 / 5,000", [1, 1, 1]);
        else Show(.72f, "1,640 / 1,080 / 790", .88f, "4 / 6", .72f, 13, .44f, "4 / 9", .61f, "3,050 / 5,000", [1, 1, 0]);
        FlashData();
    }

    void Show(float fuel, string tanks, float engine, string tests, float components, int fitted, float people, string seats, float supplies, string hold, int[] own)
    {
        fuelRate.Show(fuel, tanks);
        engineRate.Show(engine, tests + Text("ember_tests"));
        componentRate.Show(components, $"{fitted} / 18" + Text("ember_fitted"));
        actorRate.Show(people, seats + Text("ember_seats"));
        supplyRate.Show(supplies, hold + Text("ember_hold"));
        var least = new[] { fuel, engine, components, people, supplies }.Min();
        // The ready set gives ((.96 + 1 + 1 + .93) / 5 + .89) / 2 = .834, enough to leave; the
        // other gives (.586 + .44) / 2 = .513, held down by its people.
        var total = ((fuel + engine + components + supplies) / 5 + least) / 2;
        (totalFinishRate.text, ship.fill) = ($"{total * 100:0}%", total);
        totalFinishRate.colour = total >= Enough ? Tones.Good : Tones.Amber;
        (weatherState.text, safeState.text, sucessRate.text) = (Text("一般"), Text("一般"), "0%");
        note.text = Text(total >= Enough ? "ember_launch_note" : "综合完成度低，发射条件不满足。不能启动发射程序");
        note.colour = total >= Enough ? Tones.Text : Tones.Amber;
        (warringSign.Active, fireScienceTip.Active, upBut.Object.Active) = (total < Enough, false, false);
        rocketPartsUnit.Show(201, own);
    }
}
