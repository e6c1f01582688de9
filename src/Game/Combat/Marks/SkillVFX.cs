namespace Lamplight.Game.Combat;

/// <summary>A skill of the slot machine shows its face over the battle.</summary>
public sealed class SkillVFX : Script
{
    public Billboard skillMat = null!;

    public void SetSkill(int id) => skillMat.picture = "skillTexture/" + id;
}
