namespace Lamplight.Game.Battle;

/// <summary>A skill that can go onto the wheels, or the place for one.</summary>
public sealed partial class SlotSkillUnit : Script
{
    public Sprite icon = null!, addIcon = null!;
    public Label skillName = null!, level = null!, words = null!;
    public SceneObject filled = null!;
    public SlotSkillData? data;
    public bool playerd; // on the wheels, not in the drawer
}
