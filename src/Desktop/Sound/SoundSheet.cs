/*
 * Draws one PNG with a cell for each sound. Save plays each name through a voice, mixes both ears
 * into one and hands the samples to DrawTones and DrawWave. DrawTones takes a spectrum for each
 * pixel column through TonesAt and Sort. Both pictures are scaled to the sound's own loudest
 * place, so loudness can't be compared between cells.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lamplight.Desktop.Sound;

/// <summary>
/// Saves how sounds look, for whoever writes them where nobody can listen: time runs to the right, pitch upwards, what is bright
/// is loud; below it the wave itself.
/// </summary>
static class SoundSheet
{
    const int Columns = 6, Cell = 300, CellHeight = 216, Width = 284, Height = 130, WaveHeight = 40;
    /// <summary>
    /// Must be a power of two, because Sort halves it down to 1.
    /// </summary>
    const int Window = 1024; // samples that are looked at together
    /// <summary>
    /// Highest has to stay below half of Synthesiser.Rate, or the top rows would show mirrored
    /// tones.
    /// </summary>
    const float Lowest = 40, Highest = 16000, Faintest = 66; // Hz, Hz, and decibels below the loudest place

    public static void Save(SoundLibrary library, IReadOnlyList<string> names, string file, SKTypeface font)
    {
        // Rows are rounded up: 7 names give 6 columns and (7 + 5) / 6 = 2 rows, 1800 by 432
        // pixels.
        using var sheet = new SKBitmap(Math.Min(Columns, names.Count) * Cell, (names.Count + Columns - 1) / Columns * CellHeight);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#34415A"));
        using var text = new SKFont(font, 15);
        using var pale = new SKPaint { Color = SKColor.Parse("#DCE4EE"), IsAntialias = true };
        for (var i = 0; i < names.Count; i++)
        {
            var heard = Play(library, names[i]);
            var samples = Enumerable.Range(0, heard.Length / 2).Select(at => (heard[2 * at] + heard[2 * at + 1]) / 2).ToArray();
            var (x, y) = (i % Columns * Cell + 8, i / Columns * CellHeight);
            canvas.DrawText($"{names[i]}  {samples.Length / (float)Synthesiser.Rate:0.0#} s", x, y + 20, SKTextAlign.Left, text, pale);
            DrawTones(sheet, samples, x, y + 28);
            DrawWave(canvas, samples, x, y + 32 + Height, pale);
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 95);
    }

    /// <summary>What both ears hear, left and right by turns.</summary>
    public static float[] Play(SoundLibrary library, string name)
    {
        // At least one frame, so that a name nobody wrote gives silence and not an empty array, on
        // which Max would throw. A library that doesn't wait also gives silence while the sound is
        // being made.
        var heard = new Vector2[Math.Max(1, (int)(library.LengthOf(name) * Synthesiser.Rate))];
        if (library.Find(name) is { } tape) new Voice(tape, loop: false) { Left = 1, Right = 1 }.AtOnce().AddTo(heard);
        return MemoryMarshal.Cast<Vector2, float>(heard).ToArray();
    }

    static void DrawTones(SKBitmap sheet, float[] samples, int left, int top)
    {
        // Multiplied as long, since x * samples.Length can overflow an int in long sounds.
        var tones = Enumerable.Range(0, Width).Select(x => TonesAt(samples, (int)((long)x * samples.Length / Width))).ToArray();
        var loudest = tones.Max(column => column.Max());
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
            {
                // The loudest place gives 1, and 66 decibels below it gives 0. Red comes first,
                // green joins at about .26 and blue at .67, so colours run from black through red
                // and yellow to white.
                var light = Math.Clamp(1 + (tones[x][y] - loudest) / Faintest, 0, 1);
                sheet.SetPixel(left + x, top + y, new SKColor(Part(light * 2.2f), Part(light * 1.9f - .5f), Part(light * 3 - 2)));
            }

        static byte Part(float part) => (byte)(Math.Clamp(part, 0, 1) * 255);
    }

    /// <summary>Decibels from the highest pitch down to the lowest.</summary>
    static float[] TonesAt(float[] samples, int middle)
    {
        var waves = new Complex[Window];
        for (var i = 0; i < Window; i++)
        {
            var at = middle + i - Window / 2;
            // Fades the window to nothing at its edges, which would otherwise smear over all
            // pitches; places outside the sound stay zero.
            if (at >= 0 && at < samples.Length) waves[i] = samples[at] * (.5 - .5 * Math.Cos(i * Math.Tau / Window));
        }
        Sort(waves);
        var decibels = new float[Height];
        for (var y = 0; y < Height; y++)
        {
            // Rows are spaced evenly by ratio, so low ones are narrower than one tone of the
            // transform; each still takes at least one.
            int from = ToneOf(y + 1), to = Math.Max(from + 1, ToneOf(y));
            // The small addend keeps the logarithm finite: silence becomes -120 decibels.
            decibels[y] = 20 * (float)Math.Log10(1e-6 + waves[from..to].Max(wave => wave.Magnitude));
        }
        return decibels;

        static int ToneOf(int y) => (int)(Highest * MathF.Pow(Lowest / Highest, (float)y / Height) * Window / Synthesiser.Rate);
    }

    /// <summary>Sorts a moment by pitch: how much of it swings once, twice, three times (a fast Fourier transform).</summary>
    static void Sort(Span<Complex> waves)
    {
        if (waves.Length == 1) return;
        var half = waves.Length / 2;
        var (even, odd) = (new Complex[half], new Complex[half]);
        for (var i = 0; i < half; i++) (even[i], odd[i]) = (waves[2 * i], waves[2 * i + 1]);
        Sort(even);
        Sort(odd);
        for (var i = 0; i < half; i++)
        {
            // The odd half is turned by its offset of one sample; sum and difference then give the
            // lower and upper half of the result.
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / waves.Length);
            (waves[i], waves[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }

    static void DrawWave(SKCanvas canvas, float[] samples, int left, int top, SKPaint colour)
    {
        // The floor avoids dividing by zero in a silent sound.
        var highest = MathF.Max(1e-6f, samples.Max(MathF.Abs));
        for (var x = 0; x < Width; x++)
        {
            var part = samples.AsSpan((int)((long)x * samples.Length / Width), Math.Max(1, samples.Length / Width));
            float low = 0, high = 0;
            foreach (var sample in part) (low, high) = (MathF.Min(low, sample), MathF.Max(high, sample));
            // The extra pixel keeps a silent column visible as a thin middle line.
            canvas.DrawLine(left + x, top + WaveHeight / 2 * (1 - high / highest), left + x, top + 1 + WaveHeight / 2 * (1 - low / highest), colour);
        }
    }
}
