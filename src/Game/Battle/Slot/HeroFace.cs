namespace Lamplight.Game.Battle;

/// <summary>A hero who goes into the fight, in his place of the line, and the face that he brings to the drums.</summary>
public sealed class HeroFace : Script
{
    public FaceUnit face = null!;
    public Sprite skill = null!;
    public Label skillName = null!, health = null!, attack = null!;
    public SceneObject front = null!;
    public Button otherBut = null!; // somebody else goes instead

    public ActorData hero = null!;

    /// <param name="bringsFace">The drums have no room for everybody's.</param>
    public void Show(ActorData hero, bool isFront, bool bringsFace)
    {
        this.hero = hero;
        face.Show(hero.ID);
        (front.Active, Get<Frame>()!.style) = (isFront, isFront ? "card.selected" : "price");
        (skill.sprite, skill.grey, skillName.text) =
            ($"skillTexture/{hero.slotSkill}", !bringsFace, Text(bringsFace ? $"skill_{hero.slotSkill}" : "slot_no_face"));
        (health.text, health.colour) = ($"{hero.curHp:N0}", hero.curHp > 0 ? Tones.Text : Tones.Bad);
        attack.text = $"{LineUp.AttackOf(hero, isFront):0}";
        attack.colour = LineUp.AttackOf(hero, isFront) > hero.GetDefAttack() ? Tones.Good : Tones.Text;
    }
}
