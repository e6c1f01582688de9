/*
 * Keeps two tables of movements for Poses: what soldiers do in a fight or at drill, and how they
 * stand when idle. Each entry turns sin, cos and time into a Pose and keeps nothing between calls,
 * so even a rare gesture, such as a look over the sandbags, is worked out from time alone. Kneel
 * gives the pose on one knee, of which an entry replaces single parts using "with", and Moment
 * tells when in a round of six seconds a gesture is due.
 */
namespace Lamplight.Desktop.World.Drawing;

// What soldiers do in a fight and on the drill ground, and how each kind of fighter stands when nobody needs it.
public static partial class Poses
{
    /// <summary>
    /// Where several parts belong to one gesture, they call Moment with the same numbers, and these
    /// must be changed together. In "write" the head goes up by .6 while the factor 1 - Moment
    /// stops the swing of the pen; with different numbers he would write with his eyes on the
    /// ceiling. "cover" does the same with its stoop, from .2 to .3, and its head, from -.3 to .2.
    /// "march" lifts one leg at a time: with sin at 1 the left one is at 1.1 and the right one at
    /// 0, with sin at -1 the other way round.
    /// </summary>
    static readonly Dictionary<string, Movement> Soldiers = new()
    {
        // In the fight.
        // Down behind the sandbags; every few seconds a look over them.
        ["cover"] = new(3, (sin, _, time) => Kneel(.2f + .1f * Moment(time, .55f, .3f)) with
        {
            Head = new(.5f * Moment(time, .55f, .3f) - .3f, .35f * sin, 0), LeftArm = new(1.9f, -.35f, .3f), RightArm = new(1.1f, .2f, 0),
        }),
        ["kneelShoot"] = new(22, (sin, _, _) => Kneel(0) with
        {
            Body = new(-.05f + .07f * MathF.Max(0, sin), 0, 0), Head = new(0, 0, .08f),
            RightArm = new(1.5f + .07f * MathF.Max(0, sin), 0, -.12f), LeftArm = new(1.35f, 0, .6f),
        }),
        // All weight against it. What comes, comes in jolts.
        ["shield"] = new(5, (sin, _, time) => new Pose
        {
            Shift = new(0, -.05f, .05f * Moment(time, .8f, .16f)), Body = new(-.24f + .1f * Moment(time, .8f, .16f), .15f, 0), Head = new(.12f, 0, 0),
            LeftArm = new(.85f, -.3f, 0), RightArm = new(.5f + .05f * sin, 0, .15f), LeftLeg = new(.2f, 0, -.08f), RightLeg = new(-.55f, 0, .05f),
        }),
        // On one knee, both hands busy, and a nod that promises more than it can keep.
        ["heal"] = new(6, (sin, cos, time) => Kneel(.34f) with
        {
            Head = new(-.35f + .3f * Moment(time, .3f, .2f), 0, 0), LeftArm = new(1.15f + .12f * sin, -.2f, 0),
            RightArm = new(1.2f - .2f * sin, .1f * cos, 0),
        }),
        // Sets the spring with straight arms and looks away, as one does.
        ["lay"] = new(4, (sin, _, time) => Kneel(.55f) with
        {
            Head = new(.2f, .6f * Moment(time, .4f, .5f), 0), LeftArm = new(.95f + .06f * sin, -.15f, 0), RightArm = new(.95f - .06f * sin, .15f, 0),
        }),
        // Somebody over the shoulder; whoever is carried hangs there in the pose "borne".
        ["bear"] = new(6, (sin, cos, _) => new Pose
        {
            Shift = new(0, .02f * MathF.Abs(cos), 0), Body = new(-.2f, 0, .05f * cos), Head = new(.1f, 0, -.16f),
            LeftLeg = new(-.42f * sin, 0, -.04f), RightLeg = new(.42f * sin, 0, .04f), LeftArm = new(.35f * sin, 0, -.15f),
            RightArm = new(2.1f, .25f, -.1f),
        }),
        ["borne"] = new(6, (sin, cos, _) => new Pose
        {
            Root = new(-1.5f + .03f * cos, 0, 0), Body = new(-.5f, 0, 0), Head = new(-.3f, 0, .06f * sin),
            LeftArm = new(1.1f + .12f * sin, 0, 0), RightArm = new(1 - .12f * sin, 0, 0), LeftLeg = new(.5f, 0, -.05f), RightLeg = new(.7f, 0, .05f),
        }),
        // To the brim, a breath, and down again.
        ["salute"] = new(1, (_, _, time) =>
        {
            // The sine is stretched and cut off, so that the hand rests at both ends and moves
            // quickly in between: from -.25 upwards it is all the way up, from -.5 downwards it
            // hangs, and at -.375 it is halfway. The + 2 makes the salute the longer part: of a
            // round of about 4.5 it stays up for 2.6 and down for 1.5. At time 0 the hand is up
            // already.
            var up = Math.Clamp(MathF.Sin(time * 1.4f) * 4 + 2, 0, 1);
            // Only the right arm follows up, and of it only the first two values; the third stays
            // at .1, also while the arm hangs. Body and Head keep their bearing between salutes.
            return new Pose
            {
                Body = new(.06f, 0, 0), Head = new(.06f, 0, 0), RightArm = new(2.35f * up, .75f * up, .1f), LeftArm = new(0, 0, -.02f),
            };
        }),

        // On the drill ground.
        ["march"] = new(6, (sin, cos, _) => new Pose
        {
            Shift = new(0, .03f * MathF.Abs(cos), 0), Body = new(.05f, 0, 0),
            LeftLeg = new(1.1f * MathF.Max(0, sin), 0, 0), RightLeg = new(1.1f * MathF.Max(0, -sin), 0, 0),
            LeftArm = new(-.8f * sin, 0, -.05f), RightArm = new(.8f * sin, 0, .05f),
        }),
        ["pushUps"] = new(3.2f, (sin, _, _) => new Pose
        {
            Root = new(-1.3f - .13f * sin, 0, 0), Shift = new(0, .16f, -.5f), Head = new(.6f, 0, 0),
            LeftArm = new(1.45f + .1f * sin, 0, -.12f), RightArm = new(1.45f + .1f * sin, 0, .12f),
        }),
        ["jumpingJacks"] = new(6, (sin, cos, _) => new Pose
        {
            Shift = new(0, .1f * MathF.Abs(cos), 0), Head = new(.1f, 0, 0),
            LeftArm = new(0, 0, -1.5f - 1.1f * sin), RightArm = new(0, 0, 1.5f + 1.1f * sin), LeftLeg = new(0, 0, -.2f - .2f * sin),
            RightLeg = new(0, 0, .2f + .2f * sin),
        }),
        // Letters home: a line, a look at the ceiling, a line.
        ["write"] = new(9, (sin, cos, time) => new Pose
        {
            Shift = new(0, -.12f, 0), LeftLeg = new(1.45f, 0, -.06f), RightLeg = new(1.45f, 0, .06f), Body = new(-.14f, 0, 0),
            Head = new(-.25f + .6f * Moment(time, .35f, .35f), .2f * Moment(time, .35f, .35f), 0),
            LeftArm = new(1, -.35f, 0), RightArm = new(1.05f + .06f * sin * (1 - Moment(time, .35f, .35f)), .2f + .06f * cos, 0),
        }),
    };

