/*
 * Shows one building's actorList in two passes: FlashTop writes the totals and FlashScrollview
 * fills a card for each manager. Both need building to be set before they run. A change of sort
 * order, hooked up in Start, refills the cards alone.
 */
namespace Lamplight.Game.People;

/// <summary>The managers' house: who lives there and what each of them can do. The game holds its breath meanwhile.</summary>
public sealed class AdminHousePanel : HousePanel<AdminHousePanel>
{
    public SectionTitle adminNum = null!;
    public StaffOrder order = null!;
    public SceneObject noAdmin = null!;

    protected override void Start()
    {
        base.Start();
        order.Changed = FlashScrollview;
    }

    public override float Pace => .01f;

    protected override void FlashTop()
    {
        var (house, people) = (building!, building!.actorList);
        var eaten = people.Sum(person => person.GetFoodNumPreDay());
        banner.Show(house);
        banner.facts.text = $"{Text("powerBurn")} {ADay(house.GetCurPower())}   {Text("staff_meals")} {ADay($"{eaten:0.0}")}";
        // Free means without an existing mBuilding: of 5 people with 3 at posts, 2 are free.
        adminNum.note.text = $"{Text("screen_crews_free")} {people.Count(person => !person.mBuilding.Exists())}   "
            + $"{Text("screen_beds")} {people.Count}/{house.data.GetMaxActorNum()}";
    }

    protected override void FlashScrollview()
    {
        var residents = order.Sort(building!.actorList.OfType<Administrator>());
        (noAdmin.Active, mScrollView.Active) = (residents.Count == 0, residents.Count > 0);
        // With fewer than two residents there is nothing to sort.
        order.Object.Active = residents.Count > 1;
        uiUnitBG.Fill(residents, (AdminUIUnit card, Administrator person) =>
        {
            // Must precede FlashData, which ends by applying fold.isOpen; so a refill closes
            // opened cards.
            card.fold.isOpen = false;
            card.FlashData(person);
        });
    }
}
