namespace Lamplight.Game.Buildings;

/// <summary>A place for one of those who run a room.</summary>
/// <param name="Level">Of the room, counted from 0, from which on there is this place.</param>
/// <param name="Share">Percent of somebody's help that count here. Whoever helps most has the first share, wherever they stand.</param>
/// <param name="At">Where they work, from the middle of the floor's front edge; none: all over the room.</param>
public sealed record Workplace(int Level = 0, int Share = 100, Vector3? At = null);

// Places for staff. Most rooms have one. Whoever is sent to a full room takes somebody's place.
public partial class Building
{
    static readonly Workplace[] OnePlace = [new()];

    /// <summary>All there will ever be, in the order in which they open.</summary>
    public virtual IReadOnlyList<Workplace> Workplaces => isFactory ? OnePlace : [];

    /// <summary>People run it, whose faces are on its button.</summary>
    public bool TakesStaff => Workplaces.Count > 0;

    public int OpenPlaces => Workplaces.Count(place => place.Level <= data.level);

    /// <summary>Who works here, each at the place of the same number. Others may only sleep in this room.</summary>
    public List<ActorBase> Staff => actorList.FindAll(person => person.Exists() && person.mBuilding == this);

    /// <summary>Who goes home when somebody else comes: nobody as long as there is a free place.</summary>
    ActorBase? Relieved => Staff is var staff && staff.Count >= OpenPlaces ? staff.MinBy(person => person.data.GetEffV(Talent)) : null;

    int Talent => MyTool.GetFactoryTypeIndex(ID);

    /// <summary>Somebody comes to work here, at a free place or at somebody's.</summary>
    public void Employ(ActorBase person, ActorBase? inPlaceOf = null)
    {
        if (inPlaceOf?.mBuilding != this) inPlaceOf = Relieved;
        var place = inPlaceOf == null ? -1 : actorList.IndexOf(inPlaceOf);
        if (inPlaceOf != null) OnAddOrSubAdminForFactory(inPlaceOf, false);
        OnAddOrSubAdminForFactory(person, true);
        if (place < 0 || !actorList.Remove(person)) return;
        actorList.Insert(place, person);
        person.SetTarget(WorkSpotOf(person));
    }

    /// <summary>What counts of somebody's help when so many others help more.</summary>
    int Counts(int help, int others) => help * (Workplaces.ElementAtOrDefault(others)?.Share ?? 100) / 100;

    /// <summary>Percent that people add together.</summary>
    int Together(IEnumerable<int> help) => help.OrderDescending().Select(Counts).Sum();

    /// <summary>Percent, with the help of everybody who is at work.</summary>
    public int GetCurActorEfficient() =>
        100 + Together(Staff.Where(person => person.InWork()).Select(person => person.data.GetCurEffV(Talent)))
            + GetActorSpecailObjEfficient(processDataDic.GetValueOrDefault(0)?.ID ?? 0);

    /// <summary>Percent that somebody would add here, with the goods that are being made.</summary>
    public int HelpOf(ActorData person, ActorBase? inPlaceOf = null)
    {
        var others = Staff.Where(one => one.data != person && one != (inPlaceOf ?? Relieved)).Select(one => one.data.GetEffV(Talent)).ToList();
        return Together([.. others, person.GetEffV(Talent)]) - Together(others)
            + (person.objA >= 1000 && person.objA == processDataDic.GetValueOrDefault(0)?.ID ? person.effRate : 0);
    }

    /// <summary>Percent that somebody who works here adds: together with the others, all that the staff brings.</summary>
    public int ShareOf(ActorBase person) =>
        Counts(person.data.GetEffV(Talent), Staff.OrderByDescending(one => one.data.GetEffV(Talent)).ToList().IndexOf(person));

    /// <summary>Where somebody of the staff goes on with the work.</summary>
    public Vector3 WorkSpotOf(ActorBase person) => Workplaces.ElementAtOrDefault(Staff.IndexOf(person))?.At is { } place
        ? Floor + place + .3f * Vector3.UnitY
        : GetCheckRandomPos();
}
