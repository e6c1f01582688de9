/*
 * Fills a face from bare numbers instead of a record and leaves data as it was; the sample is
 * shown only if the unit has no parent.
 */
namespace Lamplight.Game.Battle;

public sealed partial class SlotSkillUnit : IHasSample
{
    /// <param name="skill">Below 0 the place is empty.</param>
    internal void Show(int skill, int skillLevel, bool isPlayed)
    {
        playerd = isPlayed;
        (filled.Active, addIcon.Active) = (skill >= 0, skill < 0);
        (icon.sprite, skillName.text, level.text, words.text) = ($"skillTexture/{skill}", Text($"skill_{skill}"), GUItool.Level(skillLevel), Text($"skillContent_{skill}"));
        // Emptiness goes first: below 0 isPlayed makes no difference to the frame.
        Get<Frame>()!.style = skill < 0 ? "slot" : isPlayed ? "card.selected" : "card";
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) Show(104, 2, true);
    }
}
