namespace Lamplight.Game.Buildings;

/// <summary>The quarter of the survivors.</summary>
public sealed partial class LiveArea : Script
{
    public LiveAreaData data = new();

    public Vector3 GetRandomPos() => new(Position.X + Chance.Range(-5f, 5), Position.Y, Chance.Range(11f, 12));

    /// <summary>One blow of the crew that builds it.</summary>
    [NotBuilt] public void OnBuilding(ProjectTeamData? team) { }
}
