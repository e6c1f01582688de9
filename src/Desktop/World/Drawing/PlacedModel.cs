using System.Numerics;
using System.Runtime.CompilerServices;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>A model where it stands in this frame.</summary>
public sealed class PlacedModel
{
    static readonly Vector3 RoomLit = new(.05f, .065f, .10f), RoomDark = new(.085f, .115f, .19f), Rock = new(.10f, .115f, .17f);
    static readonly Vector3 RoomBeam = new(.20f, .21f, .25f), RockBeam = new(.44f, .44f, .57f);

    /// <summary>The bunker's caves end here; what lies further left belongs to the map of the world, under an open sky.</summary>
    public const float LeftEndOfBunker = -180;

    /// <summary>No daylight reaches deeper.</summary>
    const float Cellar = 28.3f;

    public Model Model { get; }
    public ReadyModel Ready { get; }
    public Matrix4x4 World { get; }
    public Vector3 Low { get; }
    public Vector3 High { get; }
    public float Depth { get; }
    /// <summary>All that makes it look as it does.</summary>
    public int State { get; }
    /// <summary>True when it has looked the same for a while.</summary>
    public bool IsSettled { get; }
    public bool IsSeeThrough => Model.opacity < .995f;
    /// <summary>A turned thing may show its rear.</summary>
    public bool ShowsRearSides { get; }

    public PlacedModel(Model model, ReadyModel ready, bool cameraLooksDown)
    {
        (Model, Ready) = (model, ready);
        World = Matrix4x4.CreateScale(Model.ArtScale) * model.Object.WorldMatrix;
        (Low, High) = Boxes.Moved(World, ready.Low, ready.High);
        Depth = Low.Z;
        var turn = model.Object.WorldRotation;
        ShowsRearSides = cameraLooksDown || MathF.Abs(turn.W) < .995f;
        State = HashCode.Combine(World, model.power, model.built, model.damage, model.tint, model.opacity, ready);
        IsSettled = Settling.HasKept(model, State);
    }

    /// <summary>Whether daylight falls on something between these corners, and down to where.</summary>
    public static bool IsOutside(Vector3 low, Vector3 high, out Vector3 lowest)
    {
        lowest = low.X < LeftEndOfBunker ? low : low with { Y = MathF.Max(low.Y, Cellar) };
        return high.Y > lowest.Y;
    }

    public void Fill(Span<Vector4> thing)
    {
        var (power, tint, rock) = (Ready.HasLamps ? Model.power : 1, Model.tint, Ready.Rockiness);
        FillPlace(thing, World);
        thing[3] = new Vector4(power, Model.built, Model.damage, Low.X < LeftEndOfBunker ? 1 : 0);
        thing[4] = new Vector4(tint.R, tint.G, tint.B, Model.opacity * tint.A);
        thing[5] = new Vector4(Vector3.Lerp(Vector3.Lerp(RoomDark, RoomLit, Math.Clamp(power, 0, 1)), Rock, rock), 0);
        thing[6] = new Vector4(Vector3.Lerp(RoomBeam, RockBeam, rock), 0);
        thing[7] = new Vector4(new Vector3(power * 4), 0);
    }

    /// <summary>The first three values: the place as columns of a matrix.</summary>
    public static void FillPlace(Span<Vector4> thing, Matrix4x4 world)
    {
        thing[0] = new Vector4(world.M11, world.M21, world.M31, world.M41);
        thing[1] = new Vector4(world.M12, world.M22, world.M32, world.M42);
        thing[2] = new Vector4(world.M13, world.M23, world.M33, world.M43);
    }
}

/// <summary>Remembers how long each model has looked the same.</summary>
static class Settling
{
    sealed class Memory
    {
        public int State, Frames;
    }

    const int FramesToSettle = 6;

    static readonly ConditionalWeakTable<Model, Memory> Memories = [];

    public static bool HasKept(Model model, int state)
    {
        var memory = Memories.GetOrCreateValue(model);
        memory.Frames = memory.State == state ? memory.Frames + 1 : 0;
        memory.State = state;
        return memory.Frames >= FramesToSettle;
    }
}

public static class Boxes
{
    /// <summary>The upright box round a box that was turned and moved.</summary>
    public static (Vector3 Low, Vector3 High) Moved(Matrix4x4 world, Vector3 low, Vector3 high)
    {
        var middle = Vector3.Transform((low + high) / 2, world);
        var half = (high - low) / 2;
        var reach = Vector3.Abs(new Vector3(world.M11, world.M12, world.M13)) * half.X
            + Vector3.Abs(new Vector3(world.M21, world.M22, world.M23)) * half.Y
            + Vector3.Abs(new Vector3(world.M31, world.M32, world.M33)) * half.Z;
        return (middle - reach, middle + reach);
    }
}
