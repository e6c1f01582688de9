using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Battle;

// From one wave to the next, and what lies in between: a word with whoever is met, a chest, and the way on.
public sealed partial class BattleFieldManager
{
    const float Arrival = 2, ChestFalls = 2, Picking = 3.5f;
    const int FirstStep = 1, LastStep = 1000;

    bool IsLastGrid => curGridIndex >= data!.gridList.Count - 1;

    /// <summary>Which words belong here: those of the first wave, of the last, or none.</summary>
    int MapStep => IsLastGrid ? LastStep : curGridIndex == 0 ? FirstStep : -1;

    public void FlashGrid()
    {
        var grid = curGridData = data!.gridList[curGridIndex];
        Display.FlashWave(curGridIndex, data.gridList.Count);
        stage!.slot.BeginWave();
        stage.Follow(GetMidPos());
        foreach (var fallen in monList)
            if (fallen.Exists()) fallen.DoDestroy();
        monList.Clear();
        foreach (var kind in grid.monList) PlaceMonster(kind);
        if (grid.npc > 0) PlaceNpc(grid);
        course = Run(BattleActionE());
    }

    /// <summary>They are as strong as the map says, and grow with what the bunker knows.</summary>
    void PlaceMonster(int kind)
    {
        if (!Game.monsterDefData.TryGetValue(kind, out var row)) return;
        var record = row.Clone();
        (record.level, record.pos) = (data!.mapLevel, MonPost(monList.Count));
        if (MyTool.InsNewActor(record)?.Get<Monster>() is not { } monster) return;
        (record.baseHp, record.stepHp) = (WithGrudge(row.baseHp), WithGrudge(row.stepHp));
        record.baseAttack += record.baseAttack * data.crowdRate / 100;
        record.stepAttack += record.stepAttack * data.crowdRate / 100;
        monster.InitMonsByOutsideData();
        monster.StandStill();
        monster.Object.Angles = new Vector3(0, -90, 0);
        monster.TransState(fight);
        new SceneObject("stand", monster.Object).Add(new Model { use = "field.stand.monster" });
        monList.Add(monster);
    }

    int WithGrudge(int health) => health * (100 + data!.addedMonRate) / 100;

    /// <summary>Whoever was met before stays behind.</summary>
    void PlaceNpc(BattleGrid grid)
    {
        if (npc.Exists()) npc.DoDestroy();
        var table = ActorData.IsHero(grid.npc) ? Game.heroDefData : ActorData.IsStaff(grid.npc) ? Game.adminDefData : Game.clientDefData;
        if (!table.TryGetValue(grid.npc, out var row)) return;
        var record = row.Clone();
        record.pos = MonPost(1);
        record.NameIfNameless();
        npc = MyTool.InsNewActor(record)?.Get<ActorBase>();
        npc?.StandStill();
        if (npc != null && grid.HoldsCaptive) (npc.data.curHp, npc.actionState) = (-MathF.Abs(npc.HP), askForHelp);
    }

    /// <summary>One wave, from the first step onto its ground to the last one off it.</summary>
    IEnumerable<Wait> BattleActionE()
    {
        for (var i = 0; i < heroList.Count; i++) ((Hero)heroList[i]).GoTo(HeroPost(i));
        yield return Seconds(Arrival);
        yield return ToEnd(Meet());
        Display.FlashAll();
        yield return ToEnd(BattleFlow());
        yield return Until(() => !DialogPanel.SomebodyTalks);
        if (heroList.Count == 0 || IsLastGrid) stranger?.HaveLastWord(isWin: heroList.Count > 0);
        yield return Until(() => !DialogPanel.SomebodyTalks);
        if (heroList.Count == 0)
        {
            ShowCleaning(false);
            yield break;
        }
        yield return ToEnd(OpenChest());
        if (IsLastGrid)
        {
            ShowCleaning(true);
            yield break;
        }
        curGridIndex++;
        FlashGrid();
    }

    /// <summary>Whoever is met says what there is to say.</summary>
    IEnumerable<Wait> Meet()
    {
        if (curGridIndex == 0) stranger?.Answer();
        yield return Until(() => !DialogPanel.SomebodyTalks);
        if (npc.Exists() && npc.data.curHp <= 0) npc.Say("helpMe");
        ActorBase? speaker = npc.Exists() ? npc : curGridData!.endMon > 0 ? monList.FirstOrDefault() : null;
        if (speaker == null && curGridIndex > 0) FieldTalk.Remark(heroList, monList);
        if (!speaker.Exists() || MapStep < 0 || npc.Exists() && npc.ID != curGridData!.npc) yield break;
        FieldTalk.Show(data!, MapStep, speaker);
        yield return Until(() => !DialogPanel.SomebodyTalks);
    }

    /// <summary>A chest falls from the sky, as chests do, and everybody fills their pockets.</summary>
    IEnumerable<Wait> OpenChest()
    {
        var grid = curGridData!;
        if (grid.HoldsCaptive || grid.matANum + grid.matBNum + grid.matCNum <= 0) yield break;
        stage!.Duck(true);
        var chest = TreasureBox.Drop(this, GetMidPos(), grid);
        yield return Seconds(ChestFalls);
        for (var i = 0; i < heroList.Count; i++) ((Hero)heroList[i]).GoTo(GetMidPos() + new Vector3(1.5f - 1.6f * i, 0, i % 2 == 0 ? .8f : -.8f));
        yield return Seconds(Picking);
        if (chest.Exists()) chest.Object.Destroy();
        stage.Duck(false);
    }

    /// <summary>Captives who are free again go home with the heroes, if there is a bunk; others know their way.</summary>
    public void OnSaveNpc(ActorBase freed)
    {
        if (freed != npc || !IsOpen) return;
        freed.TransState(fight, true);
        freed.ShowMood(Mood.happy);
        FieldTalk.Show(data!, FieldTalk.LastWord, freed);
        if (ActorData.IsHero(freed.ID) && Game.barracks is { heroDataList.Count: < Barracks.MostHeroes }) cleaningData.Freed = freed.data;
    }

    /// <summary>Whoever held the place alone doesn't go without a word.</summary>
    public void OnKillMon(Monster fallen)
    {
        if (IsOpen && fallen.ID == curGridData!.endMon) FieldTalk.Show(data!, FieldTalk.LastWord, fallen);
    }

    /// <summary>Somebody met outside has been asked whether it comes to a fight. Whatever the answer, he stays and looks on.</summary>
    public void OnChoiceYesOrNo(ActorBase actor, bool yes)
    {
        Log($"OnChoiceYesOrNo  {yes}");
        actor.actionState = fight;
    }

    /// <summary>The end of the fight: its page, which closes by itself if nobody does.</summary>
    public void ShowCleaning(bool won)
    {
        isWin = won;
        Log($"ShowCleaning  {won}");
        course?.Stop();
        Display.ShowCleaning(won);
    }
}
