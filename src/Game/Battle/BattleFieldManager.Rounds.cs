namespace Lamplight.Game.Battle;

// A round: every hero strikes, then every monster, and then the machine is open for one pull.
public sealed partial class BattleFieldManager
{
    const float interval = .2f, AfterShots = .8f, BeforeTheirTurn = .5f, BetweenRounds = .5f;

    bool slotWorkingIsOver;

    /// <summary>The machine has done what it was paid for, or the player doesn't want to.</summary>
    public void SlotIsOver(bool isOver) => slotWorkingIsOver |= isOver;

    IEnumerable<Wait> BattleFlow()
    {
        while (!BattleIsOver())
        {
            yield return Until(() => !Display.slotInWorking);
            stage!.Stoop(true);
            yield return ToEnd(HeroesTurn());
            yield return ToEnd(MonstersTurn());
            if (BattleIsOver()) yield break;
            if (LastMonNum() > 0)
                yield return ToEnd(SlotInterval());
            yield return Seconds(BetweenRounds);
        }
    }

    IEnumerable<Wait> HeroesTurn()
    {
        for (var i = heroList.Count - 1; i >= 0; i--)
        {
            if (heroList.ElementAtOrDefault(i) is not Hero hero || !hero.Exists()) continue;
            for (var goes = Chance.Roll(Stacked(OldHands)) ? 2 : 1; goes > 0; goes--)
            {
                if (IsWaveBeaten) yield break;
                yield return Until(() => !DialogPanel.SomebodyTalks);
                yield return ToEnd(hero.DoAttackE(HeroPost(i)));
            }
            Display.FlashMon();
            yield return Seconds(interval);
        }
    }

    IEnumerable<Wait> MonstersTurn()
    {
        if (LastMonNum() == 0) yield break;
        yield return Seconds(BeforeTheirTurn);
        for (var i = monList.Count - 1; i >= 0 && heroList.Count > 0; i--)
        {
            if (monList.ElementAtOrDefault(i) is not { } monster || !monster.Exists() || !monster.IsAlive) continue;
            monster.DoAttack();
            yield return Seconds(BeforeTheirTurn);
            Display.FlashHero();
            if (SumOfHealth > 0) continue;
            if (reserveList.Count == 0) yield break;
            break; // they have a moment to step in
        }
        CallReserve();
        CloseRanks();
        yield return Seconds(AfterShots);
    }

    /// <summary>
    /// Whoever can bear no more goes behind the others, and the next one walks in front. Those who have learnt to line up put somebody
    /// there who can take it.
    /// </summary>
    void CloseRanks()
    {
        if (relievedList.Count > 0 && SlotManagerPanel.IsUnlocForSlotAttr(SlotAttr.embattle))
            heroList = [.. heroList.OrderByDescending(hero => hero.data.GetDefHP())];
        heroList = [.. heroList.OrderBy(hero => hero.HP <= 0)];
        foreach (var (place, hero) in heroList.Index()) ((Hero)hero).GoTo(HeroPost(place));
    }

    /// <summary>Whoever has paid gets the pull, however long it takes.</summary>
    IEnumerable<Wait> SlotInterval()
    {
        slotWorkingIsOver = false;
        stage!.Stoop(false);
        stage.slot.InBattleInterval(true);
        while (!slotWorkingIsOver && (stage.slot.LastCall > 0 || stage.slot.IsAtWork)) yield return NextFrame;
        stage.slot.InBattleInterval(false);
    }

    float SumOfHealth => heroList.Sum(hero => hero.HP);

    /// <summary>Nobody stands any more, and nobody waits to be freed.</summary>
    bool IsWaveBeaten => LastMonNum() == 0 && npc is not { data.curHp: <= 0 };

    /// <summary>The heroes fall together.</summary>
    bool BattleIsOver()
    {
        if (heroList.Count > 0 && SumOfHealth <= 0)
            for (var i = heroList.Count - 1; i >= 0; i--) OnKillHero(heroList[i]);
        return heroList.Count == 0 || IsWaveBeaten;
    }

    void OnKillHero(ActorBase hero)
    {
        heroList.Remove(hero);
        MyTool.SetVFX(null, VFX.fx_actorDeath, hero.Position);
        hero.DoDestroy();
    }
}
