using Lamplight.Engine.Show;

namespace Lamplight.Engine;

public sealed partial class Stage
{
    /// <summary>What can be seen and heard just now.</summary>
    public ShownThings Shown { get; } = new();

    public Mixer Mixer { get; } = new();

    public Host Host { get; } = new();
}
