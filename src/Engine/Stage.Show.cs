using Lamplight.Engine.Show;

namespace Lamplight.Engine;

public sealed partial class Stage
{
    /// <summary>What can be seen just now.</summary>
    public ShownThings Shown { get; } = new();
}
