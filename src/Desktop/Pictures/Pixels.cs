using System.IO.Compression;

namespace Lamplight.Desktop.Pictures;

/// <summary>What a picture consists of (RGBA, premultiplied): plain, packed, or still on the disk.</summary>
public sealed class Pixels(Func<byte[]> read)
{
    Func<byte[]> read = read;

    public Pixels(byte[] plain) : this(() => plain) { }

    /// <summary>Grows with every change, so that whoever holds a copy sees that it is old.</summary>
    public int Version { get; private set; }

    public byte[] Read() => read();

    public void Replace(byte[] plain)
    {
        read = () => plain;
        Version++;
    }

    /// <summary>Beside the game: once the graphics card has a copy, hardly anybody asks for them again.</summary>
    public void PackSoon()
    {
        var before = read;
        Task.Run(() => Interlocked.CompareExchange(ref read, Packed(before()), before));
    }

    public static Func<byte[]> Packed(ReadOnlySpan<byte> plain)
    {
        var (packed, length) = (Pack(plain), plain.Length);
        return () => Unpack(packed, length);
    }

    public static byte[] Pack(ReadOnlySpan<byte> plain)
    {
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest)) packer.Write(plain);
        return packed.ToArray();
    }

    public static byte[] Unpack(byte[] packed, int length)
    {
        var plain = new byte[length];
        using var unpacker = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
        unpacker.ReadExactly(plain);
        return plain;
    }
}
