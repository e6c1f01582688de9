namespace Lamplight.Game.State;

// The player's own records: who plays, money and supplies of this game, and the settings.
public sealed partial class GameInfo : ISaved
{
    SaveStep ISaved.SaveStep => SaveStep.Player;

    void ISaved.Save(int slot, bool whole)
    {
        wareHouse.SaveData(slot);
        SaveUserData(slot);
    }

    /// <summary>Reads them and fills this object. What is missing or damaged starts afresh.</summary>
    public void LoadUserData()
    {
        var slot = ArchiveInfo.Slot;
        UserData = UserData.Load(Stage.Store) ?? UserData;
        data = Json.Read<GameData>(Stage.Store.Text("game_" + slot)) ?? new GameData();
        purse.Open();
        wareHouse = new WareHouseData();
        wareHouse.LoadData();
        settingData = GameSettingData.Saved(Stage.Store);
        InitGameAndSettingData();
        RankPanel.OnSetRank(true, (int)TimeSystem.Instance.curDay);
        RankPanel.OnSetRank(false, 0);
    }

    public void SaveUserData(int curDay)
    {
        UserData.Save(Stage.Store);
        Stage.Store.Set("game_" + curDay, Json.Write(data));
        settingData.SaveIn(Stage.Store);
    }

    /// <summary>The chosen difficulty makes the settings of a new game; from then on they are the player's own.</summary>
    void ApplyDifficulty()
    {
        if (ArchiveInfo.InstanceOrNull is not { } archive) return;
        Difficulty.Of(archive.gameDiffLv)?.ApplyTo(settingData);
        if (!isOnlyTold) archive.gameDiffLv = -1;
    }

    public void InitGameAndSettingData()
    {
        ApplyDifficulty();
        settingData.SetVolumes(Stage.Mixer);
        TimeSystem.Instance.oneDayTime = settingData.oneDayTime;
    }
}
