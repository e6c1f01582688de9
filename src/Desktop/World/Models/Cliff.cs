/*
 * Turns one line of a model's description into the flat triangles of a rock wall or a piece of
 * ground. Build lays grid lines that follow the edges of the holes, Net places a point on each
 * crossing, and every cell outside a hole becomes two triangles coloured by Shade and ColourAt.
 * Until Point moves them to their place, coordinates are local: x runs from minus to plus half the
 * width, y from 0 to the height, and holes are given in the same measure. Irregularity comes from
 * Noise, fed with grid indices or places and mostly the seed.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>Faceted rock: a net of triangles whose border stays put while the inside is pushed into depth.</summary>
sealed class Cliff
{
    readonly record struct Hole(float Left, float Low, float Right, float High)
    {
        public bool Contains(float x, float y, float margin) =>
            x > Left - margin && x < Right + margin && y > Low - margin && y < High + margin;

        /// <summary>
        /// Zero inside the hole, else the way to its nearest edge or corner: 3 aside and 4 above
        /// make 5.
        /// </summary>
        public float Distance(float x, float y)
        {
            float aside = MathF.Max(0, MathF.Max(Left - x, x - Right)), above = MathF.Max(0, MathF.Max(Low - y, y - High));
            return MathF.Sqrt(aside * aside + above * above);
        }
    }

    readonly float width, height, cell, deep, band, patch, fade;
    readonly bool isGround;
    readonly int seed;
    readonly Vector3 at;
    readonly Hole[] holes;
    readonly Vector3[] colours;

    Cliff(ModelLine line, Vector3[] colours)
    {
        (at, width, height, this.colours) = (line.Point(1), line.Number(4), line.Number(5), colours);
        (cell, deep) = (line.Option("cell", .62f), line.Option("deep", 1.1f));
        (band, patch) = (line.Option("band", 0f), line.Option("patch", 0f));
        (fade, isGround, seed) = (line.Option("fade", 0f), line.Option("flat", 0f) > 0, (int)line.Option("seed", 1));
        // Holes are separated by semicolons, their numbers by commas: "-1,0,1,2;3,0,4,2" makes
        // two. Without the option there are none.
        holes = [.. line.Option("hole", "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadHole)];
    }

    public static List<Face> Build(ModelLine line, Vector3[] colours) => new Cliff(line, colours).Build();

    static Hole ReadHole(string text) => text.Split(',').Select(ModelLine.ToNumber).ToArray() is [var left, var low, var right, var high]
        ? new Hole(left, low, right, high) : throw new FormatException($"\"{text}\" is no hole: left,low,right,high");

    List<Face> Build()
    {
        var xs = GridLines(-width / 2, width / 2, holes.SelectMany(hole => (float[])[hole.Left, hole.Right]));
        var ys = GridLines(0, height, holes.SelectMany(hole => (float[])[hole.Low, hole.High]));
        var net = Net(xs, ys);
        var faces = new List<Face>();
        for (var i = 0; i + 1 < xs.Count; i++)
            for (var j = 0; j + 1 < ys.Count; j++)
            {
                float x = (xs[i] + xs[i + 1]) / 2, y = (ys[j] + ys[j + 1]) / 2;
                // Testing the middle is enough, because grid lines run along the edges of holes
                // and no cell lies half in one.
                if (IsOpen(x, y, 0)) continue;
                var (a, b, c, d) = (net[i, j], net[i + 1, j], net[i + 1, j + 1], net[i, j + 1]);
                // Chance picks the diagonal, a to c or b to d. All four triangles list their
                // corners clockwise, seen with x right and y up; a new one has to keep that order.
                var slants = Noise.At(i * 3 + seed, j * 7) > .5f;
                faces.Add(Face.Flat(slants ? [a, c, b] : [a, d, b], Shade(i, j, 0, x, y)));
                faces.Add(Face.Flat(slants ? [a, d, c] : [b, d, c], Shade(i, j, 1, x, y)));
            }
        return faces;
    }

    /// <summary>Lines a cell apart, with one on every edge of a hole.</summary>
    List<float> GridLines(float from, float to, IEnumerable<float> edges)
    {
        var lines = new List<float> { from };
        // With cell .62, an edge at 1 and an end at 3, the lines are 0, .5, 1, 1.67, 2.33 and 3:
        // each stretch is divided evenly into steps close to a cell.
        foreach (var edge in edges.Where(edge => edge > from && edge < to).Append(to).Order())
        {
            var last = lines[^1];
            // Holes may share an edge; a second line there would make cells with next to no width.
            if (edge - last < .02f) continue;
            var steps = Math.Max(1, (int)MathF.Round((edge - last) / cell));
            for (var i = 1; i <= steps; i++) lines.Add(last + (edge - last) * i / steps);
        }
        return lines;
    }

    Vector3[,] Net(List<float> xs, List<float> ys)
    {
        var net = new Vector3[xs.Count, ys.Count];
        var disorder = MathF.Min(.4f, cell * .6f);
        for (var i = 0; i < xs.Count; i++)
            for (var j = 0; j < ys.Count; j++)
            {
                float x = xs[i], y = ys[j];
                // The margin of .01 catches points exactly on a hole's edge, so they stay in place
                // like the outer border and neighbouring parts can join without gaps.
                if (i == 0 || j == 0 || i == xs.Count - 1 || j == ys.Count - 1 || IsOpen(x, y, .01f))
                {
                    net[i, j] = Point(x, y, 0);
                    continue;
                }
                var toBorder = MathF.Min(MathF.Min(x + width / 2, width / 2 - x), MathF.Min(y, height - y));
                foreach (var hole in holes) toBorder = MathF.Min(toBorder, hole.Distance(x, y));
                // Depth grows with the distance from the nearest border or hole: about .74 of the
                // full amount one cell away, all of it from about 1.34 cells on.
                var depth = deep * Noise.Hills(x * .8f + seed * 3.7f, y * .9f + seed * 9.1f)
                    * MathF.Min(1, toBorder * 1.2f / cell * .62f);
                net[i, j] = Point(x + (Noise.At(i + seed, j) - .5f) * disorder,
                    y + (Noise.At(j + seed, i + 9) - .5f) * disorder, depth);
            }
        return net;
    }

    /// <summary>Ground is the same net, laid flat: its height runs into the picture.</summary>
    Vector3 Point(float x, float y, float depth) => at + (isGround ? new Vector3(x, depth, y) : new Vector3(x, y, depth));

    bool IsOpen(float x, float y, float margin) => Array.Exists(holes, hole => hole.Contains(x, y, margin));

    /// <summary>Every facet is a little brighter or darker than its neighbours; soft ground less so than rock.</summary>
    Vector3 Shade(int i, int j, int half, float x, float y)
    {
        var brightness = Noise.At(i * 2 + half + seed, j + 50);
        brightness = patch > 0 ? .9f + .2f * brightness : .76f + .46f * brightness;
        // Fade darkens towards the foot: with .4 the factor is .6 at y 0, .8 halfway up and 1 at
        // the top.
        return ColourAt(i, j, half, x, y) * brightness * (1 - fade * (1 - y / height));
    }

    /// <summary>Layers take the colours in turn, patches blend from the first to the last; else it is chance.</summary>
    Vector3 ColourAt(int i, int j, int half, float x, float y)
    {
        if (patch > 0)
        {
            // Facets near an edge choose either side, or patches would be as square as the net.
            x += (Noise.At(i * 7 + half, j) - .5f) * cell * 2;
            // Noise of .28 or less gives the first colour, .72 or more the last. With three
            // colours, .5 gives a share of .5 and the second one. Colours are picked whole, never
            // mixed.
            var share = (Noise.Hills(x / patch + seed, y / patch) - .28f) / .44f;
            return colours[Math.Clamp((int)(share * colours.Length), 0, colours.Length - 1)];
        }
        var wavy = y + band * (1.7f * Noise.Hills(x * .045f + seed, 3) + .25f * Noise.Hills(x * .3f, 8));
        var layer = band > 0 ? (int)MathF.Floor(wavy / band) : (int)(Noise.At(i * 5 + half, j * 3 + seed) * 97);
        // Adding the length keeps a negative layer in range: -1 of three colours becomes 2. There
        // must be at least one colour.
        return colours[(layer % colours.Length + colours.Length) % colours.Length];
    }
}
