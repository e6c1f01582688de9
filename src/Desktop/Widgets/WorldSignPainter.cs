/*
 * Paints billboards and words of the world as flat shapes in window pixels. Draw gathers what the
 * eye can see into one list, sorts it by depth and hands each thing to the overload for its type.
 * Both overloads project the object's position and a point one step away from it, and take the
 * scale in pixels from the distance between the two. No depth is passed on to the painters, so the
 * order of drawing alone decides what covers what.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Show;
using Lamplight.Engine.Widgets;
using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Desktop.Widgets;

/// <summary>
/// Draws what is flat but stands in the world: things lying about, storey numbers, damage over heads. It lies over
/// everything else of the world, so that nobody's back hides it.
/// </summary>
public sealed class WorldSignPainter(TextPainter text, PicturePainter pictures, PictureLibrary library)
{
    /// <summary>Capital letters and Chinese characters fill about this part of the font size.</summary>
    const float LetterPart = .8f;
    /// <summary>
    /// Words are laid out at this size and scaled by the matrix afterwards; the unit in Draw
    /// divides it out again.
    /// </summary>
    const float FontSize = 100;
    /// <summary>
    /// Added to the whole width and height, in layout units, so the margin grows and shrinks with
    /// the words.
    /// </summary>
    static readonly Vector2 PlateMargin = new(60, 20);
    static readonly TextStyle Style = new(Vector2.Zero, FontSize, Align.Centre, Fit.Overflow, 1.2f, Top: false);

    /// <summary>
    /// Kept between calls and emptied at the start of each Draw.
    /// </summary>
    readonly List<Drawn> seen = [];

    /// <summary>From far to near, so that a word lies on the sign before which it stands.</summary>
    public void Draw(Stage stage, Eye eye)
    {
        seen.Clear();
        Collect(stage.Shown.Of<Billboard>(), stage.Screen, eye);
        Collect(stage.Shown.Of<Text3D>(), stage.Screen, eye);
        // The sort is stable: at equal depth billboards, collected first, stay beneath words.
        foreach (var thing in seen.OrderByDescending(thing => thing.Position.Z))
        {
            if (thing is Billboard board) Draw(board, stage.Screen, eye);
            else if (thing is Text3D words) Draw(words, stage.Screen, eye);
        }
    }

    void Collect(IReadOnlyList<Drawn> things, Screen screen, Eye eye)
    {
        foreach (var thing in things)
            if (IsSeen(thing.Object, screen, eye)) seen.Add(thing);
    }

    void Draw(Billboard board, Screen screen, Eye eye)
    {
        var thing = board.Object;
        var picture = library.Find(board.picture);
        if (!picture.IsDrawn) return;
        var from = Pixels(thing.WorldPosition, screen, eye);
        // The board's height in pixels: if one step up covers 40 pixels, size 2 and scale 1.5 make
        // 120.
        var unit = Vector2.Distance(from, Pixels(thing.WorldPosition + eye.Object.Up, screen, eye)) * board.size * thing.WorldScale.Y;
        var turn = Matrix3x2.CreateRotation(-board.turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(from);
        if (board.width > 0)
        {
            // Measured in the picture's own pixels, then scaled to the board's height. Width 3 and
            // size 1.5 with a picture 64 high give a frame of 128 by 64.
            var frame = new Vector2(board.width / board.size, 1) * picture.Height;
            pictures.DrawSliced(picture, frame, Matrix3x2.CreateScale(unit / picture.Height) * turn, board.colour);
            return;
        }
        // One unit high. Without the cast a picture of 96 by 64 would be 1 wide instead of 1.5.
        var shape = new Vector2((float)picture.Width / picture.Height, 1);
        var toPixels = Matrix3x2.CreateScale(unit) * turn;
        if (board.fill < 1) pictures.DrawFilled(picture.At(unit), shape, board.fill, board.from, toPixels, board.colour);
        else pictures.Draw(picture.At(unit), shape, toPixels, board.colour);
    }

    /// <summary>Follows the object's own right and up, so that a word on a wall leans with the wall.</summary>
    void Draw(Text3D words, Screen screen, Eye eye)
    {
        var thing = words.Object;
        if (words.text == "") return;
        var laid = TextLayout.Lay(words.text, Style);
        // World units for each layout unit: letters .4 high need .4 / .8 / 100 = .005.
        var unit = words.size / LetterPart / FontSize;
        // Room only shrinks words, never enlarges them. X switches it on, but Y counts too: a
        // layout of 400 by 100 in a room of 1 by .5 gets at most .0025.
        if (words.room.X > 0) unit = MathF.Min(unit, MathF.Min(words.room.X / laid.Size.X, words.room.Y / laid.Size.Y));
        var from = Pixels(thing.WorldPosition, screen, eye);
        var right = (Pixels(thing.WorldPosition + thing.Right * thing.WorldScale.X, screen, eye) - from) * unit;
        var down = (from - Pixels(thing.WorldPosition + thing.Up * thing.WorldScale.Y, screen, eye)) * unit;
        // Moves the middle by half the width along the word's own direction, so the object's
        // position becomes the left or right edge. The plate moves along, as it shares the matrix.
        from += right * laid.Size.X * words.align switch { Align.Left => .5f, Align.Right => -.5f, _ => 0 };
        var toPixels = new Matrix3x2(right.X, right.Y, down.X, down.Y, from.X, from.Y);
        if (words.plate != "") pictures.DrawSliced(library.Find(words.plate), laid.Size + PlateMargin, toPixels, words.plateColour);
        text.Draw(laid, toPixels, words.colour, words.outline);
    }

    /// <summary>
    /// Judges the object's position alone, not its extent. Each bit of the mask hides one layer: a
    /// mask of 8 hides layer 3.
    /// </summary>
    static bool IsSeen(SceneObject thing, Screen screen, Eye eye) =>
        (eye.hiddenLayers >> thing.Layer & 1) == 0 && thing.WorldPosition.Y >= eye.lowest
        && screen.ToUi(thing.WorldPosition, eye) is var seen && seen.Z > eye.near && seen.Z < eye.far
        && MathF.Abs(seen.X) < screen.Width && MathF.Abs(seen.Y) < screen.Height;

    static Vector2 Pixels(Vector3 point, Screen screen, Eye eye)
    {
        var seen = screen.ToUi(point, eye);
        return screen.ToPixels(new Vector2(seen.X, seen.Y));
    }
}
