using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The lights that are no part of a model, such as lamps in the street, flashes and fires: those that matter most in this picture.</summary>
/// <remarks>
/// Where the processor paints, a flash above the ground lights only what moves. On the road it leaves a soft patch of light
/// instead: otherwise each shot would have the whole street painted again.
/// </remarks>
public sealed class MovingLights
{
    /// <summary>On models, and on people.</summary>
    const int Most = 10, MostOnPeople = 16;
    /// <summary>So many at once are quicker to paint than any number.</summary>
    public const int Few = 4;
    /// <summary>Above it there is a road on which light can lie.</summary>
    const float Road = 30.24f;
    /// <summary>So weak a flicker isn't worth it that a processor paints everything around the lamp again.</summary>
    const float Slight = .1f;

    static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    readonly record struct Light(float Weight, Vector3 Place, float Range, Vector3 Colour, bool IsSteady, bool IsPatch)
    {
        /// <summary>What is left of it there. The shader of the models has the same.</summary>
        public float At(float squaredDistance)
        {
            var fade = MathF.Max(0, 1 - squaredDistance / (Range * Range));
            return fade * fade / (.5f + squaredDistance * .137f);
        }

        /// <summary>Long before its end it is weaker than a screen can show.</summary>
        public bool IsSeenAt(float squaredDistance) => At(squaredDistance) * MathF.Max(Colour.X, MathF.Max(Colour.Y, Colour.Z)) > .004f;
    }

    readonly Vector4[] places = new Vector4[Most];
    readonly Vector3[] colours = new Vector3[Most];
    readonly List<Light> found = [];
    /// <summary>Those that light models, and the first of them, which also light what stands still.</summary>
    int count, lamps;

    public void Begin() => found.Clear();

    public void Collect(Stage stage, View view)
    {
        foreach (var thing in stage.Shown.Of<Lamp>())
        {
            var lamp = (Lamp)thing;
            var flickers = lamp.flicker > (Tiles.AreSmall ? Slight : 0);
            var flicker = flickers ? 1 - lamp.flicker * .6f * Models.Noise.At((int)(view.Time * 19), lamp.GetHashCode()) : 1 - lamp.flicker * .3f;
            Add(view, lamp.Position, lamp.range,
                new Vector3(lamp.colour.R, lamp.colour.G, lamp.colour.B) * lamp.power * flicker, isSteady: !flickers);
        }
    }

    void Add(View view, Vector3 place, float range, Vector3 colour, bool isSteady = false, bool isPatch = false)
    {
        var size = new Vector3(range);
        if (colour.LengthSquared() < 1e-4f || !view.Sees(Matrix4x4.Identity, place - size, place + size)) return;
        found.Add(new Light(colour.Length() * range, place, range, colour, isSteady, isPatch));
    }

    /// <summary>The light of an effect.</summary>
    public void AddFlash(View view, Vector3 place, float range, Vector3 colour, SpriteBatch sprites)
    {
        var isPatch = Tiles.AreSmall && place.Y > Road;
        Add(view, place, range, colour, isPatch: isPatch);
        var near = 1 - (place.Y - Road) / range;
        if (!isPatch || near <= 0) return;
        const float Strength = .16f, Wide = 1.3f;
        sprites.AddFlat(SpriteShape.Glow, place with { Y = Road }, range * Wide,
            new Vector4(colour, MathF.Min(1, Strength * near * near)), isLight: true);
    }

    public void Choose()
    {
        found.Sort((a, b) => a.IsPatch != b.IsPatch ? a.IsPatch.CompareTo(b.IsPatch) : b.Weight.CompareTo(a.Weight));
        count = Math.Min(Most, found.Count);
        lamps = found.Take(count).Count(light => !light.IsPatch);
        if (found.Count > MostOnPeople) found.RemoveRange(MostOnPeople, found.Count - MostOnPeople);
    }

    /// <summary>What falls on a model between these corners: a number that changes when one can see it change, 0 = nothing.</summary>
    /// <param name="isSettled">Whether the model stands still.</param>
    /// <param name="reaching">A bit for each light that falls on it.</param>
    /// <param name="isSteady">False for a fire or a flash.</param>
    public int StateOnModel(Vector3 low, Vector3 high, bool isSettled, out int reaching, out bool isSteady) =>
        State(low, high, isSettled ? lamps : count, out reaching, out isSteady);

    public int StateOnPerson(Vector3 low, Vector3 high) => State(low, high, found.Count, out _, out _);

    int State(Vector3 low, Vector3 high, int ofThem, out int reaching, out bool isSteady)
    {
        var state = 0;
        (reaching, isSteady) = (0, true);
        for (var i = 0; i < ofThem; i++)
        {
            var light = found[i];
            if (!light.IsSeenAt(Vector3.DistanceSquared(light.Place, Vector3.Clamp(light.Place, low, high)))) continue;
            state = HashCode.Combine(state, Vector4.Round(new Vector4(light.Place, light.Range) * 8), Vector3.Round(light.Colour * 16)) | 1;
            reaching |= 1 << i;
            isSteady &= light.IsSteady;
        }
        return state;
    }

    /// <summary>Adds what falls on somebody there to the light from right, left, above, below, behind and before.</summary>
    public void AddTo(Span<Vector3> sides, Vector3 point)
    {
        foreach (var light in found)
        {
            var way = light.Place - point;
            var squared = way.LengthSquared();
            if (!light.IsSeenAt(squared)) continue;
            way /= MathF.Sqrt(squared + .0001f);
            var strength = light.Colour * light.At(squared);
            for (var side = 0; side < 6; side++) sides[side] += strength * (.25f + .75f * MathF.Max(0, Vector3.Dot(Sides[side], way)));
        }
    }

    /// <summary>For the next models: only those that reach them, since each costs time on every pixel.</summary>
    public void Set(ShaderProgram program, int reaching)
    {
        var chosen = 0;
        for (var i = 0; i < count; i++)
            if ((reaching & 1 << i) != 0) (places[chosen], colours[chosen++]) = (new Vector4(found[i].Place, found[i].Range), found[i].Colour);
        program.Set("lightCount", chosen);
        // Those that are lacking shine without light.
        for (; chosen < Few; chosen++) (places[chosen], colours[chosen]) = (Vector4.UnitW, default);
        program.Set("lightPlace", places.AsSpan(0, chosen));
        program.Set("lightColour", colours.AsSpan(0, chosen));
    }
}
