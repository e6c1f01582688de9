namespace Lamplight.Game.Explore;

/// <summary>People who are out together, and what they do when something that held them up is over.</summary>
public abstract class Outing
{
    public ExploreData data = new();

    /// <summary>So many coins they still have, for whoever saves the game now.</summary>
    public virtual void Remember(int coins) { }

    /// <summary>What held them up is over.</summary>
    public abstract void GoOnExplore();
}
