namespace Lamplight.Game.Defence;

/// <summary>One battle skill of the slot machine.</summary>
public sealed class SlotSkillData
{
    public int ID;
    public int type;
    public int level;
    public int baseAttack, stepAttack;
    public int baseHP, stepHP;
    public int baseCost, stepCost; // skill clips for the next level
    public bool isActive;
    public int activeLevel;

    public SlotSkillData() { }

    public SlotSkillData(SlotSkillData obj) => Records.Copy(obj, this);

    public int GetAttack() => baseAttack + level * stepAttack;
    public int GetHp() => baseHP + stepHP * level;
    public int GetCost() => baseCost + stepCost * level;
}
