using System.Runtime.InteropServices;

namespace Lamplight.Desktop;

/// <summary>
/// Room for something large that is needed only for a moment. In the runtime's own memory such things leave holes that stay.
/// </summary>
sealed unsafe class Scratch(int length) : IDisposable
{
    readonly byte* first = (byte*)System.Runtime.InteropServices.NativeMemory.Alloc((nuint)length);

    public Span<byte> Bytes => new(first, length);

    public Stream Open() => new UnmanagedMemoryStream(first, 0, length, FileAccess.Write);

    public Span<T> As<T>() where T : unmanaged => MemoryMarshal.Cast<byte, T>(Bytes);

    public void Dispose() => System.Runtime.InteropServices.NativeMemory.Free(first);
}
