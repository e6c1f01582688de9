namespace Lamplight.Game.Explore;

// How the time of an errand passes.
public sealed partial class ExploreDataB
{
    public ExploreDataB GetClone() => (ExploreDataB)MemberwiseClone();

    public int SecondsLeft => Math.Max(0, exploreCycle - curCycle);

    /// <summary>They go farther than they were told to. It takes longer, brings half as much again, and is no safer.</summary>
    public void GoFarther()
    {
        exploreCycle += exploreCycle / 4;
        getObjNum += getObjNum / 2;
        otherNum += otherNum / 2;
        deathRate += (deathRate + 1) / 2;
    }

    /// <summary>One second. Half-way it turns out who won't come back.</summary>
    public void FlashBySec()
    {
        if (!isStar) return;
        if (isFinished) curCycle = exploreCycle;
        else if (curCycle > exploreCycle) isFinished = true;
        curCycle++;
        if (hasSoldierDie || curCycle <= exploreCycle / 2) return;
        hasSoldierDie = true;
        soldierNum -= Enumerable.Range(0, soldierNum).Count(_ => Stage.Current.Chance.Roll(deathRate * .01f));
    }
}
