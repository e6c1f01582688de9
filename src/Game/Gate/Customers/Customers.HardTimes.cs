namespace Lamplight.Game.Gate;

// A bunker that can neither pay nor sell is helped before long.
public sealed partial class Customers
{
    const int EmptyPurse = 300;
    const float PatienceOfTheTown = 2; // days

    float poorSince = -1; // the day on which things were found to stand still; -1 while they go on

    string PoorKey(int slot) => "poorSince_" + slot;

    /// <summary>Without coins there is no air, without people no work.</summary>
    static bool StandsStill => Game.curCoinNum < EmptyPurse
        || AdminstorManager.Instance is { crewDataList.Count: 0, adminstorDataList.Count: 0 };

    void LookAfterThePoor()
    {
        var today = TimeSystem.Instance.curDay;
        if (!StandsStill) poorSince = -1;
        else if (poorSince < 0 || poorSince > today) poorSince = today;
        else if (today - poorSince > PatienceOfTheTown)
        {
            poorSince = today;
            Visit.Begin<Neighbours>();
        }
    }
}
