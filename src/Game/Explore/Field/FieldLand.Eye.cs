namespace Lamplight.Game.Explore;

// Where one stands and how much one sees: the whole field in every window, over the party's card or in the middle beside it.
public sealed partial class FieldLand
{
    const float Above = 3.4f, SideMargin = .5f; // units of the world: the lamps of the way out, and a little fog
    const float LeastRake = .42f, MostRake = .6f;
    const float Top = 96, TopInWide = 30, Card = 250; // what belongs to the display
    const float HalfInWide = 490; // the card stands left of that
    const float Far = 140;
    const int Border = 2; // cells beside the field that drift like its own

    float scale = 40; // units of the interface for each of the world
    readonly List<(SceneObject Thing, ExploreFieldUnit Unit)> landmarks = [];

    static float Width => FieldGround.Columns * Cell.X + 2 * SideMargin;
    static float Depth => FieldGround.Rows * Cell.Y;

    /// <summary>The part of the screen that is left for the field.</summary>
    Area Room()
    {
        var (size, breadth) = (Stage.Screen.Size, Stage.Screen.Breadth);
        var half = float.Lerp(size.X / 2, HalfInWide, breadth);
        var low = new Vector2(-half, float.Lerp(Card, 0, breadth) - size.Y / 2);
        var high = new Vector2(half, size.Y / 2 - float.Lerp(Top, TopInWide, breadth));
        return Area.Around((low + high) / 2, high - low);
    }

    /// <summary>One looks more or less steeply down, so that the field fills its place.</summary>
    void Fit()
    {
        var room = Room();
        eye.rake = Math.Clamp((room.Size.Y / room.Size.X * Width - Above) / Depth, LeastRake, MostRake);
        var height = Depth * eye.rake + Above;
        scale = MathF.Min(room.Size.X / Width, room.Size.Y / height);
        eye.flatSize = Stage.Screen.Height / scale;
        var middle = Object.Position + new Vector3((FieldGround.Columns - 1) * Cell.X / 2, 0, (FieldGround.Rows - 1) * Cell.Y / 2);
        eye.Position = new Vector3(middle.X - room.Middle.X / scale,
            middle.Y + eye.rake * middle.Z + Above / 2 - room.Middle.Y / scale, Object.Position.Z - Far);
    }

    /// <summary>Column and row under a point of the interface, with what lies between them; none beside the field.</summary>
    public Vector2? CellAt(Vector2 ui)
    {
        var x = eye.Position.X + ui.X / scale - Object.Position.X;
        var z = (eye.Position.Y + ui.Y / scale - Object.Position.Y) / eye.rake - Object.Position.Z;
        var cell = new Vector2(x / Cell.X, z / Cell.Y);
        return cell.X is > -1 and < FieldGround.Columns && cell.Y is > -1 and < FieldGround.Rows + .5f ? cell : null;
    }

    /// <summary>All that lies outside of the field is fog, with something tall in it here and there.</summary>
    void SpreadFog()
    {
        for (var x = -15; x < FieldGround.Columns + 9; x++)
            for (var y = -4; y < FieldGround.Rows + 3; y++)
            {
                if (field.ground.At(x, y) != null) continue;
                var isNear = x >= -Border && x < FieldGround.Columns + Border;
                var fog = new SceneObject("fog", cells) { Position = PlaceOf(x, y) };
                fog.Add(new Model { use = isNear ? $"fog.{(x * 3 + y * 7 + 100) % 5}" : $"fog.far.{(x * 3 + y * 7 + 100) % 3}" });
                // Farther out one large cloud drifts over nine cells; here it would hide the party.
                if (x < -2 * Border && (x + 30) % 3 == 1 && (y + 30) % 3 == 1) fog.Add(new Effect { use = "fieldfog", size = 3 });
            }
        for (var i = 0; i < Landmarks.Length; i++)
        {
            var place = Landmarks[i];
            var (model, size) = i < Tall.Length ? Tall[(i + field.curExploreUnit.data.areaId) % Tall.Length] : Common[i % Common.Length];
            var thing = new SceneObject(model, cells) { Position = PlaceOf(place.X, place.Y) - new Vector3(0, .6f, 0), Scale = new Vector3(size) };
            thing.Add(new Model { use = model, tint = new Colour(.55f, .59f, .78f) });
            if (field.ground.At((int)MathF.Round(place.X), (int)MathF.Round(place.Y)) is { } unit) landmarks.Add((thing, unit));
        }
    }

    // What rises out of the fog. Each place looks different, no town has two big wheels, and nobody can hide there once the fog is gone.

    static readonly (string Model, float Size)[] Tall =
    [
        ("ruin.tall", .42f), ("big.wheel", .42f), ("deadtree", 1), ("pylon", .5f), ("deadtree", .9f), ("water.tower", .5f),
        ("ruin", .36f), ("clock.tower", .45f),
    ];
    static readonly (string Model, float Size)[] Common = [("deadtree", 1), ("ruin", .36f), ("pylon", .5f), ("deadtree", .9f), ("ruin.tall", .42f)];
    static readonly Vector2[] Landmarks =
    [
        new(.9f, 10.4f), new(4.75f, 10.6f), new(2.6f, 9.9f), new(6.6f, 7.2f), new(3.5f, 8.8f), new(6.6f, 4.4f), new(5.9f, 2.6f), new(.1f, 8),
        new(-3, 9.5f), new(-6.2f, 10.3f), new(-9.4f, 8.6f), new(-4.6f, 7.2f), new(-11, 10.6f), new(-2, 5.4f), new(-8, 5.6f),
        new(9.8f, .8f), new(11.4f, 7.8f), new(9.4f, 5.6f), new(11.6f, 3.2f), new(9.6f, 10.2f),
    ];

    void SinkLandmarks()
    {
        foreach (var (thing, _) in landmarks.Where(landmark => landmark.Unit.isActive))
        {
            thing.MoveTo(thing.Position - new Vector3(0, 9, 0), 1).Ease(Ease.InQuad);
            thing.Destroy(after: 1);
        }
        landmarks.RemoveAll(landmark => landmark.Unit.isActive);
    }
}
