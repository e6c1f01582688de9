namespace Lamplight.Desktop;

/// <summary>Writes files that are whole or not there at all, whether the disk is full, the power fails or a second game reads them.</summary>
static class WholeFile
{
    public static void Write(string file, Action<BinaryWriter> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var draft = $"{file}.{Environment.ProcessId}";
        try
        {
            using (var stream = File.Create(draft))
            using (var writer = new BinaryWriter(stream))
            {
                write(writer);
                writer.Flush();
                stream.Flush(flushToDisk: true);
            }
            File.Move(draft, file, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
