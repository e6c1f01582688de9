/*
 * Every 0.05 to 0.1 seconds it gathers at most one goal for each arc in lineFxList, and shocks
 * each monster it picks. Other shots become goals only when no monster was found, and they are not
 * shocked. Stretch then turns each arc to its goal and switches off those left without one.
 */
namespace Lamplight.Game.Combat;

/// <summary>The arcs of a needle under current: they leap at the monsters around it and hurt them, or play between the needles.</summary>
public sealed class GangzhenFlash : Script
{
    const float Reaches = 5;

    public List<LineFxUnit> lineFxList = [];

    readonly List<Vector3> goals = [];
    Bullet? needle;
    float nextAt;

    protected override void Update()
    {
        if (Now < nextAt) return;
        nextAt = Now + 0.05f + Chance.Range(0, 0.05f);
        needle ??= Object.GetAbove<Bullet>();
        goals.Clear();
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Reaches, Reach.Monsters))
        {
            // The number of arcs caps the victims: with three arcs a fourth monster is left alone,
            // and with an empty list nobody is shocked.
            if (goals.Count == lineFxList.Count) break;
            goals.Add(monster.Position + Vector3.UnitY);
            monster.OnEleShock(needle);
        }
        if (goals.Count == 0)
            foreach (Bullet other in Reach.Ball<Bullet>(Stage, Position, Reaches, Reach.Shots))
            {
                if (goals.Count == lineFxList.Count) break;
                if (other != needle) goals.Add(other.Position + Vector3.UnitY + Chance.InSphere());
            }
        for (var i = 0; i < lineFxList.Count; i++) Stretch(lineFxList[i], i < goals.Count ? goals[i] : null);
    }

    static void Stretch(LineFxUnit arc, Vector3? goal)
    {
        arc.Object.Active = goal != null;
        if (goal is not { } place) return;
        arc.Object.LookAt(place);
        arc.FlashData(place);
    }
}
