namespace Lamplight.Game.People;

/// <summary>
/// Moves the visible body: steps that fit the speed, a pose for what the person does while standing, and short movements
/// such as a blow, played by name.
/// </summary>
public sealed class ActorAnimator : Script
{
    const float Stands = 0.15f, RunsFrom = 4.2f;
    /// <summary>By how much the tallest of the dead is bigger than the smallest of its kind.</summary>
    const float Unlike = 0.16f;
    /// <summary>Units a second at which feet stay where they touch the ground, for each gait as drawn.</summary>
    const float WalkPace = 1.74f, CarryPace = 1.33f, RunPace = 3.8f;
    static readonly Colour Dead = new(0.25f, 0.25f, 0.25f, 0.5f);

    /// <summary>Short movements: the pose and how long it lasts. Blows depend on what the hand holds.</summary>
    static readonly Dictionary<string, (string Pose, float Seconds)> Clips = new()
    {
        ["attackAdmin"] = ("", 1.1f), ["attackNear"] = ("", 0.8f), ["attack"] = ("fight", 0.8f), ["attackShot"] = ("shoot", 0.8f),
        ["attackRPG"] = ("aim", 1), ["throw"] = ("hurl", 0.6f), ["hited"] = ("hit", 0.5f), ["cheer"] = ("cheer", 1.5f),
        ["talk"] = ("talk", 2), ["wave"] = ("wave", 1.5f), ["bow"] = ("bow", 1), ["eat"] = ("eat", 3),
        ["heal"] = ("heal", 0.9f), ["lay"] = ("lay", 0.9f),
    };

    static readonly Dictionary<string, string> Blows = new()
    {
        ["hammer"] = "hammer", ["wrench"] = "wrench", ["sledge"] = "pick", ["pick"] = "pick", ["held.gaotou"] = "pick",
        ["held.chanzi"] = "hoe", ["held.liandao"] = "hoe", ["sickle"] = "hoe", ["trowel"] = "hammer", ["watercan"] = "hoe",
    };

    public Figure figure = null!;

    Physique? build; // of the dead
    float stride; // where in its step it sets out: nobody marches in time

    /// <summary>On a jet pack of its own.</summary>
    public bool flies;

    /// <summary>On two wheels or four.</summary>
    public bool rides;

    /// <summary>Higher than the road, with something that holds it there.</summary>
    bool HangsInTheAir => Position.Y > 31.5f && (flies || figure.back == "held.1069" || build?.Walks == "hover");

    Tween? fading;
    string? playing;
    float playsUntil;

    /// <summary>The body of this kind of person. Those who ask for work look as they will once they have it.</summary>
    public void Dress(ActorBase person)
    {
        figure ??= Get<Figure>()!;
        build = Physique.Of(person.ID);
        stride = MathF.Tau * person.moodRadomV;
        figure.size = build == null ? 1 : build.Size * (1 + Unlike * (person.moodRadomV - .5f));
        var usual = "p." + person.data.GetLook();
        string[] outfits = [usual, .. WrittenNames.Outfits[usual]];
        // Whoever has a record wears the same every day.
        var choice = person.data.dateStamp > 0 ? person.data.dateStamp : (int)(person.moodRadomV * 1000);
        figure.look = outfits[choice % outfits.Length];
    }

    /// <summary>Nobody pops up from nowhere, or is gone from one moment to the next.</summary>
    public void Show(bool isShown)
    {
        if (isShown && !Object.Active) (Object.Active, figure.opacity) = (true, 0);
        fading?.Stop();
        fading = this.Count(figure.opacity, isShown ? 1 : 0, 0.4f, part => figure.opacity = part);
        if (!isShown) fading.Then(() => Object.Active = false);
    }

    /// <summary>A short movement by its name; an unknown one is left out.</summary>
    public void Play(string clip)
    {
        if (!Clips.TryGetValue(clip, out var movement)) return;
        playing = movement.Pose.Length > 0 ? movement.Pose : build?.Strikes ?? Blows.GetValueOrDefault(figure.held, "fight");
        playsUntil = Now + movement.Seconds;
        figure.Play(playing);
        figure.phase = 0;
    }

    /// <summary>In each frame: how fast the person moves, and its pose should it stand.</summary>
    public void Move(float speed, string standing, bool carries)
    {
        if (playing != null && Now < playsUntil) return;
        playing = null;
        var before = figure.pose;
        if (HangsInTheAir) figure.Play("hover");
        else if (rides) figure.Play("ride");
        else if (speed < Stands) figure.Play(build?.Stands(standing) ?? standing);
        else if (build != null) build.Move(figure, speed, runs: speed > RunsFrom);
        else if (speed > RunsFrom) figure.Play("run", speed / RunPace);
        else if (carries) figure.Play("carry", speed / CarryPace);
        else figure.Play("walk", speed / WalkPace);
        if (figure.pose != before) figure.phase = stride;
    }

    public void Climb(float speed) => figure.Play("climb", MathF.Max(speed, 1) / 2.5f);

    /// <summary>Too weak to stand.</summary>
    public void Crawl(float speed)
    {
        if (speed < 0.1f) figure.Play("sleep");
        else figure.Play("crawl", 0.5f + speed);
    }

    public void Die()
    {
        playing = null;
        figure.Play(build?.Falls ?? "die");
        figure.tint = Dead;
        figure.opacity = 0.9f;
    }
}
