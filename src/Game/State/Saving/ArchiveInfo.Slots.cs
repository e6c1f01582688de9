namespace Lamplight.Game.State;

// The list of saved games, and how one of them is taken up again.
public sealed partial class ArchiveInfo
{
    /// <summary>Puts a summary into the list, in place of the old one of its slot. The oldest makes room for an eleventh.</summary>
    public void FlashOneArchive(archiveData data, bool isWeekArchive)
    {
        if (!isWeekArchive) curArchive = data;
        else
        {
            var old = archiveList.FindIndex(other => other.dayIndex == data.dayIndex);
            if (old >= 0) archiveList[old] = data;
            else archiveList.Add(data);
            if (archiveList.Count > maxArchiveNum) archiveList.RemoveAt(0);
        }
        SaveData();
    }

    public void SaveData()
    {
        Stage.Store.Set("curArchiveKey", curArchive == null ? "" : Json.Write(curArchive));
        Stage.Store.Set("archiveKey", SavedText.Records(archiveList));
    }

    public void LoadData()
    {
        curArchive = Json.Read<archiveData>(Stage.Store.Text("curArchiveKey"));
        archiveList = SavedText.ReadRecords<archiveData>(Stage.Store.Text("archiveKey"));
        archiveList.RemoveRange(0, Math.Max(archiveList.Count - maxArchiveNum, 0));
        KeepLaterGames();
    }

    public void LoadOneArchive(archiveData choicedArchive)
    {
        curDay = choicedArchive.dayIndex;
        StarGamePanel.Instance.OnStarGame();
    }

    /// <summary>
    /// Empties the whole store for a new game: all saved games with everything beside them. Who calls this keeps what belongs to the
    /// player.
    /// </summary>
    public void ClearData()
    {
        gameDiffLv = 1;
        curDay = Running;
        curArchive = null;
        archiveList.Clear();
        Stage.Store.DeleteAll();
    }
}
