using Lamplight.Desktop.World.Drawing;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Raylib_cs;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.World;

/// <summary>Draws everything that a stage shows, as one of its eyes sees it.</summary>
public sealed class WorldRenderer : IDisposable
{
    readonly ModelShelf shelf;
    readonly ModelPainter modelPainter;
    readonly SkyPainter skyPainter = new();
    readonly Finish finish = new();
    readonly Daylight daylight = new();
    readonly MovingLights lights = new();
    readonly List<PlacedModel> models = [];
    readonly Dictionary<Eye, Canvas> canvases = [];

    /// <param name="contentFolder">The folder "content" of the game.</param>
    /// <param name="cacheFolder">Where baked light may be kept between two starts.</param>
    public WorldRenderer(string contentFolder, string cacheFolder)
    {
        shelf = new ModelShelf(ModelText.Load(Path.Combine(contentFolder, "models")), Path.Combine(cacheFolder, "light"));
        modelPainter = new ModelPainter(PatternAtlas.Load());
    }

    /// <summary>Keeps the last picture instead of painting a new one, for a world behind a full panel.</summary>
    public bool Frozen { get; set; }

    /// <summary>Makes everything ready that the stage shows. Calls back with (done, all) while it works.</summary>
    public void Prepare(Stage stage, Action<int, int>? progress = null) =>
        shelf.Prepare(stage.Shown.Of<Model>().Select(model => ((Model)model).use).Distinct(), progress);

    /// <summary>The picture, standing upside down as the card's own textures do.</summary>
    public Texture2D Draw(Stage stage, Eye eye, int width, int height)
    {
        var canvas = CanvasOf(eye, width, height, out var isNew);
        if (Frozen && !isNew) return canvas.Picture.Texture;
        while (shelf.Upload()) { }
        DrawCount.Begin();
        var view = new View(eye, width, height, stage.Clock.Now);
        daylight.Update((Sky?)stage.Shown.Of<Sky>().FirstOrDefault(), eye, view.Time);
        lights.Begin();
        lights.Collect(stage, view);
        lights.Choose();
        Collect(stage, view);

        Rlgl.DrawRenderBatchActive();
        Raylib.BeginTextureMode(canvas.Scene);
        Raylib.ClearBackground(new Color(6, 8, 12, 0));
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        modelPainter.Draw(view, models, daylight, lights);
        skyPainter.Draw(view, daylight);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Raylib.EndTextureMode();
        finish.Draw(canvas, view);
        return canvas.Picture.Texture;
    }

    public void Dispose()
    {
        foreach (var canvas in canvases.Values) canvas.Dispose();
        modelPainter.Dispose();
        skyPainter.Dispose();
        finish.Dispose();
        shelf.Dispose();
    }

    void Collect(Stage stage, View view)
    {
        models.Clear();
        foreach (var thing in stage.Shown.Of<Model>())
        {
            var model = (Model)thing;
            if (model.use == "" || model.opacity <= .01f || shelf.Find(model.use) is not { } ready) continue;
            var placed = new PlacedModel(model, ready, view.LooksDown);
            if (view.Sees(System.Numerics.Matrix4x4.Identity, placed.Low, placed.High)) models.Add(placed);
        }
    }

    Canvas CanvasOf(Eye eye, int width, int height, out bool isNew)
    {
        isNew = !canvases.TryGetValue(eye, out var canvas) || canvas.Width != width || canvas.Height != height;
        if (!isNew) return canvas!;
        canvas?.Dispose();
        return canvases[eye] = new Canvas(width, height);
    }
}