    /// <summary>Who stands "idle" stands in its own way, when its model says "stands NAME".</summary>
    static readonly Dictionary<string, Movement> Stances = new()
    {
        // First week: the weight wanders, the eyes more so.
        ["fidget"] = new(2.6f, (sin, cos, time) => new Pose
        {
            Root = new(0, 0, .04f * sin), Body = new(-.07f, 0, -.05f * sin),
            Head = new(-.05f, .75f * MathF.Sin(time * 1.3f) * MathF.Abs(cos), .05f * sin),
            LeftArm = new(.2f, 0, .05f), RightArm = new(.3f + .06f * sin, 0, .05f),
            RightLeg = new(.12f * MathF.Max(0, sin), 0, .05f), LeftLeg = new(0, 0, -.05f),
        }),
        // Sinks, and is suddenly awake, and has been so all the time.
        ["doze"] = new(1, (_, _, time) =>
        {
            // Runs from 0 to 1 and jumps back, one nap in 1 / .22, about 4.5 of time. It comes
            // from time and not from a sine, which would lift the head as slowly as it lowered it.
            var sinks = time * .22f % 1;
            // Squared, so the head sinks slowly at first and then faster: with sinks at .5 nod is
            // .25, just before .92 it is nearly .85. Then it falls to 0 at once, and that is the
            // waking. The last .08 of the round, about .36 of time, is spent awake.
            var nod = sinks < .92f ? sinks * sinks : 0;
            // The head gets down to about -.47, then springs to .12, a little beyond upright, for
            // as long as he is awake. The .92 here is the same border as above, and both have to
            // move together, or the head would jerk while the body still sinks.
            return new Pose
            {
                Root = new(0, 0, .05f * nod), Body = new(-.12f * nod, 0, .06f * nod),
                Head = new(-.55f * nod + (sinks > .92f ? .12f : 0), 0, .2f * nod),
                LeftArm = new(0, 0, -.03f), RightArm = new(.35f, 0, .12f),
            };
        }),
        ["eager"] = new(7, (sin, cos, _) => new Pose
        {
            Shift = new(0, .035f * MathF.Abs(cos), 0), Body = new(-.16f, .2f, .03f * sin), Head = new(.1f, -.2f, 0),
            LeftArm = new(.5f, 0, -.3f), RightArm = new(.85f + .08f * sin, 0, .3f), LeftLeg = new(.3f, 0, -.06f), RightLeg = new(-.3f, 0, .06f),
        }),
        // Hasn't moved since spring.
        ["planted"] = new(.8f, (sin, _, _) => new Pose
        {
            Body = new(-.03f + .015f * sin, .1f, 0), Head = new(-.05f, .05f * sin, 0), LeftArm = new(.75f, -.35f, 0), RightArm = new(.12f, 0, .12f),
            LeftLeg = new(.08f, 0, -.16f), RightLeg = new(-.06f, 0, .16f),
        }),
        // The gun across the chest.
        ["port"] = new(1.2f, (sin, _, time) => new Pose
        {
            Body = new(.03f, 0, 0), Head = new(0, .25f * MathF.Sin(time * .4f), 0),
            RightArm = new(1 + .02f * sin, 1.05f, 0), LeftArm = new(1.2f, -.1f, 0),
            LeftLeg = new(0, 0, -.06f), RightLeg = new(0, 0, .06f),
        }),
        ["fromTheHip"] = new(1.8f, (sin, _, _) => new Pose
        {
            Body = new(.1f, .25f, .02f * sin), Head = new(-.06f, -.2f, 0), RightArm = new(.95f + .03f * sin, -.75f, 0),
            LeftArm = new(1.05f + .03f * sin, -.9f, 0),
            LeftLeg = new(.14f, 0, -.14f), RightLeg = new(-.12f, 0, .14f),
        }),
        ["shoulder"] = new(1.4f, (sin, _, time) => new Pose
        {
            Body = new(.04f, 0, -.05f), Head = new(0, .2f * MathF.Sin(time * .7f), -.08f), RightArm = new(2.95f + .03f * sin, 0, -.3f),
            LeftArm = new(.1f, 0, -.4f), LeftLeg = new(.1f, 0, -.05f),
        }),
        // Rolls a bandage that is never short enough.
        ["bandage"] = new(7, (sin, cos, _) => new Pose
        {
            Head = new(-.2f, 0, .06f), Body = new(-.05f, 0, 0), LeftArm = new(.15f, 0, -.06f), RightArm = new(1.2f + .12f * sin, -.4f + .1f * cos, 0),
        }),
        // The pack would rather be off already.
        ["hover"] = new(5, (sin, cos, _) => new Pose
        {
            Shift = new(0, .05f + .035f * sin, 0), Body = new(-.1f, 0, .03f * cos), Head = new(.12f, 0, 0),
            LeftArm = new(.1f, 0, -.42f - .06f * cos), RightArm = new(.2f, 0, .42f + .06f * cos),
            LeftLeg = new(-.12f, 0, -.05f), RightLeg = new(-.2f, 0, .05f),
        }),
        ["prowl"] = new(2, (sin, _, time) => new Pose
        {
            Shift = new(0, -.05f, 0), Body = new(-.28f, 0, .04f * sin), Head = new(.22f, .5f * MathF.Sin(time * .8f), 0),
            LeftArm = new(.6f + .08f * sin, 0, -.1f), RightArm = new(.5f - .08f * sin, 0, .1f),
            LeftLeg = new(.35f, 0, -.1f), RightLeg = new(-.2f, 0, .1f),
        }),
        // Hands behind the back, as the manual shows it.
        ["ease"] = new(1.2f, (sin, _, time) => new Pose
        {
            Body = new(.05f, 0, .01f * sin), Head = new(.04f, .2f * MathF.Sin(time * .3f), 0),
            LeftArm = new(-.45f, 0, .1f), RightArm = new(.06f, 0, .08f),
            LeftLeg = new(0, 0, -.12f), RightLeg = new(0, 0, .12f),
        }),

        // Heroes: each still does what it did before.
        ["toss"] = new(2.4f, (sin, cos, _) => new Pose
        {
            Body = new(.05f, 0, 0), Head = new(.22f * MathF.Max(0, sin), .2f, 0),
            RightArm = new(1.1f + .3f * MathF.Max(0, sin), -.6f, 0), LeftArm = new(.1f, 0, -.45f),
            LeftLeg = new(.05f * cos, 0, -.1f), RightLeg = new(0, 0, .1f),
        }),
        ["pat"] = new(3.5f, (sin, _, _) => new Pose
        {
            Body = new(-.26f, 0, .05f), Head = new(.1f, .1f, .22f), RightArm = new(.95f + .12f * sin, 0, .1f), LeftArm = new(-.1f, 0, -.12f),
            LeftLeg = new(.16f, 0, 0), RightLeg = new(-.12f, 0, 0),
        }),
        // The hand over the eyes, and round goes the horizon.
        ["scout"] = new(1, (_, _, time) => new Pose
        {
            Body = new(-.05f, .35f * MathF.Sin(time * .5f), 0), Head = new(.05f, .35f * MathF.Sin(time * .5f), 0),
            RightArm = new(2.3f, .6f, .05f), LeftArm = new(.45f, 0, -.2f),
            LeftLeg = new(.2f, 0, 0), RightLeg = new(-.15f, 0, 0),
        }),
        ["jog"] = new(10, (sin, cos, _) => new Pose
        {
            Shift = new(0, .045f * MathF.Abs(cos), 0), Body = new(-.1f, 0, 0), LeftLeg = new(.55f * MathF.Max(0, sin), 0, 0),
            RightLeg = new(.55f * MathF.Max(0, -sin), 0, 0),
            LeftArm = new(.15f * sin, 0, -.05f), RightArm = new(.9f - .5f * sin, 0, .1f),
        }),
        ["deal"] = new(2.2f, (sin, cos, _) => new Pose
        {
            Root = new(0, 0, -.04f), Body = new(.06f, 0, .08f), Head = new(-.12f, .25f, .12f), LeftArm = new(1.35f, -.15f, 0),
            RightArm = new(1.05f + .25f * MathF.Max(0, sin), -.25f + .5f * MathF.Max(0, cos), 0), RightLeg = new(.18f, 0, .1f),
        }),
        ["conjure"] = new(2.6f, (sin, cos, _) => new Pose
        {
            Body = new(.08f, .1f * sin, 0), Head = new(.08f, .2f, -.06f),
            RightArm = new(1.75f + .25f * sin, .35f * cos - .6f, 0), LeftArm = new(.4f, 0, -1),
            LeftLeg = new(.12f, 0, -.05f), RightLeg = new(-.1f, 0, .05f),
        }),
        // Looks down on people who are taller.
        ["lofty"] = new(.9f, (sin, _, _) => new Pose
        {
            Body = new(.1f, 0, 0), Head = new(.24f, .35f + .08f * sin, 0), LeftArm = new(.55f, -.9f, 0),
            RightArm = new(.1f, 0, .1f), RightLeg = new(.1f, 0, .04f),
        }),
        ["pitch"] = new(4, (sin, cos, _) => new Pose
        {
            Root = new(-.04f, 0, 0), Body = new(-.16f - .05f * sin, 0, .04f * cos), Head = new(.14f, 0, .12f * cos),
            RightArm = new(1.3f + .15f * sin, -.55f, 0),
            LeftArm = new(.15f, 0, -.18f), LeftLeg = new(.1f, 0, 0), RightLeg = new(-.12f, 0, 0),
        }),
        ["object"] = new(3, (sin, _, time) => new Pose
        {
            Body = new(.05f, 0, 0), Head = new(.08f, -.2f, 0),
            RightArm = new(2.55f + .3f * sin * Moment(time, .5f, .6f), 0, .12f), LeftArm = new(0, 0, -.06f),
        }),
        ["groove"] = new(6.5f, (sin, cos, _) => new Pose
        {
            Shift = new(.03f * sin, .03f * MathF.Abs(cos), 0), Body = new(0, .2f * sin, .08f * sin),
            Head = new(.16f * MathF.Abs(cos) - .1f, 0, -.1f * sin),
            LeftArm = new(.2f - .3f * sin, 0, -.1f), RightArm = new(1.25f + .3f * sin, -.75f, 0), LeftLeg = new(.2f * MathF.Max(0, sin), 0, -.05f),
            RightLeg = new(.2f * MathF.Max(0, -sin), 0, .05f),
        }),
        ["spar"] = new(7, (sin, cos, _) => new Pose
        {
            Shift = new(.03f * cos, .04f * MathF.Abs(sin), 0), Body = new(-.14f, .22f, 0), Head = new(-.04f, -.2f, 0),
            LeftArm = new(1.65f + .12f * sin, -.3f, 0), RightArm = new(1.45f - .1f * sin, .25f, 0),
            LeftLeg = new(.32f, 0, -.08f), RightLeg = new(-.32f, 0, .08f),
        }),
    };

