namespace Lamplight.Game.State;

/// <summary>What the list of saved games shows of one of them.</summary>
public sealed class archiveData
{
    public int dayIndex; // its slot
    public int version; // of the way in which it was written
    public string savedAt = "";
    public float day;
    public int coinNum;
    public float oxygenLastDay, foodLastDay, drugLastDay;
    public int litRooms; // 0 in the oldest saves
    public bool isEmberReady;

    public archiveData() { }

    public string DayText => string.Format(Text("第几天"), (int)day + 1);

    /// <summary>What waits for whoever goes on.</summary>
    public string WaitingText => isEmberReady
        ? DayText + Text(Stage.Current.Store.Has(Launch.HasFlown) ? "ember_waits_again" : "ember_waits")
        : litRooms == 0 ? DayText : DayText + string.Format(Text("亮着的灯"), litRooms);

    /// <summary>When it was saved, in the player's own time; nothing for the oldest saves.</summary>
    public string TimeText => savedAt == "" ? "" : SavedText.Date(savedAt).ToString("MM-dd HH:mm");

    /// <summary>A later game wrote it, and this one would cut it down.</summary>
    public bool IsFromLater => version > ArchiveInfo.Version;

    public archiveData(int dayIndex)
    {
        (this.dayIndex, version, savedAt) = (dayIndex, ArchiveInfo.Version, SavedText.Date(Stage.Current.Clock.Calendar));
        if (GameInfo.InstanceOrNull is not { } game) return;
        coinNum = game.purse.AllCoins;
        day = TimeSystem.Instance.curDay;
        litRooms = HomeFieldManager.InstanceOrNull?.GetAllBuilding().Count(room => room.data.hasBuilded && room.turnOnPower) ?? 0;
        isEmberReady = RocketManager.InstanceOrNull is { rockPartList.Count: > 0 } && Readiness.CanLeave;
        (oxygenLastDay, foodLastDay, drugLastDay) = (game.GetOxygenLastDay(), game.GetFoodLastDay(), game.GetDrugLastDay());
    }
}
