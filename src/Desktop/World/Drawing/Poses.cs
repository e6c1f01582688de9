/*
 * Turns a movement's name and a time in seconds into the joint angles of a body. At finds the name
 * in a table joined from several dictionaries, takes sine and cosine of the seconds times the
 * movement's pace, and hands both, with the plain seconds, to that entry's function, which builds
 * a new Pose. Steps, Stoop and Aim build the poses that several entries share, differing only in
 * the numbers passed in. Pose.Mix blends two finished poses, for instance while one movement gives
 * way to another.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// How a body stands: angles of its joints in radians. Round x a hanging limb swings forward and the upright trunk
/// leans back; round z both tilt to the right; round y the head turns.
/// </summary>
public struct Pose
{
    /// <summary>The whole body, round its feet, and how far it is moved, in metres.</summary>
    public Vector3 Root, Shift;
    /// <summary>
    /// A joint that a pose leaves out stays at zero: a hanging limb, an upright trunk. An arm at x
    /// 1.5 points almost straight ahead, as a right angle is 1.57, and at 2.8 almost straight up.
    /// The trunk bends forward with a negative x. As a positive z goes to the right for either
    /// side, a left arm spreads outwards with a negative z and crosses the chest with a positive
    /// one; the right arm is the mirror image.
    /// </summary>
    public Vector3 Body, Head, LeftArm, RightArm, LeftLeg, RightLeg;

    /// <summary>
    /// Part 0 gives the first pose and 1 the second; Lerp doesn't clamp, so a part outside that
    /// range overshoots. Angles are blended as plain numbers, not along the shorter way round: from
    /// a Root of 8 radians back to 0 the body unwinds by more than a full turn. A vector added to
    /// Pose has to be added here too, or it drops to zero in every blend.
    /// </summary>
    public static Pose Mix(in Pose from, in Pose to, float part) => new()
    {
        Root = Vector3.Lerp(from.Root, to.Root, part), Shift = Vector3.Lerp(from.Shift, to.Shift, part),
        Body = Vector3.Lerp(from.Body, to.Body, part), Head = Vector3.Lerp(from.Head, to.Head, part),
        LeftArm = Vector3.Lerp(from.LeftArm, to.LeftArm, part), RightArm = Vector3.Lerp(from.RightArm, to.RightArm, part),
        LeftLeg = Vector3.Lerp(from.LeftLeg, to.LeftLeg, part), RightLeg = Vector3.Lerp(from.RightLeg, to.RightLeg, part),
    };
}

/// <summary>All movements by name, each as a pose for every moment.</summary>
public static partial class Poses
{
    /// <summary>A movement: how many radians it runs in a second, and the pose for sine, cosine and seconds.</summary>
    readonly record struct Movement(float Pace, Func<float, float, float, Pose> At);

    /// <summary>
    /// A full swing takes 2π divided by the pace: about .9 seconds for walk at 7, 3.9 for idle at
    /// 1.6. The absolute value of the cosine bobs twice a swing, once for each step, while Max(0,
    /// sin) moves for one half and rests for the other. Sines of the plain time run at a speed of
    /// their own, so a glance doesn't keep step with the limbs. The entries "idle" and "hammer"
    /// must stay, since At leans on them. A name found in two of the joined dictionaries makes the
    /// joining throw when All is first used.
    /// </summary>
    static readonly Dictionary<string, Movement> Movements = new()
    {
        ["idle"] = new(1.6f, (sin, _, time) => new Pose
        {
            Body = new(0, 0, .02f * sin), Head = new(0, .3f * MathF.Sin(time * .6f), 0),
            LeftArm = new(-.06f * sin, 0, -.08f), RightArm = new(.06f * sin, 0, .08f),
        }),
        // Arms crossed, a look round, and now and then a tapping foot.
        ["wait"] = new(9, (sin, _, time) => new Pose
        {
            Body = new(.03f, 0, .03f * MathF.Sin(time * .8f)), Head = new(-.04f, .55f * MathF.Sin(time * .45f), 0),
            LeftArm = new(1, 0, .5f), RightArm = new(1.1f, 0, -.5f),
            RightLeg = new(MathF.Sin(time * .7f) > .3f ? .22f * MathF.Max(0, sin) : 0, 0, .05f),
        }),
        ["walk"] = new(7, (sin, cos, _) => Steps(sin, cos, .62f, .6f, .07f, .035f)),
        ["run"] = new(11, (sin, cos, _) => Steps(sin, cos, .95f, 1.05f, .2f, .07f)),
        ["climb"] = new(6, (sin, _, _) => new Pose
        {
            LeftLeg = new(.7f - .5f * sin, 0, 0), RightLeg = new(.7f + .5f * sin, 0, 0),
            LeftArm = new(2.3f + .5f * sin, 0, 0), RightArm = new(2.3f - .5f * sin, 0, 0), Body = new(0, 0, .04f * sin),
        }),
        ["crawl"] = new(4, (sin, cos, _) => new Pose
        {
            Root = new(-1.42f, 0, 0), Shift = new(0, .2f, -.5f), Head = new(.9f, .15f * cos, 0), Body = new(0, 0, .06f * sin),
            LeftArm = new(2.6f + .4f * sin, 0, 0), RightArm = new(2.6f - .4f * sin, 0, 0),
            LeftLeg = new(.15f * sin, 0, -.1f), RightLeg = new(-.15f * sin, 0, .1f),
        }),
        ["ill"] = new(2.2f, (sin, cos, time) => new Pose
        {
            Body = new(-.3f - .04f * sin, 0, .05f * cos), Head = new(-.2f, .1f * MathF.Sin(time * .7f), .06f * cos),
            LeftArm = new(.75f, 0, .45f), RightArm = new(.75f, 0, -.45f), LeftLeg = new(.12f, 0, 0), RightLeg = new(-.05f, 0, 0),
        }),
        ["carry"] = new(6.5f, (sin, cos, _) => new Pose
        {
            Shift = new(0, .03f * MathF.Abs(cos), 0), Body = new(.08f, 0, .03f * cos),
            LeftLeg = new(-.5f * sin, 0, 0), RightLeg = new(.5f * sin, 0, 0),
            LeftArm = new(1.25f, 0, .12f), RightArm = new(1.25f, 0, -.12f),
        }),
        ["hammer"] = new(7, (sin, _, _) => Stoop(.16f + .06f * sin, new(1.5f - .8f * sin, 0, 0), new(.9f, 0, 0))),
        ["wrench"] = new(5, (sin, cos, _) => Stoop(.12f, new(1.35f, .2f * cos, .35f * sin), new(1.15f, 0, .1f))),
        ["pick"] = new(5.5f, (sin, _, _) => Stoop(.22f + .2f * sin, new(1.9f - 1.0f * sin, 0, -.15f), new(1.9f - 1.0f * sin, 0, .35f))),
        ["hoe"] = new(4.5f, (sin, _, _) => Stoop(.3f + .08f * sin, new(1.0f + .4f * sin, 0, -.1f), new(.9f + .4f * sin, 0, .3f))),
        ["type"] = new(13, (sin, _, time) => new Pose
        {
            Body = new(-.08f, 0, 0), Head = new(-.1f, .15f * MathF.Sin(time * .7f), 0),
            LeftArm = new(1.15f - .08f * sin, 0, 0), RightArm = new(1.15f + .08f * sin, 0, 0),
        }),
        ["sit"] = new(1.2f, (sin, _, _) => new Pose
        {
            Shift = new(0, -.12f, 0), LeftLeg = new(1.45f, 0, -.06f), RightLeg = new(1.45f, 0, .06f),
            LeftArm = new(.7f, 0, .1f), RightArm = new(.7f, 0, -.1f), Head = new(0, .3f * sin, 0),
        }),
        // Bent over the handlebars; the road isn't what it was.
        ["ride"] = new(17, (sin, _, time) => new Pose
        {
            Shift = new(0, -.06f + .015f * sin, 0), Body = new(-.3f, 0, .03f * MathF.Sin(time * 2)), Head = new(.25f, 0, 0),
            LeftLeg = new(1.05f, 0, -.25f), RightLeg = new(1.05f, 0, .25f), LeftArm = new(1.35f, 0, -.1f), RightArm = new(1.35f, 0, .1f),
        }),
        ["sleep"] = new(1.4f, (sin, _, _) => new Pose
        {
            Root = new(0, 0, MathF.PI / 2), Shift = new(.7f, .26f, 0), LeftArm = new(.3f, 0, 0), RightArm = new(.5f, 0, 0),
            Body = new(.02f * sin, 0, 0), LeftLeg = new(.2f, 0, 0), RightLeg = new(.4f, 0, 0),
        }),
        ["talk"] = new(5, (sin, cos, _) => new Pose
        {
            RightArm = new(1 - .35f * sin, 0, .35f), LeftArm = new(.25f, 0, -.08f), Head = new(0, 0, .09f * sin), Body = new(0, 0, .03f * cos),
        }),
        ["wave"] = new(8, (sin, _, _) => new Pose
        {
            RightArm = new(2.9f, 0, -.45f + .3f * sin), LeftArm = new(0, 0, -.12f), Head = new(0, 0, .1f),
        }),
        ["cheer"] = new(8, (sin, _, _) => new Pose
        {
            LeftArm = new(2.8f, 0, .5f + .12f * sin), RightArm = new(2.8f, 0, -.5f - .12f * sin),
            Shift = new(0, .1f * MathF.Abs(sin), 0), Head = new(.15f, 0, 0),
        }),
        ["aim"] = new(1.5f, (sin, _, _) => Aim(.01f * sin)),
        ["shoot"] = new(22, (sin, _, _) => Aim(.07f * MathF.Max(0, sin))),
        ["fight"] = new(9, (sin, cos, _) => new Pose
        {
            Shift = new(0, .03f * MathF.Abs(cos), 0), Body = new(-.14f, .3f * sin, 0), Head = new(-.05f, -.3f * sin, 0),
            LeftArm = new(1.35f + .5f * sin, 0, .25f), RightArm = new(1.35f - .5f * sin, 0, -.25f),
            LeftLeg = new(.25f, 0, 0), RightLeg = new(-.3f, 0, 0),
        }),
        ["hit"] = new(1, (_, _, time) =>
        {
            // Falls evenly from 1 at the start to 0 after .35 seconds, so .5 at .175, and Max
            // holds it there; otherwise the body would go on bending the other way.
            var shock = MathF.Max(0, 1 - time / .35f);
            // The blow is at its strongest in the very first moment: trunk and head thrown back,
            // arms forward and apart. Everything is multiplied by shock, so the pose ends with all
            // joints at zero.
            return new Pose
            {
                Body = new(.45f * shock, 0, .12f * shock), Head = new(.35f * shock, 0, 0), LeftArm = new(.9f * shock, 0, -.4f * shock),
                RightArm = new(.9f * shock, 0, .4f * shock),
            };
        }),
        ["dizzy"] = new(4, (sin, cos, _) => new Pose
        {
            Root = new(.07f * cos, 0, .09f * sin), Body = new(-.05f, 0, .12f * sin), Head = new(.2f * cos, 0, .25f * sin),
            LeftArm = new(.2f, 0, -.35f), RightArm = new(.2f, 0, .35f), LeftLeg = new(.12f * sin, 0, 0), RightLeg = new(-.12f * sin, 0, 0),
        }),
        ["fall"] = new(13, (sin, cos, _) => new Pose
        {
            Root = new(.25f, 0, .1f * cos), LeftArm = new(2.2f + .5f * sin, 0, -.6f), RightArm = new(2.2f - .5f * sin, 0, .6f),
            LeftLeg = new(.5f * sin, 0, -.15f), RightLeg = new(-.5f * sin, 0, .15f),
        }),
        ["thrown"] = new(1, (_, _, time) => new Pose
        {
            Root = new(time * 8, 0, .3f), Shift = new(0, .5f, 0), LeftArm = new(1.4f, 0, -.7f), RightArm = new(1.4f, 0, .7f),
            LeftLeg = new(.5f, 0, -.2f), RightLeg = new(-.3f, 0, .2f),
        }),
        ["die"] = new(1, (_, _, time) =>
        {
            // Reaches 1 after half a second and stays there, so the body remains lying however
            // long the time runs on.
            var part = Math.Clamp(time / .5f, 0, 1);
            // Squaring makes the fall start slowly and speed up: at .25 seconds part is .5, the
            // limbs are half way, but Root has turned only .375 of its 1.5 radians. The positive x
            // tips the body over backwards, ending just short of a right angle.
            return new Pose
            {
                Root = new(1.5f * part * part, 0, 0), Shift = new(0, .14f * part, 0), LeftLeg = new(.3f * part, 0, -.1f * part),
                RightLeg = new(0, 0, .1f * part), LeftArm = new(1.2f * part, 0, -.5f * part), RightArm = new(1.2f * part, 0, .5f * part),
            };
        }),
        ["zombie"] = new(4, (sin, cos, time) => new Pose
        {
            LeftLeg = new(-.45f * sin, 0, 0), RightLeg = new(.45f * sin, 0, 0), LeftArm = new(1.35f - .2f * sin, 0, 0),
            RightArm = new(1.55f + .2f * cos, 0, 0), Body = new(-.22f, 0, .14f * cos), Head = new(.15f, 0, .25f * MathF.Sin(time * 2)),
        }),
        ["eat"] = new(5, (sin, _, _) => new Pose
        {
            RightArm = new(1.75f + .45f * sin, 0, -.35f), LeftArm = new(1, 0, .3f), Head = new(-.12f - .06f * sin, 0, 0), Body = new(-.04f, 0, 0),
        }),
        ["cower"] = new(16, (sin, _, _) => new Pose
        {
            Shift = new(.008f * sin, -.14f, 0), Body = new(-.55f, 0, 0), Head = new(-.3f, 0, .03f * sin),
            LeftArm = new(2.5f, 0, .45f), RightArm = new(2.5f, 0, -.45f), LeftLeg = new(.75f, 0, -.05f), RightLeg = new(.75f, 0, .05f),
        }),
        // On tiptoe, with paws before the chest and an eye on everybody.
        ["sneak"] = new(4.4f, (sin, cos, time) => new Pose
        {
            Shift = new(0, .05f * MathF.Abs(cos), 0), Body = new(-.22f, 0, .05f * cos), Head = new(.08f, .6f * MathF.Sin(time * 1.7f), 0),
            LeftArm = new(1.25f, 0, .35f), RightArm = new(1.25f, 0, -.35f), LeftLeg = new(.35f - .55f * sin, 0, 0),
            RightLeg = new(.35f + .55f * sin, 0, 0),
        }),
        // One hand in a stranger's pocket, the face far away from it.
        ["steal"] = new(5, (sin, _, time) => new Pose
        {
            Body = new(-.1f, .25f, .1f), Head = new(.16f, -.75f + .12f * MathF.Sin(time * 1.3f), 0),
            RightArm = new(.75f + .12f * sin, 0, .55f), LeftArm = new(-.3f, 0, -.1f),
        }),
        ["surrender"] = new(15, (sin, cos, _) => new Pose
        {
            Shift = new(.006f * sin, 0, 0), Body = new(.05f, 0, 0), Head = new(.05f, .05f * cos, 0),
            LeftArm = new(2.8f, 0, -.3f + .05f * sin), RightArm = new(2.8f, 0, .3f - .05f * cos),
        }),
        // A sign in one hand, the other fist says the same.
        ["protest"] = new(6, (sin, cos, _) => new Pose
        {
            Shift = new(0, .05f * MathF.Abs(cos), 0), Head = new(.1f, 0, .05f * sin), Body = new(0, 0, .03f * cos),
            RightArm = new(1.5f, 0, -.1f), LeftArm = new(2.4f + .5f * sin, 0, .1f),
        }),
        ["shiver"] = new(26, (sin, _, time) => new Pose
        {
            Shift = new(.012f * sin, 0, 0), Body = new(-.16f, 0, 0), Head = new(-.16f, .12f * MathF.Sin(time * .8f), .03f * sin),
            LeftArm = new(1.15f, 0, .6f), RightArm = new(1.2f, 0, -.6f),
        }),
        ["cough"] = new(8, (sin, _, time) => new Pose
        {
            Body = new(-.18f - (MathF.Sin(time * 1.4f) > 0 ? .2f * MathF.Max(0, sin) : 0), 0, 0), Head = new(-.14f, 0, 0),
            RightArm = new(2, 0, -.55f), LeftArm = new(.5f, 0, .3f), LeftLeg = new(.08f, 0, 0),
        }),
        ["bow"] = new(2.2f, (sin, _, _) => new Pose
        {
            Body = new(-.45f - .35f * sin, 0, 0), Head = new(-.15f, 0, 0), LeftArm = new(.3f + .3f * sin, 0, 0),
            RightArm = new(.3f + .3f * sin, 0, 0),
        }),
    };

    /// <summary>Those of all files of this class.</summary>
    static Dictionary<string, Movement> All => field ??= new(Movements.Concat(Dead).Concat(Soldiers).Concat(Stances));

    /// <summary>
    /// "work" is added by hand because At treats it as another word for "hammer" and it has no
    /// entry in Movements.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys.Append("work");

    /// <summary>The pose after so many seconds; an unknown name stands idle.</summary>
    public static Pose At(string name, float seconds)
    {
        // Has to come before the lookup, or "work" would end up standing idle unless a joined
        // dictionary knew it.
        if (name == "work") name = "hammer";
        // An unknown name doesn't throw, but null does, as a dictionary takes no null key.
        if (!All.TryGetValue(name, out var movement)) movement = Movements["idle"];
        // Walk at .5 seconds has an angle of 3.5, so sine -.35 and cosine -.94: the left leg is at
        // -.62 * -.35, about .22 radians forward, and the right one as far back.
        var (sin, cos) = MathF.SinCos(seconds * movement.Pace);
        // The seconds go along unscaled because hit, thrown and die run once instead of swinging.
        // For these the caller must count from the moment the movement began.
        return movement.At(sin, cos, seconds);
    }

    /// <summary>
    /// Each arm swings against the leg of its own side. The hop is highest when the sine is 0 and
    /// the legs pass each other, and lowest when they are furthest apart. Lean is given as a
    /// positive number and negated, as forward is negative; the head tilts back by half of it, so
    /// run with .2 has the trunk at -.2 and the head at .1.
    /// </summary>
    static Pose Steps(float sin, float cos, float legs, float arms, float lean, float hop) => new()
    {
        Shift = new(0, hop * MathF.Abs(cos), 0), Body = new(-lean, 0, .05f * cos), Head = new(lean / 2, 0, -.05f * cos),
        LeftLeg = new(-legs * sin, 0, 0), RightLeg = new(legs * sin, 0, 0),
        LeftArm = new(arms * sin, 0, -.1f), RightArm = new(-arms * sin, 0, .1f),
    };

    /// <summary>
    /// A positive lean bends forward, and the right arm comes before the left. The feet stay put,
    /// left one ahead. Callers drive lean and arms with the same sine so that the trunk follows the
    /// blow: for pick, the arms are up at 2.9 with a lean of .02, then down at .9 with a lean of
    /// .42.
    /// </summary>
    static Pose Stoop(float lean, Vector3 rightArm, Vector3 leftArm) => new()
    {
        Body = new(-lean, 0, 0), Head = new(-.12f, 0, 0), RightArm = rightArm, LeftArm = leftArm,
        LeftLeg = new(.15f, 0, 0), RightLeg = new(-.12f, 0, 0),
    };

    /// <summary>
    /// Recoil tips the trunk back and lifts both arms by the same angle. Aim passes at most .01
    /// either way, a slight sway; shoot passes up to .07 in one half of each swing, about 3.5 kicks
    /// a second, which brings the trunk from -.06 to .01.
    /// </summary>
    static Pose Aim(float recoil) => new()
    {
        Body = new(-.06f + recoil, 0, 0), Head = new(0, 0, .08f), RightArm = new(1.5f + recoil, 0, -.12f), LeftArm = new(1.35f + recoil, 0, .6f),
        LeftLeg = new(.25f, 0, 0), RightLeg = new(-.3f, 0, 0),
    };
}