    /// <summary>
    /// The one place for a kneeling body. It serves "cover", "kneelShoot", "heal" and "lay", so a
    /// change here moves all four. A larger stoop bends further forward; "lay" has the most with
    /// .55. Head and arms are left to the caller. A "with" replaces a part as a whole: "kneelShoot"
    /// sets its own Body, so there the stoop has no effect.
    /// </summary>
    static Pose Kneel(float stoop) => new()
    {
        Shift = new(0, -.17f, 0), Body = new(-stoop, 0, 0), LeftLeg = new(1.25f, 0, -.08f), RightLeg = new(-.95f, 0, .08f),
    };

    /// <summary>1 for a part of each six seconds, from there on, and 0 for the rest of them, with soft ends.</summary>
    static float Moment(float time, float from, float part)
    {
        // How far the round is past from, as a part of it, from 0 up to 1. The + 1 is there
        // because % keeps the sign: at time 0 with from at .55 it gives .45, and not -.55. That
        // holds for times from 0 on and a from of at most 1. A gesture may run over the end of a
        // round: in "object", from .5 with a part of .6, it begins at 3 and lasts until 6.6.
        var moment = (time / 6 + 1 - from) % 1;
        // Takes the nearer of the two ends, so it climbs and falls alike, and gets negative, hence
        // 0, once part is over. With the 16, each soft end takes a sixteenth of the round, .375
        // seconds. For "cover" that means 0 at 3.3, 1 from 3.675 to 4.725, and 0 again at 5.1. A
        // part under .125 never gets to 1, since its ends meet before.
        return Math.Clamp(MathF.Min(moment, part - moment) * 16, 0, 1);
    }
}
