/*
 * Draws figures in two steps a picture. Collect picks those in view, works out matrix, pose and
 * screen box for each into the list seen, and gives the tiles a number that stands for its looks.
 * Draw then paints from that list, solid figures first and see-through ones over them, so Collect
 * has to run before it and leave the list sorted. Poses blend through a Memory per figure that
 * lasts from picture to picture, and DrawAll passes the values on to a FigureGroup, which draws
 * neighbours of one kind in one call.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Lamplight.Desktop.Widgets;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Raylib_cs;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Draws people and monsters, each in its pose, lit by the room in which it stands.</summary>
public sealed class FigurePainter(Shelf<PreparedFigure, ReadyFigure> shelf) : IDisposable
{
    /// <summary>Seconds from one pose to the next.</summary>
    const float BlendTime = .15f;
    /// <summary>Pixels a metre below which fine bevels can't be seen, and the others hardly: there a processor leaves them out.</summary>
    const float FarBelow = 60, TinyBelow = 45;
    const int Crowd = 70;

    /// <summary>Few reach farther, in metres.</summary>
    static readonly Vector3 Low = new(-.8f, -.2f, -.8f), High = new(.8f, 2, .8f);

    sealed class Memory
    {
        public string PoseName = "";
        public Pose Shown, Before;
        public float ChangedAt = -1;
    }

    readonly ShaderProgram solid = new("figure.vert", "figure.frag"), seeThrough = new("figure.vert", "figure.frag", "SEE_THROUGH");
    /// <summary>
    /// Keys are held weakly: an entry goes once its figure is garbage, so figures that leave the
    /// stage need no clearing up.
    /// </summary>
    readonly ConditionalWeakTable<Figure, Memory> memories = [];
    readonly List<(Figure Figure, ReadyFigure Ready, Matrix4x4 World, Pose Pose, Box Place, float Depth)> seen = [];
    readonly FigureGroup group = new();
    readonly Vector4[] sky = new Vector4[5];

    /// <summary>People of a kind together; those through whom one can see by their depth.</summary>
    static readonly Comparison<(Figure Figure, ReadyFigure Ready, Matrix4x4 World, Pose Pose, Box Place, float Depth)> InOrder = (a, b) =>
        (IsSolid(a.Figure) ? a.Ready.Number : int.MaxValue).CompareTo(IsSolid(b.Figure) ? b.Ready.Number : int.MaxValue) is var order and not 0
            ? order : a.Depth.CompareTo(b.Depth);

    /// <summary>
    /// PreparedFigure.Make splits this at "+" and reads parts 0, 1 and 2, so both signs must stay
    /// even when a hand or back is empty: "guard++" still has three parts.
    /// </summary>
    public static string NameOf(Figure figure) => $"{figure.look}+{figure.held}+{figure.back}";

    /// <summary>Finds who is in view and puts a shadow under each.</summary>
    public void Collect(Stage stage, View view, SpriteBatch sprites, MovingLights lights, Tiles tiles)
    {
        seen.Clear();
        foreach (var thing in stage.Shown.Of<Figure>())
        {
            var figure = (Figure)thing;
            if (figure.look == "" || figure.opacity <= .01f) continue;
            // The factors apply from left to right: size, then the turn towards the audience about
            // the figure's own upright axis, then its place in the world.
            var world = Matrix4x4.CreateScale(Model.ArtScale * figure.size) * ShowFace(figure, view) * figure.Object.WorldMatrix;
            if (!view.Sees(world, Low, High)) continue;
            if (shelf.Find(NameOf(figure)) is not { } ready) continue;
            var (low, high) = Boxes.Moved(world, Low, High);
            var pose = PoseOf(figure, ready, view.Time);
            var place = ready.PlaceIn(view, pose, world);
            seen.Add((figure, ready, world, pose, place, figure.Position.Z));
            // DrawAll skips a figure where the tiles report no change, so whatever alters its
            // looks has to go into this number. Facing is rounded to sixteenths, so that tiny
            // turns don't cause repainting.
            tiles.Add(place, HashCode.Combine(ready, view.PointState(world.Translation), StateOf(pose, view),
                Vector3.Round(new Vector3(world.M11, world.M31, world.M12) * 16),
                figure.tint, figure.flash, figure.opacity, lights.StateOnPerson(low, high)));
            if (figure.pose is not ("climb" or "borne" or "sleep" or "crawl" or "thrown" or "fall" or "scuttle" or "roll"))
                sprites.AddFlat(SpriteShape.Shadow, figure.Position + new Vector3(0, .05f, 0), 1.5f * figure.size * figure.Object.WorldScale.X,
                    new Vector4(0, 0, 0, .6f * figure.opacity));
        }
        // Puts a kind's solid figures side by side, which lets FigureGroup join them, and
        // see-through ones at the end, where Draw looks for them.
        seen.Sort(InOrder);
    }

    /// <summary>As on a stage, whoever looks to the side still turns a little towards the audience, so that the eyes can be seen.</summary>
    static Matrix4x4 ShowFace(Figure figure, View view)
    {
        const float Free = .6f, Side = MathF.PI / 2, Shown = 1, Back = 2.2f;
        if (view.LooksDown || figure.pose is "climb" or "aim" or "shoot" or "kneelShoot" or "borne" or "sleep" or "crawl" or "thrown" or "fall")
            return Matrix4x4.Identity;
        var face = Vector3.Transform(Vector3.TransformNormal(-Vector3.UnitZ, figure.Object.WorldMatrix), view.Straight);
        var turn = MathF.Atan2(face.X, -face.Z);
        // Angles up to .6 and beyond 2.2 stay; between them the turn is squeezed without a jump at
        // either end. A figure in full profile, 1.57, is shown at 1, so it is turned back by .57;
        // one at 1.2 is shown at about .85.
        var wanted = MathF.Abs(turn) switch
        {
            < Free or > Back => MathF.Abs(turn),
            < Side and var some => float.Lerp(Free, Shown, (some - Free) / (Side - Free)),
            var more => float.Lerp(Shown, Back, (more - Side) / (Back - Side)),
        };
        return Matrix4x4.CreateRotationY(turn - MathF.CopySign(wanted, turn));
    }

    /// <summary>The same number until some limb has moved by about a pixel.</summary>
    static int StateOf(in Pose pose, View view)
    {
        // An angle times this length in metres is the way a limb's end travels. At 50 pixels a
        // metre a turn of .02 gives .6 pixels, which rounds to 1 and changes the number. The root
        // counts double, as it swings the whole body.
        const float Limb = .6f;
        var state = new HashCode();
        state.Add(Vector3.Round(pose.Shift * view.PixelsPerMetre));
        foreach (var turn in (ReadOnlySpan<Vector3>)[pose.Root * 2, pose.Body, pose.Head, pose.LeftArm, pose.RightArm, pose.LeftLeg, pose.RightLeg])
            state.Add(Vector3.Round(turn * (Limb * view.PixelsPerMetre)));
        return state.ToHashCode();
    }

    public void Draw(View view, Daylight daylight, MovingLights lights, AirOfRooms air, Tiles tiles)
    {
        daylight.Values(sky);
        DrawAll(solid, view, lights, air, tiles, areSolid: true);
        // See-through figures sort last, so a solid one at the end means there are none, and the
        // second pass with its blending can be left out.
        if (seen.Count == 0 || IsSolid(seen[^1].Figure)) return;
        Rlgl.EnableColorBlend();
        BlendModes.KeepGlow(premultiplied: false);
        DrawAll(seeThrough, view, lights, air, tiles, areSolid: false);
        Rlgl.DisableColorBlend();
    }

    /// <summary>
    /// Sorting, Draw and both passes share this one limit; with different limits a figure could be
    /// painted twice or not at all.
    /// </summary>
    static bool IsSolid(Figure figure) => figure.opacity >= .995f;

    public void Dispose()
    {
        solid.Dispose();
        seeThrough.Dispose();
    }

    void DrawAll(ShaderProgram program, View view, MovingLights lights, AirOfRooms air, Tiles tiles, bool areSolid)
    {
        program.Use();
        program.Set("camera", view.Camera);
        program.Set("sky", sky);
        program.Set("toViewer", -Vector3.Transform(Vector3.UnitZ, view.Eye.Object.WorldRotation));
        // Counts the whole list, not just what is repainted, so detail doesn't depend on which
        // tiles changed. Above 60 pixels a metre it is Near even in a crowd; at 50, 80 figures
        // give Crowd and 20 give Far.
        var isCrowd = seen.Count > Crowd || Tiles.AreSmall && view.PixelsPerMetre < TinyBelow;
        var detail = view.PixelsPerMetre > FarBelow ? FigureDetail.Near : isCrowd ? FigureDetail.Crowd : FigureDetail.Far;
        foreach (var (figure, ready, world, pose, place, _) in seen)
        {
            if (IsSolid(figure) != areSolid || !tiles.HaveChangedAt(place)) continue;
            // Add may draw the group collected so far, so the program's values are set before the
            // loop, and this span must be filled before the next Add.
            var values = group.Add(ready, detail, program);
            Fill(values, figure, lights, air);
            ready.Fill(values[FigureGroup.OwnValues..], pose, world);
        }
        // The last group is still waiting here; without this call it would slip into the next
        // pass, under the other program.
        group.Draw(program);
    }

    /// <summary>Tint, light from six sides, and beside it whether somebody stands under the open sky, and a flash.</summary>
    static void Fill(Span<Vector4> person, Figure figure, MovingLights lights, AirOfRooms air)
    {
        const float Ground = 29.5f;
        Span<Vector3> light = stackalloc Vector3[6];
        var place = figure.Position;
        air.At(place + Vector3.UnitY, light);
        lights.AddTo(light, place + Vector3.UnitY);
        person[0] = new Vector4(figure.tint.R, figure.tint.G, figure.tint.B, figure.opacity);
        // Sets each W to 0, so the open sky and the flash have to be written after this loop.
        for (var side = 0; side < 6; side++) person[side + 1] = new Vector4(light[side], 0);
        person[1].W = place.Y > Ground || place.X < PlacedModel.LeftEndOfBunker ? 1 : 0;
        person[2].W = figure.flash * 1.5f;
    }

    /// <summary>The next picture shows it as it stands then, not on the way there from how it stood before.</summary>
    public void Forget(Figure figure) => memories.Remove(figure);

    Pose PoseOf(Figure figure, ReadyFigure ready, float time)
    {
        var memory = memories.GetOrCreateValue(figure);
        if (memory.PoseName != figure.pose)
        {
            // A figure seen for the first time gets -1, which puts the change more than BlendTime
            // back for any time from 0 on, so it starts in its pose without blending.
            memory.ChangedAt = memory.PoseName == "" ? -1 : time;
            (memory.Before, memory.PoseName) = (memory.Shown, figure.pose);
        }
        var pose = Poses.At(figure.pose == "idle" ? ready.Stance : figure.pose, figure.phase);
        var part = (time - memory.ChangedAt) / BlendTime;
        // Eases in and out: .05 seconds after a change part is a third and the new pose has a
        // weight of about .26. Since Shown keeps the mixture, a change halfway through a blend
        // goes on from what was last seen.
        if (part is >= 0 and < 1) pose = Pose.Mix(memory.Before, pose, part * part * (3 - 2 * part));
        return memory.Shown = pose;
    }
}
