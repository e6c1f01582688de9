using System.IO.Compression;

namespace Lamplight.Desktop.Pictures;

/// <summary>Painted pages on disk, so that only the first start after a change has to paint.</summary>
static class PictureStore
{
    public const string Ending = ".pictures";

    const int OldFilesKept = 2;

    /// <summary>A store that can't be written (full disk, read-only folder) only costs the next start its time.</summary>
    public static void TrySave(string file, IReadOnlyList<PicturePage> pages, Dictionary<string, Picture> pictures)
    {
        try
        {
            Save(file, pages, pictures);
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
            return null;
        }
    }

    static void Save(string file, IReadOnlyList<PicturePage> pages, Dictionary<string, Picture> pictures)
    {
        var packed = new byte[pages.Count][];
        Parallel.For(0, pages.Count, i => packed[i] = Pack(pages[i].ReadPixels()));

        WholeFile.Write(file, writer =>
        {
            writer.Write(pages.Count);
            for (var i = 0; i < pages.Count; i++)
            {
                writer.Write(pages[i].Width);
                writer.Write(pages[i].Height);
                writer.Write(packed[i].Length);
            }
            var numbers = pages.Select((page, i) => (page, i)).ToDictionary(p => p.page, p => p.i);
            writer.Write(pictures.Count);
            foreach (var (name, picture) in pictures)
            {
                writer.Write(name);
                WritePlaces(writer, picture, numbers);
            }
            foreach (var page in packed) writer.Write(page);
        });
        RemoveOldFiles(Path.GetDirectoryName(file)!);
    }

    /// <summary>The file stays open while the game runs, since pages are read when they are needed.</summary>
    static Dictionary<string, Picture> Load(string file)
    {
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            return ReadPictures(stream);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    static Dictionary<string, Picture> ReadPictures(FileStream stream)
    {
        var reader = new BinaryReader(stream);
        var sizes = new (int Width, int Height, int Length)[reader.ReadInt32()];
        for (var i = 0; i < sizes.Length; i++) sizes[i] = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        var firstPage = stream.Length - sizes.Sum(s => (long)s.Length);
        var start = firstPage;
        var pages = new PicturePage[sizes.Length];
        for (var i = 0; i < sizes.Length; i++)
        {
            var (size, from) = (sizes[i], start);
            pages[i] = new PicturePage(size.Width, size.Height, () => Unpack(stream, from, size.Length, size.Width * size.Height * 4));
            start += size.Length;
        }
        var count = reader.ReadInt32();
        var pictures = new Dictionary<string, Picture>(count, StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < count; i++)
        {
            var name = reader.ReadString();
            pictures[name] = ReadPlaces(reader, pages);
        }
        // The pages follow the last name. If they don't, the file was cut off.
        if (stream.Position != firstPage) throw new EndOfStreamException(stream.Name);
        return pictures;
    }

    /// <summary>The place of a picture and those of its smaller copies.</summary>
    static void WritePlaces(BinaryWriter writer, Picture picture, Dictionary<PicturePage, int> numbers)
    {
        writer.Write(numbers[picture.Page]);
        foreach (var value in (int[])[picture.X, picture.Y, picture.Width, picture.Height]) writer.Write((short)value);
        var borders = picture.Borders;
        foreach (var value in (int[])[borders.Left, borders.Top, borders.Right, borders.Bottom]) writer.Write((short)value);
        writer.Write(picture.Small != null);
        if (picture.Small != null) WritePlaces(writer, picture.Small, numbers);
    }

    static Picture ReadPlaces(BinaryReader reader, PicturePage[] pages)
    {
        var page = pages[reader.ReadInt32()];
        int Next() => reader.ReadInt16();
        var picture = new Picture(page, Next(), Next(), Next(), Next(), new Borders(Next(), Next(), Next(), Next()));
        return reader.ReadBoolean() ? picture with { Small = ReadPlaces(reader, pages) } : picture;
    }

    static byte[] Pack(byte[] pixels)
    {
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest)) packer.Write(pixels);
        return packed.ToArray();
    }

    static byte[] Unpack(FileStream file, long from, int length, int pixelBytes)
    {
        var packed = new byte[length];
        for (var done = 0; done < length;)
        {
            var read = RandomAccess.Read(file.SafeFileHandle, packed.AsSpan(done), from + done);
            if (read == 0) throw new EndOfStreamException(file.Name);
            done += read;
        }
        var pixels = new byte[pixelBytes];
        using var unpacker = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
        unpacker.ReadExactly(pixels);
        return pixels;
    }

    static void RemoveOldFiles(string folder)
    {
        var old = new DirectoryInfo(folder).GetFiles("*" + Ending).OrderByDescending(f => f.LastWriteTimeUtc).Skip(1 + OldFilesKept);
        foreach (var file in old) file.Delete();
    }
}
