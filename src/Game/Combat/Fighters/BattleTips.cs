namespace Lamplight.Game.Combat;

/// <summary>
/// Words and numbers that rise from the field. A few dozen texts serve the whole battle. What hits the same body within half
/// a second becomes one number, and so does what falls into a crowd at the same time: nobody could read them one over another.
/// </summary>
public sealed class BattleTips : Manager<BattleTips>
{
    const int Texts = 40;
    const float Lasts = 0.7f, Between = 0.5f, Heavy = 500;
    const float Crowded = 3.4f, Fresh = 0.3f;
    const float Width = 3.6f, Line = 0.9f; // of a word; within that another one stands above it
    static readonly Colour Amber = new(1, 0.77f, 0.35f);

    /// <summary>Outside the eye is nearer.</summary>
    static float Largeness => MyTool.InHome ? 1 : .55f;

    readonly List<(Text3D Text, float Since, Vector3 From, int Hurt)> tips = [];
    int next;

    public static BattleTips Here => InstanceOrNull ?? new SceneObject("battleTips", stage: Stage.Current).Add<BattleTips>();

    public void ShowHurt(Monster body, float damage, Colour? colour = null)
    {
        body.untold += damage;
        if (Now - body.toldAt < Between || body.untold < 1) return;
        var sum = (int)body.untold;
        (body.untold, body.toldAt) = (0, Now);
        if (colour is { } special)
        {
            Show(body, "-" + sum, special, 0.7f);
            return;
        }
        var beside = tips.FindIndex(tip => tip.Hurt > 0 && Now - tip.Since < Fresh && Vector3.Distance(tip.From, Over(body)) < Crowded * Largeness);
        if (beside < 0)
        {
            Show(body, "", Colour.White);
            beside = next;
        }
        var (text, since, from, told) = tips[beside];
        tips[beside] = (text, since, from, told + sum);
        var isHeavy = told + sum >= Heavy;
        (text.text, text.colour, text.size) = ($"-{told + sum}", isHeavy ? Amber : Colour.White, (isHeavy ? 1.05f : 0.7f) * Largeness);
    }

    static Vector3 Over(Monster body) => body.Position + new Vector3(0, 2.2f * (Physique.Of(body.ID)?.Size ?? 1) + 0.4f, 0);

    public void Show(Monster body, string words, Colour colour, float size = 0.8f) =>
        Show(Over(body), words, colour, size);

    public void Show(Vector3 place, string words, Colour colour, float size = 0.8f)
    {
        if (tips.Count < Texts) tips.Add((new SceneObject("tip", Object).Add<Text3D>(), 0, default, 0));
        next = (next + 1) % tips.Count;
        var text = tips[next].Text;
        (text.text, text.colour, text.size, text.outline, text.Object.Active) = (words, colour, size * Largeness, true, true);
        tips[next] = (text, Now, Above(place + new Vector3(Chance.Range(-0.3f, 0.3f), 0, -0.5f)), 0);
        text.Position = tips[next].From;
    }

    /// <summary>Over whatever can still be read there.</summary>
    Vector3 Above(Vector3 place)
    {
        const int lines = 3;
        for (var line = 0; line < lines && tips.Exists(IsThere); line++) place.Y += Line * Largeness;
        return place;

        bool IsThere((Text3D Text, float Since, Vector3 From, int Hurt) tip) => tip.Text.Object.Active && tip.Text != tips[next].Text
            && MathF.Abs(tip.Text.Position.X - place.X) < Width * Largeness && MathF.Abs(tip.Text.Position.Y - place.Y) < Line * Largeness;
    }

    protected override void LateUpdate()
    {
        foreach (var (text, since, from, _) in tips)
        {
            if (!text.Object.Active) continue;
            var age = Now - since;
            text.Position = from + new Vector3(0, 1.6f * age, 0);
            if (age > Lasts) text.Object.Active = false;
        }
    }
}
