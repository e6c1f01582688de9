using System.Numerics;

namespace Lamplight.Engine.Widgets.Text;

/// <summary>
/// A piece of text in one colour on one line. Start is its left end in the middle of the line's height, seen from the
/// label's middle; each letter is as wide as <see cref="LetterWidths"/> says.
/// </summary>
public readonly record struct TextRun(string Text, Vector2 Start, Colour? Colour);

/// <summary>A text as it stands in its label, ready to be painted.</summary>
public sealed record LaidText(IReadOnlyList<TextRun> Runs, float FontSize, Vector2 Size, int Lines);
