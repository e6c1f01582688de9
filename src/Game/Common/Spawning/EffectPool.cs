namespace Lamplight.Game.Common;

/// <summary>
/// Effects that play, go by themselves and are used again: bursts, sparks, muzzle flashes and the trails of shots. A battle has
/// thousands of them a minute.
/// </summary>
public sealed class EffectPool : Manager<EffectPool>
{
    const float FliesOn = 1.5f; // what still hangs in the air when its time is up

    sealed class Piece(string kind, SceneObject thing)
    {
        public readonly string Kind = kind;
        public readonly SceneObject Thing = thing;
        public readonly Effect[] Effects = thing.All<Effect>().ToArray();
        public float Until;
        public bool Stops; // it would burn for ever
    }

    readonly Dictionary<string, Stack<Piece>> idle = [];
    readonly List<Piece> playing = [], lent = [];
    readonly Dictionary<(VFX, int), string> names = [];

    public static EffectPool Here => InstanceOrNull ?? new SceneObject("effects", stage: Stage.Current).Add<EffectPool>();

    /// <summary>One of the effects that everybody shares; some look different for a thing of this number.</summary>
    /// <param name="on">It goes along with this thing.</param>
    public void Play(VFX effect, Vector3 place, int id = 0, float seconds = 0, SceneObject? on = null)
    {
        if (!names.TryGetValue((effect, id), out var name))
            names[(effect, id)] = name = id > 0 && WrittenNames.Effects.ContainsKey($"{effect}_{id}") ? $"{effect}_{id}" : effect.ToString();
        if (!WrittenNames.Effects.TryGetValue(name, out var lasts)) return;
        var piece = Take(name) ?? Make(name);
        if (on.Exists()) piece.Thing.SetParent(on);
        Begin(piece, place, seconds > 0 ? seconds : lasts > 0 ? lasts : 1);
    }

    /// <summary>Something's own effect stays behind, where it is or at another place.</summary>
    public void Leave(SceneObject template, Vector3? place = null, float seconds = 0)
    {
        var piece = TakeLike(template);
        piece.Thing.WorldRotation = template.WorldRotation;
        Begin(piece, place ?? template.WorldPosition, seconds > 0 ? seconds : template.Get<UiFx>()?.lifeTime is { } own and > 0 ? own : 1);
    }

    /// <summary>A trail that goes along with something until it is let go.</summary>
    public SceneObject Lend(SceneObject template, SceneObject carrier)
    {
        var piece = TakeLike(template);
        piece.Thing.SetParent(carrier, keepPlace: false);
        (piece.Thing.Position, piece.Thing.Rotation) = (template.Position, template.Rotation);
        Begin(piece);
        lent.Add(piece);
        return piece.Thing;
    }

    /// <summary>It stays where it is and fades.</summary>
    public void LetGo(SceneObject trail)
    {
        var at = lent.FindIndex(piece => piece.Thing == trail);
        if (at < 0 || !trail.Exists()) return;
        var piece = lent[at];
        lent.RemoveAt(at);
        trail.SetParent(Object);
        foreach (var effect in piece.Effects) effect.stopped = true;
        (piece.Until, piece.Stops) = (Now + FliesOn, false);
        playing.Add(piece);
    }

    protected override void Update()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var piece = playing[i];
            if (Now < piece.Until) continue;
            if (piece.Stops)
            {
                foreach (var effect in piece.Effects) effect.stopped = true;
                (piece.Until, piece.Stops) = (Now + FliesOn, false);
                continue;
            }
            playing[i] = playing[^1];
            playing.RemoveAt(playing.Count - 1);
            if (!piece.Thing.Exists()) continue;
            piece.Thing.Active = false;
            if (piece.Thing.Parent != Object) piece.Thing.SetParent(Object);
            Shelf(piece.Kind).Push(piece);
        }
    }

    void Begin(Piece piece, Vector3 place, float seconds)
    {
        piece.Thing.WorldPosition = place;
        Begin(piece);
        piece.Until = Now + seconds;
        piece.Stops = Array.Exists(piece.Effects, effect => WrittenNames.Effects.GetValueOrDefault(effect.use) == 0);
        playing.Add(piece);
    }

    static void Begin(Piece piece)
    {
        foreach (var effect in piece.Effects) (effect.age, effect.stopped) = (0, false);
        piece.Thing.Active = true;
    }

    Piece TakeLike(SceneObject template)
    {
        var kind = template.Get<Effect>()?.use ?? template.Name;
        if (Take(kind) is { } used) return used;
        var copy = template.Copy(Object);
        foreach (var clock in copy.All<UiFx>()) clock.Remove();
        return new Piece(kind, copy);
    }

    Piece Make(string name)
    {
        var thing = new SceneObject(name, Object);
        thing.Add(new Effect { use = name });
        if (SoundOf(name) is { } sound) thing.Add(new Sound { use = sound, placed = 1 });
        return new Piece(name, thing);
    }

    /// <summary>What looks different on earth and on armour sounds alike, unless it has a sound of its own.</summary>
    static string? SoundOf(string effect)
    {
        string[] names = [effect, effect[..Math.Max(0, effect.LastIndexOf('_'))]];
        return Array.Find(names, WrittenNames.Sounds.Contains);
    }

    Piece? Take(string kind)
    {
        var shelf = Shelf(kind);
        while (shelf.TryPop(out var piece))
            if (piece.Thing.Exists()) return piece;
        return null;
    }

    Stack<Piece> Shelf(string kind)
    {
        if (!idle.TryGetValue(kind, out var shelf)) idle[kind] = shelf = new();
        return shelf;
    }
}
