namespace Lamplight.Game.State;

// The player's own records: who plays, money and supplies of this game, and the settings.
public sealed partial class GameInfo : ISaved
{
    int savedCoinNum;

    SaveStep ISaved.SaveStep => SaveStep.Player;

    void ISaved.Save(int slot, bool whole)
    {
        wareHouse.SaveData(slot);
        // Goods and the coins paid for them are written together.
        if (whole || needSave || curCoinNum != savedCoinNum) SaveUserData(slot);
    }

    /// <summary>Reads them and fills this object. What is missing or damaged starts afresh.</summary>
    public void LoadUserData()
    {
        RankPanel.OnSetRank(true, (int)TimeSystem.Instance.curDay);
        RankPanel.OnSetRank(false, 0);
        var slot = ArchiveInfo.Slot;
        if (UserData.Load(Stage.Store) is { } user)
        {
            UserData = user;
            curdiamond = user.curdiamond;
        }
        data = Json.Read<GameData>(Stage.Store.Text("game_" + slot)) ?? new GameData();
        wareHouse = new WareHouseData();
        wareHouse.LoadData();
        settingData = GameSettingData.Saved(Stage.Store);
        InitGameAndSettingData();
    }

    public void SaveUserData(int curDay)
    {
        needSave = false;
        savedCoinNum = curCoinNum;
        SaveUserRecord();
        Stage.Store.Set("game_" + curDay, Json.Write(data));
        settingData.SaveIn(Stage.Store);
    }

    void SaveUserRecord()
    {
        UserData.curdiamond = curdiamond;
        UserData.Save(Stage.Store);
    }

    /// <summary>The chosen difficulty makes the settings of a new game; from then on they are the player's own.</summary>
    void ApplyDifficulty()
    {
        if (ArchiveInfo.InstanceOrNull is not { } archive) return;
        Difficulty.Of(archive.gameDiffLv)?.ApplyTo(settingData);
        archive.gameDiffLv = -1;
    }

    public void InitGameAndSettingData()
    {
        ApplyDifficulty();
        settingData.SetVolumes(Stage.Mixer);
        TimeSystem.Instance.oneDayTime = settingData.oneDayTime;
        preWaveZombieAttak = settingData.preWaveZombieAttak;
        monGrownRate = settingData.monGrownRate;

        CurPopularity = data.curPopularity;
        CurCoinNum = data.curCoinNum;
        curLuckyCoin = data.curLuckyCoin;
        (autoSetedFoodRateV, autoSetedDrugRateV) = (data.autoSetedFoodRateV, data.autoSetedDrugRateV);
        (autoSetedOxygenRateV, curOxygenV) = (data.autoSetedOxygenRateV, data.CurOxygenV);
        (curPowerId, curFoodId, curDrugId) = (data.curPowerId, data.curFoodId, data.curDrugId);
        (curFoodNum, curDrugNum) = (data.curFoodNum, data.curDrugNum);
    }
}
