namespace Lamplight.Game.Combat;

// Weapons whose shots fall into a zone that the player marks.
public partial class Weapon
{
    public Vector3 curDorpPos; // its middle; the origin as long as none is marked

    protected static readonly List<Monster> NoMonsters = [];
    readonly List<Monster> inZone = [];

    public void SetDorpPos(Vector3 place) => curDorpPos = place;

    protected bool HasZone => curDorpPos != Vector3.Zero;

    /// <summary>Where its shots shall come down: the zone marked, else whoever it was ordered to shoot at.</summary>
    public Vector3 DropPlace => OnField(HasZone
        ? curDorpPos
        : target.Exists() ? target.WorldPosition with { Y = Ground } : new Vector3(Position.X + data.nearRange + 25, Ground, 5));

    /// <summary>Between the rocks behind the road and the edge before it.</summary>
    protected static Vector3 OnField(Vector3 place) => place with { Z = Math.Clamp(place.Z, -2, 14) };

    const float Ground = Altitude.Field;

    /// <summary>Who can be hit now: those in the zone, or those before the weapon. The list is good until the next question.</summary>
    public virtual List<Monster> GetCanAttackMonList() => Where(HasZone
        ? monster => Vector3.Distance(monster.Position, curDorpPos) < data.GetDorpRange()
        : monster => monster.Position.X - Position.X - data.nearRange is var ahead && ahead > 0 && ahead < data.GetRangeV());

    protected List<Monster> Where(Func<Monster, bool> isThere)
    {
        inZone.Clear();
        foreach (var monster in HomeBattle.InstanceOrNull?.baseMonsList ?? NoMonsters)
            if (monster.Lives() && isThere(monster)) inZone.Add(monster);
        return inZone;
    }
}
