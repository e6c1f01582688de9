/*
 * Measures how long a large scene takes to paint, once with the view at rest and once with it
 * moving, and reports both times without judging them. Everything is placed by arithmetic on its
 * number, so each run paints the same scene.
 */
using System.Numerics;
using Lamplight.Desktop.World;
using Lamplight.Engine;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Show;
using Lamplight.Tests;
using Raylib_cs;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.Tests.World;

[Trait("Category", "Speed"), Collection("Screen")]
public class WorldSpeedTests(Screen screen)
{
    /// <summary>
    /// There are 14 names for 20 rooms, so the remainder starts again and rooms 14 to 19 repeat the
    /// first six.
    /// </summary>
    static readonly string[] Rooms = ["101", "102", "103", "104", "105", "106", "107", "108", "109", "110", "111", "112", "125", "126"];
    static readonly string[] Work = ["walk", "talk", "hammer", "carry", "idle", "type"];

    /// <summary>Twenty rooms on ten storeys and sixty people who live in them.</summary>
    [Fact]
    public void A_grown_bunker()
    {
        using var stage = new Stage();
        // Two columns at x = -6 and 6. The division is of whole numbers, so room 7 stands on
        // storey 3, at height 19.5.
        for (var room = 0; room < 20; room++)
            Place(room % 2 * 12 - 6, room / 2 * 6.5f, 0).Add(new Model { use = "room." + Rooms[room % Rooms.Length], working = true });
        // Scatters people over x from -11 to below 11: person 10 gets 73 % 22 - 11 = -4, on storey
        // 0 at depth 2.
        for (var person = 0; person < 60; person++)
            Place(person * 7.3f % 22 - 11, person % 10 * 6.5f, 1 + person % 3)
                .Add(new Figure { look = "p." + (900 + person % 10), pose = Work[person % Work.Length] });
        var eye = (Eye)Place(0, 32, -110).Add(new Eye { rake = .155f });
        var taken = (Still: 0.0, Moving: 0.0);
        screen.Do(() =>
        {
            using var world = new WorldRenderer(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-world"));
            world.Prepare(stage);
            taken.Still = Figures.Measure(Frame);
            taken.Moving = Figures.Measure(() =>
            {
                eye.Object.Position += new Vector3(.01f, 0, 0);
                Frame();
            });

            void Frame()
            {
                // The time taken includes the step of the stage and the reading back, not only the
                // painting.
                stage.Step(1 / 30f);
                var picture = world.Draw(stage, eye, Screen.Width, Screen.Height);
                // Until somebody reads the picture, the driver may still be painting it.
                Raylib.UnloadImage(Raylib.LoadImageFromTexture(picture));
            }
        });
        Figures.Say("painting 20 rooms and 60 people, software graphics", taken.Still);
        Figures.Say("the same while the view moves", taken.Moving);

        SceneObject Place(float x, float y, float z) => new("thing", stage: stage) { Position = new(x, y, z) };
    }
}
