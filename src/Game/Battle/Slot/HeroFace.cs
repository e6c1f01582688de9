namespace Lamplight.Game.Battle;

/// <summary>A hero of the party and the face that he brings to the wheels.</summary>
public sealed class HeroFace : Script, IHasSample
{
    public FaceUnit face = null!;
    public Sprite skill = null!;
    public Label skillName = null!;

    public void Show(int hero, int skillId)
    {
        face.Show(hero);
        (skill.sprite, skillName.text) = ($"skillTexture/{skillId}", Text($"skill_{skillId}"));
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) Show(800, 100);
    }
}
