namespace Lamplight.Game.Combat;

/// <summary>A number that jumps off whoever was hurt, tumbles a little and is gone.</summary>
public sealed class HurtObj : Script
{
    public float lifTime = .4f;

    protected override void Start()
    {
        Object.Destroy(lifTime);
        var delay = Chance.Range(0f, .2f);
        var (aside, up) = (Chance.Range(-1f, 1), Chance.Range(1f, 3));
        var tilt = Chance.Range(-30, 29);
        Object.Angles = new Vector3(0, 0, tilt);
        Object.MoveTo(Object.Position + new Vector3(aside * up, up, 0), lifTime).After(delay);
        Object.ScaleTo(1.5f, lifTime).After(delay);
        Object.TurnBy(new Vector3(0, 0, Chance.Range(-20, 19)), .3f).After(delay);
    }
}
