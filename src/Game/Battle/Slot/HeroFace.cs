namespace Lamplight.Game.Battle;

/// <summary>A hero of the party and the face that he brings to the drums.</summary>
public sealed class HeroFace : Script, IHasSample
{
    public FaceUnit face = null!;
    public Sprite skill = null!;
    public Label skillName = null!;

    public void Show(ActorData hero)
    {
        face.Show(hero.ID);
        (skill.sprite, skillName.text) = ($"skillTexture/{hero.slotSkill}", Text($"skill_{hero.slotSkill}"));
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) Show(new ActorData(800) { slotSkill = 100 });
    }
}
