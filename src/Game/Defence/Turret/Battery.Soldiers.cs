namespace Lamplight.Game.Defence;

// The player's soldiers who fight for it, before the gate and on it.
public sealed partial class Battery
{
    public List<Soldier> soliderList = [];
}
