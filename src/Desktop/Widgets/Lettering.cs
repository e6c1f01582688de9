namespace Lamplight.Desktop.Widgets;

/// <summary>What it takes to write on the screen. Ready before anything else, since the loading picture needs it.</summary>
public sealed class Lettering : IDisposable
{
    public Fonts Fonts { get; } = new();
    public FlatBatch Batch { get; } = new();
    public GlyphAtlas Glyphs { get; }
    public TextPainter Text { get; }

    public Lettering()
    {
        Glyphs = new GlyphAtlas(Fonts);
        Text = new TextPainter(Glyphs, Batch);
    }

    public void Dispose()
    {
        Glyphs.Dispose();
        Batch.Dispose();
        Fonts.Dispose();
    }
}
