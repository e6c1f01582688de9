/*
 * Start makes the motes once and Update keeps them moving: the Part of each runs from 0 to 1, and
 * height and opacity both follow from it.
 */
namespace Lamplight.Game.Flow;

/// <summary>Motes that rise through the light and fade away at both ends of their way.</summary>
public sealed class Dust : Script
{
    public int count = 24;
    public Vector2 area = new(300, 500);
    public Colour colour = new(1, .85f, .6f);

    readonly List<Mote> motes = [];

    sealed record Mote(Sprite Sprite, float Speed, float Sway)
    {
        public float Part;
        public float X;
    }

    protected override void Start()
    {
        for (var i = 0; i < count; i++)
        {
            var sprite = new SceneObject("mote", Object).Add<Sprite>();
            (sprite.sprite, sprite.colour, sprite.size) = ("disc", colour, new Vector2(Chance.Range(3f, 7)));
            motes.Add(new Mote(sprite, Chance.Range(.03f, .08f), Chance.Range(8f, 30)) { Part = Chance.Value, X = Chance.Range(-.5f, .5f) });
        }
    }

    protected override void Update()
    {
        foreach (var mote in motes)
        {
            mote.Part += mote.Speed * Clock.RealDelta;
            // At 1 the mote has faded out, so its jump to the bottom and to a new X doesn't show.
            if (mote.Part > 1) (mote.Part, mote.X) = (0, Chance.Range(-.5f, .5f));
            // Sway is both the width of the swing and its phase, which keeps the motes out of
            // step.
            var sway = MathF.Sin(mote.Part * 12 + mote.Sway) * mote.Sway;
            mote.Sprite.At = new Vector2(mote.X * area.X + sway, (mote.Part - .5f) * area.Y);
            mote.Sprite.alpha = .8f * MathF.Sin(mote.Part * MathF.PI);
        }
    }
}
