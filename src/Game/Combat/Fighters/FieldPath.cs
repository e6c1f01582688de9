namespace Lamplight.Game.Combat;

/// <summary>
/// Walks an attacker straight over the open field. Where each may step they settle among themselves: <see cref="Horde"/>
/// moves them all at once.
/// </summary>
public sealed class FieldPath : ActorPathAI
{
    internal float Radius = .55f;
    internal float NextReport;

    protected override void OnEnable()
    {
        base.OnEnable();
        Horde.Here.Join(this);
    }

    protected override void OnDestroy() => Horde.InstanceOrNull?.Leave(this);

    protected override void Update() { }

    internal void Report()
    {
        if (Now < NextReport) return;
        NextReport = Now + planInterval;
        OnTargetReached();
    }
}
