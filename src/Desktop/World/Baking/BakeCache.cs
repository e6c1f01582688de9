using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>Baked light on disk, one file for each shape. A changed model is baked again by itself.</summary>
public sealed class BakeCache(string folder)
{
    const int DaysKept = 30;

    public bool Has(BakePlan plan) => File.Exists(FileOf(plan));

    public BakedLight? Find(BakePlan plan)
    {
        try
        {
            var name = FileOf(plan);
            BakedLight? light;
            using (var file = new BinaryReader(File.OpenRead(name))) light = BakedLight.Read(file, plan.Width, plan.Height);
            if (File.GetLastWriteTimeUtc(name) < DateTime.UtcNow.AddDays(-1)) File.SetLastWriteTimeUtc(name, DateTime.UtcNow);
            return light;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return null; }
    }

    public void Keep(BakePlan plan, BakedLight light)
    {
        try
        {
            WholeFile.Write(FileOf(plan), light.Write);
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

    string FileOf(BakePlan plan) => Path.Combine(folder, Fingerprint(plan.Shape) + ".light");

    static string Fingerprint(ModelShape shape)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Span<float> numbers = stackalloc float[6];
        foreach (var face in shape.Faces)
        {
            hash.AppendData(MemoryMarshal.AsBytes<Vector3>(face.Corners));
            (numbers[0], numbers[1], numbers[2]) = (face.Colour.X, face.Colour.Y, face.Colour.Z);
            (numbers[3], numbers[4], numbers[5]) = (face.Emission, face.Mover, Baker.Version);
            hash.AppendData(MemoryMarshal.AsBytes(numbers));
        }
        hash.AppendData(MemoryMarshal.AsBytes<LampSpot>(shape.Lamps.ToArray()));
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..24];
    }
}
