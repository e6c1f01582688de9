using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Lamplight.Game.Buildings;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.World;

/// <summary>
/// Adds a wide photograph of a room to the library when a panel wants it: "room/102" shows the model room.102 with
/// people at work in it, "empty/102" without them. "house/3.2" shows the house.3.2 of the living area, alone and from farther away.
/// </summary>
public sealed class RoomPhotos : IDisposable
{
    const string Folder = "room/", Empty = "empty/", Houses = "house/";
    const int Width = 960, Height = 480, HouseWidth = 400, HouseHeight = 330;

    /// <summary>A hall is 11.4 wide; the picture shows most of that, from just under the floor. Lower windows show its lower part.</summary>
    const float FieldOfView = 10.75f, LensShift = -.2f, Distance = 27, EyeHeight = 1.68f;
    const float HouseFieldOfView = 12.6f, HouseEyeHeight = 2.9f, Road = 30.1f, Evening = .44f;

    readonly PictureLibrary library;
    readonly WorldRenderer world;
    readonly Queue<string> wanted = new();
    readonly Stage stage;
    readonly Model hall, lot;
    readonly Eye eye;
    readonly Figure manager, worker;

    public RoomPhotos(PictureLibrary library, WorldRenderer world)
    {
        (this.library, this.world) = (library, world);
        var other = Stage.Stands ? Stage.Current : null;
        stage = new Stage();
        hall = (Model)new SceneObject("hall", stage: stage).Add(new Model { working = true });
        lot = (Model)new SceneObject("lot", stage: stage) { Position = new Vector3(0, Road, 0) }.Add(new Model { use = "house.lot" });
        eye = (Eye)new SceneObject("eye", stage: stage) { Position = new Vector3(0, EyeHeight, -Distance) }
            .Add(new Eye { fieldOfView = FieldOfView, rake = .155f });
        new SceneObject("sky", stage: stage).Add(new Sky { hour = Evening });
        manager = Add(new Figure { pose = "work", phase = 1 }, new Vector3(-2.6f, 0, 1.4f), 25);
        worker = Add(new Figure { phase = 1 }, new Vector3(2.9f, 0, 1.1f), -30);
        other?.Enter();
        library.NotFound += name =>
        {
            if ((Is(Folder, name) || Is(Empty, name) || IsHouse(name)) && world.Knows(ModelOf(name))) wanted.Enqueue(name);
        };
    }

    public bool AreWanted => wanted.Count > 0;

    /// <summary>One in each frame, as soon as its light is baked.</summary>
    public void TakeNext()
    {
        if (!wanted.TryPeek(out var name)) return;
        Arrange(name);
        if (!world.HasReady(stage)) return;
        wanted.Dequeue();
        var (width, height) = IsHouse(name) ? (HouseWidth, HouseHeight) : (Width, Height);
        library.Add(name, Film.Develop(world.Draw(stage, eye, width, height), isUpright: true));
        if (!AreWanted) world.Close(eye);
    }

    public void Dispose() => stage.Dispose();

    static bool Is(string folder, string name) => name.StartsWith(folder, StringComparison.OrdinalIgnoreCase);
    static bool IsHouse(string name) => Is(Houses, name);

    static string ModelOf(string name) => (Is(Empty, name) ? Folder + name[Empty.Length..] : name).Replace('/', '.');

    Figure Add(Figure person, Vector3 at, float turn) =>
        (Figure)new SceneObject("person", stage: stage) { Position = at, Angles = new Vector3(0, turn, 0) }.Add(person);

    /// <summary>Caves have names instead of numbers, and nobody works there.</summary>
    void Arrange(string name)
    {
        hall.use = ModelOf(name);
        (eye.fieldOfView, eye.lensShift) = IsHouse(name) ? (HouseFieldOfView, 0) : (FieldOfView, LensShift);
        lot.Object.Active = IsHouse(name);
        // Only what stands above the road has a sky.
        hall.Object.Position = new Vector3(0, IsHouse(name) ? Road : 0, 0);
        eye.Object.Position = new Vector3(0, IsHouse(name) ? Road + HouseEyeHeight : EyeHeight, -Distance);
        var isRoom = Is(Folder, name) && char.IsAsciiDigit(name[Folder.Length]);
        manager.Object.Active = worker.Object.Active = isRoom;
        if (!isRoom) return;
        var room = int.Parse(name[Folder.Length..].Split('.')[0]);
        (manager.look, worker.look) = Occupants.Of(room);
        manager.pose = Occupants.LiveIn(room) ? "idle" : "work";
    }
}
