namespace Lamplight.Game.Battle;

/// <summary>The bulbs of the machine: they run round the arch while it is open, and all flash when somebody wins.</summary>
public sealed class SlotLights : Script
{
    public enum Moods { Closed, Open, Spinning, Winning }

    static readonly Colour Lit = Colour.White, Dark = new(.28f, .2f, .12f);

    public List<Model> bulbs = []; // those of the arch first, from right to left
    public Model machine = null!;
    public Lamp glow = null!;

    float since;

    public Moods Mood { get; private set; }

    public void Show(Moods mood) => (Mood, since, machine.working) = (mood, Now, mood != Moods.Closed);

    protected override void Update()
    {
        var tick = (int)((Now - since) * (Mood == Moods.Spinning ? 22 : 9));
        for (var i = 0; i < bulbs.Count; i++) bulbs[i].tint = IsLit(i, tick) ? Lit : Dark;
        glow.power = Mood == Moods.Winning && tick % 2 == 0 ? 1.4f : 0;
    }

    bool IsLit(int i, int tick) => Mood switch
    {
        Moods.Open => (i + tick) % 3 == 0,
        Moods.Spinning => (i + tick) % 5 < 2,
        Moods.Winning => tick % 2 == 0,
        _ => false,
    };
}
