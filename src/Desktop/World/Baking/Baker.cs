using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>
/// Follows the light of a model's lamps once and for all: soft shadows, one bounce from wall to wall, and how open
/// each place is.
/// </summary>
public sealed class Baker
{
    /// <summary>Grows when the light is worked out differently, so that older results are not taken for new ones.</summary>
    public const int Version = 1;

    /// <summary>Rays to each lamp and to all sides; and since bounced light is soft, every so manieth texel is enough for it.</summary>
    readonly int shadowRays, sideRays, step;
    const float Bounce = 1.5f, FarthestWall = 30;

    readonly BakePlan plan;
    readonly ParallelOptions work;
    readonly List<Face> faces;
    readonly List<LampSpot> lamps;
    readonly RayTree tree;
    /// <summary>Up to this distance a wall darkens what is next to it.</summary>
    readonly float contact;
    /// <summary>Light that falls on each texel straight from the lamps.</summary>
    readonly Vector3[] direct;

    Baker(BakePlan plan, int cores, Fineness fineness)
    {
        (shadowRays, sideRays, step) = fineness == Fineness.Coarse ? (2, 20, 4) : (8, 80, 2);
        work = new ParallelOptions { MaxDegreeOfParallelism = cores };
        (this.plan, faces, lamps) = (plan, plan.Shape.Faces, plan.Shape.Lamps);
        tree = new RayTree(faces);
        direct = new Vector3[plan.Width * plan.Height];
        var (low, high) = plan.Shape.Bounds();
        contact = (high.X - low.X) switch { > 150 => 6, > 14 => 1.8f, _ => 1.1f };
    }

    /// <param name="cores">How many it may use; -1 = all.</param>
    public static BakedLight Bake(BakePlan plan, int cores = -1, Fineness fineness = Fineness.Fine)
    {
        var baker = new Baker(plan, cores, fineness);
        baker.LightDirectly();
        var pixels = baker.AddBounce();
        return new BakedLight(plan.Width, plan.Height, pixels, baker.LightAir());
    }

    void LightDirectly()
    {
        var rows = Enumerable.Range(0, plan.Patches.Length)
            .SelectMany(patch => Enumerable.Range(0, plan.Patches[patch].Height).Select(y => (patch, y))).ToArray();
        Parallel.For(0, rows.Length, work, job =>
        {
            var (index, y) = rows[job];
            var patch = plan.Patches[index];
            var chance = new QuickChance(job);
            for (var x = 0; x < patch.Width; x++)
            {
                var (point, normal) = patch.Sample(x / (patch.Width - 1f), y / (patch.Height - 1f));
                direct[(patch.Top + y) * plan.Width + patch.Left + x] = FromLamps(point, normal, ref chance);
            }
        });
    }

