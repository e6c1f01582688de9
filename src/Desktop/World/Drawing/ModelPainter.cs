using System.Numerics;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Draws all models in view: rooms, rock, guns, ruins. What has stood still for a moment goes onto a layer of its own,
/// which is painted again only when something on it or the camera has changed.
/// </summary>
public sealed class ModelPainter(uint patterns) : IDisposable
{
    /// <summary>Pixels a metre below which bevels can't be seen.</summary>
    const float FarBelow = 44;

    /// <summary>What a pixel has to know of besides paint and baked light.</summary>
    [Flags]
    enum Needs { Nothing, FewLights = 1, ManyLights = 2, Damage = 4, Opacity = 8, Weather = 16 }

    /// <summary>A run of triangles to draw, and the pixels on which it shows; a moving part has a number, each light a bit.</summary>
    readonly record struct Job(PlacedModel Model, GpuMesh Mesh, int From, int Count, int Mover, Needs Needs, int Lights, bool IsStill, Box Place);

    /// <summary>
    /// One for each set of things that a pixel has to know of, made when it is first needed. A processor that paints by
    /// itself would otherwise look at each pixel for snow, embers and lamps that aren't there.
    /// </summary>
    readonly Dictionary<Needs, ShaderProgram> programs = [];
    readonly Vector4[] sky = new Vector4[5];

    /// <summary>The nearest first. Equals keep their order, too: another one would look like a change to the tiles.</summary>
    static readonly Comparison<PlacedModel> InOrder = (a, b) =>
        a.Depth.CompareTo(b.Depth) is var order and not 0 ? order : a.Model.GetHashCode().CompareTo(b.Model.GetHashCode());

    /// <summary>What needs the same lies together; what one can see through is drawn last, the farthest first.</summary>
    readonly List<Job>[] solid = [.. Enumerable.Range(0, (int)Needs.Opacity).Select(_ => new List<Job>())];
    readonly List<Job> seeThrough = [];

    /// <param name="still">Of the layer on which things stand still.</param>
    /// <param name="restless">Of the scene over it.</param>
    public void Collect(View view, List<PlacedModel> models, Daylight daylight, MovingLights lights, Tiles still, Tiles restless)
    {
        daylight.Values(sky);
        foreach (var jobs in solid.Append(seeThrough)) jobs.Clear();
        models.Sort(InOrder);
        foreach (var model in models)
        {
            var isSettled = model.IsSettled && !model.IsSeeThrough;
            var hurt = model.Model.damage > 0 || model.Model.built < 1 ? Needs.Damage : 0;
            foreach (var piece in view.PixelsPerMetre < FarBelow ? model.Ready.Far : model.Ready.Near)
            {
                var (low, high) = Boxes.Moved(model.World, piece.Low, piece.High);
                if (!view.Sees(Matrix4x4.Identity, low, high)) continue;
                var light = lights.StateOnModel(low, high, isSettled, out var reaching, out var isSteady);
                var needs = hurt
                    | BitOperations.PopCount((uint)reaching) switch { 0 => 0, <= MovingLights.Few => Needs.FewLights, _ => Needs.ManyLights };
                var starts = piece.MoverStarts;
                var moves = model.Model.working && starts[0] < starts[^1];
                var shown = moves ? starts[0] : model.ShowsRearSides ? piece.All : starts[^1];
                var job = new Job(model, piece.Mesh, 0, shown, -1, needs, reaching, isSettled && isSteady,
                    view.PixelsOf(Matrix4x4.Identity, low, high));
                Add(job);
                var state = HashCode.Combine(model.State, piece.Mesh, shown, light);
                var tiles = job.IsStill ? still : restless;
                if (PlacedModel.IsOutside(low, high, out var lowest))
                {
                    // Tall faces that begin above the ground bring a trace of daylight down to their foot.
                    tiles.Add(job.Place, HashCode.Combine(state, daylight.Trace));
                    tiles.Add(view.PixelsOf(Matrix4x4.Identity, lowest, high), daylight.State);
                    state = HashCode.Combine(state, daylight.State);
                }
                else tiles.Add(job.Place, state);
                // They lie behind the movers, which have ranges of their own.
                if (moves && model.ShowsRearSides && piece.All > starts[^1]) Add(job with { From = starts[^1], Count = piece.All - starts[^1] });
                for (var mover = 0; moves && mover + 1 < starts.Length; mover++)
                    if (starts[mover + 1] > starts[mover]) AddMover(view, restless, job, piece, mover, state);
            }
        }
    }

