namespace Lamplight.Game.Explore;

/// <summary>The pot. Chips fly here and stay on the felt.</summary>
public sealed class PukeStakeArea : Script
{
    const int Spread = 90;
    const float OnFelt = .25f; // of the size of a chip that the player takes up

    /// <summary>A chip has landed.</summary>
    public Action<int>? Landed;

    /// <param name="chip">On its way from here; it belongs to the pot from now on.</param>
    public void AddStake(Chip chip, int kind)
    {
        var seconds = Chance.Range(.45f, .7f);
        chip.Object.MoveToWorld(Position + new Vector3(Chance.Range(-Spread, Spread), Chance.Range(-Spread, Spread) / 3f, 0) * Object.WorldScale.Y,
            seconds).Ease(Ease.OutQuad);
        chip.Object.ScaleTo(OnFelt, seconds).Then(() =>
        {
            Landed?.Invoke(kind);
            chip.Object.Destroy();
        });
    }

    /// <summary>A chip leaves the felt for the purse of whoever has won it.</summary>
    public void Pay(Chip chip, Vector3 purse)
    {
        var (delay, seconds) = (Chance.Range(0, .5f), Chance.Range(.5f, .7f));
        (chip.Position, chip.Object.Scale) = (Position, new Vector3(OnFelt));
        chip.Object.MoveToWorld(purse, seconds).After(delay).Ease(Ease.InQuad);
        chip.Object.Destroy(after: delay + seconds);
    }
}
