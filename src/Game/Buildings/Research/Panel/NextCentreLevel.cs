namespace Lamplight.Game.Buildings;

/// <summary>A foretaste of the research centre's next level; a tap leads to its upgrade.</summary>
public sealed class NextCentreLevel : Script
{
    const int Most = 4;

    public Label title = null!, more = null!, limits = null!; // the last when it opens nothing new
    public Grid signs = null!;

    int shownLevel = -1;

    protected override void Awake() => Get<Button>()!.Click = () => SciencePanel.InstanceOrNull?.OnUpgrade();

    public void FlashData(ResearchCenter centre)
    {
        var next = centre.data.level + 1;
        var opened = ResearchSign.OpenedAt(next);
        title.text = string.Format(Text(centre.data.inUpgrade ? "research_growing" : "research_next_level"), next + 1);
        limits.Active = opened.Count == 0;
        if (next == shownLevel) return;
        shownLevel = next;
        signs.Fill(opened.Take(Most), (SceneObject cell, ScienceData research) => cell.GetBelow<Sprite>()!.sprite = ResearchSign.PictureOf(research));
        more.text = opened.Count > Most ? $"+{opened.Count - Most}" : "";
    }
}
