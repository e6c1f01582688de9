using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The lights that move and flash: the ten that matter most in this picture.</summary>
public sealed class MovingLights
{
    const int Most = 10;

    readonly Vector4[] places = new Vector4[Most];
    readonly Vector3[] colours = new Vector3[Most];
    readonly List<(float Weight, Vector4 Place, Vector3 Colour)> found = [];

    public int Count { get; private set; }
    /// <summary>Changes when one can see that they do.</summary>
    public int State { get; private set; }

    public void Begin() => found.Clear();

    public void Collect(Stage stage, View view)
    {
        foreach (var thing in stage.Shown.Of<Lamp>())
        {
            var lamp = (Lamp)thing;
            var flicker = 1 - lamp.flicker * .6f * Models.Noise.At((int)(view.Time * 19), lamp.GetHashCode());
            Add(view, lamp.Position, lamp.range, new Vector3(lamp.colour.R, lamp.colour.G, lamp.colour.B) * lamp.power * flicker);
        }
    }

    public void Add(View view, Vector3 place, float range, Vector3 colour)
    {
        var size = new Vector3(range);
        if (colour.LengthSquared() < 1e-4f || !view.Sees(Matrix4x4.Identity, place - size, place + size)) return;
        found.Add((colour.Length() * range, new Vector4(place, range), colour));
    }

    public void Choose()
    {
        if (found.Count > Most) found.Sort((a, b) => b.Weight.CompareTo(a.Weight));
        Count = Math.Min(Most, found.Count);
        var state = new HashCode();
        for (var i = 0; i < Count; i++)
        {
            (places[i], colours[i]) = (found[i].Place, found[i].Colour);
            state.Add(Vector4.Round(places[i] * 8));
            state.Add(Vector3.Round(colours[i] * 16));
        }
        State = state.ToHashCode();
    }

    public bool Reach(Vector3 low, Vector3 high)
    {
        for (var i = 0; i < Count; i++)
        {
            var place = new Vector3(places[i].X, places[i].Y, places[i].Z);
            var nearest = Vector3.Clamp(place, low, high);
            if (Vector3.DistanceSquared(place, nearest) < places[i].W * places[i].W) return true;
        }
        return false;
    }

    public void Set(ShaderProgram program)
    {
        program.Set("lightCount", Count);
        if (Count == 0) return;
        program.Set("lightPlace", places.AsSpan(0, Count));
        program.Set("lightColour", colours.AsSpan(0, Count));
    }
}
