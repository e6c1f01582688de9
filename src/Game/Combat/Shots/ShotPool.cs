namespace Lamplight.Game.Combat;

/// <summary>Shots that no gun fires but that others let go of, such as needles: they wait here until they are needed again.</summary>
public sealed class ShotPool : Manager<ShotPool>
{
    readonly Dictionary<string, Stack<Bullet>> idle = [];

    public static ShotPool Here => InstanceOrNull ?? new SceneObject("shots", stage: Stage.Current).Add<ShotPool>();

    public Bullet Take(string kind)
    {
        var shelf = Shelf(kind);
        while (shelf.TryPop(out var used))
        {
            if (!used.Exists()) continue;
            used.Object.Active = true;
            return used;
        }
        var shot = Stage.Resources.Make("Prefabs/Shot/" + kind, Object)!.Get<Bullet>()!;
        shot.pool = kind;
        return shot;
    }

    public void Return(Bullet shot)
    {
        shot.Object.Active = false;
        Shelf(shot.pool).Push(shot);
    }

    Stack<Bullet> Shelf(string kind)
    {
        if (!idle.TryGetValue(kind, out var shelf)) idle[kind] = shelf = new();
        return shelf;
    }
}
