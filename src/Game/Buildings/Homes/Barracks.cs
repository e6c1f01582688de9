/*
 * Gives the heroes' building its menu; two of the buttons open a panel, while upgrade has none
 * here and gets null from PanelOf.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Where the heroes live.</summary>
public sealed class Barracks : Building
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.manager, unitClickType.reseach];
    public override string? PanelOf(unitClickType button) => button switch { unitClickType.reseach => "SlotManagerPanel", unitClickType.manager => "BarracksPanel", _ => null };

    [NotBuilt] public ActorBase? AddNewHero(ActorData actorData) => null;
}
