/*
 * Plays the last scene of the flight, which Play runs between Climb and GoDark. Stay shows the
 * passengers' names under the sky, then cuts to the lamp, where night falls while three texts
 * follow each other. Fade and GrowDark only start their changes, so the waits in Stay set the
 * pace. Switching evening on also makes LateUpdate call SendHome in each frame.
 */
namespace Lamplight.Game.Rocket;

// The first evening without the Ember. Nobody is left on the road but the one who minds the lamp.
public sealed partial class Launch
{
    const int InRow = 3; // names

    static readonly Vector3 LookingUp = new(8, 36, 0), TheLamp = new(-12.4f, 36.5f, 0);

    IEnumerable<Wait> Stay()
    {
        eye.Glide(LookingUp, 84, haste: 1.1f);
        MyTool.SetAudio("afterLaunch");
        yield return Seconds(2.5f);
        // Seven names give rows of 3, 3 and 1; between rows the separator loses its trailing
        // space.
        passengers.text = string.Join(Text("，").TrimEnd() + "\n",
            Readiness.Passengers.Chunk(InRow).Select(row => string.Join(Text("，"), row.Select(person => person.actorName))));
        Fade(aboard, passengers);
        yield return Seconds(4.5f);
        ship.Active = Stage.Objects.Find("airships")!.Active = false;
        evening.Active = true;
        star.MoveTo(star.Position + new Vector3(5, 2, 0), 30);
        eye.Cut(TheLamp + new Vector3(3, 2, 0), 62);
        eye.Glide(TheLamp, 42, haste: .22f);
        GrowDark(Night, 7);
        yield return Seconds(2);
        lastWords.text = string.Format(Text("ember_all_that"),
            (int)TimeSystem.Instance.curDay + 1, Done(achievmentType.createGood_1000), Done(achievmentType.killNum));
        Fade(lastWords);
        yield return Seconds(5);
        lastWords.text = Text("ember_seat");
        Fade(lastWords);
        yield return Seconds(5);
        lastWords.text = string.Format(Text("ember_lamp_fine"), (int)TimeSystem.Instance.curDay + 1);
        lastWords.FadeTo(1, 1);
        yield return Seconds(3.5f);
    }

    static int Done(achievmentType deed) =>
        Ember.resourceCenter!.data.achievmentList.Where(known => known.type == deed.ToString()).Max(known => known.curV);

    /// <summary>Comes slowly, stays to be read, and goes.</summary>
    static void Fade(params Label[] words)
    {
        // Gone after 3.6 + .8 = 4.4 seconds, so Stay waits longer than that before it gives the
        // same label new words.
        foreach (var line in words)
        {
            line.FadeTo(1, 1);
            line.FadeTo(0, .8f).After(3.6f);
        }
    }

    /// <summary>Also those who only come up now.</summary>
    void SendHome()
    {
        foreach (var person in Stage.Objects.Every<ActorBase>().Where(person => person.Exists() && person.Position.Y > 29).ToList())
            person.Object.Active = false;
    }

    void ShowHour(float hour)
    {
        HomeWeatherManager.Instance.sky?.hour = hour;
        // The whole part is the day and the fraction its hour: 12.55 with hour .7 becomes 12.7,
        // and the day stays the same.
        TimeSystem.Instance.curDay = (int)TimeSystem.Instance.curDay + hour; // lamps are lit by it
    }

    /// <summary>Hours in a few seconds.</summary>
    void GrowDark(float until, float seconds) => this.Count(TimeSystem.Instance.GetDayRate(), until, seconds, ShowHour);
}
