using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World;

/// <summary>
/// Adds a photograph of a small scene to the library when a panel wants it: "photo/street" shows content/prefabs/Photos/street.xml
/// through the eye that stands in it. In the folders "photo/tall/" and "photo/wide/" it fills a whole screen of that shape, in
/// "photo/banner/" the top of a window, and is twice as high as that: some grow.
/// </summary>
public sealed class ScenePhotos : IDisposable
{
    const string Folder = "photo/";
    /// <summary>Until rain falls and smoke stands in the air.</summary>
    const float Exposure = 3;

    readonly PictureLibrary library;
    readonly WorldRenderer world;
    readonly Queue<string> wanted = new();
    Stage? set; // what is photographed just now

    public ScenePhotos(PictureLibrary library, WorldRenderer world)
    {
        (this.library, this.world) = (library, world);
        library.NotFound += name =>
        {
            if (name.StartsWith(Folder, StringComparison.OrdinalIgnoreCase)) wanted.Enqueue(name);
        };
    }

    public bool AreWanted => wanted.Count > 0;

    /// <summary>One in each frame, as soon as its light is baked.</summary>
    public void TakeNext()
    {
        if (!wanted.TryPeek(out var name)) return;
        var game = Stage.Current;
        var (width, height) = ShapeOf(name);
        set ??= Build(name, width, height);
        if (world.HasReady(set))
        {
            wanted.Dequeue();
            if (set.Shown.MainEye is { } eye)
            {
                library.Add(name, width, height, Film.Develop(world.Draw(set, eye, width, height)), isOpaque: true);
                world.Close(eye);
            }
            Dispose();
        }
        game.Enter();
    }

    public void Dispose()
    {
        set?.Dispose();
        set = null;
    }

    static (int Width, int Height) ShapeOf(string name) =>
        name.StartsWith(Folder + "tall/", StringComparison.OrdinalIgnoreCase) ? (1080, 1920) :
        name.StartsWith(Folder + "wide/", StringComparison.OrdinalIgnoreCase) ? (1920, 1080) :
        IsBanner(name) ? (960, 2 * 330) :
        name.StartsWith(Folder + "guest/", StringComparison.OrdinalIgnoreCase) ? (950, 430) : (800, 450);

    static bool IsBanner(string name) => name.StartsWith(Folder + "banner/", StringComparison.OrdinalIgnoreCase);

    static Stage Build(string name, int width, int height)
    {
        var stage = new Stage();
        stage.Screen.Window = new(width, height);
        stage.Resources.Make("Prefabs/Photos/" + name[Folder.Length..]);
        if (IsBanner(name) && stage.Shown.MainEye is { } eye) LookHigher(eye);
        stage.Run(Exposure);
        return stage;
    }

    /// <summary>The eye of a banner frames its lower half. As much again is seen above that.</summary>
    static void LookHigher(Eye eye)
    {
        eye.fieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(2 * MathF.Tan(float.DegreesToRadians(eye.fieldOfView) / 2)));
        eye.lensShift = eye.lensShift / 2 - .25f;
    }
}
