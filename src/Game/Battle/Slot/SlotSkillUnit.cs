namespace Lamplight.Game.Battle;

/// <summary>A face that can go onto the drums, or the place for one.</summary>
public sealed class SlotSkillUnit : Script
{
    public Sprite icon = null!, addIcon = null!;
    public Label skillName = null!, level = null!, words = null!;
    public SceneObject filled = null!;

    public SlotSkillData? data;
    public bool playerd; // on the drums, not in the drawer

    /// <param name="skill">None for an empty place.</param>
    public void FlashData(SlotSkillData? skill)
    {
        data = skill;
        (filled.Active, addIcon.Active) = (skill != null, skill == null);
        Get<Frame>()!.style = skill == null ? "slot" : playerd ? "card.selected" : "card";
        if (skill == null) return;
        (icon.sprite, skillName.text, level.text, words.text) =
            ($"skillTexture/{skill.ID}", Text($"skill_{skill.ID}"), GUItool.Level(skill.level), Text($"skillContent_{skill.ID}"));
    }
}
