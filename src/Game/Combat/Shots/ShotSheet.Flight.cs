/*
 * Plays one shot of the sheet as coroutines, which Fire starts: Burn for a beam, Fly for a shot
 * with a way to go. Goals are given in the picture's own space and turned into world places with
 * ToWorld. Fly moves the shot, swaps its flying parts for its landing parts, starts Release if it
 * lets go of something, and calls Strike for the crowd. Release in turn runs a Drop for each
 * piece. The settings in the public fields decide which steps happen.
 */
namespace Lamplight.Game.Combat;

// The way of a shot, from the muzzle to what it leaves.
public sealed partial class ShotSheet
{
    /// <summary>A beam is there at once, and for as long as it is held.</summary>
    IEnumerable<Wait> Burn(SceneObject picture, SceneObject weapon, SceneObject beam, SceneObject muzzle, List<Figure> crowd)
    {
        var end = picture.ToWorld(goal + new Vector3(.6f, 1.3f, 0));
        // The points are converted to the beam's own space, since both ends are known in world
        // places.
        foreach (var line in beam.All<Line>()) line.points = [beam.ToLocal(muzzle.WorldPosition), beam.ToLocal(end)];
        beam.Active = true;
        foreach (var (name, place) in new[] { ("starFx", muzzle.WorldPosition), ("endFx", end) })
        {
            var glow = Part(weapon, name)!;
            (glow.WorldPosition, glow.Active) = (place, true);
        }
        yield return Seconds(.2f);
        Strike(crowd, end with { Y = picture.WorldPosition.Y });
        yield return Seconds(1);
        foreach (var name in new[] { "laser", "starFx", "endFx" }) Part(weapon, name)!.Active = false;
    }

    IEnumerable<Wait> Fly(SceneObject picture, Vector3 from, List<Figure> crowd, int number)
    {
        // Several shots are spread evenly around the goal in x: three of them get -1, 0 and 1
        // times strays.X. In z the factors run -2, 0, 2, -1, 1 and then repeat, so neighbours
        // don't land in a row.
        var to = picture.ToWorld(goal + new Vector3(0, Ground + hovers, 0) + strays * new Vector3(number - (shots - 1) / 2f, 0, number * 7 % 5 - 2));
        // Without a prefab nothing is seen flying, but the crowd is still struck after the same
        // time.
        if (Stage.Resources.Make($"Prefabs/Shot/{gun}", picture) is not { } shot)
        {
            yield return Seconds(flies);
            Strike(crowd, to);
            yield break;
        }
        // A streak has its own short flight, so flies, rises and the landing parts don't apply to
        // it. It ends 1.4 above the goal, while Strike gets the goal itself.
        if (shot.Get<DandaoForShot>() is { } streak)
        {
            yield return Run(Streak(streak, from, to + new Vector3(0, 1.4f, 0)));
            Strike(crowd, to);
            yield break;
        }
        // Kinematic, so that physics doesn't pull at a shot that is placed by hand.
        shot.Get<Body>()?.isKinematic = true;
        foreach (var part in shot.Children) part.Active |= part.Name == "tail" || onItsWay.Contains(part.Name);
        var before = shot.WorldPosition = from;
        for (var since = 0f; since < flies; since += Delta)
        {
            var part = since / flies;
            // The arc adds nothing at either end and exactly rises at the middle: 4 * 1.6 * 0.25 =
            // 1.6.
            shot.WorldPosition = fallsFromTheSky ? FromTheSky(from, to, part)
                : Vector3.Lerp(from, to, part) + new Vector3(0, 4 * rises * part * (1 - part), 0);
            var way = shot.WorldPosition - before;
            // In the first frame the shot hasn't moved yet, so way is zero and has no direction;
            // the length test then leaves the angle alone.
            if (fallsFromTheSky) shot.Angles = new Vector3(0, 0, part < .5f ? 0 : 180);
            else if (spins != 0) shot.GetBelow<Model>()!.Object.Angles = new Vector3(0, 0, spins * since);
            else if (!staysUpright && way.LengthSquared() > 0) shot.Angles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
            before = shot.WorldPosition;
            yield return NextFrame;
        }
        // The loop stops before part reaches 1, so the last step onto the goal is made here.
        shot.WorldPosition = to;
        shot.Angles = default;
        // The else belongs to the inner if: effects only stop, and other parts are hidden unless
        // keepsBody is set. This must come before Show, which turns the landing parts on again.
        foreach (var part in shot.Children)
            if (part.Get<Effect>() is { } trail) trail.stopped = true;
            else if (!keepsBody) part.Active = false;
        Show(shot, lands);
        if (releases != "") Run(Release(picture, to));
        Strike(crowd, to);
        if (later.Count == 0) yield break;
        yield return Seconds(laterAfter);
        Show(shot, later);
    }

