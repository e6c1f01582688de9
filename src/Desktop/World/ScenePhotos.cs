using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World;

/// <summary>
/// Adds a photograph of a small scene to the library when a panel wants it: "photo/street" shows content/prefabs/Photos/street.xml
/// through the eye that stands in it. In the folders "photo/tall/" and "photo/wide/" it fills a whole screen of that shape, in
/// "photo/banner/" the top of a large window, and is twice as high as that: some grow. "photo/near/" shows the same for a narrower one.
/// </summary>
public sealed class ScenePhotos : IDisposable
{
    const string Folder = "photo/", Banner = Folder + "banner/", Near = Folder + "near/";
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
            if (Is(Folder, name)) wanted.Enqueue(name);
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
                library.Add(name, Film.Develop(world.Draw(set, eye, width, height), isUpright: true), isOpaque: true);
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
        Is(Folder + "tall/", name) ? (1080, 1920) :
        Is(Folder + "wide/", name) ? (1920, 1080) :
        Is(Banner, name) ? (960, 2 * 330) :
        Is(Near, name) ? (960, 330) :
        Is(Folder + "guest/", name) ? (950, 430) : (800, 450);

    static bool Is(string kind, string name) => name.StartsWith(kind, StringComparison.OrdinalIgnoreCase);

    static Stage Build(string name, int width, int height)
    {
        var stage = new Stage();
        stage.Screen.Window = new(width, height);
        var scene = Is(Near, name) ? Banner + name[Near.Length..] : name;
        stage.Resources.Make("Prefabs/Photos/" + scene[Folder.Length..]);
        if (Is(Banner, name) && stage.Shown.MainEye is { } eye) LookHigher(eye);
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
