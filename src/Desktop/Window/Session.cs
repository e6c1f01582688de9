using System.Text.RegularExpressions;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.World;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Saving;
using Lamplight.Engine;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>A stage, and all that shows and sounds it in one window.</summary>
public sealed partial class Session : IDisposable
{
    public const string FirstScene = "agreement", Workshop = "workshop";
    /// <summary>After so many seconds something may have lain over the window and wiped it.</summary>
    const float SafeFor = 1;
    /// <summary>A view that moved so many seconds ago probably goes on soon.</summary>
    const float MovesAgain = 3;
    /// <summary>A scene sets itself up in its first steps. Nobody sees it before all that they bring is ready, too.</summary>
    const int StepsUnseen = 3;
    const string SaveFile = "lamplight.db";
    static readonly DateTime FixedCalendar = new(2031, 5, 12, 9, 0, 0);

    readonly GameWindow window;
    readonly WorldRenderer world;
    readonly WorldPicture worldPicture;
    readonly Portraits portraits;
    readonly RoomPhotos rooms;
    readonly ScenePhotos photos;
    readonly InterfacePainter interfacePainter;
    readonly LoadingPicture loading;
    Tiles? tiles;
    float shownAt;
    int stepsUnseen;

    public Stage Stage { get; }
    public PictureLibrary Pictures { get; }
    public SoundPlayer Sounds { get; }
    /// <summary>Where nobody listens, no sound is made.</summary>
    public bool IsHeard { get; set; }

    Session(GameWindow window, Stage stage, Lettering lettering, PictureLibrary pictures, WorldRenderer world,
        SoundPlayer sounds, LoadingPicture loading)
    {
        (this.window, Stage, Pictures) = (window, stage, pictures);
        (this.world, Sounds, this.loading) = (world, sounds, loading);
        worldPicture = new WorldPicture(world);
        portraits = new Portraits(pictures, world.Studio, world.Knows);
        rooms = new RoomPhotos(pictures, world);
        photos = new ScenePhotos(pictures, world);
        interfacePainter = new InterfacePainter(lettering, pictures);
        stage.Scenes.Loaded += _ => stepsUnseen = StepsUnseen;
    }

    /// <summary>Prepares everything while the lamp of the loading picture burns.</summary>
    public static Session Open(GameWindow window, Lettering lettering, SoundLibrary sounds, Voices voices, Options options,
        PlayerFolder folder, LogFile log)
    {
        var loading = new LoadingPicture(lettering);
        loading.Draw(window.Width, window.Height, .05f);
        var painting = Task.Run(() => PictureLibrary.Open(ContentFolder.Root, Path.Combine(PlayerFolder.Cache, "pictures")));
        var counting = Task.Run(() => Installation.FindMissing(ContentFolder.Root));
        while (Task.WaitAny([painting], 15) < 0) loading.Draw(window.Width, window.Height, .2f);
        var pictures = painting.GetAwaiter().GetResult();

        var stage = SetStage(options, OpenStore(folder.File(SaveFile)), sounds);
        stage.Log.Written += log.Write;
        foreach (var problem in pictures.Problems.Concat(stage.Texts.Problems)) stage.Log.Damage(problem);
        var missing = counting.GetAwaiter().GetResult();
        if (missing.Find(file => file.StartsWith("scenes/")) is { } scene) throw CannotStartException.ForDamage(scene);
        foreach (var file in missing) stage.Log.Damage($"{file}: is missing or empty", Path.GetFileName(file));
        if (stage.Store.Rescue is { } rescue) stage.Log.Write($"The saved games were damaged: {rescue}");
        loading.Draw(window.Width, window.Height, .5f);
        var world = new WorldRenderer(ContentFolder.Root, PlayerFolder.Cache, problem => stage.Log.Damage(problem), isHurried: !options.WorksAlone);
        return new Session(window, stage, lettering, pictures, world, new SoundPlayer(sounds, voices), loading);
    }

    static Store OpenStore(string file)
    {
        try
        {
            return new Store(file);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw CannotStartException.ForSaves(file, problem);
        }
    }

    /// <summary>The stage on which a game begins; the window around it makes no difference to what happens there.</summary>
    public static Stage SetStage(Options options, Store store, SoundLibrary sounds)
    {
        var stage = new Stage(options.Seed ?? Environment.TickCount, store) { Mixer = { LengthOf = sounds.LengthOf } };
        if (options.Seed != null) stage.Clock.SetCalendar(FixedCalendar);
        else if (options.WorksAlone) stage.Clock.SetCalendar(DateTime.Now); // waits pass quicker than real time
        (stage.Host.SpeaksChinese, stage.Host.IsWorkshop) = (SystemLanguage.IsChinese, options.IsWorkshop);
        stage.Texts.Language = (options.Language ?? store.Text(TextTable.ChosenKey)) switch
        {
            "en" => Language.English,
            "zh" => Language.Chinese,
            _ => stage.Host.SpeaksChinese ? Language.Chinese : Language.English,
        };
        return stage;
    }

    public bool KnowsModel(string name) => world.Knows(name);

