namespace Lamplight.Game.Combat;

/// <summary>One electric flash that leaps from needle to needle: all of them carry the same, so the whole chain ends together.</summary>
public sealed class TransFlashData
{
    public float lifeTime = 3;
    public float borhtTime = Stage.Current.Clock.Now; // when the first needle was lit

    public bool IsOver() => Stage.Current.Clock.Now - borhtTime > lifeTime;
}
