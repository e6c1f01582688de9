namespace Lamplight.Game.Combat;

/// <summary>
/// Walks a fighter straight over the open field. Where each may step they settle among themselves: <see cref="Horde"/>
/// moves them all at once. Soldiers walk like everybody else as long as they aren't on the field.
/// </summary>
public sealed class FieldPath : ActorPathAI
{
    public bool onField = true;

    internal float Radius = .55f;
    internal float NextReport;

    /// <summary>Takes somebody of the bunker out to the field, or back to its floors and ladders.</summary>
    public bool OnField
    {
        get => onField;
        set
        {
            if (onField == value) return;
            onField = value;
            if (value) Horde.Here.Join(this);
            else Horde.InstanceOrNull?.Leave(this);
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (onField) Horde.Here.Join(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Horde.InstanceOrNull?.Leave(this);
    }

    protected override void Update()
    {
        if (!onField) base.Update();
    }

    internal void Report()
    {
        if (Now < NextReport) return;
        NextReport = Now + planInterval;
        OnTargetReached();
    }
}
