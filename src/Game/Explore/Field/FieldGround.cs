namespace Lamplight.Game.Explore;

/// <summary>The cells of a field, eight by twelve, column after column. In the near left corner one comes in, in the far right one out.</summary>
public sealed class FieldGround
{
    public const int Columns = 8, Rows = 12;
    const float Beside = 1.4f;

    public readonly List<ExploreFieldUnit> unitList = [];

    public FieldGround()
    {
        for (var x = 0; x < Columns; x++)
            for (var y = 0; y < Rows; y++) unitList.Add(new ExploreFieldUnit(x, y));
        (Enter.isEnter, Enter.isActive, Exit.isExit, Exit.isActive) = (true, true, true, true);
        foreach (var cell in Around(Enter).Concat(Around(Exit))) cell.nearExit = true;
    }

    public ExploreFieldUnit Enter => unitList[0];
    public ExploreFieldUnit Exit => unitList[^1];

    public ExploreFieldUnit? At(int x, int y) => x is >= 0 and < Columns && y is >= 0 and < Rows ? unitList[x * Rows + y] : null;

    /// <summary>Its neighbours along the row and the column.</summary>
    public IEnumerable<ExploreFieldUnit> Around(ExploreFieldUnit cell) => Near(cell, Beside);

    /// <summary>All others that are nearer than so many cells.</summary>
    public IEnumerable<ExploreFieldUnit> Near(ExploreFieldUnit cell, float distance) =>
        unitList.Where(other => other != cell && other.DistanceTo(cell) < distance);

    /// <summary>Somebody could walk from the entrance to the exit, whatever waits on the way.</summary>
    public bool CanBeCrossed()
    {
        HashSet<ExploreFieldUnit> reached = [Enter];
        Queue<ExploreFieldUnit> next = new(reached);
        while (next.TryDequeue(out var cell))
            foreach (var other in Around(cell))
                if (!other.IsRock && reached.Add(other)) next.Enqueue(other);
        return reached.Contains(Exit);
    }
}
