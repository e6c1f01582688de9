/*
 * Writes a dictionary of pictures into one file and reads it back, leaving the pixels on disk
 * until they are asked for. The file holds the number of pixel blocks, their lengths, the named
 * pictures with their smaller copies, and then the blocks. Pictures refer to a block by its
 * number, so several can share one. Save and ReadPictures must keep the same order of fields, and
 * so must Write and Read, for the file carries no version number to tell layouts apart.
 */
namespace Lamplight.Desktop.Pictures;

/// <summary>Painted pictures on disk, so that only the first start after a change has to paint.</summary>
static class PictureStore
{
    public const string Ending = ".pictures";

    /// <summary>
    /// Beside the newest one, so three files remain.
    /// </summary>
    const int OldFilesKept = 2;

    /// <summary>A store that can't be written (full disk, read-only folder) only costs the next start its time.</summary>
    public static void TrySave(string file, Dictionary<string, Picture> pictures)
    {
        try
        {
            Save(file, pictures);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Painted pictures are not kept: {problem.Message}");
        }
    }

    /// <summary>Null when there is no such file or it is damaged.</summary>
    public static Dictionary<string, Picture>? TryLoad(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            return Load(file);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or OverflowException)
        {
            // A file that ends early lands here too, since EndOfStreamException is an IOException;
            // a negative number of blocks gives an OverflowException when the array is made.
            // PictureLibrary takes null as the sign to paint.
            return null;
        }
    }

    static void Save(string file, Dictionary<string, Picture> pictures)
    {
        // Distinct compares Pixels by reference, so a picture with several names is packed once.
        var all = pictures.Values.SelectMany(picture => picture.Copies()).Select(copy => copy.Pixels).Distinct().ToArray();
        // Packed before anything is written, because the lengths stand ahead of the pixels in the
        // file. Each index fills its own slot, so the parallel loop needs no lock.
        var packed = new byte[all.Length][];
        Parallel.For(0, all.Length, i => packed[i] = all[i].Pack());

        WholeFile.Write(file, writer =>
        {
            writer.Write(packed.Length);
            foreach (var pixels in packed) writer.Write(pixels.Length);
            var numbers = all.Select((pixels, i) => (pixels, i)).ToDictionary(p => p.pixels, p => p.i);
            writer.Write(pictures.Count);
            foreach (var (name, picture) in pictures)
            {
                writer.Write(name);
                Write(writer, picture, numbers);
            }
            foreach (var pixels in packed) writer.Write(pixels);
        });
        RemoveOldFiles(Path.GetDirectoryName(file)!);
    }

    /// <summary>The file stays open while the game runs, since pixels are read when they are needed.</summary>
    static Dictionary<string, Picture> Load(string file)
    {
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            return ReadPictures(stream);
        }
        catch
        {
            // Closed only after a failed read; otherwise the functions inside the pictures' Pixels
            // still need it.
            stream.Dispose();
            throw;
        }
    }

    static Dictionary<string, Picture> ReadPictures(FileStream stream)
    {
        var reader = new BinaryReader(stream);
        var places = new (long Start, int Length)[reader.ReadInt32()];
        for (var i = 0; i < places.Length; i++) places[i].Length = reader.ReadInt32();
        var firstPixels = stream.Length - places.Sum(place => (long)place.Length);
        var start = firstPixels;
        // Both values on the right are taken before either is assigned. With blocks of 100 and 40
        // bytes and firstPixels at 500, the starts are 500 and 600.
        for (var i = 0; i < places.Length; i++) (places[i].Start, start) = (start, start + places[i].Length);
        var known = new Pixels?[places.Length];
        var count = reader.ReadInt32();
        var pictures = new Dictionary<string, Picture>(count, StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < count; i++)
        {
            var name = reader.ReadString();
            pictures[name] = Read();
        }
        // The pixels follow the last name. If they don't, the file was cut off.
        if (stream.Position != firstPixels) throw new EndOfStreamException(stream.Name);
        return pictures;

        int Next() => reader.ReadInt16();

        Picture Read()
        {
            var number = reader.ReadInt32();
            var (width, height, place) = (Next(), Next(), places[number]);
            // The first picture with this number makes the Pixels and later ones share them, as
            // they did when saved. The function reads the block only when it is called.
            var pixels = known[number] ??= new Pixels(width, height, () => Packed.ReadAt(stream.SafeFileHandle, place.Start, place.Length));
            var picture = new Picture(pixels, width, height, new Borders(Next(), Next(), Next(), Next()));
            return reader.ReadBoolean() ? picture with { Small = Read() } : picture;
        }
    }

    /// <summary>The picture and its smaller copies.</summary>
    static void Write(BinaryWriter writer, Picture picture, Dictionary<Pixels, int> numbers)
    {
        // IsDrawn and IsOpaque are not written, so a loaded picture has their defaults.
        writer.Write(numbers[picture.Pixels]);
        var borders = picture.Borders;
        // Each value takes 16 bits, so none may exceed 32,767.
        foreach (var value in (int[])[picture.Width, picture.Height, borders.Left, borders.Top, borders.Right, borders.Bottom])
            writer.Write((short)value);
        writer.Write(picture.Small != null);
        if (picture.Small != null) Write(writer, picture.Small, numbers);
    }

    static void RemoveOldFiles(string folder)
    {
        var old = new DirectoryInfo(folder).GetFiles("*" + Ending).OrderByDescending(f => f.LastWriteTimeUtc).Skip(1 + OldFilesKept);
        foreach (var file in old) file.Delete();
    }
}
