namespace Lamplight.Desktop.Pictures;

public enum DrawingKind
{
    /// <summary>A piece that other drawings use; never shown by itself.</summary>
    Part,
    /// <summary>Flat shapes on a 64 grid that get outline, light and shadow.</summary>
    Icon,
    /// <summary>A border that stretches in the middle.</summary>
    Frame,
    /// <summary>A picture of its own size, shown as drawn.</summary>
    Scene,
}

/// <summary>How much of each side of a frame keeps its size when the frame is stretched.</summary>
public readonly record struct Borders(int Left, int Top, int Right, int Bottom);

/// <summary>One drawing with all its parts put in: the SVG between the outer tags.</summary>
public sealed record Drawing(DrawingKind Kind, string[] Names, int Width, int Height, Borders Borders, string Svg)
{
    public string Document =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 {Width} {Height}\" width=\"{Width}\" height=\"{Height}\">{Svg}</svg>";
}
