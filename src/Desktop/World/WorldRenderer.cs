using System.Numerics;
using System.Runtime.CompilerServices;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.World.Baking;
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
    /// <summary>Seconds between two looks at what is no longer needed.</summary>
    const float BetweenLooks = 5;
    /// <summary>Bytes that the making of models may leave behind; a land leaves more.</summary>
    const long Much = 24 << 20;

    readonly ModelText text;
    readonly Lamplighter lamplighter;
    readonly Shelf<PreparedModel, ReadyModel> modelShelf;
    readonly Shelf<PreparedFigure, ReadyFigure> figureShelf;
    readonly ModelPainter modelPainter;
    readonly FigurePainter figurePainter;
    readonly EffectPainter effectPainter;
    readonly SkyPainter skyPainter = new();
    readonly SpriteBatch sprites = new();
    readonly Shutters shutters = new();
    readonly Finish finish = new();
    readonly Daylight daylight = new();
    readonly MovingLights lights = new();
    readonly AirOfRooms air = new();
    readonly List<PlacedModel> models = [];
    readonly ConditionalWeakTable<Model, ReadyModel> looks = [];
    readonly Canvases canvases = new();
    float nextLook;
    long lean;
    bool hasMadeLarge;

    /// <param name="contentFolder">The folder "content" of the game.</param>
    /// <param name="cacheFolder">Where baked light may be kept between two starts.</param>
    /// <param name="report">Hears of everything that is written wrongly and therefore missing; without it, the terminal.</param>
    /// <param name="isHurried">Somebody waits; the first time, the light may be a little uneven.</param>
    public WorldRenderer(string contentFolder, string cacheFolder, Action<string>? report = null, bool isHurried = false)
    {
        report ??= Console.Error.WriteLine;
        text = ModelText.Load(Path.Combine(contentFolder, "models"), report);
        text.Report = report;
        var cache = new BakeCache(Path.Combine(cacheFolder, "light"));
        lamplighter = new Lamplighter(text, cache, isHurried);
        modelShelf = new(name => PreparedModel.Make(text, name, lamplighter), HandOver, report);
        figureShelf = new(names => PreparedFigure.Make(text, names, cache), figure => new ReadyFigure(figure), report);
        modelPainter = new ModelPainter(PatternAtlas.Load());
        figurePainter = new FigurePainter(figureShelf);
        Studio = new PortraitStudio(figureShelf, figurePainter, sprites);
        effectPainter = new EffectPainter(EffectRecipe.Load(Path.Combine(contentFolder, "effects"), text.Palette, report));
    }

    /// <summary>Where people are photographed.</summary>
    public PortraitStudio Studio { get; }

    /// <summary>Whoever plays just now would see it if soft smoke moved less often than all the rest.</summary>
    public bool IsWatchedClosely { get; set; } = true;

    /// <summary>Whether somebody has written this model or person.</summary>
    public bool Knows(string model) => text.Has(model);

    public IEnumerable<string> ModelNames => text.Names;

    /// <summary>Begins in the background with what a later scene will show.</summary>
    public void LightAhead(IReadOnlyCollection<string> models) => lamplighter.Begin(models);

    /// <summary>Makes everything ready that the stage shows. Calls back with (done, all) while it works.</summary>
    public void Prepare(Stage stage, Action<int, int>? progress = null)
    {
        Request(stage);
        var all = modelShelf.UnderWay + figureShelf.UnderWay;
        lamplighter.StandsAside = true;
        while (modelShelf.UnderWay + figureShelf.UnderWay is > 0 and var left)
        {
            progress?.Invoke(all - left, all);
            Thread.Sleep(5);
            Collect();
        }
        lamplighter.StandsAside = false;
        canvases.Wake();
        if (all > 0) ForgetMaking();
    }

    /// <summary>The making needs three times the memory of what was made. This stops the game for two or three pictures.</summary>
    void ForgetMaking()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        lean = GC.GetTotalMemory(forceFullCollection: false);
        NativeMemory.GiveBackSoon();
    }

    /// <summary>Between two pictures: gives up views that were left, and people and large models that the stage no longer shows anywhere.</summary>
    public void Tidy(Stage stage)
    {
        canvases.Tidy(stage);
        // What is being made may still have its old look.
        if (stage.Clock.RealNow < nextLook || modelShelf.UnderWay > 0) return;
        nextLook = stage.Clock.RealNow + BetweenLooks;
        var left = figureShelf.GiveUp(stage.Shown.Of<Figure>().Select(figure => FigurePainter.NameOf((Figure)figure)).ToHashSet(), _ => true);
        var gone = modelShelf.GiveUp(stage.Shown.Of<Model>().Select(model => ((Model)model).use).ToHashSet(), model => model.IsLarge);
        foreach (var (model, look) in looks)
            if (gone.Contains(look)) looks.Remove(model);
        if (left.Count + gone.Count > 0) NativeMemory.GiveBackSoon();
    }

    /// <summary>Whether nothing that this stage shows is still being made in the background.</summary>
    public bool HasReady(Stage stage)
    {
        Request(stage);
        TakeOver();
        return !stage.Shown.Of<Model>().Any(model => modelShelf.IsMaking(((Model)model).use))
            && !stage.Shown.Of<Figure>().Any(figure => figureShelf.IsMaking(FigurePainter.NameOf((Figure)figure)));
    }

    /// <summary>The picture, standing upright.</summary>
    public Texture2D Draw(Stage stage, Eye eye, int width, int height) => Paint(stage, eye, width, height, out _).Texture;

    /// <param name="renewed">The parts that differ from the last picture of this eye, in pixels from the lower left.</param>
    public RenderTexture2D Paint(Stage stage, Eye eye, int width, int height, out IReadOnlyList<Box> renewed)
    {
        var canvas = canvases.Of(eye, width, height, stage.Clock.RealNow);
        TakeOver();
        var view = new View(eye, width, height, stage.Clock.Now) { MayLeap = Tiles.AreSmall && !IsWatchedClosely };
        renewed = [];
        if (canvas.MayRest(stage.Clock, HashCode.Combine(view.Camera, eye.blurred))) return canvas.Picture;
        Collect(stage, view, canvas);
        renewed = canvas.Renewed();
        if (renewed.Count == 0 && !canvas.NeedsGlow) return canvas.Picture;
        Rlgl.DrawRenderBatchActive();
        if (canvas.Tiles.Changed.Count > 0) Paint(canvas, view);
        finish.Draw(canvas, view, renewed);
        return canvas.Picture;
    }

    void Paint(Canvas canvas, View view)
    {
        canvas.Still.Lay(view.Camera.GetHashCode(), canvas.Scene, canvas.Tiles, shutters, () =>
        {
            modelPainter.DrawStill(view, lights, canvas.Still.Tiles);
            skyPainter.Draw(view, daylight);
        });
        Raylib.BeginTextureMode(canvas.Scene);
        shutters.ShutAllBut(canvas.Tiles, canvas.Tiles);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        modelPainter.DrawRestless(view, lights, canvas.Tiles);
        figurePainter.Draw(view, daylight, lights, air, canvas.Tiles);
        sprites.Draw(view, canvas.Tiles);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        foreach (var part in (IDisposable[])[canvases, Studio, modelPainter, figurePainter, skyPainter, sprites, shutters, finish,
            modelShelf, figureShelf])
        {
            part.Dispose();
        }
    }

    void Request(Stage stage)
    {
        foreach (var model in stage.Shown.Of<Model>()) modelShelf.Request(((Model)model).use);
        foreach (var figure in stage.Shown.Of<Figure>()) figureShelf.Request(FigurePainter.NameOf((Figure)figure));
    }

    /// <summary>Takes over what is ready. When a whole land appears, nobody notices that the game tidies up behind it.</summary>
    void TakeOver()
    {
        Collect();
        if (!hasMadeLarge || modelShelf.UnderWay > 0) return;
        hasMadeLarge = false;
        if (GC.GetTotalMemory(forceFullCollection: false) > lean + Much) ForgetMaking();
    }

    void Collect()
    {
        modelShelf.Collect();
        figureShelf.Collect();
    }

    ReadyModel HandOver(PreparedModel prepared)
    {
        var model = new ReadyModel(prepared);
        hasMadeLarge |= model.IsLarge;
        return model;
    }

    /// <summary>Finds everything that this view shows, and where that differs from what the canvas shows already.</summary>
    void Collect(Stage stage, View view, Canvas canvas)
    {
        var (still, scene) = (canvas.Still.Tiles, canvas.Tiles);
        still.Begin(view.Camera.GetHashCode());
        scene.Begin(HashCode.Combine(view.Eye.blurred, view.Eye.grain > 0 ? view.Time : 0));
        daylight.Update((Sky?)stage.Shown.Of<Sky>().FirstOrDefault(), view.Eye, view.Time, view.MayLeap);
        lights.Begin();
        sprites.Begin(view);
        lights.Collect(stage, view);
        CollectModels(stage, view);
        air.Begin(models);
        effectPainter.Collect(stage, view, daylight, sprites, lights);
        effectPainter.Collect(models, view, sprites);
        HaloPainter.Collect(models, view, daylight, sprites);
        HaloPainter.CollectLines(stage, sprites);
        WeatherPainter.Collect(view, daylight, sprites);
        lights.Choose();
        modelPainter.Collect(view, models, daylight, lights, still, scene);
        figurePainter.Collect(stage, view, sprites, lights, scene);
        sprites.Mark(view, scene);
        skyPainter.Mark(view, daylight, still);
        still.End();
        scene.Add(still);
        // A blur runs over every edge.
        scene.End(wholly: view.Eye.blurred);
    }

    void CollectModels(Stage stage, View view)
    {
        models.Clear();
        foreach (var thing in stage.Shown.Of<Model>())
        {
            var model = (Model)thing;
            if (model.use == "" || model.opacity <= .01f || LookOf(model) is not { } ready) continue;
            var placed = new PlacedModel(model, ready, view.LooksDown);
            if (view.Sees(Matrix4x4.Identity, placed.Low, placed.High)) models.Add(placed);
        }
    }

    /// <summary>A room that is furnished anew keeps its old look until the new one is lit.</summary>
    ReadyModel? LookOf(Model model)
    {
        looks.TryGetValue(model, out var before);
        if (modelShelf.Find(model.use) is not { } ready) return modelShelf.IsMaking(model.use) ? before : null;
        if (ready != before) looks.AddOrUpdate(model, ready);
        return ready;
    }

    /// <summary>Nothing is looked at through this eye for now.</summary>
    public void Close(Eye eye) => canvases.Close(eye);
}
