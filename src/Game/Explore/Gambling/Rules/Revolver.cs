namespace Lamplight.Game.Explore;

/// <summary>Six chambers, one to five rounds.</summary>
public sealed class Revolver
{
    public const int Chambers = 6, MostRounds = 5;

    public readonly bool[] hasBulletList = new bool[Chambers];
    public int starIndex; // the chamber under the hammer

    public int Rounds => hasBulletList.Count(isLoaded => isLoaded);

    /// <summary>Puts a round in or takes it out again. With five in, the drum takes no more and gives none back.</summary>
    public bool OnLoadBullet(int index)
    {
        if (Rounds >= MostRounds) return false;
        hasBulletList[index] = !hasBulletList[index];
        return true;
    }

    public void Spin(Chance chance) => starIndex = chance.Range(0, Chambers - 1);

    /// <summary>The hammer falls. An empty chamber makes way for the next.</summary>
    public bool Fire()
    {
        if (hasBulletList[starIndex]) return true;
        starIndex = (starIndex + 1) % Chambers;
        return false;
    }
}
