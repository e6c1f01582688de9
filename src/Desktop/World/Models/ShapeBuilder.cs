/*
 * Turns the lines of a text model into one ModelShape with its faces, joints, movers, lamps,
 * halos, puffs and marks. Build and BuildPerson start a fresh builder and send lines through
 * RunOrName to Run, which either changes the state that later lines build on or adds something to
 * the shape. A "use" or "strew" line calls RunModel again for the model it names. Solids are made
 * round their own middle, and Add gives them pattern, colour and place. Since place, slots, joint,
 * mover, relief and land carry over from line to line, the order of the lines matters.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>Works out the lines of a text model, with everything that they use, into faces and lamps.</summary>
public sealed class ShapeBuilder
{
    readonly ModelText text;
    readonly ModelShape shape = new();
    /// <summary>
    /// Keys keep their "$". A slot holds its value after the nested model has ended, until another
    /// line fills it again.
    /// </summary>
    readonly Dictionary<string, string> slots = [];
    /// <summary>
    /// The places outside the open groups, the innermost on top.
    /// </summary>
    readonly Stack<Matrix4x4> groups = [];
    /// <summary>
    /// With a fixed seed the same text gives the same shape. Numbers are drawn in the order of the
    /// lines, so one more draw anywhere shifts all chance after it.
    /// </summary>
    readonly Random chance = new(7);
    /// <summary>
    /// Hills, beds and patches wait here until a "land" line takes them, so they must stand above
    /// it.
    /// </summary>
    readonly List<(ModelLine, Vector3[])> relief = [];
    Land? land;
    /// <summary>
    /// Vectors are rows here: a part's own matrix stands to the left of this one and works first.
    /// </summary>
    Matrix4x4 place = Matrix4x4.Identity;
    /// <summary>
    /// Index into shape.Joints that new faces get; 0 until a node says otherwise.
    /// </summary>
    int joint;
    /// <summary>
    /// Index into shape.Movers, or -1 for faces that belong to no moving part.
    /// </summary>
    int mover = -1;

    ShapeBuilder(ModelText text) => this.text = text;

    public static ModelShape Build(ModelText text, string name)
    {
        var builder = new ShapeBuilder(text);
        builder.RunModel(name);
        return builder.shape;
    }

    /// <summary>
    /// A person with something in the hand and on the back; an empty name means nothing. Such things are written as
    /// parts of the body, at the place where they belong.
    /// </summary>
    public static ModelShape BuildPerson(ModelText text, string person, string held, string back)
    {
        var builder = new ShapeBuilder(text);
        if (held == "") builder.RunModel(person);
        else builder.RunWithFreeHand(person);
        // The person has to run first: these nodes then find its joints by name, and the pivots
        // written here count only where the person has no such joint.
        if (held != "") builder.Attach("node armR .25 .82 0", held);
        if (back != "") builder.Attach("node body 0 .42 0", back);
        return builder.shape;
    }

    void Attach(string joint, string name)
    {
        Run(new ModelLine(joint));
        RunModel(name);
    }

    void RunModel(string name)
    {
        foreach (var line in text[name]) RunOrName(line);
    }

    /// <summary>Leaves out what the person usually holds: things that are nowhere but at the right arm.</summary>
    void RunWithFreeHand(string person)
    {
        foreach (var line in text[person])
        {
            var before = shape.Faces.Count;
            RunOrName(line);
            // Looked up after the line has run, because that line may be the first to name the
            // arm. Without an arm this is -1, which no face carries, so nothing is taken out.
            var hand = shape.Joints.FindIndex(known => known.Name == "armR");
            if (line.Command == "use" && shape.Faces.Skip(before).All(face => face.Joint == hand))
                shape.Faces.RemoveRange(before, shape.Faces.Count - before);
        }
    }

    /// <summary>Whatever goes wrong is told with file and line.</summary>
    void RunOrName(ModelLine line)
    {
        // Nested models pass through here too, so the innermost line is named first. Its message
        // already holds " line ", which lets it go through the outer calls without a second place
        // in front.
        try { Run(line); }
        catch (FormatException fault) when (!fault.Message.Contains(" line "))
        {
            var problem = $"{line.Place}: {fault.Message}";
            // Without a Report the first fault ends the build; with one, just this line is given
            // up and the next one runs.
            if (text.Report == null) throw new FormatException(problem, fault);
            text.Report(problem);
        }
    }

    /// <summary>
    /// Commands in this switch return and run once; all others go on to the loops below, where they
    /// can be repeated.
    /// </summary>
    void Run(ModelLine line)
    {
        switch (line.Command)
        {
            case "group":
                groups.Push(place);
                place = Placing(line, line.Point(1), default) * place;
                return;
            case "end": place = groups.Pop(); return;
            case "node": StartNode(line); return;
            case "room":
                // The parts go straight to Run, so a fault in one of them gives up the rest of the
                // room and is told at the room's own line.
                foreach (var part in RoomShell.Lines(line)) Run(line.Instead(part));
                return;
            case "stands": shape.Stance = line.Words[1]; return;
            case "mark": shape.Marks[line.Words[1]] = Vector3.Transform(line.Point(2), place); return;
            case "cliff": AddCliff(line); return;
            case "hill" or "bed" or "patch": relief.Add((line, Colours(line, line.Command == "patch" ? 2 : 3))); return;
            case "land":
                land = new Land(line, Colours(line, 6), relief);
                relief.Clear();
                // A bare land adds no faces but still carries the strips and strewn things below
                // it.
                if (!line.Has("bare")) Add(line, land.Build(), null, place, default);
                shape.Parts++;
                return;
            case "strip":
                Add(line, OnLand(line).Strip(line, Colour(line.Words[2])), null, place, default);
                shape.Parts++;
                return;
            case "strew": Strew(line); return;
        }
        // Copies run along dx, dy, dz and rows of them along ex, ey, ez: n=3 dx=.5 m=2 ey=1 puts
        // copies at x 0, .5 and 1, first at height 0, then at height 1. A count of 0 adds nothing.
        for (var j = 0; j < line.Option("m", 1); j++)
            for (var i = 0; i < line.Option("n", 1); i++)
            {
                var step = new Vector3(line.Option("dx", 0), line.Option("dy", 0), line.Option("dz", 0)) * i
                    + new Vector3(line.Option("ex", 0), line.Option("ey", 0), line.Option("ez", 0)) * j;
                RunOnce(line, step);
            }
        // Counted after the loops, so that all copies of one solid share a part number.
        shape.Parts++;
    }

    void RunOnce(ModelLine line, Vector3 step)
    {
        switch (line.Command)
        {
            case "use": Use(line, step); break;
            case "lamp": AddLamp(line, step); break;
            case "glow":
                shape.Halos.Add(new Halo(Vector3.Transform(line.Point(1) + step, place),
                    Colour(line.Words[4]), line.Number(5), line.Option("kind", "") == "cone"));
                break;
            case "effect":
                // The first row of place is where the x axis goes, so its length is the scale so
                // far: in a group of s=2, an effect with s=.5 gets size 1.
                var size = new Vector3(place.M11, place.M12, place.M13).Length() * line.Option("s", 1);
                shape.Puffs.Add(new Puff(line.Words[1], Vector3.Transform(line.Point(2) + step, place), size, line.Has("always")));
                break;
            default: AddSolid(line, step); break;
        }
    }

    void Use(ModelLine line, Vector3 step)
    {
        // Place and mover are put back afterwards, so a moving part inside the model doesn't carry
        // off the lines that follow. The joint stays as the model left it.
        var (outerPlace, outerMover) = (place, mover);
        place = Placing(line, line.Point(2), step) * place;
        // Filled before the model runs, while the slots still hold the caller's values; an option
        // $c=$d hands on what $d means out here.
        foreach (var (key, value) in line.Options)
            if (key[0] == '$') slots[key] = Fill(value);
        RunModel(line.Words[1]);
        (place, mover) = (outerPlace, outerMover);
    }

    Land OnLand(ModelLine line) => land ?? throw new FormatException($"\"{line.Command}\" needs a \"land\" above it");

    /// <summary>So many of a thing along a way, each somewhere else, turned and sized by chance, standing on the ground.</summary>
    void Strew(ModelLine line)
    {
        var ground = OnLand(line);
        var outer = place;
        var way = Ways.Smooth(line.Outline);
        foreach (var (key, value) in line.Options)
            if (key[0] == '$') slots[key] = Fill(value);
        // Six tries for each thing wanted keep the loop finite when most spots are refused; then
        // fewer are put down.
        for (int put = 0, tries = 0; put < line.Number(2) && tries < line.Number(2) * 6; tries++)
        {
            // The whole part picks a piece of the way and the fraction a spot on it: 2.25 lies a
            // quarter of the way from point 2 to point 3.
            var along = (float)chance.NextDouble() * (way.Length - 1);
            // The root spreads things evenly over the circle. Without it half of them would crowd
            // into the inner half of the radius, which is a quarter of the area.
            var (angle, away) = ((float)chance.NextDouble() * MathF.Tau, MathF.Sqrt((float)chance.NextDouble()) * line.Number(3) / 2);
            var point = Vector2.Lerp(way[(int)along], way[Math.Min((int)along + 1, way.Length - 1)], along % 1)
                + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * away;
            if (ground.IsBed(point.X, point.Y) && !line.Has("wet")) continue;
            // From .75 to 1.25 times s; the turn below goes up to half of "turn" to either side of
            // ry.
            var size = line.Option("s", 1) * (.75f + .5f * (float)chance.NextDouble());
            var turn = ((float)chance.NextDouble() - .5f) * line.Option("turn", 360) + line.Option("ry", 0);
            // The land is asked in its own coordinates, so the outer place comes last. Each thing
            // is sunk .05 below the ground's height.
            place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180)
                * Matrix4x4.CreateTranslation(point.X, ground.HeightAt(point.X, point.Y) - .05f, point.Y) * outer;
            RunModel(line.Words[1]);
            put++;
        }
        place = outer;
        shape.Parts++;
    }

    void AddLamp(ModelLine line, Vector3 step)
    {
        var colour = Colour(line.Words[4]);
        var spot = Vector3.Transform(line.Point(1) + step, place);
        // The light takes the square of each channel, the halo the plain colour: 1, .5, .5 at
        // strength 2 shines with 1.7, .425, .425.
        shape.Lamps.Add(new LampSpot(spot, colour * colour * line.Number(5) * .85f, line.Option("r", .12f), line.Option("reach", 10f)));
        if (!line.Has("noglow"))
            shape.Halos.Add(new Halo(spot, colour, line.Option("glow", 1f), line.Option("kind", "") == "cone"));
    }

    /// <summary>A joint of a figure, found again by its name, or a new moving part of a machine.</summary>
    void StartNode(ModelLine line)
    {
        var pivot = line.Point(2);
        (string Key, Movement Kind)[] movements =
            [("spin", Movement.Spin), ("swing", Movement.Swing), ("slide", Movement.Slide), ("run", Movement.Run)];
        foreach (var (key, kind) in movements)
        {
            // The first movement in the list that the line has wins; the node's name isn't looked
            // at then.
            if (!line.Has(key)) continue;
            var axis = line.Option("axis", "z") switch
            {
                "x" => Vector3.UnitX,
                "y" => Vector3.UnitY,
                _ => Vector3.UnitZ,
            };
            (joint, mover) = (0, shape.Movers.Count);
            // A way to slide or run is written in the model's own measure and must grow with its
            // place: slide=.5 in a group of s=2 becomes 1. Spin and swing don't depend on scale.
            var size = kind is Movement.Slide or Movement.Run ? Vector3.TransformNormal(axis, place).Length() : 1;
            shape.Movers.Add(new Mover(kind, Vector3.Transform(pivot, place),
                Vector3.Normalize(Vector3.TransformNormal(axis, place)), line.Option(key, 0f) * size,
                kind == Movement.Spin ? 1 : line.Option("time", 1f), line.Option("at", 0f)));
            return;
        }
        mover = -1;
        // A name met again goes on with the old joint and its first pivot. Unlike a mover's, this
        // pivot is stored as written, without place.
        joint = shape.Joints.FindIndex(known => known.Name == line.Words[1]);
        if (joint >= 0) return;
        joint = shape.Joints.Count;
        shape.Joints.Add(new Joint(line.Words[1], pivot));
    }

    /// <summary>At which word of its line the colour of a solid stands: behind its place and its size.</summary>
    static readonly Dictionary<string, int> ColourOf = new()
    {
        ["box"] = 7, ["wedge"] = 7, ["cyl"] = 6, ["ball"] = 5, ["stone"] = 5, ["globe"] = 5, ["ext"] = 5,
    };

    void AddSolid(ModelLine line, Vector3 step)
    {
        // The table is also the list of known solids, so a misspelt command ends here.
        if (!ColourOf.TryGetValue(line.Command, out var colourAt)) throw new FormatException($"no part is called \"{line.Command}\"");
        var faces = new List<Face>();
        var at = line.Point(1);
        switch (line.Command)
        {
            case "box" or "wedge":
                var half = line.Point(4) / 2;
                // A box is written by the middle of its underside but built round its centre:
                // height 1 at y 1 puts the centre at 1.5.
                at.Y += half.Y;
                if (line.Command == "box") Solids.Box(faces, half, Bevel(line, half));
                else Wedge(faces, half);
                break;
            case "cyl": AddCylinder(line, faces, ref at); break;
            case "ball": Solids.Ball(faces, Radii(line), (int)line.Option("k", 8)); break;
            case "stone":
                // Moves the seed for each copy so that repeated stones differ: with seed 1 and
                // dx=1 the copies get 1, 6 and 11.
                var seed = (int)line.Option("seed", 1) + (int)MathF.Round(step.X * 5 + step.Y * 3);
                Solids.Stone(faces, Radii(line), Colour(ItsColour()), (int)line.Option("k", 7), seed);
                break;
            case "globe":
                Globe.Tiles(faces, line.Number(4), [.. ItsColour().Split('/').Select(Colour)], line.Option("cell", .5f),
                    line.Option("share", .3f), line.Option("deep", .1f), (int)line.Option("seed", 1));
                break;
            case "ext": Solids.Prism(faces, [.. line.Outline], line.Number(4)); break;
        }
        // Some solids have coloured each face themselves.
        var colour = line.Command == "globe" ? default : Colour(ItsColour());
        if (line.Has("jit")) colour *= 1 + Disorder(line, .12f);
        // Null lets stone and globe keep the colours that their faces already have.
        Add(line, faces, line.Command is "stone" or "globe" ? null : colour, Placing(line, at, step) * place, at);

        string ItsColour() => line.Words.ElementAtOrDefault(colourAt) ?? throw new FormatException("the colour is missing");
    }

    static Vector3 Radii(ModelLine line) => line.Number(4) * new Vector3(line.Option("sx", 1f), line.Option("sy", 1f), 1);

    static float Bevel(ModelLine line, Vector3 half)
    {
        // A bevel must stay below half the thinnest side, or the sides of the box would shrink
        // past nothing; hence the .98. Unasked, a half of .05 gets .0175, a half of .2 gets the
        // full .025, and one below .032 gets none.
        var thinnest = MathF.Min(half.X, MathF.Min(half.Y, half.Z));
        if (line.Has("b")) return MathF.Min(line.Option("b", 0f), thinnest * .98f);
        return thinnest < .032f ? 0 : MathF.Min(.025f, thinnest * .35f);
    }

    static void Wedge(List<Face> faces, Vector3 half)
    {
        // The outline is drawn with z lying along x, and the quarter turn swaps them back. The
        // full height ends up at -z and the slope runs down to +z.
        Solids.Prism(faces, [new(-half.Z, -half.Y), new(half.Z, -half.Y), new(-half.Z, half.Y)], half.X * 2);
        Turn(faces, Matrix4x4.CreateRotationY(-MathF.PI / 2));
    }

    static void AddCylinder(ModelLine line, List<Face> faces, ref Vector3 at)
    {
        float radius = line.Number(4), height = line.Number(5);
        // Thicker ones need more sides to look round: radius .05 gets 6, .2 gets 10, unless "k"
        // says otherwise.
        var sides = radius switch { < .06f => 6, < .25f => 10, < .6f => 14, _ => 22 };
        Solids.Cylinder(faces, radius, line.Option("r2", radius), height, (int)line.Option("k", sides));
        switch (line.Option("ax", "y"))
        {
            // The top end, with radius r2, comes to point to +x here and to -z below. Lying
            // cylinders stay centred on their point; a standing one is lifted to stand on it.
            case "x": Turn(faces, Matrix4x4.CreateRotationZ(-MathF.PI / 2)); break;
            case "z": Turn(faces, Matrix4x4.CreateRotationX(-MathF.PI / 2)); break;
            default: at.Y += height / 2; break;
        }
    }

    static void Turn(List<Face> faces, Matrix4x4 turn)
    {
        foreach (var face in faces) face.Move(turn);
    }

    void AddCliff(ModelLine line)
    {
        Add(line, Cliff.Build(line, Colours(line, 6)), null, place, default);
        shape.Parts++;
    }

    /// <summary>Moves finished faces to their place. Patterns run along the model's own axes, also on a turned part.</summary>
    void Add(ModelLine line, List<Face> faces, Vector3? colour, Matrix4x4 where, Vector3 at)
    {
        var tile = Array.IndexOf(PatternNames.All, line.Option("t", line.Command is "cliff" or "land" ? "rock" : "none"));
        if (tile < 0) throw new FormatException($"no pattern \"{line.Find("t")}\"");
        var metresPerTile = line.Option("ts", line.Command == "cliff" ? 2.2f : line.Command == "land" ? 9 : 2);
        foreach (var face in faces)
        {
            // The pattern is laid flat along the axis that the face looks along most. It has to be
            // worked out before Move, while corners and facing are still unturned.
            var facing = Vector3.Abs(face.Facing);
            face.Pattern = [.. face.Corners.Select(corner =>
            {
                // The step isn't part of "at", so repeated copies of a patterned part show the
                // same piece of the pattern.
                var point = tile == 0 ? Vector3.Transform(corner, where) : corner + at;
                return (facing.Z >= facing.X && facing.Z >= facing.Y ? new Vector2(point.X, -point.Y)
                    : facing.X >= facing.Y ? new Vector2(-point.Z, -point.Y)
                    : new Vector2(point.X, -point.Z)) / metresPerTile;
            })];
            face.Move(where);
            face.Colour = colour ?? face.Colour;
            face.Emission = line.Option("e", 0f);
            (face.Tile, face.Joint, face.Mover, face.Part) = (tile, joint, mover, shape.Parts);
            shape.Faces.Add(face);
        }
    }

    /// <summary>The part's own size, turn and place. Angles are given as seen by somebody who looks out of the picture.</summary>
    Matrix4x4 Placing(ModelLine line, Vector3 at, Vector3 step)
    {
        const float Degree = MathF.PI / 180;
        // Works from left to right: size, turns about x, z and y, then the shift. The calls of
        // Disorder draw in this order as well.
        return Matrix4x4.CreateScale(line.Option("s", 1) * (1 + Disorder(line, .12f)))
            * Matrix4x4.CreateRotationX(-line.Option("rx", 0) * Degree)
            * Matrix4x4.CreateRotationZ((line.Option("rz", 0) + Disorder(line, 4)) * Degree)
            * Matrix4x4.CreateRotationY(-(line.Option("ry", 0) + Disorder(line, 20)) * Degree)
            * Matrix4x4.CreateTranslation(at + step + new Vector3(Disorder(line, .03f), 0, -Disorder(line, .04f)));
    }

    /// <summary>
    /// Goes evenly to both sides: jit=.5 with at most 4 gives -2 to 2. Without "jit" no number is
    /// drawn, so plain lines leave the chance of others alone.
    /// </summary>
    float Disorder(ModelLine line, float atMost) =>
        line.Has("jit") ? ((float)chance.NextDouble() * 2 - 1) * atMost * line.Option("jit", 0) : 0;

    Vector3[] Colours(ModelLine line, int word) => word < line.Words.Length
        ? [.. line.Words[word].Split('/').Select(Colour)] : throw new FormatException("the colour is missing");

    Vector3 Colour(string word) => text.Palette[Fill(word)];

    /// <summary>"$c+10" is what the slot $c holds, 10 lighter.</summary>
    string Fill(string word)
    {
        if (word[0] != '$') return word;
        var (slot, shade) = Palette.SplitShade(word);
        // An unfilled slot and one filled with "x" both count as grey.
        if (!slots.TryGetValue(slot, out var value) || value == "x") value = "grey";
        // With "red" in the slot, "$c+10" becomes "red+10". Invariant keeps the decimal point
        // whatever the system's language.
        return shade == 0 ? value : FormattableString.Invariant($"{value}{shade:+0.##;-0.##}");
    }
}
