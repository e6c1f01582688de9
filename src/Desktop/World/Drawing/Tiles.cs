using System.Numerics;
using Lamplight.Desktop.Widgets;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Tells which parts of a picture differ from the last one, so that a processor that has to paint by itself leaves all
/// others alone. Whatever is going to be painted is first added here, with its place and a number for how it looks; each
/// tile keeps one number for all of it. For a graphics card the whole picture is a single tile.
/// </summary>
/// <remarks>Places are pixels from the lower left corner.</remarks>
public sealed class Tiles
{
    /// <summary>Half as large as a person on most screens, so that one who moves doesn't have a whole corner of the room painted again.</summary>
    const int Size = 16;
    /// <summary>Soft edges reach a little further than what they belong to.</summary>
    const float Margin = 3;

    /// <summary>False where painting everything costs less than finding out what has changed.</summary>
    public static bool AreSmall { get; set; }

    readonly int size, columns, rows;
    readonly int[] states, lastStates, renewals;
    readonly bool[] isChanged, isOpen;
    readonly List<Box> changed = [], closing = [];

    public int Width { get; }
    public int Height { get; }
    public int Count => states.Length;
    public IReadOnlyList<Box> Changed => changed;
    public bool AllChanged { get; private set; } = true;

    public Tiles(int width, int height)
    {
        (Width, Height) = (width, height);
        size = AreSmall ? Size : Math.Max(width, height);
        (columns, rows) = ((width + size - 1) / size, (height + size - 1) / size);
        (states, lastStates, renewals) = (new int[columns * rows], new int[columns * rows], new int[columns * rows]);
        (isChanged, isOpen) = (new bool[columns * rows], new bool[columns * rows]);
        Array.Fill(isOpen, true);
        Forget();
    }

    /// <summary>Begins a new picture.</summary>
    /// <param name="state">Changes when the whole picture does.</param>
    public void Begin(int state)
    {
        for (var i = 0; i < states.Length; i++) states[i] = HashCode.Combine(state, renewals[i]);
    }

    /// <summary>Something is going to be painted there.</summary>
    public void Add(Box place, int state)
    {
        var (left, bottom, right, top) = Reach(place, Margin);
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++) states[y * columns + x] = states[y * columns + x] * 31 + state;
    }

    /// <summary>All that lies below, on a grid of the same size.</summary>
    public void Add(Tiles below)
    {
        for (var i = 0; i < states.Length; i++) states[i] = states[i] * 31 + below.states[i];
    }

    public bool HasChanged(int tile) => isChanged[tile];

    /// <summary>As a part of the whole picture.</summary>
    public Vector2 MiddleOf(int tile) =>
        Vector2.Min((new Vector2(tile % columns, tile / columns) + new Vector2(.5f)) * size / new Vector2(Width, Height), Vector2.One);

    public void Renew(int tile) => renewals[tile]++;

    /// <summary>There the next picture differs in any case.</summary>
    public void Renew(Box place)
    {
        var (left, bottom, right, top) = Reach(place, 0);
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++) renewals[y * columns + x]++;
    }

    /// <summary>The next picture differs everywhere.</summary>
    public void Forget() => Renew(new Box(Vector2.Zero, new Vector2(Width, Height)));

    /// <summary>Everything has been added: compares it with the last picture.</summary>
    /// <param name="wholly">All changes when anything does.</param>
    public void End(bool wholly = false)
    {
        for (var i = 0; i < states.Length; i++) isChanged[i] = states[i] != lastStates[i];
        if (wholly && isChanged.Contains(true)) Array.Fill(isChanged, true);
        states.CopyTo(lastStates, 0);
        AllChanged = !isChanged.Contains(false);
        Gather(changed, isChanged);
    }

    /// <summary>
    /// From now on only the tiles that have changed in that picture, which has the same size, are open to the brush. Tells which
    /// have to be shut for it: from one picture to the next they are few.
    /// </summary>
    public IReadOnlyList<Box> OpenOnly(Tiles picture)
    {
        for (var i = 0; i < isOpen.Length; i++) isOpen[i] &= !picture.isChanged[i];
        Gather(closing, isOpen);
        picture.isChanged.CopyTo(isOpen, 0);
        return closing;
    }

    public bool HaveChangedAt(Box place)
    {
        if (AllChanged) return true;
        var (left, bottom, right, top) = Reach(place, Margin);
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++)
                if (isChanged[y * columns + x]) return true;
        return false;
    }

    (int Left, int Bottom, int Right, int Top) Reach(Box place, float margin)
    {
        if (!(place.High.X + margin > 0 && place.High.Y + margin > 0 && place.Low.X - margin < Width && place.Low.Y - margin < Height))
            return (0, 0, -1, -1);
        return (Tile(place.Low.X - margin, columns), Tile(place.Low.Y - margin, rows), Tile(place.High.X + margin - .01f, columns),
            Tile(place.High.Y + margin - .01f, rows));
    }

    int Tile(float at, int count) => (int)Math.Clamp(at / size, 0, count - 1);

    /// <summary>Rows of tiles as long as possible, and equal ones on top of each other as one box.</summary>
    void Gather(List<Box> boxes, bool[] wanted)
    {
        boxes.Clear();
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                if (!wanted[y * columns + x]) continue;
                var from = x;
                while (x + 1 < columns && wanted[y * columns + x + 1]) x++;
                var row = new Box(new Vector2(from, y) * size, Vector2.Min(new Vector2(x + 1, y + 1) * size, new Vector2(Width, Height)));
                var below = boxes.FindIndex(box => box.High.Y == row.Low.Y && box.Low.X == row.Low.X && box.High.X == row.High.X);
                if (below < 0) boxes.Add(row);
                else boxes[below] = new Box(boxes[below].Low, row.High);
            }
    }
}
