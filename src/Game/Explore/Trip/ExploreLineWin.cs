namespace Lamplight.Game.Explore;

/// <summary>Greets a party that has come home, and sends what it carries into the bunker.</summary>
public sealed partial class ExploreLineWin : Script
{
    public Label title = null!, eventInfo = null!, carriedCoin = null!, savedActorName = null!, countDown = null!;
    public Sprite savedActorIcon = null!;
    public Grid heroes = null!, resUnitList = null!;
    public List<Sprite> hpList = [];
    public Button closeBut = null!;
}
