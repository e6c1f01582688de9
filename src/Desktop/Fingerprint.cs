using System.Numerics;
using System.Runtime.InteropServices;

namespace Lamplight.Desktop;

/// <summary>
/// A short name for what a file is made from: it changes whenever that does. Nobody has to be kept from forging it, so the system's
/// own library for secrets, which takes 7 MB, can stay on the disk.
/// </summary>
struct Fingerprint()
{
    const ulong First = 0x9E3779B97F4A7C15, Second = 0xD6E8FEB86659FD93; // odd, and without a pattern in their bits

    ulong a = First, b = Second;

    public void Add<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(values);
        foreach (var eight in MemoryMarshal.Cast<byte, ulong>(bytes)) Mix(eight);
        var rest = 0ul;
        foreach (var one in bytes[(bytes.Length / sizeof(ulong) * sizeof(ulong))..]) rest = rest << 8 | one;
        Mix(rest);
        Mix((ulong)bytes.Length);
    }

    void Mix(ulong value)
    {
        var high = Math.BigMul(a ^ value, First, out var low);
        a = (high ^ low) + Second;
        b = BitOperations.RotateLeft((b ^ value) * Second, 29) + a;
    }

    public override readonly string ToString() => $"{a:x16}{b:x16}";
}
