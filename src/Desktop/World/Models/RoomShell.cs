/*
 * Writes a hall as text lines of boxes and one cylinder, worked out from the width, height and
 * depth of a single room line. Lines reads the shared sizes and colours and joins what its four
 * helpers yield. In their figures x is 0 in the middle of the room, the floor lies at height 0,
 * the front at z 0 and the back wall at depth. Numbers are written with Invariant because
 * ModelLine expects a decimal point and takes a word with one comma for an outline point.
 */
using static System.FormattableString;

namespace Lamplight.Desktop.World.Models;

/// <summary>The shell that every hall shares: walls with wainscot and beams, floor, ceiling and the frame at the front.</summary>
static class RoomShell
{
    public static IEnumerable<string> Lines(ModelLine room)
    {
        float width = room.Number(1), height = room.Number(2), depth = room.Number(3);
        var wall = room.Option("wall", "concrete");
        var trim = room.Option("trim", "steeld");
        return [.. BackWall(room, width, height, depth, wall, trim), .. Beams(width, height, depth, trim),
            .. SideWalls(room.Option("door", ""), width, height, depth, wall, trim), .. Frame(room, width, height, depth, trim)];
    }

    static IEnumerable<string> BackWall(ModelLine room, float width, float height, float depth, string wall, string trim)
    {
        yield return Invariant($"box 0 0 {depth + .1f} {width} {height} .2 {wall} t={room.Option("tw", "concrete")} b=0");
        // The default is the wall's colour with a further -25. Palette adds shades up, so a wall
        // "red-10" gives "red-10-25", which is red and -35.
        yield return Invariant($"box 0 0 {depth - .03f} {width} 1 .07 {room.Option("low", wall + "-25")} t={room.Option("tl", "panel")}");
        yield return Invariant($"box 0 1 {depth - .05f} {width} .07 .1 {trim}");
        yield return Invariant($"box 0 0 {depth - .05f} {width} .12 .1 {trim}");
        var floor = $"{room.Option("floor", "concd")} t={room.Option("tf", "tile")} ts={room.Option("fs", "2")}";
        yield return Invariant($"box 0 -.2 {depth / 2} {width + .4f} .2 {depth} {floor} b=0");
        yield return Invariant($"box 0 {height} {depth / 2} {width + .4f} .2 {depth} concd t=concrete b=0");
    }

    static IEnumerable<string> Beams(float width, float height, float depth, string trim)
    {
        // Fields are at least 1.9 wide: width 8 gives 4 fields and 5 beams, from -3.9 to 3.9 in
        // steps of 1.95. The posts on the back wall leave out both ends, so 3 remain.
        var fields = (int)(width / 1.9f);
        for (var i = 0; i <= fields; i++)
            yield return Invariant($"box {Post(i)} {height - .16f} {depth / 2} .12 .16 {depth} {trim}");
        for (var i = 1; i < fields; i++)
            yield return Invariant($"box {Post(i)} 1.07 {depth - .04f} .14 {height - 1.07f} .1 {trim}");

        float Post(int i) => -width / 2 + .1f + i * (width - .2f) / fields;
    }

    static IEnumerable<string> SideWalls(string doors, float width, float height, float depth, string wall, string trim)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var x = side * (width / 2 + .1f);
            var edge = side * (width / 2 + .13f);
            // A side with its letter in the option, L or R, stays open up to 2.15: there is wall
            // only above that and in the last .7 before the back. With height 3 the piece above is
            // .85 high.
            if (doors.Contains(side < 0 ? 'L' : 'R'))
            {
                yield return Invariant($"box {x} 2.15 {depth / 2} .2 {height - 2.15f} {depth} {wall} t=concrete b=0");
                yield return Invariant($"box {x} 0 {depth - .35f} .2 2.15 .7 {wall} b=0");
                yield return Invariant($"box {x} 2.05 {depth / 2} .26 .14 {depth} {trim}");
                yield return Invariant($"box {edge} 2.15 -.06 .24 {height - 2.15f} .16 {trim}");
            }
            else
            {
                yield return Invariant($"box {x} 0 {depth / 2} .2 {height} {depth} {wall} t=concrete b=0");
                yield return Invariant($"box {edge} -.1 -.06 .24 {height + .1f} .16 {trim} t=plate b=.03");
            }
        }
    }

    static IEnumerable<string> Frame(ModelLine room, float width, float height, float depth, string trim)
    {
        // The bars are .5 wider than the room, so they reach just past the side walls, which are
        // .2 thick on each side.
        yield return Invariant($"box 0 -.3 -.07 {width + .5f} .3 .18 {trim} t=plate b=.035");
        yield return Invariant($"box 0 {height} -.07 {width + .5f} .26 .18 {trim} t=plate b=.035");
        yield return Invariant($"box 0 -.06 -.17 {width + .4f} .05 .03 {room.Option("edge", "yellow-25")} t=hazard ts=.8");
        yield return Invariant($"cyl 0 {height - .34f} {depth - .2f} .05 {width} {room.Option("p1", "copper")} ax=x");
    }
}
