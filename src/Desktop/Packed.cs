using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Lamplight.Desktop;

/// <summary>Something large that is seldom needed, in less room.</summary>
static class Packed
{
    public static byte[] Pack(ReadOnlySpan<byte> plain)
    {
        // What can't be packed grows by an eighth and some bytes.
        using var space = new Scratch(plain.Length * 2 + 1024);
        using var packed = space.Open();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) packer.Write(plain);
        return space.Bytes[..(int)packed.Position].ToArray();
    }

    public static void Unpack(byte[] packed, Span<byte> plain)
    {
        using var unpacker = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
        unpacker.ReadExactly(plain);
    }

    /// <summary>Brings what lies there in a file, still packed. Any thread may ask.</summary>
    public static byte[] ReadAt(SafeFileHandle file, long from, int length)
    {
        var packed = new byte[length];
        for (var done = 0; done < length;)
        {
            var read = RandomAccess.Read(file, packed.AsSpan(done), from + done);
            if (read == 0) throw new EndOfStreamException();
            done += read;
        }
        return packed;
    }
}
