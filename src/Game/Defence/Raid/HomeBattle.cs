namespace Lamplight.Game.Defence;

/// <summary>The bunker under attack: who attacks, in which wave, and whether the turret still stands.</summary>
public sealed class HomeBattle : Manager<HomeBattle>
{
    public List<Monster> baseMonsList = []; // who attacks just now
    public int curWave = -1; // of the running attack; -1 while there is peace

    /// <summary>Somebody attacks, and the turret still stands.</summary>
    public static bool IsOn => InstanceOrNull?.InBattle() == true;

    bool InBattle()
    {
        if (curWave < 0) return false;
        LastMonNum();
        return GameInfo.InstanceOrNull?.battery is not { InBattleMode: true, data.hp: <= 0 };
    }

    /// <summary>How many attackers are alive. Those who fell out of the world die.</summary>
    [NotBuilt] public int LastMonNum() => baseMonsList.Count;

    /// <summary>The searchlights have drawn the dead.</summary>
    [NotBuilt] public void ZombieFloorAttackByLightShow(int lightShowType) { }

    /// <summary>Draws tonight's lone visitors from among the dead.</summary>
    [NotBuilt] public void CreateNightZombieEvent() { }

    /// <summary>Changes how much of this week's safety is left, from 0 to 100.</summary>
    [NotBuilt] public void SetWeekSaveV(float change) { }
}
