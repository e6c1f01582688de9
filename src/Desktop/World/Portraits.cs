using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World.Drawing;

namespace Lamplight.Desktop.World;

/// <summary>
/// Adds a portrait to the library when somebody's face is wanted: "906" and "actor/906" are the person p.906, "figure/906" shows
/// all of it with what it holds, "shadow/906" is the white outline of somebody who hasn't been met yet.
/// </summary>
public sealed class Portraits
{
    const int Size = 160, LargeSize = 480;
    const string Shadow = "shadow/", Whole = "figure/";

    readonly PictureLibrary library;
    readonly PortraitStudio studio;
    readonly Queue<(string Name, string Look)> wanted = new();

    public Portraits(PictureLibrary library, PortraitStudio studio, Predicate<string> isPerson)
    {
        (this.library, this.studio) = (library, studio);
        library.NotFound += name =>
        {
            var look = "p." + name[(name.LastIndexOf('/') + 1)..];
            if (isPerson(look)) wanted.Enqueue((name, look));
        };
    }

    public bool AreWanted => wanted.Count > 0;

    /// <summary>One in each frame, so that a list of new faces doesn't stop the game.</summary>
    public void TakeNext()
    {
        if (!wanted.TryDequeue(out var next)) return;
        var shot = next.Name.StartsWith(Shadow, StringComparison.OrdinalIgnoreCase) ? Shot.Outline
            : next.Name.StartsWith(Whole, StringComparison.OrdinalIgnoreCase) ? Shot.WholeBody : Shot.Face;
        var size = next.Name.Contains('/') && shot != Shot.Outline ? LargeSize : Size; // "actor/906" and "miniGame/NPC1" fill half a window
        if (studio.Take(next.Look, size, shot) is { } portrait) library.Add(next.Name, portrait);
        else if (studio.IsMaking(next.Look)) wanted.Enqueue(next);
    }
}
