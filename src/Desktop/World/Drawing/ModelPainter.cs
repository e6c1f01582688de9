using System.Numerics;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Draws all models in view: rooms, rock, guns, ruins.</summary>
public sealed class ModelPainter(uint patterns) : IDisposable
{
    /// <summary>Pixels a metre below which bevels can't be seen.</summary>
    const float FarBelow = 44;

    readonly ShaderProgram plain = new("model.vert", "model.frag");
    readonly ShaderProgram lit = new("model.vert", "model.frag", "MOVING_LIGHTS");
    readonly ShaderProgram seeThrough = new("model.vert", "model.frag", "MOVING_LIGHTS", "SEE_THROUGH");
    readonly Vector4[] sky = new Vector4[5];

    public void Draw(View view, List<PlacedModel> models, Daylight daylight, MovingLights lights)
    {
        daylight.Values(sky);
        models.Sort((a, b) => a.Depth.CompareTo(b.Depth));
        DrawAll(plain, model => !model.IsSeeThrough && !lights.Reach(model));
        if (lights.Count > 0) DrawAll(lit, model => !model.IsSeeThrough && lights.Reach(model));
        if (!models.Exists(model => model.IsSeeThrough)) return;
        Rlgl.EnableColorBlend();
        BlendModes.KeepGlow(additive: false, premultiplied: false);
        models.Reverse();
        DrawAll(seeThrough, model => model.IsSeeThrough);
        Rlgl.DisableColorBlend();

        void DrawAll(ShaderProgram program, Predicate<PlacedModel> wanted)
        {
            program.Use();
            program.Set("camera", view.Camera);
            program.Set("sky", sky);
            program.Set("patternDetail", MathF.Log2(128 / view.PixelsPerMetre) - .3f);
            program.SetTexture("patterns", 0, patterns);
            lights.Set(program);
            uint page = 0;
            foreach (var model in models)
            {
                if (!wanted(model)) continue;
                if (page != model.Ready.LightPage) program.SetTexture("lights", 1, page = model.Ready.LightPage);
                Draw(program, view, model);
            }
        }
    }

    static void Draw(ShaderProgram program, View view, PlacedModel model)
    {
        Span<Vector4> thing = stackalloc Vector4[9];
        model.Fill(thing);
        program.Set("thing", thing);
        var isMoving = model.Model.working && model.Ready.Movers.Count > 0;
        foreach (var piece in view.PixelsPerMetre < FarBelow ? model.Ready.Far : model.Ready.Near)
        {
            if (!view.Sees(model.World, piece.Low, piece.High)) continue;
            var starts = piece.MoverStarts;
            var still = model.ShowsRearSides ? 0 : piece.All - starts[^1];
            if (!isMoving)
            {
                piece.Mesh.Draw(0, piece.All - still);
                continue;
            }
            piece.Mesh.Draw(0, starts[0]);
            for (var mover = 0; mover < model.Ready.Movers.Count; mover++)
            {
                var count = starts[mover + 1] - starts[mover];
                if (count == 0) continue;
                PlacedModel.FillPlace(thing, model.Ready.Movers[mover].At(view.Time) * model.World);
                program.Set("thing", thing);
                piece.Mesh.Draw(starts[mover], count);
            }
        }
    }

    public void Dispose()
    {
        foreach (var program in (ShaderProgram[])[plain, lit, seeThrough]) program.Dispose();
    }
}
