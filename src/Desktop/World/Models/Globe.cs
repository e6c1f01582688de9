/*
 * Covers the half of a ball where Z is not above 0 with overlapping six-sided prisms, wherever the
 * noise is highest. Tiles spreads places with Place, ranks them by HeightAt and keeps the highest
 * share; Tile then adds a top and six sides for each to the caller's list.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>Lands or clouds on a planet: six-sided tiles that lie wherever soft hills of chance are high enough.</summary>
static class Globe
{
    const float Coarseness = 2.4f, Steps = .035f;

    /// <param name="share">How much of the planet they cover, from 0 to 1. Its far side stays bare.</param>
    /// <param name="colours">From the shores to the highest tiles.</param>
    public static void Tiles(List<Face> into, float radius, Vector3[] colours, float cell, float share, float thick, int seed)
    {
        // A hexagon of this size has an area of about 2.6 cell², so 6.6 gives some 1.36 times the
        // ball's surface and neighbours overlap. Radius 10 and cell 1 give 660 places.
        var count = (int)(6.6f * radius * radius / (cell * cell));
        var places = Enumerable.Range(0, count).Select(number => Place(number, count))
            .Select(way => (Way: way, Height: HeightAt(way * Coarseness, seed)))
            .OrderByDescending(place => place.Height).Take((int)(count * share)).ToList();
        if (places.Count == 0) return;
        var (top, shore) = (places[0].Height, places[^1].Height);
        foreach (var (way, height) in places)
        {
            if (way.Z > 0) continue;
            // The tiny addend keeps the quotient below 1 and avoids 0 / 0 when a single place is
            // left. With 4 colours, a tile halfway up gets step 2.
            var step = Math.Min(colours.Length - 1, (int)((height - shore) / (top - shore + 1e-4f) * colours.Length));
            Tile(into, way, radius * .997f, radius + thick * (1 + step * .8f) + Steps * Noise.At((int)(way.X * 99), seed), cell, colours[step]);
        }
    }

    /// <summary>Evenly spread over the ball, as seeds lie in a sunflower.</summary>
    static Vector3 Place(int number, int count)
    {
        const float Turn = 2.399963f;
        var y = 1 - 2 * (number + .5f) / count;
        var (sin, cos) = MathF.SinCos(number * Turn);
        return new Vector3(MathF.Sqrt(1 - y * y) * cos, y, MathF.Sqrt(1 - y * y) * sin);
    }

    static float HeightAt(Vector3 point, int seed) =>
        Noise.Hills(point.X + seed, point.Y + 40) + Noise.Hills(point.Y + seed + 9, point.Z + 60) + Noise.Hills(point.Z + seed + 5, point.X + 80);

    static void Tile(List<Face> into, Vector3 up, float from, float to, float cell, Vector3 colour)
    {
        // Near the poles up is almost parallel to UnitY and their cross product shrinks towards
        // zero, so UnitX takes over there.
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(up.Y) > .95f ? Vector3.UnitX : Vector3.UnitY, up));
        var away = Vector3.Cross(up, right);
        var ring = Enumerable.Range(0, 6).Select(corner => MathF.SinCos(corner * MathF.Tau / 6))
            .Select(turn => (right * turn.Cos + away * turn.Sin) * cell).ToArray();
        // Two quads make the top: corners 0 1 2 3, then 3 4 5 0.
        for (var half = 0; half < 6; half += 3)
            Add([.. Enumerable.Range(half, 4).Select(corner => ring[corner % 6] + up * to)], up);
        for (var side = 0; side < 6; side++)
        {
            var (a, b) = (ring[side], ring[(side + 1) % 6]);
            Add([a + up * from, b + up * from, b + up * to, a + up * to], Vector3.Normalize(a + b));
        }

        void Add(Vector3[] corners, Vector3 normal) => Solids.Add(into, corners, [normal, normal, normal, normal])?.Colour = colour;
    }
}
