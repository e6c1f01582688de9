namespace Lamplight.Game.Combat;

/// <summary>
/// Words and numbers that rise from the field. A few dozen texts serve the whole battle, and what hits the same body within
/// half a second becomes one number.
/// </summary>
public sealed class BattleTips : Manager<BattleTips>
{
    const int Texts = 40;
    const float Lasts = 0.7f, Between = 0.5f, Heavy = 500;
    static readonly Colour Amber = new(1, 0.77f, 0.35f);

    /// <summary>Outside the eye is nearer.</summary>
    static float Largeness => MyTool.InHome ? 1 : .55f;

    readonly List<(Text3D Text, float Since, Vector3 From)> tips = [];
    int next;

    public static BattleTips Here => InstanceOrNull ?? new SceneObject("battleTips", stage: Stage.Current).Add<BattleTips>();

    public void ShowHurt(Monster body, float damage, Colour? colour = null)
    {
        body.untold += damage;
        if (Now - body.toldAt < Between || body.untold < 1) return;
        var sum = (int)body.untold;
        (body.untold, body.toldAt) = (0, Now);
        Show(body, "-" + sum, colour ?? (sum >= Heavy ? Amber : Colour.White), sum >= Heavy ? 1.05f : 0.7f);
    }

    public void Show(Monster body, string words, Colour colour, float size = 0.8f) =>
        Show(body.Position + new Vector3(0, 2.2f * (Physique.Of(body.ID)?.Size ?? 1) + 0.4f, 0), words, colour, size);

    public void Show(Vector3 place, string words, Colour colour, float size = 0.8f)
    {
        if (tips.Count < Texts) tips.Add((new SceneObject("tip", Object).Add<Text3D>(), 0, default));
        next = (next + 1) % tips.Count;
        var text = tips[next].Text;
        (text.text, text.colour, text.size, text.outline, text.Object.Active) = (words, colour, size * Largeness, true, true);
        tips[next] = (text, Now, place + new Vector3(Chance.Range(-0.3f, 0.3f), 0, -0.5f));
        text.Position = tips[next].From;
    }

    protected override void LateUpdate()
    {
        foreach (var (text, since, from) in tips)
        {
            if (!text.Object.Active) continue;
            var age = Now - since;
            text.Position = from + new Vector3(0, 1.6f * age, 0);
            if (age > Lasts) text.Object.Active = false;
        }
    }
}
