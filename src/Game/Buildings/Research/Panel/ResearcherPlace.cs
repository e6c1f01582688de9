namespace Lamplight.Game.Buildings;

/// <summary>A place in the research centre: who has it and what they bring, who could bring something, or from which level on there is one.</summary>
public sealed class ResearcherPlace : Script
{
    public AdminUnitForBuilding unit = null!;
    public Label note = null!;

    public void FlashData(ResearchCenter centre, int place)
    {
        var (staff, its) = (centre.Staff, centre.Workplaces[place]);
        var person = staff.ElementAtOrDefault(place);
        unit.FlashData(person, centre, place < centre.OpenPlaces);
        unit.addBut.Why = () => string.Format(Text("research_place_opens"), GUItool.Level(its.Level));
        (note.text, note.colour) = person != null ? (string.Format(Text("research_place_brings"), centre.ShareOf(person)), Tones.Good)
            : place > staff.Count || place >= centre.OpenPlaces ? (string.Format(Text("research_place_counts"), its.Share), Tones.Dim)
            : Best(centre) is { } best ? (string.Format(Text("research_place_free"), best.data.actorName, centre.HelpOf(best.data)), Colour.White)
            : (Text("暂无空闲管理员"), Tones.Dim);
    }

    /// <summary>Who would bring most, of those who have no other work.</summary>
    static Administrator? Best(ResearchCenter centre) =>
        AdminstorManager.Instance.adminstorList.Where(person => person.Exists() && !person.mBuilding.Exists()).MaxBy(person => centre.HelpOf(person.data));
}
