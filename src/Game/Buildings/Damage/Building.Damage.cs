namespace Lamplight.Game.Buildings;

// Robbers, broken parts and their repair.
public partial class Building
{
    [NotBuilt] public void OnDestoring(int damage) { }

    /// <summary>Tears one part off, with debris.</summary>
    [NotBuilt] public IEnumerable<Wait> CreatetDestroied(int partSlot) => [];
    [NotBuilt] public bool IsBroken() => false;
    [NotBuilt] public void OnReapirFactory(int partSlot, int amount, ProjectTeamData team) { }
    [NotBuilt] public bool FactoryIsRePaired() => true;
    [NotBuilt] public int GetMissedPartId() => -1;

    /// <summary>The spare part for this place.</summary>
    public int GetMissedPartId(int partSlot) => ID * 100 + partSlot;
    public int GetRepairCost(int partSlot) => Chance.Range(2000, 4999);
}