    Vector3 FromLamps(Vector3 point, Vector3 normal, ref QuickChance chance)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in lamps)
        {
            var toLamp = lamp.Place - point;
            var squared = toLamp.LengthSquared();
            if (squared > lamp.Reach * lamp.Reach || Vector3.Dot(toLamp, normal) < -lamp.Radius) continue;
            var seen = 0f;
            for (var ray = 0; ray < shadowRays; ray++)
            {
                var way = toLamp + chance.InCube() * lamp.Radius;
                var length = way.Length();
                way /= length;
                var slant = Vector3.Dot(way, normal);
                if (slant > 0 && !tree.IsBlocked(point, way, length - .02f)) seen += slant;
            }
            var fade = 1 - squared / (lamp.Reach * lamp.Reach);
            // A beacon lights a whole valley, as a lamp does its room.
            squared *= 100 / (lamp.Reach * lamp.Reach);
            // A lamp's full inverse square would burn white spots into the wall behind it.
            sum += lamp.Light * (seen / shadowRays / (1.1f + squared) * fade * fade);
        }
        return sum;
    }

    byte[] AddBounce()
    {
        var pixels = new byte[plan.Width * plan.Height * 4];
        var largestFirst = Enumerable.Range(0, plan.Patches.Length)
            .OrderByDescending(patch => plan.Patches[patch].Width * plan.Patches[patch].Height).ToArray();
        Parallel.ForEach(largestFirst, work, index => AddBounce(plan.Patches[index], index, pixels));
        return pixels;
    }

    void AddBounce(LightPatch patch, int seed, byte[] pixels)
    {
        int width = Fewer(patch.Width), height = Fewer(patch.Height);
        var gathered = new Vector4[width * height];
        var chance = new QuickChance(seed);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var (point, normal) = patch.Sample(x / (width - 1f), y / (height - 1f));
                gathered[y * width + x] = FromAllSides(point, normal, ref chance);
            }
        gathered = Soften(gathered, width, height);
        for (var y = 0; y < patch.Height; y++)
            for (var x = 0; x < patch.Width; x++)
            {
                var soft = Between(gathered, width, height, x * (width - 1f) / (patch.Width - 1), y * (height - 1f) / (patch.Height - 1));
                var at = (patch.Top + y) * plan.Width + patch.Left + x;
                var light = direct[at] + new Vector3(soft.X, soft.Y, soft.Z) * Bounce;
                for (var part = 0; part < 3; part++) pixels[at * 4 + part] = ToByte(MathF.Sqrt(light[part] / 4));
                pixels[at * 4 + 3] = ToByte(soft.W);
            }

        int Fewer(int size) => size <= 5 ? Math.Min(size, 8 / step + 1) : Math.Max(3, (size + step - 1) / step);
        static byte ToByte(float part) => (byte)Math.Clamp(part * 255 + .5f, 0, 255);
    }

    /// <summary>Light that comes from other faces, and in W how much of the surroundings is open.</summary>
    Vector4 FromAllSides(Vector3 point, Vector3 normal, ref QuickChance chance)
    {
        var aside = MathF.Abs(normal.Y) < .9f ? Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal)) : Vector3.UnitX;
        var along = Vector3.Cross(normal, aside);
        var sum = Vector3.Zero;
        var open = 0f;
        float shift = chance.Next(), turn = chance.Next();
        for (var ray = 0; ray < sideRays; ray++)
        {
            // A sunflower spreads the rays evenly over the half sphere.
            var part = (ray + shift) / sideRays;
            var (sin, cos) = MathF.SinCos((ray * .61803399f + turn) * MathF.Tau);
            var way = (aside * cos + along * sin) * MathF.Sqrt(part) + normal * MathF.Sqrt(1 - part);
            var hit = tree.Hit(point, way, FarthestWall, out var distance, out var u, out var v);
            if (hit < 0)
            {
                open++;
                continue;
            }
            ref var triangle = ref tree.Triangles[hit];
            if (Vector3.Dot(triangle.Normal, way) > 0) continue;
            open += MathF.Min(1, distance / contact);
            var face = faces[triangle.Face];
            sum += face.Colour * face.Colour * (DirectAt(triangle, u, v) + new Vector3(face.Emission * .8f));
        }
        return new Vector4(sum / sideRays, open / sideRays);
    }

    Vector3 DirectAt(in RayTree.Triangle triangle, float u, float v)
    {
        var patch = plan.Patches[triangle.Face];
        var texel = patch.Texel(0) * (1 - u - v) + patch.Texel(triangle.Second) * u + patch.Texel(triangle.Third) * v;
        return direct[(int)texel.Y * plan.Width + (int)texel.X];
    }

    static Vector4[] Soften(Vector4[] texels, int width, int height)
    {
        var soft = new Vector4[texels.Length];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var (sum, weight) = (Vector4.Zero, 0f);
                for (var dy = -1; dy <= 1; dy++)
                    for (var dx = -1; dx <= 1; dx++)
                    {
                        if (x + dx < 0 || y + dy < 0 || x + dx >= width || y + dy >= height) continue;
                        var share = (dx == 0 ? 2 : 1) * (dy == 0 ? 2 : 1);
                        sum += texels[(y + dy) * width + x + dx] * share;
                        weight += share;
                    }
                soft[y * width + x] = sum / weight;
            }
        return soft;
    }

    static Vector4 Between(Vector4[] texels, int width, int height, float x, float y)
    {
        int left = Math.Min((int)x, width - 2), top = Math.Min((int)y, height - 2);
        var at = top * width + left;
        return Vector4.Lerp(Vector4.Lerp(texels[at], texels[at + 1], x - left),
            Vector4.Lerp(texels[at + width], texels[at + width + 1], x - left), y - top);
    }

    /// <summary>The air where people stand: breast height over the floor, on the walkway and inside.</summary>
    AirLight LightAir()
    {
        const float BreastHeight = .95f, Margin = .4f;
        var (low, high) = plan.Shape.Bounds();
        var width = high.X - low.X - 2 * Margin;
        if (lamps.Count == 0 || width < .6f) return AirLight.None;
        var step = width > 14 ? 1.6f : .8f;
        var columns = (int)(width / step) + 1;
        var first = new Vector2(low.X + Margin, Math.Clamp(-.6f, low.Z, high.Z));
        var rows = Math.Clamp((int)((high.Z - first.Y) / step), 1, 4);
        var light = new Vector3[columns * rows * 6];
        Vector3[] sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        Parallel.For(0, columns * rows, work, probe =>
        {
            var point = new Vector3(first.X + probe % columns * step, BreastHeight, first.Y + probe / columns * step);
            var chance = new QuickChance(probe);
            for (var side = 0; side < 6; side++)
            {
                var around = FromAllSides(point, sides[side], ref chance);
                light[probe * 6 + side] = FromLamps(point, sides[side], ref chance)
                    + new Vector3(around.X, around.Y, around.Z) * Bounce;
            }
        });
        return new AirLight(first, step, columns, rows, light);
    }
}

/// <summary>How many ways of the light are followed: coarse light takes a fifth of the time and is a little uneven.</summary>
public enum Fineness { Coarse, Fine }

/// <summary>Cheap random numbers that are the same for the same seed.</summary>
struct QuickChance(int seed)
{
    uint state = (uint)seed * 7919 + 13;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state & 0xffffff) / 16777216f;
    }

    /// <summary>Each part from -1 to 1.</summary>
    public Vector3 InCube() => new Vector3(Next(), Next(), Next()) * 2 - Vector3.One;
}
