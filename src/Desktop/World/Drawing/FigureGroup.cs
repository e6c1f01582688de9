using System.Numerics;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>People of one kind, drawn in one call: a battle has hundreds, but few kinds.</summary>
sealed class FigureGroup
{
    /// <summary>Tint and opacity, light from six sides with a few single numbers beside it. Then the joints follow.</summary>
    public const int OwnValues = 7;
    /// <summary>As many as the shader has room for; every graphics card can keep them.</summary>
    const int MostValues = 224;

    readonly Vector4[] values = new Vector4[MostValues];
    ReadyFigure? kind;
    FigureDetail detail;
    int each, count;

    /// <summary>Room for one more of this kind. What doesn't fit in with it is drawn first.</summary>
    public Span<Vector4> Add(ReadyFigure figure, FigureDetail itsDetail, ShaderProgram program)
    {
        if (figure != kind || itsDetail != detail || (count + 1) * each > MostValues) Draw(program);
        (kind, detail, each) = (figure, itsDetail, OwnValues + figure.JointValues);
        return values.AsSpan(count++ * each, each);
    }

    public void Draw(ShaderProgram program)
    {
        if (count > 0)
        {
            program.Set("people", values.AsSpan(0, count * each));
            program.Set("valuesEach", each);
            kind!.Draw(detail, count);
        }
        count = 0;
    }
}
