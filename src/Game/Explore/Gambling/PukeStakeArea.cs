namespace Lamplight.Game.Explore;

/// <summary>The pot. Chips fly here and stay on the felt.</summary>
public sealed class PukeStakeArea : Script
{
    const int Spread = 90;

    /// <summary>A chip has landed.</summary>
    public Action<int>? Landed;

    /// <param name="chip">On its way from here; it belongs to the pot from now on.</param>
    public void AddStake(Chip chip, int kind)
    {
        var seconds = Chance.Range(.45f, .7f);
        chip.Object.MoveToWorld(Position + new Vector3(Chance.Range(-Spread, Spread), Chance.Range(-Spread, Spread) / 3f, 0) * Object.WorldScale.Y,
            seconds).Ease(Ease.OutQuad);
        chip.Object.ScaleTo(.25f, seconds).Then(() =>
        {
            Landed?.Invoke(kind);
            chip.Object.Destroy();
        });
    }
}
