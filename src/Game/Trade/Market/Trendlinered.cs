namespace Lamplight.Game.Trade;

/// <summary>Draws how a price has moved. Above its usual price the line is green, below it red.</summary>
public sealed class Trendlinered : Script
{
    public int pointNum = 20;
    public float posXInterval = 18, maxY = 70;
    public float width = 5;

    public Widget trendLineredT = null!;
    public Label basePrice = null!, maxPrice = null!, minPrice = null!, curPrice = null!;
    public Sprite point = null!, tint = null!;

    readonly List<Sprite> lineList = [];

    /// <summary>Shows the last of these prices, the oldest first, so large that the farthest from the usual one reaches the edge.</summary>
    public void ShowPrice(IReadOnlyList<float> prices, float usual)
    {
        var shown = prices.TakeLast(pointNum).DefaultIfEmpty(usual).ToArray(); // nobody has traded it yet
        var farthest = MathF.Max(MathF.Max(usual * .1f, 1), shown.Max(price => MathF.Abs(price - usual)));
        var places = shown.Select((price, i) => new Vector2((i - (shown.Length - 1) / 2f) * posXInterval, (price - usual) / farthest * maxY))
            .ToArray();
        var tone = shown[^1] >= usual ? Tones.Good : Tones.Bad;
        for (var i = lineList.Count; i < places.Length - 1; i++)
        {
            var line = new Sprite { sprite = "white" };
            new SceneObject("line", trendLineredT.Object).Add(line);
            lineList.Add(line);
        }
        for (var i = 0; i < lineList.Count; i++)
        {
            lineList[i].Active = i < places.Length - 1;
            if (lineList[i].Active) DrawLine(lineList[i], places[i], places[i + 1], tone);
        }

        (point.At, point.colour) = (places[^1], tone);
        curPrice.text = $"{shown[^1]:0}";
        // Beside the line, where it has just not been.
        curPrice.At = places[^1] + new Vector2(0, places[^1].Y > 0 ? -34 : 34);
        (basePrice.text, maxPrice.text, minPrice.text) = ($"{usual:0}", $"{usual + farthest:0}", $"{MathF.Max(0, usual - farthest):0}");
        (tint.At, tint.size, tint.colour, tint.alpha) =
            (new(0, places[^1].Y / 2), new(Get<Widget>()!.size.X - 12, MathF.Abs(places[^1].Y)), tone, .1f);
    }

    void DrawLine(Sprite line, Vector2 from, Vector2 to, Colour tone)
    {
        var way = to - from;
        (line.At, line.size, line.colour) = ((from + to) / 2, new Vector2(way.Length() + width / 2, width), tone);
        line.Object.Angles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }
}
