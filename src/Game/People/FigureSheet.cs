namespace Lamplight.Game.People;

/// <summary>Figures side by side, for whoever draws them: "./play --look everybody".</summary>
public sealed class FigureSheet : Script
{
    /// <summary>"900", or "484 hammer tool.hammer": who, doing what, with what in the hand.</summary>
    public List<string> figures = [];
    public int columns = 12;
    public Vector2 cell = new(2.1f, 3.1f);

    protected override void Awake()
    {
        for (var i = 0; i < figures.Count; i++)
        {
            var words = figures[i].Split(' ');
            var place = new Vector3((i % columns - (columns - 1) / 2f) * cell.X, -i / columns * cell.Y, 0);
            var figure = new SceneObject(words[0], Object) { Position = place, Angles = new Vector3(0, 24, 0) }.Add(new Figure { look = "p." + words[0], phase = i });
            ((Figure)figure).pose = words.ElementAtOrDefault(1) ?? "idle";
            ((Figure)figure).held = words.ElementAtOrDefault(2) ?? "";
        }
    }
}
