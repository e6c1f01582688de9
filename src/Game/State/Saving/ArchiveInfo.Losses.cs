namespace Lamplight.Game.State;

// What this game can't read is kept as it was, and the player hears of it before the next save.
public sealed partial class ArchiveInfo
{
    bool hasAsked;

    bool IsAskingAboutLoss => hasAsked && WarringPanel.InstanceOrNull is { IsOpen: true };

    /// <summary>A part of the game that has just been loaded could not be read.</summary>
    void TellWhatIsLost()
    {
        var lost = Stage.Store.Unreadable.Distinct().ToList();
        Stage.Store.Unreadable.Clear();
        hasAsked = lost.Count > 0;
        if (!hasAsked) return;
        var file = Stage.Store.KeepAs("incomplete-" + Clock.Calendar.ToString("yyyyMMdd-HHmmss"));
        Log($"Saved records that can't be read: {string.Join(", ", lost)}. All games were kept as {file}.");
        Stage.Messages.Send<string, Action>(Notices.waringWin, string.Format(Text("存档缺了一块"), Path.GetFileName(file)), LeaveWithoutSaving);
    }

    void LeaveWithoutSaving()
    {
        GameInfo.Instance.isLost = true;
        Stage.Scenes.Load("starGame");
    }

    InfoTipUnit? diskNotice;

    /// <summary>The notice stands in the feed until the disk takes something again.</summary>
    void TellOfFullDisk()
    {
        if (Stage.Store.IsFailing == diskNotice.Exists()) return;
        if (diskNotice.Exists()) diskNotice.DoDestroy();
        else diskNotice = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("没存下"), false, -1)
        {
            type = infoTipType.warning, staysPut = true, infoDitailContent = Text("存不下"),
        });
    }

    /// <summary>The disk takes nothing, and the player may not have noticed. Whoever doesn't answer but closes the window again knows.</summary>
    bool AsksBeforeLoss()
    {
        if (!Stage.Store.IsFailing || Stage.Objects.Every<WarringWin>().FirstOrDefault() is not { IsOpen: false } question) return false;
        question.FlashData("存不下还走", Stage.Host.End);
        return true;
    }

    /// <summary>Games of a later version are kept in a file of their own, where this one writes nothing.</summary>
    void KeepLaterGames()
    {
        if (archiveList.Append(curArchive).Max(save => save?.version ?? 0) is > Version and var latest)
            Stage.Store.KeepAs("version-" + latest);
    }
}
