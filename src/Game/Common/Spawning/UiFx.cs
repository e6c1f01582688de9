namespace Lamplight.Game.Common;

/// <summary>
/// Takes its object away after so many game seconds from its first frame on; 0 or less keeps it. What still hangs in the
/// air may fly on for a moment.
/// </summary>
public sealed class UiFx : Script
{
    const float FliesOn = 1.5f;

    public float lifeTime = 1;

    protected override void Start()
    {
        if (lifeTime > 0) Run(End());
    }

    IEnumerable<Wait> End()
    {
        yield return Seconds(lifeTime);
        var isInTheAir = false;
        foreach (var effect in Object.All<Effect>(alsoHidden: false))
            isInTheAir |= effect.stopped = WrittenNames.Effects.GetValueOrDefault(effect.use) == 0;
        Object.Destroy(isInTheAir ? FliesOn : 0);
    }
}
