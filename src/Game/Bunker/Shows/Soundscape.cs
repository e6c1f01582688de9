namespace Lamplight.Game.Bunker;

/// <summary>
/// What can be heard where the player looks: wind and weather above ground, the hum of the bunker below, the machines of
/// the nearest rooms, steps, and now and then something far away.
/// </summary>
public sealed class Soundscape : Script
{
    const float Ground = 26, Deep = 8; // heights of the view at which only the wasteland, or only the bunker, is heard
    const float Earshot = 26, Sight = 15;
    const float RunsOn = 5; // seconds that a machine takes to stand still; the next piece often comes before

    static readonly string[] AboveByDay = ["wuya", "signCreaks", "farMetal", "bird", "wuyaFly"],
        AboveByNight = ["signCreaks", "farHowl", "farMetal", "dogBarks", "farGroan"],
        Below = ["drip", "pipeKnocks", "farMetal", "drip"];

    static readonly Dictionary<string, string> Steps = new() { ["walk"] = "step", ["run"] = "step", ["carry"] = "step", ["climb"] = "stepmetal" };

    /// <summary>Its own, so that the game goes on alike whether or not somebody listens.</summary>
    readonly Chance chance = new(17);
    readonly Dictionary<string, Sound> loops = [];
    readonly Dictionary<string, float> runsUntil = [];
    readonly List<Figure> walkers = [];
    readonly Dictionary<string, (Vector3 At, float Away)> nearest = []; // room that makes this sound
    string[]? machines;

    Every look = new(.25f), step = new(.3f), surprise = new(9);

    Vector3 view; // the middle of what the player sees
    float above; // 1 = the wasteland, 0 = deep in the bunker

    protected override void Update()
    {
        if (look.Due()) Listen();
        if (Clock.Scale < .5f || CamContrallor.InstanceOrNull?.isZoomIn != false) return;
        if (step.Due()) HearSteps();
        if (surprise.Due()) HearSomethingFar();
    }

    void Listen()
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        if (GameInfo.InstanceOrNull?.InHome != true)
        {
            // Whoever is away hears nothing of the bunker.
            foreach (var name in loops.Keys) Hear(name, 0);
            return;
        }
        var (from, way) = eye.Ray(new Vector2(.5f), 1);
        view = from - way * (from.Z / way.Z);
        above = Math.Clamp((view.Y - Deep) / (Ground - Deep), 0, 1);
        var weather = Stage.Shown.Of<Sky>().FirstOrDefault() as Sky;
        var isNight = TimeSystem.InstanceOrNull?.IsNight() == true;
        float Weather(params string[] names) => names.Contains(weather?.weather) ? weather!.strength * (.15f + .85f * above) : 0;

        Hear("wind", above * (isNight ? .6f : .9f));
        Hear("hum", 1 - .85f * above);
        Hear("crickets", isNight && weather?.weather == "fine" ? above : 0);
        Hear("cicadas", isNight ? 0 : Weather("dry"));
        Hear("rain", Weather("rain", "flash"));
        Hear("gale", Weather("wind"));
        Hear("sandstorm", Weather("sand"));
        Hear("magneticStorm", Weather("sand"));
        HearMachines();
    }

    string[] Machines => machines ??= [.. GameInfo.Instance.buildingDefData.Values.Select(room => room.sound).Where(name => name != "").Distinct()];

    void HearMachines()
    {
        nearest.Clear();
        foreach (var room in HomeFieldManager.InstanceOrNull?.GetActivedBuildingList() ?? [])
        {
            var away = Vector3.Distance(room.Position, view);
            var within = nearest.TryGetValue(room.data.sound, out var other) ? other.Away : Earshot;
            if (away < within && room.data.hasBuilded && room.IsBusy) nearest[room.data.sound] = (room.Position, away);
        }
        foreach (var name in Machines)
        {
            if (nearest.TryGetValue(name, out var room))
            {
                Hear(name, 1, room.At);
                runsUntil[name] = Now + RunsOn;
            }
            else if (Now > runsUntil.GetValueOrDefault(name)) Hear(name, 0);
        }
    }

    /// <param name="from">Where it stands; without a place it is all around.</param>
    void Hear(string name, float volume, Vector3? from = null)
    {
        if (!loops.TryGetValue(name, out var sound))
        {
            if (volume <= 0) return;
            sound = new Sound { use = name, loop = true, waits = true, placed = from == null ? 0 : 1 };
            new SceneObject(name, Object).Add(sound);
            loops[name] = sound;
        }
        sound.volume = volume;
        if (from is { } place) sound.Object.WorldPosition = place;
        if (volume > 0 && !sound.IsPlaying) sound.Play();
        else if (volume <= 0) sound.Stop();
    }

    /// <summary>One step at a time, the quicker the more people walk about; nobody counts whose it was.</summary>
    void HearSteps()
    {
        walkers.Clear();
        foreach (var thing in Stage.Shown.Of<Figure>())
            if (thing is Figure figure && Steps.ContainsKey(figure.pose) && Vector3.Distance(figure.Position, view) < Sight) walkers.Add(figure);
        step.Seconds = walkers.Count == 0 ? .3f : MathF.Max(.2f, .5f / walkers.Count) * chance.Range(.85f, 1.15f);
        if (walkers.Count == 0) return;
        var walker = chance.Pick(walkers);
        MyTool.HearAt(Steps[walker.pose], walker.Position);
    }

    void HearSomethingFar()
    {
        surprise.Seconds = chance.Range(9f, 26);
        var isNight = TimeSystem.InstanceOrNull?.IsNight() == true;
        var sounds = !chance.Roll(above) ? Below : isNight ? AboveByNight : AboveByDay;
        MyTool.HearAt(chance.Pick(sounds), view + new Vector3(chance.Range(-12f, 12), 0, 0));
        if (Stage.Shown.Of<Sky>().FirstOrDefault() is Sky { weather: "rain" or "flash", strength: > .5f })
            MyTool.SetAudio(chance.Roll(.5f) ? Audio.thunderA : Audio.thunderB);
    }
}
