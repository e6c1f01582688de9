/*
 * Opens the handbook in a saved game of the third week and checks which people its chapter on
 * staff shows as known.
 */
namespace Lamplight.Game.Tests.Tutorial;

public sealed class HandbookTests
{
    /// <summary>
    /// The lowest ID at which the test looks for a famous person who hasn't appeared yet.
    /// </summary>
    const int FirstOfRenown = 934;

    [Fact]
    public void It_knows_the_Keeper_and_whoever_works_here_by_name_or_by_post()
    {
        using var play = Play.GoOnWith("week-3");
        Play.Employ(play.Game.researchCenter!);
        var book = IllustratedHandbookPanel.Instance;
        book.FlashData();
        book.chapters.Find(tab => tab.Object.Name == "adim")!.Click!();
        // Single makes a missing or doubled entry fail, instead of passing it off as unknown.
        bool IsKnown(int id) => book.uiUnitBG.Cells.Select(cell => cell.Get<HandbookUnit>()!).Single(unit => unit.id == id).isActive;
        // An index above 0 marks a person of renown; First throws if the saved game employs none.
        var renowned = AdminstorManager.Instance.adminstorDataList.Select(person => person.superAdminIndex).First(id => id > 0);
        var stranger = play.Game.adminDefData.Keys.First(id => id >= FirstOfRenown && !RandomSystem.Instance.activedSuperAdminList.Contains(id));
        Assert.Equal([true, true, true, false], new[] { Ids.keeperID, Ids.researcherID, renowned, stranger }.Select(IsKnown));
    }
}
