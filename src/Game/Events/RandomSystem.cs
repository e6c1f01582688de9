namespace Lamplight.Game.Events;

/// <summary>
/// What happens by chance. It keeps what is coming (a crowd in three days, a merchant tomorrow) and lets it begin when its
/// time has come and nothing else is in its way. What then happens is a <see cref="Visit"/>.
/// </summary>
public sealed partial class RandomSystem : Manager<RandomSystem>
{
    public List<Gangs> gangsList = []; // the second one takes up unpaid wages
    public List<int> activedSuperAdminList = []; // people known by name who were taken in, or turned away for good
}
