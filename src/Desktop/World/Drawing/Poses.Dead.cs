/*
 * Holds the movements of the dead as a table from a name to a Movement, which is built from a
 * number and a function that turns sin, cos and time into a Pose. Steps and blows swing with sin
 * and cos; slower turns of a head or a hand take their own sine of time. "drop" and "crumple" run
 * once along time and then hold their last pose. No function keeps anything between calls, so the
 * same three values give the same pose, in whatever order frames are asked for.
 */
namespace Lamplight.Desktop.World.Drawing;

// How the dead get about, strike and come to an end.
public static partial class Poses
{
    /// <summary>
    /// The functions run when a pose is asked for, not while the table is built. A name written
    /// twice would raise no error: the later entry replaces the earlier one. In a gait such as
    /// "sprint" the legs follow sin with opposite signs and the body rises with the absolute value
    /// of cos: with sin at 1 the legs are at -1.15 and 1.15 and Shift is 0, with sin at 0 they pass
    /// each other and Shift is .1. In "roll" the turn and both parts of Shift must keep the same
    /// time * 7, or they fall out of step.
    /// </summary>
    static readonly Dictionary<string, Movement> Dead = new()
    {
        // One leg works, the other one comes along.
        ["shamble"] = new(4.4f, (sin, cos, time) => new Pose
        {
            Root = new(0, 0, .07f * sin), Shift = new(0, .04f * MathF.Max(0, cos), 0),
            Body = new(-.2f - .08f * cos, .16f * sin, .1f * cos), Head = new(.18f, .2f * MathF.Sin(time * 1.3f), .32f + .1f * sin),
            LeftLeg = new(-.6f * sin, 0, 0), RightLeg = new(.16f + .2f * sin, 0, .14f),
            LeftArm = new(1.45f + .12f * cos, 0, .1f), RightArm = new(.35f - .3f * sin, 0, .06f),
        }),
        // More sideways than forwards.
        ["waddle"] = new(4.2f, (sin, cos, _) => new Pose
        {
            Root = new(0, 0, .17f * sin), Shift = new(0, .05f * MathF.Abs(sin), 0),
            Body = new(.1f, .14f * cos, -.06f * sin), Head = new(-.1f, 0, -.1f * sin),
            LeftLeg = new(-.34f * cos, 0, -.1f), RightLeg = new(.34f * cos, 0, .1f),
            LeftArm = new(.3f + .2f * sin, 0, -.62f), RightArm = new(.3f - .2f * sin, 0, .62f),
        }),
        // Head first, arms behind: they have forgotten what arms are for when one runs.
        ["sprint"] = new(14, (sin, cos, _) => new Pose
        {
            Root = new(-.16f, 0, 0), Shift = new(0, .1f * MathF.Abs(cos), 0), Body = new(-.38f, 0, .08f * cos), Head = new(.42f, 0, .12f * sin),
            LeftLeg = new(-1.15f * sin, 0, 0), RightLeg = new(1.15f * sin, 0, 0),
            LeftArm = new(-1.1f + .16f * sin, 0, -.22f), RightArm = new(-1.1f - .16f * sin, 0, .22f),
        }),
        ["scuttle"] = new(13, (sin, cos, _) => new Pose
        {
            Root = new(-1.12f, 0, .07f * sin), Shift = new(0, .16f + .04f * MathF.Abs(cos), .25f),
            Body = new(-.12f, 0, .1f * sin), Head = new(.95f, .2f * cos, 0),
            LeftArm = new(1.5f + .6f * sin, 0, -.35f), RightArm = new(1.5f - .6f * sin, 0, .35f),
            LeftLeg = new(1 - .5f * sin, 0, -.45f), RightLeg = new(1 + .5f * sin, 0, .45f),
        }),
        // Down, and up, and down again.
        ["hop"] = new(6, (sin, cos, _) =>
        {
            // Splits one swing in two: in the air while sin is positive, crouching while it is
            // negative. At least one of air and low is 0, so they never work against each other.
            // With sin at .5, Shift lifts by .275.
            var air = MathF.Max(0, sin);
            // The minus turns the lower half of the swing into a depth from 0 to 1: sin at -.5
            // gives .5, and Shift sinks by .06.
            var low = MathF.Max(0, -sin);
            // At the top the legs are at -.5 and the arms at 1.8; at the bottom legs and arms are
            // at .9 and Body is bent to -.6. Both legs get the same first value, which makes it a
            // hop and no step. Root follows cos, so it tips one way going up and the other way
            // coming down.
            return new Pose
            {
                Root = new(-.16f * cos, 0, 0), Shift = new(0, .55f * air - .12f * low, 0), Body = new(-.3f - .3f * low, 0, 0), Head = new(.35f, 0, 0),
                LeftLeg = new(.9f * low - .5f * air, 0, -.22f), RightLeg = new(.9f * low - .5f * air, 0, .22f),
                LeftArm = new(.9f + .9f * air, 0, -.4f), RightArm = new(.9f + .9f * air, 0, .4f),
            };
        }),
        ["roll"] = new(7, (_, _, time) => new Pose
        {
            Root = new(-time * 7, 0, 0), Shift = new(0, .48f - .48f * MathF.Cos(time * 7), .48f * MathF.Sin(time * 7)),
            Body = new(-.3f, 0, 0), Head = new(-.5f, 0, 0),
            LeftArm = new(1.6f, 0, .2f), RightArm = new(1.6f, 0, -.2f), LeftLeg = new(1.5f, 0, 0), RightLeg = new(1.5f, 0, 0),
        }),
        // Whatever it is, it mustn't be dropped.
        ["lug"] = new(10, (sin, cos, _) => new Pose
        {
            Shift = new(0, .05f * MathF.Abs(cos), 0), Body = new(.16f, 0, .08f * cos), Head = new(-.2f, .1f * sin, 0),
            LeftLeg = new(-.62f * sin, 0, -.04f), RightLeg = new(.62f * sin, 0, .04f), LeftArm = new(1.05f, 0, .5f), RightArm = new(1.05f, 0, -.5f),
        }),
        // In step, with a weapon before the chest.
        ["advance"] = new(5, (sin, cos, _) => new Pose
        {
            Shift = new(0, .03f * MathF.Abs(cos), 0), Body = new(-.12f, 0, .07f * cos), Head = new(.05f, 0, .12f),
            LeftLeg = new(-.5f * sin, 0, 0), RightLeg = new(.5f * sin, 0, 0), LeftArm = new(1.2f + .05f * sin, 0, .55f),
            RightArm = new(1.3f + .05f * sin, 0, -.1f),
        }),
        // The head goes first; whatever stands there gives way.
        ["ram"] = new(6.5f, (sin, cos, _) => new Pose
        {
            Root = new(-.1f, 0, .04f * sin), Shift = new(0, .06f * MathF.Abs(cos), 0),
            Body = new(-.5f, 0, .08f * cos), Head = new(.34f, 0, .06f * sin),
            LeftLeg = new(-.75f * sin, 0, -.06f), RightLeg = new(.75f * sin, 0, .06f), LeftArm = new(-.5f + .3f * sin, 0, -.35f),
            RightArm = new(-.5f - .3f * sin, 0, .35f),
        }),
        // One hand for the voters.
        ["parade"] = new(4.6f, (sin, cos, time) => new Pose
        {
            Shift = new(0, .03f * MathF.Abs(cos), 0), Body = new(.1f, 0, .08f * cos), Head = new(0, .35f * MathF.Sin(time * .9f), .1f),
            LeftLeg = new(-.5f * sin, 0, 0), RightLeg = new(.5f * sin, 0, 0), LeftArm = new(.5f * sin, 0, -.14f),
            RightArm = new(2.75f, 0, -.35f + .3f * MathF.Sin(time * 6)),
        }),
        // Thumbs at the belt, knees apart.
        ["swagger"] = new(4.2f, (sin, cos, _) => new Pose
        {
            Root = new(0, .12f * sin, .07f * sin), Shift = new(0, .04f * MathF.Abs(cos), 0), Body = new(.14f, 0, -.04f * sin),
            Head = new(-.08f, -.12f * sin, 0),
            LeftLeg = new(-.5f * sin, 0, -.16f), RightLeg = new(.5f * sin, 0, .16f), LeftArm = new(.16f, 0, 0), RightArm = new(.2f, 0, .5f),
        }),
        // The lantern first, then a step, then the name of somebody who isn't here.
        ["mourn"] = new(3.6f, (sin, cos, time) => new Pose
        {
            Shift = new(0, .02f * MathF.Abs(cos), 0), Body = new(-.1f, 0, .04f * cos), Head = new(-.16f, .3f * MathF.Sin(time * .8f), 0),
            LeftLeg = new(-.42f * sin, 0, 0), RightLeg = new(.42f * sin, 0, 0), LeftArm = new(1.35f + .1f * cos, 0, -.1f),
            RightArm = new(.2f - .2f * sin, 0, .1f),
        }),
        // Nobody has ever seen her feet.
        ["glide"] = new(2.4f, (sin, cos, time) => new Pose
        {
            Root = new(-.06f, 0, .05f * cos), Shift = new(0, .14f + .07f * sin, 0), Body = new(-.06f, .1f * cos, 0),
            Head = new(.05f, .2f * MathF.Sin(time * .7f), 0),
            LeftArm = new(.7f + .12f * sin, 0, -.55f), RightArm = new(1.05f + .1f * cos, 0, .12f),
            LeftLeg = new(-.22f, 0, 0), RightLeg = new(-.3f, 0, 0),
        }),
        // Each step is a decision.
        ["stomp"] = new(3, (sin, cos, _) => new Pose
        {
            Root = new(0, 0, .09f * sin), Shift = new(0, .07f * MathF.Abs(cos) * MathF.Abs(cos), 0),
            Body = new(-.3f, .12f * sin, 0), Head = new(.25f, -.1f * sin, 0),
            LeftLeg = new(-.6f * sin, 0, -.06f), RightLeg = new(.6f * sin, 0, .06f), LeftArm = new(.45f + .5f * sin, 0, -.2f),
            RightArm = new(.45f - .5f * sin, 0, .2f),
        }),

        ["claw"] = new(9, (sin, cos, _) => new Pose
        {
            Body = new(-.3f - .16f * sin, .35f * cos, 0), Head = new(.15f, 0, .15f * cos), LeftArm = new(1.9f + .9f * sin, 0, .2f),
            RightArm = new(1.9f - .9f * sin, 0, -.2f),
            LeftLeg = new(.3f, 0, -.05f), RightLeg = new(-.35f, 0, .05f),
        }),
        ["slam"] = new(5, (sin, _, _) => new Pose
        {
            Shift = new(0, .05f * MathF.Max(0, sin), 0), Body = new(-.25f + .42f * sin, 0, 0), Head = new(.1f - .2f * sin, 0, 0),
            LeftArm = new(1.9f + 1.1f * sin, 0, .16f), RightArm = new(1.9f + 1.1f * sin, 0, -.16f),
            LeftLeg = new(.22f, 0, -.12f), RightLeg = new(-.22f, 0, .12f),
        }),
        ["cleave"] = new(6, (sin, _, _) => new Pose
        {
            Body = new(-.16f + .2f * sin, .45f * sin, 0), Head = new(0, -.4f * sin, 0), RightArm = new(1.7f + 1.3f * sin, 0, -.1f),
            LeftArm = new(.9f - .4f * sin, 0, .15f),
            LeftLeg = new(.3f, 0, -.08f), RightLeg = new(-.3f, 0, .08f),
        }),
        // Draws back, and there it comes.
        ["spit"] = new(5, (sin, _, _) => new Pose
        {
            Body = new(-.2f + .42f * sin, 0, 0), Head = new(-.1f + .55f * sin, 0, 0), LeftArm = new(-.5f * sin, 0, -.5f),
            RightArm = new(-.5f * sin, 0, .5f),
            LeftLeg = new(.28f, 0, -.1f), RightLeg = new(-.28f, 0, .1f),
        }),
        ["hurl"] = new(5.2f, (sin, _, _) => new Pose
        {
            Body = new(-.1f + .32f * sin, .5f * sin, 0), Head = new(0, -.45f * sin, 0),
            RightArm = new(2 + 1.1f * sin, 0, .1f), LeftArm = new(1.2f, 0, .2f),
            LeftLeg = new(.4f, 0, 0), RightLeg = new(-.4f, 0, 0),
        }),

        // Round in circles, which has never put out a fire.
        ["burn"] = new(12, (sin, cos, time) => new Pose
        {
            Root = new(0, .7f * MathF.Sin(time * 3), .1f * sin), Shift = new(0, .07f * MathF.Abs(cos), 0),
            Body = new(-.1f, .3f * sin, .12f * cos), Head = new(.35f, 0, .25f * sin),
            LeftArm = new(2.5f + .5f * sin, 0, -.35f), RightArm = new(2.5f - .5f * cos, 0, .35f),
            LeftLeg = new(-.8f * sin, 0, 0), RightLeg = new(.8f * sin, 0, 0),
        }),
        // All muscles at once.
        ["shock"] = new(46, (sin, cos, _) => new Pose
        {
            Root = new(.03f * cos, 0, .05f * sin), Shift = new(.012f * sin, .05f, 0), Body = new(.22f, .05f * sin, 0), Head = new(.4f, 0, .1f * cos),
            LeftArm = new(.5f + .1f * sin, 0, -1.25f), RightArm = new(.5f + .1f * cos, 0, 1.25f),
            LeftLeg = new(0, 0, -.32f), RightLeg = new(0, 0, .32f),
        }),
        // Would like to go on, but something holds the feet.
        ["held"] = new(7, (sin, cos, _) => new Pose
        {
            Root = new(-.14f - .04f * sin, 0, .05f * cos), Body = new(-.34f - .1f * sin, 0, .08f * cos), Head = new(.35f, .15f * cos, 0),
            LeftArm = new(1.8f + .14f * sin, 0, .1f), RightArm = new(1.6f - .14f * sin, 0, -.1f),
            LeftLeg = new(.24f, 0, -.06f), RightLeg = new(-.28f, 0, .06f),
        }),
        // On the face, the other way of "die".
        ["drop"] = new(1, (_, _, time) =>
        {
            // How much of the fall is done, from 0 to 1 within .55 of time. The clamp keeps the
            // body lying there afterwards. Time has to start near 0 with the fall, or the end
            // shows at once.
            var part = Math.Clamp(time / .55f, 0, 1);
            // Squared, so that the fall starts slowly and gets faster until the ground stops it:
            // at .275 only a quarter of it is done, and Root has reached -.375 of its -1.5.
            part *= part;
            // Whatever isn't 0 is multiplied by part, so the movement starts from a pose of zeros
            // and reaches all its ends in the same moment. A value without that factor would be
            // there with a jump in the first frame.
            return new Pose
            {
                Root = new(-1.5f * part, .3f * part, 0), Shift = new(0, .13f * part, 0), Head = new(.25f * part, .5f * part, 0),
                LeftArm = new(2.6f * part, 0, -.3f * part), RightArm = new(.6f * part, 0, .7f * part), LeftLeg = new(.1f * part, 0, -.2f * part),
                RightLeg = new(-.1f * part, 0, .16f * part),
            };
        }),
        // The knees first, then the rest, in no hurry.
        ["crumple"] = new(1, (_, _, time) =>
        {
            // The knees give way evenly, without squaring, and are done at .35. The value stays at
            // 1 from then on, so the legs stay bent while the rest falls.
            var knees = Math.Clamp(time / .35f, 0, 1);
            // Starts at .3, a little before the knees are done, and ends at .8. With a start after
            // .35 the body would pause on its knees.
            var rest = Math.Clamp((time - .3f) / .5f, 0, 1);
            // Only after the clamp: before .3 the value would be negative, and its square would
            // tip the body over at the very start. At .55 the half becomes a quarter, and Root has
            // tipped by .3625 of 1.45.
            rest *= rest;
            // Shift sinks with the knees and rises again as the body tips to its side: its second
            // value is about -.216 at .35, -.115 at .55 and .2 at .8. The factor 1 - rest takes
            // the sinking away; without it the body would end at -.02. The third values of the
            // right leg and both arms don't wait for the knees and are there from the first frame.
            return new Pose
            {
                Root = new(0, 0, 1.45f * rest), Shift = new(.5f * rest, -.22f * knees * (1 - rest) + .2f * rest, 0), Body = new(-.4f * knees, 0, 0),
                Head = new(-.4f * knees, 0, .2f * rest),
                LeftLeg = new(1.1f * knees, 0, 0), RightLeg = new(.8f * knees, 0, .1f), LeftArm = new(.4f * knees, 0, .3f),
                RightArm = new(.7f * knees, 0, -.2f),
            };
        }),
    };
}
