namespace Lamplight.Game.Battle;

/// <summary>
/// A whirlwind on the field. It takes one enemy up and turns him round a few times. Then it carries him off for good, or drops
/// him where he stood, if there is enough left of him. Those whom it only touches see stars.
/// </summary>
public static class Wind
{
    public const float Comes = .4f, Plays = 1.1f;
    const float Turns = 900, Height = 2.6f, Bobs = .5f, FliesOff = 24, Dazed = 2; // degrees a second, units, and seconds
    static readonly Vector3 Upright = new(0, 180, 0);

    /// <param name="cachedMon">Nobody, if all of them have a wind of their own.</param>
    /// <param name="share">Of his full health, from 0 to 1. As likely it is that he never comes down again.</param>
    public static void Send(BattleFieldManager field, Monster? cachedMon, float share)
    {
        if (MyTool.SetVFX(field.ScenceG, VFX.fx_hugeWind, field.MonPost(0) - 3 * Vector3.UnitX, interval: Comes + Plays + Comes) is not { } wind)
            return;
        wind.MoveToWorld(cachedMon?.Position ?? field.MonPost(2), Comes);
        wind.MoveToWorld(field.MonPost(3) + 5 * Vector3.UnitX, Comes).After(Comes + Plays);
        if (cachedMon != null) field.Run(Catch(cachedMon, share));
    }

    static IEnumerable<Wait> Catch(Monster monster, float share)
    {
        yield return Wait.Seconds(Comes);
        yield return Wait.ToEnd(Whirl(monster, Height));
        if (!monster.Exists()) yield break;
        monster.OnHurt(Stage.Current.Chance.Roll(share) ? monster.HP : share * monster.data.GetDefHP());
        if (!monster.IsAlive && monster.mAnimator is { } body && body.Exists()) body.Object.MoveTo(FliesOff * Vector3.UnitY, .5f);
    }

    /// <summary>Spun where he stands, and poorer by the same share.</summary>
    public static IEnumerable<Wait> Touch(Monster monster, float share)
    {
        yield return Wait.ToEnd(Whirl(monster, 0));
        if (!monster.Exists() || !monster.IsAlive) yield break;
        MyTool.SetVFX(monster.Object, VFX.fx_dizzy, monster.Position + 2.4f * Vector3.UnitY, true, Dazed);
        monster.OnHurt(share * monster.data.GetDefHP());
    }

    static IEnumerable<Wait> Whirl(Monster monster, float height)
    {
        if (!monster.Exists() || monster.mAnimator is not { } body || !body.Exists()) yield break;
        var (clock, bobs) = (Stage.Current.Clock, height > 0 ? Bobs : 0);
        for (var began = clock.Now; clock.Now - began is < Plays and var since && monster.Exists();)
        {
            var rise = MathF.Min(1, since / .3f) * MathF.Min(1, (Plays - since) / .15f);
            (body.Object.Position, body.Object.Angles) =
                (new Vector3(0, rise * (height + bobs * MathF.Sin(9 * since)), 0), Upright + new Vector3(0, Turns * since, 0));
            yield return Wait.Frame;
        }
        if (monster.Exists()) (body.Object.Position, body.Object.Angles) = (Vector3.Zero, Upright);
    }
}
