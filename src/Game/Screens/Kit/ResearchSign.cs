namespace Lamplight.Game.Screens;

/// <summary>A research as a small sign: its picture and name.</summary>
public sealed class ResearchSign : Script
{
    public Sprite icon = null!;
    public Label title = null!;

    /// <summary>The researches that a level of the research centre opens.</summary>
    public static List<ScienceData> OpenedAt(int level) =>
        [.. GameInfo.Instance.scienceDefData.Values.Where(research => research.activeLevel == level)];

    /// <summary>Guns and their ammunition have their own album; everything else looks like the thing it is about.</summary>
    public static string PictureOf(ScienceData research)
    {
        var about = (research.forItemId < 0 ? research.ID : research.forItemId).ToString();
        return research.type is (int)scienceType.weaponActive or (int)scienceType.weaponLimit || research.forItemId < 0
            ? "skillTexture/" + about
            : about;
    }

    public static string NameOf(ScienceData research) => Text("SC_" + research.ID);

    /// <summary>What it brings. "Can be built" says little about a room, so rooms, guns and goods tell what they are for.</summary>
    public static string GainOf(ScienceData research)
    {
        var opensSomething = research.type is (int)scienceType.buildingActive or (int)scienceType.weaponActive or ResearchCenter.UnlocksItem;
        return Text((opensSomething ? "SCContent_" : "SCAttr_") + research.ID);
    }

    /// <summary>What its next step costs.</summary>
    public static Price PriceOf(ScienceData research) => Price.Of(research.matId, research.GetAddUnitNumPowerNum());

    public void Show(ScienceData research) => (icon.sprite, title.text) = (PictureOf(research), NameOf(research));
}
