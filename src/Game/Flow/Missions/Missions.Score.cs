namespace Lamplight.Game.Flow;

// Whoever keeps the promises of the weeks is thanked: each is a point, and every fifth brings a parcel of pure water. After the third
// parcel the points begin anew.
public sealed partial class Missions
{
    public const int FullScore = 15;
    const int Parcels = 3, PointsOfParcel = FullScore / Parcels;
    const int WeeksBefore = 2; // there is enough else to see first

    public const string ScoreKey = "misScore", ParcelKey = "misboxKey";

    public static bool ShowsScore => TimeSystem.Instance.WeekIndex >= WeeksBefore;

    /// <summary>Tasks of the weeks whose reward was taken.</summary>
    public int crossMisNum
    {
        get => Stage.Store.Int(ScoreKey);
        private set => Stage.Store.Set(ScoreKey, value);
    }

    internal void CountKeptTask()
    {
        crossMisNum++;
        if (ShowsScore && crossMisNum % PointsOfParcel == 0 && InfoPanel.InstanceOrNull is { misShowWin.Object.IsShown: false } news)
            news.OnSignNewInfo(InfoPanel.Tasks);
    }

    /// <summary>So many points are missing for this parcel.</summary>
    public int MissingFor(int parcel) => Math.Max(0, parcel * PointsOfParcel - crossMisNum);

    public bool HasOpened(int parcel) => Stage.Store.Has(ParcelKey + parcel);

    public void NoteOpened(int parcel)
    {
        Stage.Store.Set(ParcelKey + parcel, parcel);
        if (Enumerable.Range(1, Parcels).All(HasOpened)) ResetMisScore();
    }

    void ResetMisScore()
    {
        crossMisNum -= FullScore;
        for (var parcel = 1; parcel <= Parcels; parcel++) Stage.Store.Delete(ParcelKey + parcel);
    }
}