    void Show(SceneObject shot, List<string> parts)
    {
        // Names that the prefab doesn't have give null, and OfType drops them.
        foreach (var part in parts.Select(name => Part(shot, name)).OfType<SceneObject>())
        {
            if (part.Get<Effect>() is { } effect) (effect.size, effect.stopped) = (reach, false);
            if (rolls) part.WorldPosition -= new Vector3(0, hovers, 0);
            part.Active = true;
        }
    }

    /// <summary>Up from the muzzle for half the time, down on the goal for the other half.</summary>
    static Vector3 FromTheSky(Vector3 from, Vector3 to, float part)
    {
        const float High = 14;
        // Runs from 0 up to 1 at half time and back to 0. The climb uses its square and so speeds
        // up, while the fall is even: a quarter of the way in it is 3.5 above the muzzle, at three
        // quarters 7 above the goal.
        var away = part < .5f ? part * 2 : 2 - part * 2;
        return (part < .5f ? from : to) + new Vector3(0, High * away * (part < .5f ? away : 1), 0);
    }

    IEnumerable<Wait> Streak(DandaoForShot streak, Vector3 from, Vector3 to)
    {
        const float Seconds = .12f;
        streak.Position = from;
        streak.Object.LookAt(to);
        // The streak gets its length and end before the first FlashPos. The local Seconds hides
        // the wait of that name here.
        streak.Init(Vector3.Distance(from, to), to);
        for (var since = 0f; since < Seconds; since += Delta)
        {
            streak.FlashPos(since / Seconds);
            yield return NextFrame;
        }
        streak.OnDel();
    }

    IEnumerable<Wait> Release(SceneObject picture, Vector3 from)
    {
        for (var i = 0; i < released; i++)
        {
            Run(Drop(picture, from, i));
            // Bombs follow one another; needles have no pause and drop together.
            if (bursts != "") yield return Seconds(.1f);
        }
    }

    /// <summary>Needles stick where they land, bombs burst.</summary>
    IEnumerable<Wait> Drop(SceneObject picture, Vector3 from, int number)
    {
        const float Falls = .16f;
        var to = picture.ToWorld(goal + new Vector3(Chance.Range(-2.4f, 2.4f), .5f, Chance.Range(-1.6f, 1.6f)));
        // Bombs land in a row instead of at random: five of them at 2.2, 1.1, 0, -1.1 and -2.2
        // from the goal.
        if (bursts != "") to = picture.ToWorld(goal + new Vector3(2.2f - number * 1.1f, 0, 0));
        var piece = Stage.Resources.Make("Prefabs/Shot/" + releases, picture)!;
        piece.Get<Body>()?.isKinematic = true;
        piece.Angles = new Vector3(0, 0, Chance.Range(-118f, -62));
        for (var since = 0f; since < Falls; since += Delta)
        {
            piece.WorldPosition = Vector3.Lerp(from, to, since / Falls);
            yield return NextFrame;
        }
        piece.WorldPosition = to;
        if (bursts == "") yield break;
        MyTool.SetVFX(null, bursts, to);
        piece.Destroy();
    }
}
