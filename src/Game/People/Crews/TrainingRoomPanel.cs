/*
 * Shows the crews of one home: a header with free places, and a card for each team. FlashTop
 * writes the header, FlashScrollview builds the cards, and EachSecond repeats the first but calls
 * the second only when cards and teams differ in number.
 */
namespace Lamplight.Game.People;

/// <summary>The crews' quarters: who lives there, how many crews are free, and room for another one.</summary>
public sealed class TrainingRoomPanel : HousePanel<TrainingRoomPanel>
{
    public SectionTitle crewNum = null!;
    public SceneObject noCrew = null!;
    public List<TeamUIUnit> unitList = [];

    protected override bool HasRoom => building.Exists() && building.teamList.Count < building.data.GetMaxCrewNum();

    /// <summary>One or two beds may be left over.</summary>
    protected override string WhyFull => building!.actorList.Count < building.data.GetMaxActorNum() ? Text("screen_crew_beds") : base.WhyFull;

    protected override void FlashTop()
    {
        var (room, teams) = (building!, building!.teamList);
        banner.Show(room);
        banner.facts.text = BedsAndPower(room);
        crewNum.note.text = $"{Text("screen_crews_free")} {teams.Count(team => !team.InWork)}/{teams.Count}   "
            + $"{Text("screen_crews_most")} {room.data.GetMaxCrewNum()}";
    }

    protected override void FlashScrollview()
    {
        unitList.Clear();
        (noCrew.Active, mScrollView.Active) = (building!.teamList.Count == 0, building.teamList.Count > 0);
        uiUnitBG.Fill(building.teamList, (TeamUIUnit card, ProjectTeamData team) =>
        {
            (card.building, card.fold.isOpen) = (building, false);
            // Comes after the fold is set to closed, because FlashData passes that state on to the
            // fold.
            card.FlashData(team);
            unitList.Add(card);
        });
    }

    protected override void EachSecond()
    {
        FlashTop();
        // Cards refresh themselves, and a rebuild would close the one that the player has opened.
        if (unitList.Count != building!.teamList.Count) FlashScrollview();
    }
}
