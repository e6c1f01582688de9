namespace Lamplight.Game.Defence;

// What follows a battle: loot and quiet, or a lost gate.
public sealed partial class HomeBattle
{
    /// <summary>The dead have been beaten, or the bunker is theirs.</summary>
    public void ShowHomeCleaningByZombieBattle(bool isWin)
    {
        AnalyticsCount.InstanceOrNull?.OverBattle(isWin, usedBulletDic);
        RaidCalendar.Instance.OnRaidOver(isWin);
        if (isWin)
        {
            HoldTheGate();
            return;
        }
        var learnt = Counsel.AfterTheFight();
        // What was picked up in this fight stays on the field.
        HomeFieldManager.Instance.homeBattleOuputDic.Clear();
        GoHome();
        GameOverPanel.InstanceOrNull?.FlashData(Text("非常遗憾，夜袭者入侵地堡，全员被感染了！！"), learnt);
    }

    /// <summary>A raid of the living: whoever loses it pays, but lives.</summary>
    public void ShowHomeCleaning(bool isWin)
    {
        AnalyticsCount.InstanceOrNull?.OverBattle(isWin, usedBulletDic);
        curGangs?.OnBattleCleaning(isWin);
        curGangs = null;
        if (isWin)
        {
            HoldTheGate();
            return;
        }
        BannerForTop.InstanceOrNull?.Tell(Text("邪恶的入侵者攻破了我们的防御。对我们进行了毫无人道的洗劫！"));
        GoHome();
        // Whoever comes next finds a wall again, however crooked.
        Game.battery?.PropUp();
        if (Chance.Roll(.5f)) Wreckers.PullAPlug();
        // A neighbour mostly wants money and a signature; everybody else wants what stands in the rooms.
        var neighbour = isWildFieldAttack ? null : TribeSystem.InstanceOrNull?.GetTibeByTribeId(attackingTribe);
        var isNewPeace = neighbour?.DictatePeace() == true;
        if (neighbour != null && Reparations.InstanceOrNull is { } page && !Chance.Roll(NeighboursPlunder))
        {
            page.FlashData(neighbour, isNewPeace);
            HomeFieldManager.Instance.OpenDoors();
        }
        else if (Wreckers.Prey.Count > 0) Visit.BeginForSure<Wreckers>();
        else Visit.BeginForSure<Plunder>();
    }

    const float NeighboursPlunder = .3f;

    /// <summary>The gate has held. Who shows the loot books it with <see cref="GetOutput"/> and then calls <see cref="GoHome"/>.</summary>
    public event Action? Won;

    /// <summary>How the fight ended, as the key of its text.</summary>
    public string WordsOfVictory => isOfTheDead ? "成功抵御了夜袭者的攻击！！" : "赶跑了入侵者，强大实力让入侵者不敢再越雷池半步！！";

    void HoldTheGate()
    {
        BannerForTop.InstanceOrNull?.Tell(Text(WordsOfVictory));
        HomeFieldManager.Instance.OpenDoors();
        TimeSystem.Instance.needSave = true;
        if (Won != null && Game.ResearchLevel > 0)
        {
            Won();
            return;
        }
        GetOutput();
        GoHome();
    }

    /// <summary>Books the loot; a full warehouse takes it, too.</summary>
    public void GetOutput()
    {
        if (Game.IsOverWareHouse()) Notices.ShowLine("仓库已满");
        foreach (var (id, count) in HomeFieldManager.Instance.homeBattleOuputDic)
        {
            if (id == Ids.coinID) Game.AddOrSubCoin(count);
            else Game.AddObjToWareHouse(id, count, true);
        }
    }

    /// <summary>Back to the bunker, which looks as it did before; from now on it can be saved again.</summary>
    public void GoHome()
    {
        IsFought = false;
        Game.battery?.battle.OverBattle();
        foreach (var crowd in arriving) crowd.Stop(); // whoever still waits behind the hill stays there
        CleanMons(5);
        CamContrallor.InstanceOrNull?.SetHomeBattleCam(false);
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    /// <summary>Whoever is left walks away and is gone after so many seconds.</summary>
    public void CleanMons(float delayTime)
    {
        foreach (var monster in baseMonsList)
        {
            if (!monster.Exists() || !monster.IsAlive) continue;
            monster.TransState(ActionState.leave, true);
            monster.DoDestroyDelay(delayTime);
        }
        baseMonsList.Clear();
    }

    /// <summary>The field is empty at once.</summary>
    public void CleanMonAsOverBattle()
    {
        foreach (var monster in baseMonsList)
        {
            if (!monster.Exists()) continue;
            monster.raider?.LetGo();
            monster.Object.Destroy();
        }
        baseMonsList.Clear();
    }
}
