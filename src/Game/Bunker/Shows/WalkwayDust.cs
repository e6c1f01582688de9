namespace Lamplight.Game.Bunker;

/// <summary>Dust dances over the walkways; the less the bunker is cleaned, the thicker.</summary>
public sealed class WalkwayDust : Script
{
    const float SomeDirt = .4f; // at which it looks as it was drawn

    Every look = new(2);

    protected override void Update()
    {
        if (!look.Due() || GameInfo.InstanceOrNull is not { isInit: true } game) return;
        foreach (var dust in Object.All<Effect>()) dust.size = (1 - game.GetHygienicRate()) / SomeDirt;
    }
}
