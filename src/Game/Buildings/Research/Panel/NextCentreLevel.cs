namespace Lamplight.Game.Buildings;

/// <summary>A foretaste of the research centre's next level; a tap leads to its upgrade.</summary>
public sealed class NextCentreLevel : Script
{
    const int Most = 4;

    public Label title = null!, more = null!;
    public Grid signs = null!;

    int shownLevel = -1;

    protected override void Awake() => Get<Button>()!.Click = () => SciencePanel.InstanceOrNull?.OnUpgrade();

    public void FlashData(ResearchCenter centre)
    {
        var next = centre.data.level + 1;
        var opened = ResearchSign.OpenedAt(next);
        var words = centre.data.inUpgrade ? "research_growing" : opened.Count > 0 ? "research_next_level" : "research_next_limits";
        title.text = string.Format(Text(words), next + 1);
        if (next == shownLevel) return;
        shownLevel = next;
        signs.Fill(opened.Take(Most), (SceneObject cell, ScienceData research) => cell.GetBelow<Sprite>()!.sprite = ResearchSign.PictureOf(research));
        more.text = opened.Count > Most ? $"+{opened.Count - Most}" : "";
    }
}
