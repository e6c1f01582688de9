/*
 * Writes a header of 44 bytes and then the samples as 16 bit whole numbers, all sizes reckoned
 * beforehand from their count.
 */
using System.Text;

namespace Lamplight.Desktop.Sound;

/// <summary>Saves samples so that any player of music can play them.</summary>
static class WaveFile
{
    const short Plain = 1, BytesPerSample = 2;

    public static void Save(string file, IReadOnlyCollection<float> samples, short channels = 1)
    {
        using var writer = new BinaryWriter(File.Create(file), Encoding.ASCII);
        var length = samples.Count * BytesPerSample;
        writer.Write("RIFF"u8);
        // Bytes that follow this field: 100 samples give 36 + 200 = 236.
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(Plain);
        writer.Write(channels);
        writer.Write(Synthesiser.Rate);
        writer.Write(Synthesiser.Rate * channels * BytesPerSample);
        // The type decides how many bytes are written; without the cast an int would take four and
        // shift all that follows.
        writer.Write((short)(channels * BytesPerSample));
        writer.Write((short)(BytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(length);
        foreach (var sample in samples) writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
