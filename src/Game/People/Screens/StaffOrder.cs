/*
 * Keeps the column and direction by which managers are sorted. A click on a title changes both,
 * redraws the arrows and calls Changed, upon which CharacterPanel sorts its people again through
 * Sort. A button's place in titleUnitList is also its index into Keys, so the two must keep the
 * same order.
 */
namespace Lamplight.Game.People;

/// <summary>Sorts managers by what they can do, how fresh they are, or how long they have been at work; twice turns it round.</summary>
public sealed class StaffOrder : Script
{
    public List<Button> titleUnitList = [];
    public int typeIndex = 4;
    public bool isUpOrder;

    public Action? Changed;

    /// <summary>
    /// The last key puts work and rest on one scale: 300 at work gives 300, 500 at rest gives -500,
    /// so descending order starts with the longest at work.
    /// </summary>
    static readonly Func<Administrator, float>[] Keys =
    [
        person => person.data.produceV,
        person => person.data.persistence,
        person => person.data.reseachV,
        person => person.data.physicalV,
        person => (int)(person.mBuilding.Exists() ? person.data.curWorkV : -person.data.curRestV),
    ];

    protected override void Awake()
    {
        for (var each = 0; each < titleUnitList.Count; each++)
        {
            // Each handler needs its own copy, since the loop variable is shared and would end up
            // past the last button.
            var column = each;
            titleUnitList[column].Click = () => OnSwtichTypeOrder(column);
        }
        ShowOrder();
    }

    /// <summary>
    /// A new column starts descending; clicking the current one flips the direction.
    /// </summary>
    public void OnSwtichTypeOrder(int column)
    {
        (isUpOrder, typeIndex) = (column == typeIndex && !isUpOrder, column);
        ShowOrder();
        Changed?.Invoke();
    }

    void ShowOrder()
    {
        for (var column = 0; column < titleUnitList.Count; column++)
        {
            var (title, isShown) = (titleUnitList[column], column == typeIndex);
            title.selected = isShown;
            var arrow = title.Object.Find("arrow")!;
            arrow.Active = isShown;
            arrow.Angles = new Vector3(0, 0, isUpOrder ? 0 : 180);
        }
    }

    public List<Administrator> Sort(IEnumerable<Administrator> people)
    {
        var (key, present) = (Keys[typeIndex], people.Where(person => person.Exists()));
        // Both sorts are stable, so people with equal keys stay in the order they came in.
        return [.. isUpOrder ? present.OrderBy(key) : present.OrderByDescending(key)];
    }
}
