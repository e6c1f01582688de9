using System.Globalization;

namespace Lamplight.Desktop.Window;

/// <summary>The log of this run, and beside it the one before, for whoever reports that something went wrong.</summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";
    const long MostBytes = 5_000_000;

    readonly TextWriter writer;
    readonly Lock only = new();
    readonly bool alsoToTerminal;
    long written;

    /// <param name="alsoToTerminal">What goes wrong is told to whoever started the program, too.</param>
    public LogFile(string path, bool alsoToTerminal = false)
    {
        this.alsoToTerminal = alsoToTerminal;
        try
        {
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, ".old.txt"), overwrite: true);
            // Two games at once may write the same file; neither must fail for that.
            writer = new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"There will be no log: {problem.Message}");
            writer = TextWriter.Null;
        }
    }

    public void Write(string line)
    {
        if (alsoToTerminal) Console.Error.WriteLine(line);
        Note(line);
    }

    /// <summary>Something that is only worth knowing.</summary>
    public void Note(string line)
    {
        lock (only)
        {
            if (written > MostBytes) return;
            written += line.Length;
            try { writer.WriteLine(DateTime.Now.ToString("HH:mm:ss ", CultureInfo.InvariantCulture) + line); }
            catch (IOException) { written = MostBytes + 1; } // A full disk must not end the game.
        }
    }

    public void Dispose()
    {
        try { writer.Dispose(); }
        catch (IOException) { } // what the full disk hasn't taken so far
    }
}
