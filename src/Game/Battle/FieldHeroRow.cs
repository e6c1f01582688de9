namespace Lamplight.Game.Battle;

/// <summary>A hero after a fight: how much was learnt, and whether that was enough for a new level.</summary>
public sealed class FieldHeroRow : Script
{
    public FaceUnit face = null!;
    public Label heroName = null!, level = null!;
    public Bar exp = null!;

    public void Show(ActorData hero, bool isRaised)
    {
        face.Show(hero.ID);
        (heroName.text, level.text, level.colour) = (hero.actorName, GUItool.Level(hero.level), isRaised ? Tones.Good : Tones.Amber);
        if (isRaised) level.text += Text("field_raised");
        exp.value = hero.exp / hero.GetDefExp();
    }
}
