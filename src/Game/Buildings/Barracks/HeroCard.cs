namespace Lamplight.Game.Buildings;

/// <summary>The card of a hero who has just moved in, or whom somebody wants to look at again.</summary>
public sealed partial class HeroCard : Script
{
    public SceneObject view = null!;
    public Label heroName = null!, trade = null!, past = null!, attack = null!, health = null!, load = null!, effRate = null!, skill = null!, fee = null!;
    public List<Sprite> starList = [];
    public Sprite skillIcon = null!;
    public Grid finds = null!;
    public Button welcome = null!;
}
