using Lamplight.Tests;
using Raylib_cs;

namespace Lamplight.Desktop.Tests;

/// <summary>
/// What the game takes of a laptop without a graphics card, where it may run for hours: the program as players start it, by the clock
/// on the wall. Nobody's hands are busy, so all of it is painted at full sharpness, and two runs can be compared.
/// </summary>
[Trait("Category", "Speed"), Collection("Screen")]
public sealed class LaptopSpeedTests(Screen screen) : IDisposable
{
    const int Seconds = 12;

    readonly WatchedGame game = new("week-12", 1366, 768);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Hours_in_a_window()
    {
        game.Play("until agree 30", "tap agree", "until menu/continue 60", "wait 6");
        Say("the start screen");
        game.Play("tap menu/continue", "until MainUIPanel/view 60", "wait 45"); // by then the light of all rooms has been worked out
        Say("a bunker of the twelfth week");
        screen.Do(() => Raylib.ClearWindowState(ConfigFlags.HiddenWindow));
        game.Play("wait 2");
        Say("the same behind the window in which the player works");
        game.Play("wait 30");
        Say("the same once nobody has touched it for a minute");
        screen.Do(() => Raylib.SetWindowState(ConfigFlags.HiddenWindow));
        game.Play("tap button/pause", "wait 3");
        Say("a paused game");
        game.Play("tap window/play", "look HomeBattleWin", "until HomeBattleWin/view 90", "wait 1.5", "tap page/back", "wait 3",
            "look ExploreLineWin", "until ExploreLineWin/view 30", "wait 2", "key Enter", "wait 1");
        foreach (var window in (string[])["MarketWin", "BarracksPanel", "CampPanelB", "IllustratedHandbookPanel", "ResearchNotesPanel", "world-now"])
            game.Play($"look {window}", "wait 1.5", "key Escape", "wait .5");
        game.Play("wait 10");
        Figures.Say("memory after a raid, a journey and a tour of windows", game.Memory, "MB");
    }

    void Say(string what) => Figures.Say($"of a processor's core for {what}, 1366 x 768, software graphics", game.ProcessorShare(Seconds), "%");
}
