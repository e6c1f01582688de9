namespace Lamplight.Game.Combat;

/// <summary>
/// Words and numbers that rise from the field. A few dozen texts serve the whole battle. What hits the same body within half
/// a second becomes one number, and so does what falls into a crowd at the same time: nobody could read them one over another.
/// </summary>
public sealed class BattleTips : Manager<BattleTips>
{
    const int Texts = 40;
    const float Lasts = 0.7f, Rises = 1.6f, Between = 0.5f, Heavy = 500;

    /// <summary>So near each other, and so soon, several hits become one number.</summary>
    static readonly Vector2 Crowd = new(5.5f, 5);
    const float Fresh = 0.3f;

    /// <summary>The room that a word needs; whatever comes within it stands above it.</summary>
    static readonly Vector2 Word = new(4.4f, 1.45f);

    /// <summary>Outside the eye is nearer.</summary>
    static float Largeness => MyTool.InHome ? 1 : .55f;

    sealed class Tip(Text3D text)
    {
        public readonly Text3D Text = text;
        public float Since;
        public Vector3 From;
        public int Hurt; // the damage that it tells; 0 for words

        public bool IsShown => Text.Object.Active;
    }

    readonly List<Tip> tips = [];
    int next;

    public static BattleTips Here => InstanceOrNull ?? new SceneObject("battleTips", stage: Stage.Current).Add<BattleTips>();

    public void ShowHurt(Monster body, float damage, Colour? colour = null)
    {
        body.untold += damage;
        if (Now - body.toldAt >= Between && body.untold >= 1) TellHurt(body, colour);
    }

    void TellHurt(Monster body, Colour? colour)
    {
        var sum = (int)body.untold;
        (body.untold, body.toldAt) = (0, Now);
        if (colour is { } special)
        {
            Show(body, "-" + sum, special, 0.7f);
            return;
        }
        var tip = tips.Find(tip => tip.Hurt > 0 && Now - tip.Since < Fresh && IsBeside(tip.From, Over(body), Crowd)) ?? Take(Over(body));
        tip.Hurt += sum;
        var isHeavy = tip.Hurt >= Heavy || body.isPointedOut;
        (tip.Text.text, tip.Text.colour, tip.Text.size) = ($"-{tip.Hurt}", isHeavy ? Tones.Amber : Colour.White, (isHeavy ? 1.05f : 0.7f) * Largeness);
    }

    static Vector3 Over(Monster body) => body.Position + new Vector3(0, 2.2f * (Physique.Of(body.ID)?.Size ?? 1) + 0.4f, 0);

    /// <summary>A word over somebody. A crowd in which all do the same says it once.</summary>
    public void Show(Monster body, string words, Colour colour, float size = 0.8f)
    {
        if (!tips.Exists(tip => tip.IsShown && tip.Text.text == words && IsBeside(tip.From, Over(body), 2 * Crowd)))
            Show(Over(body), words, colour, size);
    }

    public void Show(Vector3 place, string words, Colour colour, float size = 0.8f)
    {
        var text = Take(place).Text;
        (text.text, text.colour, text.size) = (words, colour, size * Largeness);
    }

    /// <summary>The text that has been there longest, at this place.</summary>
    Tip Take(Vector3 place)
    {
        Object.Active = !GameInfo.Instance.isOnlyTold; // nobody counts in a story
        if (tips.Count < Texts) tips.Add(new Tip(new SceneObject("tip", Object).Add<Text3D>()));
        next = (next + 1) % tips.Count;
        var tip = tips[next];
        tip.Text.Object.Active = false;
        (tip.Since, tip.Hurt, tip.From) = (Now, 0, Above(place + new Vector3(Chance.Range(-0.3f, 0.3f), 0, -0.5f)));
        (tip.Text.outline, tip.Text.Position, tip.Text.Object.Active) = (true, tip.From, true);
        return tip;
    }

    /// <summary>Over whatever can still be read there.</summary>
    Vector3 Above(Vector3 place)
    {
        const int lines = 4;
        for (var line = 0; line < lines && tips.Exists(tip => tip.IsShown && IsBeside(tip.Text.Position, place, Word)); line++)
            place.Y += Word.Y * Largeness;
        return place;
    }

    static bool IsBeside(Vector3 one, Vector3 other, Vector2 room) =>
        MathF.Abs(one.X - other.X) < room.X * Largeness && MathF.Abs(one.Y - other.Y) < room.Y * Largeness;

    protected override void LateUpdate()
    {
        foreach (var tip in tips)
        {
            if (!tip.IsShown) continue;
            var age = Now - tip.Since;
            tip.Text.Position = tip.From + new Vector3(0, Rises * age, 0);
            if (age > Lasts) tip.Text.Object.Active = false;
        }
    }
}
