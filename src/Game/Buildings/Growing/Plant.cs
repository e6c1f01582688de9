namespace Lamplight.Game.Buildings;

/// <summary>One plant in a bed, or one heap in the sorting plant.</summary>
public sealed class Plant : Script
{
    public Model? render;

    /// <param name="growStep">0 just planted, 1 growing, 2 ripe, -1 nothing.</param>
    public void FlashGrow(int plantId, int growStep)
    {
        render ??= Object.GetOrAdd<Model>();
        render.Enabled = growStep >= 0;
        if (growStep >= 0) render.use = $"crop.{plantId}.{growStep}";
    }
}
