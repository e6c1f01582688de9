using System.Numerics;
using Lamplight.Desktop.Widgets;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Sky, sun, moon and the ruined town on the horizon, wherever nothing else covers them.</summary>
public sealed class SkyPainter : IDisposable
{
    const float Ground = 30;

    /// <summary>How far away the rows of houses stand, how large sky and town are drawn, and how much of the sky sun and moon climb.</summary>
    readonly record struct Distance(float Nearest, float Farthest, float Sky, float Town, float Climb);

    // Who looks down on the battle through a long lens sees the horizon close behind the field, and the moon below the display.
    static readonly Distance Far = new(72, 168, 1, 1, .66f), Near = new(34, 43, .135f, .2f, .52f);
    Distance distance = Far;

    static readonly Vector3 PaleMoon = new(.91f, .94f, .97f), RedMoon = new(.93f, .25f, .19f);

    readonly ShaderProgram program = new("sky.vert", "sky.frag");
    readonly ScreenMesh screen = new();
    readonly uint town = SkyTextures.LoadTown(), clouds = SkyTextures.LoadClouds();

    /// <summary>Says where it shows. Below the horizon there is only darkness.</summary>
    public void Mark(View view, Daylight daylight, Tiles tiles)
    {
        const float Foot = 12;
        if (!IsSeen(view)) return;
        // Only who stands in a cave sees that darkness; the nearest houses hide how far down the sky goes.
        var isBuried = view.Eye.Position.Y < Ground && !view.LooksDown;
        var lowest = view.TryPixel(new Vector3(view.Eye.Position.X, Ground - Foot, distance.Nearest), out var foot) && isBuried ? foot.Y : 0;
        tiles.Add(new Box(new Vector2(0, lowest), new Vector2(view.Width, view.Height)), daylight.State);
    }

    /// <summary>Deep in the rock there is nothing to see of it.</summary>
    bool IsSeen(View view)
    {
        distance = -Vector3.Transform(Vector3.UnitZ, view.Eye.Object.WorldRotation).Y is > .2f and < .9f ? Near : Far;
        return TopOfPicture(view).Y >= Ground || view.Eye.Position.Y >= Ground;
    }

    public void Draw(View view, Daylight daylight)
    {
        if (!IsSeen(view)) return;
        program.Use();
        SetSight(view);
        var now = daylight.Now;
        program.Set("colours", [now.High, now.Middle, now.Low, now.Air]);
        program.Set("state", new Vector4(daylight.Night, daylight.Weather.Clouds * daylight.Strength, view.Time, Ground + 2));
        program.Set("flashAndEarth", new Vector2(daylight.Flash, view.Eye.Position.Y < Ground ? 1 : 0));
        program.Set("townSize", TownSize(view));
        program.Set("townLights", daylight.TownLights);
        program.Set("skySize", distance.Sky);
        program.Set("rows", new Vector2(distance.Nearest, distance.Farthest));
        var veil = MathF.Pow(1 - .9f * daylight.Weather.Clouds * daylight.Strength, 1.6f);
        var day = daylight.Hour * 2;
        program.Set("sun", Disc(view, day, 3.1f * MoonSize, day is > -.03f and < 1.04f ? veil : 0));
        program.Set("moon", Disc(view, day - 1, (3.6f + 3.4f * daylight.BloodMoon) * MoonSize, daylight.Night * veil));
        program.Set("moonColour", Vector3.Lerp(PaleMoon, RedMoon, daylight.BloodMoon));
        program.SetTexture("town", 0, town);
        program.SetTexture("clouds", 1, clouds);
        screen.Draw();
    }

    public void Dispose()
    {
        program.Dispose();
        screen.Dispose();
        Raylib_cs.Rlgl.UnloadTexture(town);
        Raylib_cs.Rlgl.UnloadTexture(clouds);
    }

    /// <summary>Sun and moon rise at the left and set at the right of whatever part of the town is in view.</summary>
    Vector4 Disc(View view, float way, float radius, float bright)
    {
        var (left, right) = (OnPlane(view, new(0, .5f)), OnPlane(view, new(1, .5f)));
        var top = TopOfPicture(view).Y;
        var (sin, cos) = MathF.SinCos(Math.Clamp(way, -.1f, 1.1f) * MathF.PI);
        var width = MathF.Min(right.X - left.X, 160);
        return new Vector4((left.X + right.X) / 2 - cos * width * .40f,
            Ground + 10 * distance.Sky + MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), .6f)
                * MathF.Max(12 * distance.Sky, (top - Ground) * distance.Climb - 10 * distance.Sky), radius, bright);
    }

    /// <summary>A camera that looks closely at the road would see nothing but the wall of one house: the town shrinks with what is in view.</summary>
    float TownSize(View view) => distance.Town < 1 ? distance.Town : Math.Clamp((TopOfPicture(view).Y - Ground) / 72, .35f, 1);

    float MoonSize => MathF.Sqrt(distance.Sky) * .8f + .2f * distance.Sky;

    Vector3 TopOfPicture(View view) => OnPlane(view, new(.5f, 1));

    Vector3 OnPlane(View view, Vector2 picture)
    {
        var (from, way) = view.Eye.Ray(picture, view.Aspect);
        way = Vector3.Transform(way, view.Straight); // the town lies all round
        return way.Z < .01f ? new Vector3(0, -1000, 0) : from + way * ((distance.Farthest - from.Z) / way.Z);
    }

    /// <summary>The lines of sight begin in the eye and spread, or run side by side through a picture without perspective.</summary>
    void SetSight(View view)
    {
        Matrix4x4.Invert(view.Camera, out var back);
        var (near, far) = (Corners(-1), Corners(.9f));
        if (view.Eye.flatSize > 0)
        {
            program.Set("begin", near);
            program.Set("way", [far[0] - near[0], default, default]);
            return;
        }
        // The rake lowers what lies before the road, and so the point where all lines of sight meet.
        var eye = view.Eye.Position;
        eye.Y -= view.Eye.rake * eye.Z;
        program.Set("begin", [eye, default, default]);
        program.Set("way", [.. new[] { far[0] - eye, far[1], far[2] }.Select(way => Vector3.Transform(way, view.Straight))]);

        Vector3[] Corners(float depth)
        {
            var corner = Point(-1, -1);
            return [corner, Point(1, -1) - corner, Point(-1, 1) - corner];

            Vector3 Point(float x, float y)
            {
                var point = Vector4.Transform(new Vector4(x, y, depth, 1), back);
                return new Vector3(point.X, point.Y, point.Z) / point.W;
            }
        }
    }
}
