using System.Numerics;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The lamp light that falls on people, taken from the room in which they stand.</summary>
public sealed class AirOfRooms
{
    readonly List<PlacedModel> rooms = [];

    public void Begin(List<PlacedModel> models)
    {
        rooms.Clear();
        foreach (var model in models)
            if (model.Ready.Air.Columns > 0) rooms.Add(model);
    }

    /// <summary>Light from right, left, above, below, behind and before; dark where no room is near.</summary>
    public void At(Vector3 point, Span<Vector3> light)
    {
        light.Clear();
        PlacedModel? nearest = null;
        var least = 1.5f;
        foreach (var room in rooms)
        {
            var away = Vector3.Distance(point, Vector3.Clamp(point, room.Low, room.High));
            // Of two round the same place the smaller one knows it better.
            away += (room.High.X - room.Low.X) * .001f;
            if (away < least) (least, nearest) = (away, room);
        }
        if (nearest == null) return;
        Matrix4x4.Invert(nearest.World, out var inside);
        var place = Vector3.Transform(point, inside);
        nearest.Ready.Air.At(place.X, place.Z, light);
        for (var side = 0; side < 6; side++) light[side] *= nearest.Model.power;
    }
}
