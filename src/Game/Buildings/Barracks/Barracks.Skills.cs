/*
 * Wakes the faces that the room's level has reached, and words what that level has brought.
 */
namespace Lamplight.Game.Buildings;

// A better room teaches the wheels new faces.
public sealed partial class Barracks
{
    public override IEnumerable<Wait> ShowUpGrapeTip()
    {
        // This is no iterator itself, so the faces wake at the call, before anybody steps through
        // the waits.
        ActivateSkills();
        needSave = true;
        return base.ShowUpGrapeTip();
    }

    public override string LevelGain()
    {
        var rest = $"{Text("army_rest_pace")} +{data.levelRate}%";
        // At level 0 no face is named.
        var taught = allSkillList.Where(skill => skill.activeLevel == data.level && data.level > 0)
            .Select(skill => Text($"skill_{skill.ID}")).ToList();
        var face = taught.Count == 0 ? "" : string.Format(Text("army_new_face"), string.Join(Text("，"), taught));
        return string.Join('\n', new[] { rest, face, SlotManagerPanel.LearntAt(data.level) }.Where(gain => gain != ""));
    }
}
