namespace Lamplight.Game.People;

/// <summary>Figures side by side, for pictures of many: "./play --look everybody".</summary>
public sealed class FigureSheet : Script
{
    /// <summary>"900", or "484 hammer held.1063": who, doing what, with what in the hand.</summary>
    public List<string> figures = [];
    public int columns = 12;
    public Vector3 toNext = new(2.15f, 0, 0), toNextRow = new(0, -3.3f, 0);
    public float turn = 24;
    /// <summary>How far somebody may stand from the place that is due; a crowd isn't a parade.</summary>
    public float stray;
    /// <summary>Height of the letters in which each one's name stands below; 0 = none.</summary>
    public float names;

    protected override void Awake()
    {
        for (var i = 0; i < figures.Count; i++)
        {
            var words = figures[i].Split(' ');
            var place = toNext * (i % columns - (columns - 1) / 2f) + toNextRow * (i / columns);
            if (stray > 0) place += Chance.InSphere() * new Vector3(stray, 0, stray);
            var person = new SceneObject(words[0], Object) { Position = place, Angles = new Vector3(0, turn + stray * Chance.Range(-20f, 20f), 0) };
            person.Add(new Figure
            {
                look = "p." + words[0], phase = i * 1.7f,
                pose = words.ElementAtOrDefault(1) ?? "idle", held = words.ElementAtOrDefault(2) ?? "",
            });
            if (names > 0)
                new SceneObject("name", Object) { Position = place - new Vector3(0, names * 1.4f, 0) }
                    .Add(new Text3D { text = Text(words[0]), size = names });
        }
    }
}