    void AddMover(View view, Tiles restless, Job rest, ReadyModel.Piece piece, int mover, int state)
    {
        var (from, box, model) = (piece.MoverStarts[mover], piece.MoverBoxes[mover], rest.Model);
        var world = model.Ready.Movers[mover].At(view.Time) * model.World;
        var job = rest with
        {
            From = from, Count = piece.MoverStarts[mover + 1] - from, Mover = mover, IsStill = false, Place = view.PixelsOf(world, box.Low, box.High),
        };
        Add(job);
        restless.Add(job.Place, HashCode.Combine(state, view.PointState(Vector3.Transform(box.Low, world)),
            view.PointState(Vector3.Transform(box.High, world))));
    }

    void Add(Job job) => (job.Model.IsSeeThrough ? seeThrough : solid[(int)job.Needs]).Add(job);

    public void DrawStill(View view, MovingLights lights, Tiles tiles) => DrawSolid(view, lights, tiles, areStill: true);

    public void DrawRestless(View view, MovingLights lights, Tiles tiles)
    {
        DrawSolid(view, lights, tiles, areStill: false);
        if (seeThrough.Count == 0) return;
        Rlgl.EnableColorBlend();
        BlendModes.KeepGlow(premultiplied: false);
        seeThrough.Reverse();
        Draw(seeThrough.Aggregate(Needs.Opacity, (all, job) => all | job.Needs), seeThrough, view, lights, tiles, areStill: false);
        Rlgl.DisableColorBlend();
    }

    void DrawSolid(View view, MovingLights lights, Tiles tiles, bool areStill)
    {
        for (var needs = Needs.Nothing; needs < Needs.Opacity; needs++) Draw(needs, solid[(int)needs], view, lights, tiles, areStill);
    }

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        Rlgl.UnloadTexture(patterns);
    }

    ShaderProgram ProgramFor(Needs needs)
    {
        if (sky[4].Y + sky[4].Z + sky[4].W >= .01f) needs |= Needs.Weather;
        if (programs.TryGetValue(needs, out var program)) return program;
        var switches = Enum.GetValues<Needs>().Where(need => need != 0 && needs.HasFlag(need)).Select(need => need.ToString().ToUpperInvariant());
        return programs[needs] = new ShaderProgram("model.vert", "model.frag", [.. switches]);
    }

    void Draw(Needs needs, List<Job> jobs, View view, MovingLights lights, Tiles tiles, bool areStill)
    {
        ShaderProgram? program = null;
        LightSheet? sheet = null;
        int? shining = null;
        PlacedModel? last = null;
        Span<Vector4> thing = stackalloc Vector4[8];
        foreach (var job in jobs)
        {
            if (job.IsStill != areStill || !tiles.HaveChangedAt(job.Place)) continue;
            program ??= Begin(needs, view);
            var model = job.Model;
            if (shining != job.Lights) lights.Set(program, (shining = job.Lights).Value);
            if (sheet != model.Ready.Light) program.SetTexture("lights", 1, (sheet = model.Ready.Light).Texture);
            if (job.Mover >= 0)
            {
                model.Fill(thing);
                PlacedModel.FillPlace(thing, model.Ready.Movers[job.Mover].At(view.Time) * model.World);
                program.Set("thing", thing);
                last = null;
            }
            else if (last != model)
            {
                model.Fill(thing);
                program.Set("thing", thing);
                last = model;
            }
            job.Mesh.Draw(job.From, job.Count);
        }
    }

    ShaderProgram Begin(Needs needs, View view)
    {
        var program = ProgramFor(needs);
        program.Use();
        program.Set("camera", view.Camera);
        program.Set("sky", sky);
        program.Set("patternDetail", MathF.Log2(128 / view.PixelsPerMetre) - .3f);
        program.SetTexture("patterns", 0, patterns);
        return program;
    }
}
