/*
 * Keeps baked light and the shades of people as files whose names are a fingerprint of the shape,
 * so a changed shape simply finds nothing under its new name. Reading renews a file's date, and
 * each write clears away files whose date has grown too old. Trouble with the disk counts as
 * nothing found, or is told on the error stream, and the caller goes on with what it has worked
 * out.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>Baked light on disk, one file for each shape. A changed model is baked again by itself.</summary>
public sealed class BakeCache(string folder)
{
    const int DaysKept = 30;

    /// <summary>
    /// Looks only at the name; Find may still give null when the content is cut short or of another
    /// size.
    /// </summary>
    public bool Has(BakePlan plan) => File.Exists(FileOf(plan));

    public BakedLight? Find(BakePlan plan) => Read(FileOf(plan), file => BakedLight.Read(file, plan.Width, plan.Height));

    public void Keep(BakePlan plan, BakedLight light) => Write(FileOf(plan), light.Write);

    /// <summary>How much light reaches each corner of a person, worked out only the first time.</summary>
    public float[][] ShadesOf(ModelShape person, Func<ModelShape, float[][]> make)
    {
        var name = Path.Combine(folder, NameOf(person) + ".shades");
        // The file holds bare numbers without counts: the person's faces and corners say how many
        // to read, in the order in which they are written below. A file that ends too early throws
        // an IOException and is made anew.
        var known = Read(name, file => person.Faces.Select(face => face.Corners.Select(_ => file.ReadSingle()).ToArray()).ToArray());
        if (known != null) return known;
        var shades = make(person);
        Write(name, file =>
        {
            foreach (var shade in shades.SelectMany(face => face)) file.Write(shade);
        });
        return shades;
    }

    static T? Read<T>(string name, Func<BinaryReader, T?> read) where T : class
    {
        try
        {
            T? found;
            using (var file = new BinaryReader(File.OpenRead(name))) found = read(file);
            // The date stands for the last use. It is renewed only when more than a day old, which
            // spares a write at every read, and only after the file is closed.
            if (File.GetLastWriteTimeUtc(name) < DateTime.UtcNow.AddDays(-1)) File.SetLastWriteTimeUtc(name, DateTime.UtcNow);
            return found;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return null; }
    }

    void Write(string name, Action<BinaryWriter> write)
    {
        try
        {
            WholeFile.Write(name, write);
            RemoveUnused();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Baked light is not kept: {problem.Message}");
        }
    }

    /// <summary>Light of models that have changed since; what is still needed was touched at the last start.</summary>
    void RemoveUnused()
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-DaysKept)) file.Delete();
    }

    string FileOf(BakePlan plan) => Path.Combine(folder, NameOf(plan.Shape) + ".light");

    /// <summary>
    /// Whatever changes the baked result has to go into this print, or old light would be found for
    /// a new shape. Baker.Version is among the numbers, so raising it makes the light of shapes
    /// with faces be baked again.
    /// </summary>
    static string NameOf(ModelShape shape)
    {
        var print = new Fingerprint();
        // Taken once outside the loop, since stack space is freed only when the method returns.
        Span<float> numbers = stackalloc float[6];
        foreach (var face in shape.Faces)
        {
            print.Add<Vector3>(face.Corners);
            (numbers[0], numbers[1], numbers[2]) = (face.Colour.X, face.Colour.Y, face.Colour.Z);
            (numbers[3], numbers[4], numbers[5]) = (face.Emission, face.Mover, Baker.Version);
            print.Add<float>(numbers);
        }
        print.Add<LampSpot>(CollectionsMarshal.AsSpan(shape.Lamps));
        return print.ToString();
    }
}
