using System.Numerics;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>One triangle that covers the whole picture.</summary>
public sealed class ScreenMesh : IDisposable
{
    readonly GpuMesh mesh = GpuMesh.Create<Vector2>([new(-1, -1), new(3, -1), new(-1, 3)], [0, 1, 2], VertexField.Floats(2, 0));

    public void Draw() => mesh.Draw(0, 3);
    public void Dispose() => mesh.Dispose();
}
