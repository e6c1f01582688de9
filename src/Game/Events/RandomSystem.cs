namespace Lamplight.Game.Events;

/// <summary>What happens by chance.</summary>
public sealed partial class RandomSystem : Manager<RandomSystem>
{
    public List<Gangs> gangsList = []; // the second one takes up unpaid wages
    public List<int> activedSuperAdminList = []; // special administrators who have come
    public float createAdminRefTime; // when somebody may next ask for work
}
