namespace Lamplight.Game.Battle;

/// <summary>The bulbs of the machine: they run round the arch while it is open, and all flash when somebody wins.</summary>
public sealed class SlotLights : Script
{
    public enum Mood { Closed, Open, Spinning, Winning }

    static readonly Colour Lit = Colour.White, Dark = new(.28f, .2f, .12f);

    public List<Model> bulbs = []; // those of the arch first, from right to left
    public Model machine = null!;
    public Lamp glow = null!;

    Mood mood;
    float since;

    public void Show(Mood mood)
    {
        (this.mood, since, machine.working) = (mood, Now, mood != Mood.Closed);
    }

    protected override void Update()
    {
        var tick = (int)((Now - since) * (mood == Mood.Spinning ? 22 : 9));
        for (var i = 0; i < bulbs.Count; i++) bulbs[i].tint = IsLit(i, tick) ? Lit : Dark;
        glow.power = mood == Mood.Winning && tick % 2 == 0 ? 1.4f : 0;
    }

    bool IsLit(int i, int tick) => mood switch
    {
        Mood.Open => (i + tick) % 3 == 0,
        Mood.Spinning => (i + tick) % 5 < 2,
        Mood.Winning => tick % 2 == 0,
        _ => false,
    };
}
