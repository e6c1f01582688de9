namespace Lamplight.Game.Battle;

/// <summary>A hero of the party and the face that he brings to the drums.</summary>
public sealed class HeroFace : Script
{
    public FaceUnit face = null!;
    public Sprite skill = null!;
    public Label skillName = null!;

    /// <param name="bringsFace">The drums have no room for everybody's.</param>
    public void Show(ActorData hero, bool bringsFace = true)
    {
        face.Show(hero.ID);
        skill.Active = bringsFace;
        (skill.sprite, skillName.text) = ($"skillTexture/{hero.slotSkill}", Text(bringsFace ? $"skill_{hero.slotSkill}" : "slot_no_face"));
    }
}
