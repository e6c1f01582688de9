using Lamplight.Desktop.Window;
using Microsoft.Win32.SafeHandles;

namespace Lamplight.Desktop;

/// <summary>
/// Where large things wait that are seldom asked for, such as photographs and the fine shape of rooms that nobody sees from nearby:
/// in a file that goes with the program. Without a place on the disk they stay in memory.
/// </summary>
public static class Attic
{
    static readonly Lazy<SafeFileHandle?> Room = new(Open);
    static long end;

    /// <summary>Takes something packed, and says how to get it back.</summary>
    public static Func<byte[]> Store(byte[] packed) => TryWrite(packed) is { } place ? BringFrom(place, packed.Length) : () => packed;

    static Func<byte[]> BringFrom(long place, int length) => () => Packed.ReadAt(Room.Value!, place, length);

    static long? TryWrite(byte[] packed)
    {
        if (Room.Value is not { } room) return null;
        var place = Interlocked.Add(ref end, packed.Length) - packed.Length;
        try
        {
            RandomAccess.Write(room, packed, place);
            return place;
        }
        catch (IOException) { return null; }
    }

    static SafeFileHandle? Open()
    {
        try
        {
            Directory.CreateDirectory(PlayerFolder.Cache);
            var name = Path.Combine(PlayerFolder.Cache, Path.GetRandomFileName());
            var room = File.OpenHandle(name, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            // It can be used until it is closed, and is gone even if the program is killed.
            File.Delete(name);
            return room;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return null; }
    }
}
