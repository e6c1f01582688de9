/*
 * Each pulse starts a DragMonAction for about nine in ten of the draggable monsters in range,
 * leaving out those 5 or more beyond it along X. That routine grabs and shocks the monster, slides
 * it over in half a second, releases it and, if it still lives, holds it.
 */
namespace Lamplight.Game.Combat;

/// <summary>Drags whoever walks near it to itself, and holds them there for a moment.</summary>
public sealed class Pull : Pulse
{
    const float Ahead = 5, Slide = 0.5f;

    public SceneObject? dragVfx;

    protected override void Act()
    {
        if (dragVfx.Exists()) EffectPool.Here.Leave(dragVfx, Position, attackInterval);
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Shot.range, Reach.Monsters))
            if (monster.CanBeDragged && monster.Position.X < Position.X + Ahead && Chance.Roll(0.9f)) Run(DragMonAction(monster));
        Shot.FlashEffectAround();
    }

    public override bool Hit(SceneObject thing) => true;

    IEnumerable<Wait> DragMonAction(Monster monster)
    {
        // The slide ends 0.5 to 2 before the pull along X and keeps the monster's own height, so
        // nobody is lifted or sunk.
        var (from, to) = (monster.Position, (Position - new Vector3(Chance.Range(0.5f, 2), 0, 0)) with { Y = monster.Position.Y });
        monster.Grab();
        monster.OnEleShock(null);
        try
        {
            for (var began = Now; Now - began <= Slide && monster.Exists() && monster.IsAlive;)
            {
                monster.Position = Vector3.Lerp(from, to, (Now - began) / Slide);
                yield return NextFrame;
            }
        }
        finally { if (monster.Exists() && monster.IsAlive) monster.Release(); } // also when its time is over in between
        if (!monster.Exists() || !monster.IsAlive) yield break;
        monster.OnHold(Numbers.GetDizzyV());
    }
}
