namespace Lamplight.Game.People;

// Attributes of soldier teams by number: 0 attack, 1 shield breaking, 2 bomb range, 9 hit points, 12 kill rate,
// 13 critical rate, 14 life regain, 15 gathering.
public sealed partial class ProjectTeamData
{
    /// <summary>The row of its kind of soldier.</summary>
    int SoldierRow => soldierId % 1000;

    /// <summary>Takes over what the table says about its kind of soldier.</summary>
    public void InitBySoliderData()
    {
        if (soldierId < 1 || !GameInfo.Instance.soldierDefData.TryGetValue(SoldierRow, out var def)) return;
        (baseCost, stepCost, baseBCost, stepBCost) = (def.baseCost, def.stepCost, def.baseBCost, def.stepBCost);
        (baseAttack, stepAttack) = (def.baseAttack, def.stepAttack);
        (brokenShield, stepBrokenShield) = (def.brokenShield, def.stepBrokenShield);
        (bombRange, stepBombRange, defHp, stepHp) = (def.bombRange, def.stepBombRange, def.baseHp, def.stepHp);
        (killRate, stepKillRate, critRate, stepCritRate) = (def.killRate, def.stepKillRate, def.critRate, def.stepCritRate);
        (bloodBack, stepBloodBack) = (def.bloodBack, def.stepBloodBack);
        intervalLv = GetMaxIntervalLvStep();
    }

    public float GetAttack() => baseAttack + attackLv * stepAttack;
    public int GetBrokenShieldV() => brokenShield + brokenShieldLv * stepBrokenShield;
    public float GetBombRange() => MathF.Max((bombRange + bombRangeLv * stepBombRange) * 0.01f, 0);
    public float GetHPV() => Math.Max(defHp + hpLv * stepHp, 10);
    public float GetKillRateV() => Math.Max(killRate + killRateLv * stepKillRate, 0);
    public float GetCritRateV() => Math.Max(critRate + critRateLv * stepCritRate, 0);
    public float GetBloodBackV() => Math.Max(bloodBack + bloodBackLv * stepBloodBack, 0);

    /// <summary>Percent.</summary>
    public int GetGatherRate() => 100 + stepGatherRate * gatherLV;

    (int Attribute, int Level, int Step)[] Attributes =>
    [
        (0, attackLv, stepAttack), (1, brokenShieldLv, stepBrokenShield), (2, bombRangeLv, stepBombRange),
        (15, gatherLV, stepGatherRate), (9, hpLv, stepHp), (12, killRateLv, stepKillRate), (13, critRateLv, stepCritRate),
        (14, bloodBackLv, stepBloodBack),
    ];

    /// <summary>The attributes that can grow, in the order in which they are shown.</summary>
    public List<int> GetUpgradeAttrList() => [.. Attributes.Where(each => each.Step > 0).Select(each => each.Attribute)];

    public int GetUpgradeCost(int attrType, bool byCoin) =>
        byCoin ? baseCost + LevelOf(attrType) * stepCost : baseBCost + LevelOf(attrType) * stepBCost;

    /// <summary>The level of an attribute, to be read and raised.</summary>
    public ref int LevelOf(int attribute)
    {
        switch (attribute)
        {
            case 1: return ref brokenShieldLv;
            case 2: return ref bombRangeLv;
            case 9: return ref hpLv;
            case 12: return ref killRateLv;
            case 13: return ref critRateLv;
            case 14: return ref bloodBackLv;
            case 15: return ref gatherLV;
            default: return ref attackLv;
        }
    }

    /// <summary>The highest level, from 0. Research on this kind of soldier adds to attack and health.</summary>
    public int MostLevel(int attribute) => 9 + attribute switch { 0 => GetMaxAttackLvStep(), 9 => GetMaxHPLvStep(), _ => 0 };

    public int GetDefExp() => Math.Max(defExp * (level + 1), 100);
    public int GetExpCost(int lv) => defExp * (lv + 1);

    /// <summary>Experience for each second of a soldiers' mission.</summary>
    public float GetAddedExpVByArmyMis(int misType) => Pace * misType switch
    {
        CrewMission.HardExpedition => 0.2f,
        CrewMission.Expedition => 0.1f,
        _ => 0.05f,
    };
    public float GetAddedExpVByBattle() => 30;

    // How far research lets this kind of soldier grow.
    public int GetMaxAttackLvStep() => Researched(scienceType.soldierAttack);
    public int GetMaxHPLvStep() => Researched(scienceType.soldierHp);
    public int GetMaxIntervalLvStep() => Researched(scienceType.soldierInterval);

    int Researched(scienceType type) => GameInfo.Instance.FindScience((int)type, SoldierRow)?.curStep ?? 0;
}
