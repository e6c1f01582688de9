/*
 * Answers three kinds of trouble with moods, notices and light. TurnOffBuilding sends customers
 * away and complains through one notice that counts its repeats in crateMonTipNum. ShowLackPower
 * and ShowWarwarring each keep their running routine in a field and stop it before starting the
 * next, so that two runs of the same effect don't fight over the lamps.
 */
namespace Lamplight.Game.Buildings;

// What the room does when power runs out, when customers stand before a dark counter, and when the alarm sounds.
public partial class Building
{
    const float WarningTime = 5;

    public Routine? ShowLackPowerActionE, WarwarringE;
    public int showWarWarringRefNum;

    /// <summary>The lamps go out and those who waited leave, which costs popularity for each of them.</summary>
    public void TurnOffBuilding()
    {
        // A list of its own keeps the loop and the later count steady, even if somebody drops out
        // of waitPersonDic on leaving.
        var waiting = waitPersonDic.Keys.Where(person => person.Exists()).ToList();
        if (waiting.Count == 0) return;
        foreach (var person in waiting)
        {
            // People in these three states aren't told to leave, but they still may show a mood
            // and still count towards the lost popularity.
            if (person.actionState is not (ActionState.inVariation or ActionState.doVariation or ActionState.bited))
                person.TransState(ActionState.leave);
            // About half show nothing, a quarter grumble aloud and a quarter look angry.
            if (!Chance.Roll(0.5f)) continue;
            if (Chance.Roll(0.5f)) person.ShowMood(Text("切！！！"), Mood.none);
            else person.ShowMood("", Mood.angry);
        }
        GameInfo.Instance.AddOrSubPopularity(-waiting.Count);
        Complain(Text("顾客抱怨,声望降低！"));
    }

    void Complain(string text)
    {
        // Once the old notice is gone the count starts again at 1. While it stands, a second
        // complaint turns it into the text with "x2" and renews its time.
        if (!tipUnit.Exists())
        {
            crateMonTipNum = 1;
            tipUnit = Tell(text);
            return;
        }
        crateMonTipNum++;
        var notice = tipUnit.data ?? new InfoTipData(text, false, 0);
        (notice.infoContent, notice.lastTime) = ($"{text} x{crateMonTipNum}", 17);
        tipUnit.infoPos = Position;
        tipUnit.FlashData(notice);
    }

    /// <summary>A notice that leads to this room.</summary>
    protected InfoTipUnit? Tell(string text, infoTipType type = infoTipType.info, int seconds = 7) =>
        InfoTipManager.Tell(text, type, seconds, Position);

    /// <summary>The lamps flicker, and the display says why.</summary>
    public void ShowLackPower()
    {
        ShowLackPowerActionE?.Stop();
        ShowLackPowerActionE = Run(Flicker());
        display?.ShowLackPower();
    }

    IEnumerable<Wait> Flicker()
    {
        // No flicker while the station makes at least what is used per day. Without a station the
        // flicker goes on.
        if (Power is { } power && power.GetPorduceV() >= power.curUsedPowerPerDay) yield break;
        var hud = MainUIPanel.InstanceOrNull;
        var flashes = Chance.Range(3, 5);
        MyTool.HearAt("flicker", Position);
        for (var i = 0; i < flashes; i++)
        {
            // Lamps and power button take turns: at 0 the room is dark and the button full, at 1
            // the room is lit and the button faint.
            Light(i % 2 != 0);
            if (hud?.powerBut is { } button) button.alpha = i % 2 == 0 ? 1 : 0.3f;
            yield return Seconds(Chance.Range(0.05f, 0.2f));
        }
        yield return Seconds(0.2f);
        // The loop may end dark or lit (three flashes end dark, four lit), so the lamps are set
        // back to the real power state.
        Light(turnOnPower);
        SetBuilingByType();
        if (hud?.powerBut is { } shown) shown.alpha = 1;
    }

    /// <summary>The alarm of an attack; every third one is shown.</summary>
    public void ShowWarwarring(bool force)
    {
        showWarWarringRefNum++;
        // Each call counts, shown or not, so unforced alarms show on calls 3, 6 and 9. Force
        // overrides the count but not the power: an unlit room stays as it is.
        if (showWarWarringRefNum % 3 != 0 && !force || !turnOnPower) return;
        display?.ShowWarring();
        WarwarringE?.Stop();
        WarwarringE = Run(FlashAlarm());
    }

    IEnumerable<Wait> FlashAlarm()
    {
        var end = Now + WarningTime;
        while (Now <= end)
        {
            // Swings between 0.5 and 2.5, so the red never goes out. The ID shifts the phase,
            // which keeps different kinds of room from pulsing in step.
            var strength = MathF.Sin(10 * Now + data.ID) + 1.5f;
            var colour = new Colour(strength, 0, 0, strength);
            if (stateLight != null) (stateLight.colour, stateLight.power) = (colour, 1);
            display?.Glow(colour);
            yield return NextFrame;
        }
        if (stateLight != null) (stateLight.colour, stateLight.power) = (Colour.Green, 0);
        display?.FlashData();
    }
}
