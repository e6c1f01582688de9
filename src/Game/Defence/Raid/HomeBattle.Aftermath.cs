namespace Lamplight.Game.Defence;

// What follows a battle: loot and quiet, or a lost gate.
public sealed partial class HomeBattle
{
    /// <summary>The dead have been beaten, or the bunker is theirs.</summary>
    public void ShowHomeCleaningByZombieBattle(bool isWin)
    {
        AnalyticsCount.InstanceOrNull?.OverBattle(isWin, usedBulletDic);
        RaidCalendar.Instance.OnRaidOver();
        if (isWin) HoldTheGate();
        else
        {
            // What was picked up in this fight stays on the field.
            HomeFieldManager.Instance.homeBattleOuputDic.Clear();
            GameOverPanel.InstanceOrNull?.FlashData(Text("非常遗憾，夜袭者入侵地堡，全员被感染了！！"));
        }
        Leave();
    }

    /// <summary>A raid of the living: whoever loses it pays, but lives.</summary>
    public void ShowHomeCleaning(bool isWin)
    {
        AnalyticsCount.InstanceOrNull?.OverBattle(isWin, usedBulletDic);
        curGangs = null;
        Leave();
        if (isWin) HoldTheGate();
        else
        {
            HomeFieldManager.Instance.DoCloseOrOpenDoorAtOnce(true);
            Visit.Begin<Plunder>();
        }
    }

    void HoldTheGate()
    {
        HomeFieldManager.Instance.DoCloseOrOpenDoorAtOnce(true);
        TimeSystem.Instance.needSave = true;
        Game.FlashMissionData(misType.winInHomeBattle, 1, 0);
        PayLoot();
    }

    void PayLoot()
    {
        var loot = HomeFieldManager.Instance.homeBattleOuputDic;
        foreach (var (id, count) in loot)
        {
            if (id == Ids.coinID) Game.AddOrSubCoin(count);
            else Game.AddObjToWareHouse(id, count, true);
        }
    }

    /// <summary>Back to the bunker, which looks as it did before.</summary>
    void Leave()
    {
        Game.battery?.OverBattle();
        CleanMons(5);
        CamContrallor.InstanceOrNull?.SetHomeBattleCam(false);
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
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
            if (monster.Exists()) monster.Object.Destroy();
        baseMonsList.Clear();
    }
}