    /// <summary>The first player reads and chooses for a minute; by then the town and the bunker are lit.</summary>
    public void LightBunkerAhead() => world.LightAhead(
        [.. from folder in (string[])["scenes/starGame", "scenes/dusk", "scenes/game", "prefabs/Scence"]
            from file in ContentFolder.Files(folder, ".xml")
            from line in File.ReadLines(file)
            from found in UseOfModel().Matches(line)
            select found.Groups[1].Value,
            // Named by number when they are made: rooms as they are at first, what the rocket is put together from, and what lies on the map.
            .. world.ModelNames.Where(name => name.StartsWith("room.1") || name.StartsWith("part.") || name.StartsWith("map."))
                .Except(WrittenNames.Outfits.SelectMany(looks => looks))]);

    /// <summary>Also finds effects and sounds; those are no models.</summary>
    [GeneratedRegex("use=\"([^\"]+)\"")]
    private static partial Regex UseOfModel();

    /// <summary>Bakes the light of what the scene shows, where that has not been done before.</summary>
    public void PrepareWorld() => world.Prepare(Stage, (done, all) =>
    {
        loading.Draw(window.Width, window.Height, .5f + .5f * done / Math.Max(1, all));
        if (window.WasClosed) Stage.Host.End();
    });

    public void Step(float seconds)
    {
        Stage.Screen.Window = new System.Numerics.Vector2(window.Width, window.Height);
        Stage.Step(seconds);
        if (stepsUnseen > 0)
        {
            stepsUnseen--;
            PrepareWorld();
        }
        window.Turn(toWide: IsFight);
        if (IsHeard) Sounds.Update(Stage, Stage.Shown.MainEye);
    }

    /// <summary>Gives a machine that was slow at the last frame less to do.</summary>
    /// <param name="isAwaited">False while nobody plays: then a view at rest stays sharp.</param>
    public void Adapt(float seconds, bool isAwaited = true) => worldPicture.Adapt(seconds, isAwaited);

    /// <summary>Somebody plays, or waits for what happens next, and would notice a late picture.</summary>
    public bool IsWatchedClosely { get => world.IsWatchedClosely; set => world.IsWatchedClosely = value; }

    /// <summary>How many a second are enough for what is shown just now; 0 = as many as the screen can show.</summary>
    public float PicturesWanted => Stage.Shown.MainEye?.rate ?? 0;

    /// <summary>Something happens that is watched with idle hands: a fight, or a view that moves by itself.</summary>
    public bool IsGripping => IsFight || worldPicture.RestsFor(Stage) < MovesAgain;

    public bool IsFight => Stage.Screen.Orientation == Orientation.Landscape;

    /// <summary>Nobody sees or hears the game.</summary>
    public void Sleep() => Sounds.Hush();

    /// <summary>Keeps the present moment as a file, with every face and every room in it.</summary>
    public void Save(string file)
    {
        Draw();
        PrepareWorld();
        while (portraits.AreWanted || rooms.AreWanted || photos.AreWanted)
        {
            portraits.TakeNext();
            rooms.TakeNext();
            photos.TakeNext();
            Thread.Sleep(1);
        }
        Draw(file);
    }

    /// <summary>Paints what has changed since the last picture. False when that was nothing.</summary>
    public bool Draw(string? saveAs = null)
    {
        if (stepsUnseen > 0 && saveAs == null) return true;
        portraits.TakeNext();
        rooms.TakeNext();
        photos.TakeNext();
        world.Tidy(Stage);
        DrawCalls.BeginFrame();
        var (eye, screen) = (Stage.Shown.MainEye, Stage.Screen);
        var (width, height) = ((int)screen.Window.X, (int)screen.Window.Y);
        if (tiles == null || tiles.Width != width || tiles.Height != height) tiles = new Tiles(width, height);
        interfacePainter.Collect(Stage, eye);
        var isHidden = interfacePainter.HidesWorld;
        if (eye != null && !isHidden) worldPicture.Paint(Stage, eye, tiles);
        var mayBeWiped = Stage.Clock.RealNow - shownAt > SafeFor;
        if (saveAs != null || mayBeWiped && !Tiles.AreSmall) tiles.Forget();
        tiles.Begin(HashCode.Combine(eye == null, isHidden));
        interfacePainter.Mark(tiles);
        tiles.End(wholly: screen.PictureSize != screen.Window);
        if (tiles.Changed.Count == 0)
        {
            // Where the processor paints, the picture is still there.
            if (mayBeWiped) Present();
            return false;
        }

        Raylib.BeginDrawing();
        if (eye != null && !isHidden) worldPicture.Show(tiles);
        else if (!isHidden) Surroundings.DrawEvening(new Rectangle(screen.PictureCorner, screen.PictureSize), tiles);
        interfacePainter.Draw(tiles);
        if (saveAs != null) ScreenPicture.Save(saveAs);
        Present();
        return true;
    }

    void Present()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        shownAt = Stage.Clock.RealNow;
    }

    public void Dispose()
    {
        Stage.Dispose();
        interfacePainter.Dispose();
        rooms.Dispose();
        photos.Dispose();
        worldPicture.Dispose();
        world.Dispose();
    }
}
