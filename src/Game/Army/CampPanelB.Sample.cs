/*
 * Fills the camp panel by hand within SampleRoom.Show: stock, banner, head count and four cards,
 * with no call of FlashData here.
 */
namespace Lamplight.Game.Army;

public sealed partial class CampPanelB : IHasSample
{
    /// <summary>Which squad is unfolded, and to what.</summary>
    public int sampleMissions = -1, sampleDetails = -1;

    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.campID, camp =>
    {
        (building, camp.data.level, camp.data.strongTypeA) = (camp, 6, 3);
        foreach (var supply in new[] { 1000, 1001, 1083 }) GameInfo.Instance.wareHouse.warehouseObjDic[supply] = 64;
        view.Active = true;
        FlashStrongType();
        banner.Show(camp);
        banner.facts.text = $"{Text("screen_beds")} 23/24   {Text("powerBurn")} {ADay(camp.GetCurPower())}";
        curCrewNum.note.text = string.Format(Text("army_idle"), 4, 23);
        // The null gives the empty card, as in FlashScrollview.
        ProjectTeamData?[] teams =
        [
            CampTeamUIUnit.Squad(1704, 7, 420), CampTeamUIUnit.Squad(1703, 9, 130, ActionState.goExplore, 21), CampTeamUIUnit.Squad(1720, 3, 260, ActionState.patrol), null,
        ];
        var index = 0;
        // index goes up once per card, so sampleDetails = 1 unfolds the second, the squad of 1703;
        // at -1 no card matches and all stay folded.
        uiUnitBG.Fill(teams, (CampTeamUIUnit card, ProjectTeamData? team) =>
        {
            (card.showMis, card.showDeitail) = (index == sampleMissions, index == sampleDetails);
            card.Show(team);
            index++;
        });
    });
}
