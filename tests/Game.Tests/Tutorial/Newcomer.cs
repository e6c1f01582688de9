using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Common;
using Lamplight.Game.Events;
using Lamplight.Game.Flow;
using Lamplight.Game.Hud;
using Lamplight.Game.Tutorial;

namespace Lamplight.Game.Tests.Tutorial;

/// <summary>
/// Somebody who has never played: reads what is said, taps where the finger points, takes what is offered, and asks the
/// mission when nothing happens.
/// </summary>
/// <param name="play">The game.</param>
/// <param name="reads">False for somebody who skips all lessons.</param>
public sealed class Newcomer(Play play, bool reads = true)
{
    /// <summary>When each lesson began, in seconds.</summary>
    public Dictionary<flowStep, float> Lessons { get; } = [];

    /// <summary>Plays until something has been reached; false if that takes too long.</summary>
    public bool PlayTo(Func<bool> goal, float seconds)
    {
        for (var left = seconds; left > 0 && !goal(); left -= 1)
        {
            play.Run(1);
            Act();
            foreach (var step in GameBeginFlow.Instance.hasActivedStepList) Lessons.TryAdd(step, play.Stage.Clock.Now);
        }
        return goal();
    }

    void Act()
    {
        if (DialogPanel.Instance.IsOpen)
        {
            if (!reads && DialogPanel.Instance.skipGuildBut.Object.IsShown) play.Stage.Tap(DialogPanel.Instance.skipGuildBut);
            else if (DialogPanel.Instance.skipBut.Object.IsShown) play.Stage.Tap(DialogPanel.Instance.skipBut);
        }
        else if (GuidPanel.Instance.IsOpen) play.Stage.Tap(GuidPanel.Instance.nextBut);
        else if (WarringPanel.Instance.warringWin.IsOpen) play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        else if (Reward() is { } reward) play.Stage.Tap(reward);
        else if (GameBeginFlow.Instance.newfinger is { IsVisible: true } finger) Tap(PlaceOf(finger.Object));
        else if (play.Stage.Objects.Every<Modal>().Any(veil => veil.Object.IsShown)) play.Stage.Input.GoBack(); // nothing of interest here
        else if (++idle > 10 && InfoTipManager.Instance.topUnitList.Concat(InfoTipManager.Instance.infoList).FirstOrDefault(row => row.data?.mis != null) is { } mission)
        {
            idle = 0;
            Tap(PlaceOf(mission.Object)); // what was it again that they want?
        }
    }

    int idle; // seconds without an idea

    void Tap(System.Numerics.Vector2 place) => play.Stage.Tap(place);

    Widget? Reward() => play.Stage.Objects.Every<MisUnit>()
        .FirstOrDefault(row => row.getBut.Object.IsShown && play.Stage.Widgets.At(PlaceOf(row.getBut.Object)) == row.getBut)?.getBut;

    static System.Numerics.Vector2 PlaceOf(SceneObject thing) => new(thing.WorldPosition.X, thing.WorldPosition.Y);
}
