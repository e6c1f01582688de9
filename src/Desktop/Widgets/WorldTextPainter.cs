using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Show;
using Lamplight.Engine.Widgets;
using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Desktop.Widgets;

/// <summary>Draws words that stand in the world: storey numbers, signs, damage over heads.</summary>
public sealed class WorldTextPainter(TextPainter text)
{
    /// <summary>Capital letters and Chinese characters fill about this part of the font size.</summary>
    const float LetterPart = .8f;
    const float FontSize = 100;
    static readonly TextStyle Style = new(Vector2.Zero, FontSize, Align.Centre, Fit.Overflow, 1.2f, Top: false);

    public void Draw(Stage stage, Eye eye)
    {
        foreach (var thing in stage.Shown.Of<Text3D>())
        {
            var words = (Text3D)thing;
            if (words.text == "" || (eye.hiddenLayers >> words.Object.Layer & 1) != 0) continue;
            if (TryPlace(words, stage.Screen, eye) is not { } toPixels) continue;
            text.Draw(TextLayout.Lay(words.text, Style), toPixels, words.colour);
        }
    }

    /// <summary>Follows the object's own right and up, so that a word on a wall leans with the wall.</summary>
    static Matrix3x2? TryPlace(Text3D words, Screen screen, Eye eye)
    {
        var thing = words.Object;
        var middle = screen.ToUi(thing.WorldPosition, eye);
        if (middle.Z < eye.near || middle.Z > eye.far) return null;
        var unit = words.size / LetterPart / FontSize;
        var from = Pixels(thing.WorldPosition);
        var right = (Pixels(thing.WorldPosition + thing.Right * thing.WorldScale.X) - from) * unit;
        var down = (from - Pixels(thing.WorldPosition + thing.Up * thing.WorldScale.Y)) * unit;
        return new Matrix3x2(right.X, right.Y, down.X, down.Y, from.X, from.Y);

        Vector2 Pixels(Vector3 point)
        {
            var seen = screen.ToUi(point, eye);
            return screen.ToPixels(new Vector2(seen.X, seen.Y));
        }
    }
}
