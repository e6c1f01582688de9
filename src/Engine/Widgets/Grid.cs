using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// Lays its children out in columns, from its upper edge down; hidden ones take no room.
/// <see cref="Fill{T}"/> makes one cell for each item of a list.
/// </summary>
public partial class Grid : Widget
{
    public int columns = 1;
    /// <summary>Above 0: fills downwards first and grows to the right.</summary>
    public int rows;
    public Vector2 gap = new(10);
    /// <summary>The size of a cell; without it that of the first child.</summary>
    public Vector2 cellSize;
    /// <summary>The prefab of a cell, such as "Screens/GoodsCard".</summary>
    public string cell = "";
    /// <summary>Or an object to copy, which is hidden itself.</summary>
    public SceneObject? template;

    /// <summary>The cells that show something, in their order.</summary>
    public IReadOnlyList<SceneObject> Cells => cells;
    readonly List<SceneObject> cells = [];

    /// <summary>One cell for each item: <c>rows.Fill(goods, (cell, item) => …)</c>. Cells are made once and used again.</summary>
    public void Fill<T>(IEnumerable<T> items, Action<SceneObject, T> show)
    {
    }

    /// <summary>The same with the cell's own script: <c>rows.Fill(goods, (GoodsCard card, ItemData item) => card.Show(item))</c>.</summary>
    public void Fill<TCell, T>(IEnumerable<T> items, Action<TCell, T> show) where TCell : Script =>
        Fill(items, (SceneObject cell, T item) => show(cell.GetBelow<TCell>()!, item));
}
