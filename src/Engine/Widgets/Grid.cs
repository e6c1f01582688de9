using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// Lays its children out in columns, from its upper edge down; hidden ones take no room.
/// <see cref="Fill{T}"/> makes one cell for each item of a list.
/// </summary>
public class Grid : Widget
{
    public int columns = 1;
    /// <summary>A row that isn't full stands in the middle.</summary>
    public bool centred;
    /// <summary>Above 0: fills downwards first and grows to the right, from its left edge.</summary>
    public int rows;
    public Vector2 gap = new(10);
    /// <summary>A child that begins a second column in a wide window, level with the first at its lower end.</summary>
    public SceneObject? beside;
    /// <summary>The second column begins so much lower, because of the buttons in a window's corner.</summary>
    public float besideCorner = 56;
    /// <summary>With this child the first column goes on, so that buttons stay under what they belong to.</summary>
    public SceneObject? beneath;
    /// <summary>The size of a cell; without it each row is as high as its highest child.</summary>
    public Vector2 cellSize;
    /// <summary>The prefab of a cell, such as "Screens/GoodsCard".</summary>
    public string cell = "";
    /// <summary>Or an object to copy, which is hidden itself.</summary>
    public SceneObject? template;

    readonly List<SceneObject> cells = [];
    readonly List<SceneObject> shown = [];

    /// <summary>Makes it as high as what it shows, so that what stands round it can leave room.</summary>
    public void FitHeight()
    {
        Arrange();
        size.Y = Extent.Below(Object)?.Size.Y ?? 0;
        Arrange();
    }

    /// <summary>It stands in two columns just now.</summary>
    public bool IsFolded => beside is { Active: true } && Stage.Screen.Breadth >= 1;

    /// <summary>How much lower the second column ends than the first: above 0 there is a hole in the first.</summary>
    public float Hole { get; private set; }

    /// <summary>The cells that show something, in their order.</summary>
    public IReadOnlyList<SceneObject> Cells => cells.FindAll(made => made.Exists() && made.Active);

    /// <summary>One cell for each item: <c>rows.Fill(goods, (cell, item) => …)</c>. Cells are made once and used again.</summary>
    public void Fill<T>(IEnumerable<T> items, Action<SceneObject, T> show)
    {
        cells.RemoveAll(made => !made.Exists());
        if (template.Exists()) template.Active = false;
        var count = 0;
        foreach (var item in items)
        {
            if (count == cells.Count) cells.Add(MakeCell());
            cells[count].Active = true;
            show(cells[count++], item);
        }
        for (var i = count; i < cells.Count; i++) cells[i].Active = false;
        Arrange();
    }

    /// <summary>The same with the cell's own script: <c>rows.Fill(goods, (GoodsCard card, ItemData item) => card.Show(item))</c>.</summary>
    public void Fill<TCell, T>(IEnumerable<T> items, Action<TCell, T> show) where TCell : Script =>
        Fill(items, (SceneObject made, T item) => show(made.GetBelow<TCell>()
            ?? throw new InvalidOperationException($"A cell of {Object.Path} has no {typeof(TCell).Name}."), item));

    /// <summary>Puts all children in their places now instead of at the end of the frame.</summary>
    public void Arrange()
    {
        shown.Clear();
        foreach (var child in Object.Children)
            if (child.Active && !child.IsDestroyed) shown.Add(child);
        if (shown.Count == 0) return;
        if (rows > 0) ArrangeToTheRight();
        else ArrangeDown();
    }

    protected override void Awake()
    {
        if (template.Exists()) template.Active = false;
    }

    protected override void LateUpdate() => Arrange();

    SceneObject MakeCell()
    {
        if (template.Exists()) return template.Copy(Object);
        return Stage.Resources.Make(cell, Object)
            ?? throw new InvalidOperationException($"{Object.Path} has neither a template nor a prefab \"{cell}\" for its cells.");
    }

    void ArrangeDown()
    {
        var width = cellSize.X > 0 ? cellSize.X : shown.Max(child => SizeOf(child).X);
        Hole = 0;
        if (!IsFolded)
        {
            ArrangeDown(0, shown.Count, width, 0, size.Y / 2);
            return;
        }
        var shift = (size.X + gap.X) / 2;
        var second = shown.IndexOf(beside!);
        var goesOn = beneath is { Active: true } ? shown.IndexOf(beneath) : shown.Count;
        // Both columns end at the same height.
        var room = ArrangeDown(0, second, width, -shift, size.Y / 2);
        var low = ArrangeDown(goesOn, shown.Count, width, -shift, room);
        var end = ArrangeDown(second, goesOn, width, shift, size.Y / 2 - besideCorner);
        Hole = low - end;
        if (end > low) MoveLastDown(second, goesOn, width, shift, end - low);
        else ArrangeDown(goesOn, shown.Count, width, -shift, room - low + end);
    }

    /// <summary>What stands first in a short column stays on top, and its last row, mostly buttons, ends level with the other column.</summary>
    void MoveLastDown(int from, int to, float width, float middle, float down)
    {
        var last = to - 1 - (to - 1 - from) % columns;
        // Alone, it stands level with the first row. A list stays under its title, and a fact with the others.
        if (last == from || IsList(shown[last]) || shown[last].GetBelow<Button>() == null) return;
        var top = ArrangeDown(from, last, width, middle, size.Y / 2 - besideCorner);
        ArrangeDown(last, to, width, middle, top - down);
    }

    static bool IsList(SceneObject child) => child.Get<ScrollView>() != null || child.Get<Grid>() is { cell.Length: > 0 };

    /// <summary>Some of the children, row by row.</summary>
    /// <returns>Where the next row would begin.</returns>
    float ArrangeDown(int from, int to, float width, float middle, float top)
    {
        for (var first = from; first < to; first += columns)
        {
            var end = Math.Min(first + columns, to);
            var height = cellSize.Y > 0 ? cellSize.Y : HighestOf(first, end);
            var places = centred ? end - first : columns;
            for (var i = first; i < end; i++)
                Place(shown[i], middle + (i - first - (places - 1) / 2f) * (width + gap.X), top - height / 2 - MiddleOf(shown[i]));
            top -= height + gap.Y;
        }
        return top;
    }

    void ArrangeToTheRight()
    {
        var one = cellSize is { X: > 0, Y: > 0 } ? cellSize : SizeOf(shown[0]);
        for (var i = 0; i < shown.Count; i++)
            Place(shown[i], -size.X / 2 + one.X / 2 + i / rows * (one.X + gap.X), ((rows - 1) / 2f - i % rows) * (one.Y + gap.Y));
    }

    float HighestOf(int first, int end)
    {
        var highest = 0f;
        for (var i = first; i < end; i++) highest = MathF.Max(highest, SizeOf(shown[i]).Y);
        return highest;
    }

    static Vector2 SizeOf(SceneObject child) => Extent.Below(child)?.Size ?? Vector2.Zero;

    /// <summary>A group or a grid without a height of its own may hang below its place.</summary>
    static float MiddleOf(SceneObject child) => Extent.Below(child)?.Middle.Y ?? 0;

    static void Place(SceneObject child, float x, float y)
    {
        var place = new Vector3(x, y, child.Position.Z);
        if (child.Position != place) child.Position = place;
    }
}
