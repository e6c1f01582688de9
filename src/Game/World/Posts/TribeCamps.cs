namespace Lamplight.Game.World;

/// <summary>
/// From afar the outposts and armies of a neighbour are one sign beside his home. They come apart as one comes nearer, or looks for
/// somewhere to go.
/// </summary>
public sealed class TribeCamps : MapUnit, ITapped
{
    const float SecondsToMeet = .4f;
    const float BesideName = 9; // farther from home than they really are

    /// <summary>From 0, everybody in his own place, to 1.</summary>
    float together;
    Every second = new(1); // somebody may have joined them

    static WorldScenceManager World => WorldScenceManager.Instance;

    public bool IsShown => mainObj.Active;
    public override float Reach => 9;

    int Tribe => Object.GetAbove<WorldTribeUnit>()!.tribe.ID;

    List<MapUnit> Camps =>
    [
        .. World.tribeStrongpointUnitList.Where(post => post.data.belong == Tribe),
        .. World.worldTribeArymyUnitList.Where(army => army.data.belong == Tribe && !army.IsStriking),
    ];

    protected override void LateUpdate()
    {
        var isAfar = WorldCamContral.InstanceOrNull is { IsAfar: true } && !TargetPick.IsOn;
        if (together == (isAfar ? 1 : 0) && !second.Due()) return;
        Gather(Math.Clamp(together + (isAfar ? 1 : -1) * Clock.RealDelta / SecondsToMeet, 0, 1));
    }

    protected override void OnDisable()
    {
        if (WorldScenceManager.InstanceOrNull != null) Gather(0);
    }

    void Gather(float part)
    {
        together = part;
        var camps = Camps;
        if (camps.Count == 0) return;
        var middle = camps.Aggregate(Vector3.Zero, (sum, camp) => sum + camp.Position) / camps.Count;
        var place = camps.OfType<TribePlace>().DefaultIfEmpty<MapUnit>(camps[0]).MinBy(camp => Vector3.Distance(camp.Position, middle))!.Position;
        var home = Object.Parent!.WorldPosition;
        Position = place + Vector3.Normalize(place - home) * BesideName;
        mainObj.Active = part == 1;
        foreach (var camp in camps)
        {
            camp.Object.Active = part < 1;
            camp.mainObj.Position = (Position - camp.Position) * part * part;
        }
    }

    void ITapped.OnTapped() => WorldCamContral.Instance.ComeCloser(Position);
}
