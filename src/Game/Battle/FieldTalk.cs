namespace Lamplight.Game.Battle;

/// <summary>What is said in a fight outside, by whoever is met there.</summary>
static class FieldTalk
{
    const int FieldBattle = 11;
    /// <summary>The step at which a captive is free, or whoever held the place has fallen.</summary>
    public const int LastWord = 2000;

    const float Likely = .5f, Hurt = .35f;
    const int Crowd = 3;
    const string Theirs = "fight_raider_"; // the living say something, too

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

    /// <summary>A word in passing about whoever stands there now, or by them. The fight goes on meanwhile.</summary>
    public static void Remark(List<ActorBase> heroes, List<Monster> enemies)
    {
        var (chance, awake) = (Stage.Current.Chance, heroes.FindAll(hero => hero.HP > 0));
        if (awake.Count == 0 || enemies.Count == 0 || !chance.Roll(Likely)) return;
        if (enemies.Find(enemy => Stage.Current.Texts.Has(Theirs + enemy.ID)) is { } alive && chance.Roll(.5f)) alive.Say(Theirs + alive.ID);
        else if (awake.Find(hero => hero.HP < Hurt * hero.data.GetDefHP()) is { } hurt) hurt.Say(OwnWords.Anew("fight_hurt"));
        else chance.Pick(awake).Say(OwnWords.Anew(enemies.Count switch { 1 => "fight_one", >= Crowd => "fight_crowd", _ => "fight_more" }));
    }
}
