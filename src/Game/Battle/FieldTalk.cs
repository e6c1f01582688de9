namespace Lamplight.Game.Battle;

/// <summary>What is said in a fight outside, by whoever is met there.</summary>
static class FieldTalk
{
    const int FieldBattle = 11;
    /// <summary>The step at which a captive is free, or whoever held the place has fallen.</summary>
    public const int LastWord = 2000;

    /// <param name="step">1 in the first wave, 1000 in the last.</param>
    public static void Show(BattleMapData map, int step, ActorBase speaker)
    {
        var written = GameInfo.Instance.chatDefData.Values;
        var lines = written.Where(line => line.misId == map.misId && line.mapId == map.refMap.ID && line.mapStep == step).ToList();
        if (lines.Count == 0) lines = [.. written.Where(line => line.rewardId == speaker.data.ID && (line.mapStep == LastWord) == (step == LastWord))];
        if (lines.Count == 0) return;
        DialogPanel.Instance.curActor = speaker.Lives() ? speaker : null;
        DialogPanel.Instance.FlashData([.. lines.Select(line => new ChatData(line) { type = FieldBattle, actorData = speaker.data, rewardId = -1 })],
            false);
    }
}
