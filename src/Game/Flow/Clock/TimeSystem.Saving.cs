namespace Lamplight.Game.Flow;

// The clock's part of a saved game.
public sealed partial class TimeSystem : ISaved
{
    const float FirstDay = 0.5f; // a game begins at nightfall

    SaveStep ISaved.SaveStep => SaveStep.Clock;

    void ISaved.Save(int slot, bool whole) => SaveData(slot);

    public void SaveData(int slot)
    {
        needSave = true;
        var store = Stage.Store;
        store.Set("countDownKey_" + slot, isCountDown ? 1 : 0);
        store.Set("lastDay_" + slot, lastDay);
        store.Set("curDay_" + slot, curDay.ToString());
        store.Set("preDay_" + slot, preDay);
        store.Set("protectionKey_" + slot, protectionWeek);
        store.Set("manualClick_" + slot, manualClick);
        store.Set("curExpenseKey_" + slot, Written(curExpenseDic, '_'));
        store.Set("zombieBattleKey_" + slot, zombieBattleDay);
        store.Set("weekEndStatisKey" + slot, Written(weekActionCount, ':'));
        store.Set("salesOfWeek_" + slot, salesOfWeek);
    }

    public void LoadData()
    {
        var (store, slot) = (Stage.Store, ArchiveInfo.Slot);
        isCountDown = store.Int("countDownKey_" + slot) == 1;
        // Older games kept it among the settings, where all of them shared it.
        lastDay = store.Has("lastDay_" + slot) ? store.Int("lastDay_" + slot) : GameSettingData.Saved(store).DieLine;
        curDay = float.TryParse(store.Text("curDay_" + slot), out var day) ? day : FirstDay;
        if (store.Has("manualClick_" + slot)) manualClick = store.Int("manualClick_" + slot);
        // What has begun before isn't greeted again; a day that was only just reached still begins. Older games didn't tell them apart.
        preDay = store.Has("preDay_" + slot) ? store.Int("preDay_" + slot) : (int)curDay;
        (preWeek, curWeek, premouth) = (preDay / 7, preDay / 7, preDay / 30);
        protectionWeek = store.Int("protectionKey_" + slot);

        curExpenseDic.Clear();
        ReadKinds("curExpenseKey_" + slot, curExpenseDic);
        for (var type = 0; type <= LastKind; type++) curExpenseDic.TryAdd(type, 0);
        if (store.Has("zombieBattleKey_" + slot)) zombieBattleDay = store.Int("zombieBattleKey_" + slot);
        foreach (var (name, count) in Read(store.Text("weekEndStatisKey" + slot), ':')) weekActionCount.TryAdd(name, count);
        salesOfWeek = store.Int("salesOfWeek_" + slot);
        Run(FlashDebtE());
    }

    /// <summary>Bills and raids need the people and rooms that are only now being loaded.</summary>
    IEnumerable<Wait> FlashDebtE()
    {
        yield return Seconds(0.5f);
        InitSettlementDataList();
        yield return Seconds(0.5f);
        var today = (int)curDay;
        if (curDay > 4 && zombieBattleDay >= today && zombieBattleDay < today + 7) RaidCalendar.Instance.Prepare();
        // Nobody escapes a raid by loading the game after it should have come.
        if (zombieBattleDay == today && curDay - zombieBattleDay > 0.6f) curDay = zombieBattleDay + 0.6f;
    }

    void ReadKinds(string key, Dictionary<int, int> into)
    {
        foreach (var (kind, amount) in Read(Stage.Store.Text(key), '_'))
            if (int.TryParse(kind, out var type)) into.TryAdd(type, amount);
    }

    /// <summary>"0_30,3_112,"</summary>
    static string Written<T>(Dictionary<T, int> counts, char between) where T : notnull =>
        string.Concat(counts.Select(entry => $"{entry.Key}{between}{entry.Value},"));

    /// <summary>The pieces that can be read.</summary>
    static IEnumerable<(string Name, int Count)> Read(string text, char between)
    {
        foreach (var piece in text.Split(','))
        {
            var parts = piece.Split(between);
            if (parts.Length >= 2 && int.TryParse(parts[1], out var count)) yield return (parts[0], count);
        }
    }
}
