namespace Lamplight.Game.Explore;

/// <summary>People who are out together, and what they do when something has held them up.</summary>
public abstract class ExploretionForMap
{
    public readonly ExploreData data = new();

    /// <summary>So many coins they still have, for whoever saves the game now.</summary>
    public virtual void Remember(int coins) { }

    /// <summary>What held them up is over.</summary>
    public abstract void GoOnExplore();
}
