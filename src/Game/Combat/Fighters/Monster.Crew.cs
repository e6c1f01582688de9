namespace Lamplight.Game.Combat;

// A leader and its crew: it shields them, drives them on or hardens them, and calls others to fill the gaps.
public sealed partial class Monster
{
    const int SharesShield = 0, Encourages = 1, Hardens = 2;

    public Monster? monLeader; // whose crew it belongs to
    public List<Monster> crewList = []; // whom it leads
    public int oriCrewNum; // so many it may lead
    public int buffType = -1, buffValue; // what it does for them
    public MonContralVfx? contralVfx; // the lines to them

    /// <summary>Takes the lead of those in its crew list.</summary>
    public void InitLeader()
    {
        crewList.Remove(this);
        (isLeader, monLeader, oriCrewNum) = (true, null, crewList.Count);
        var week = 1 + 0.1f * (Calendar?.curWeek ?? 0);
        buffType = Chance.Range(SharesShield, Hardens);
        buffValue = buffType switch
        {
            SharesShield => (int)(week * Chance.Range(3000, 9999)),
            Encourages => (int)(week * Chance.Range(150, 399)),
            _ => Chance.Range(300, 999),
        };
        if (Stage.Resources.Make($"Prefabs/Monster/monContral{buffType}Vfx") is not { } lines) return;
        lines.SetParent(HomeFieldManager.InstanceOrNull?.ScenceG);
        contralVfx = lines.GetOrAdd<MonContralVfx>();
        contralVfx.FlashData(this);
    }

    /// <summary>Answers true where the crew's shield takes the whole hit; armour lessens it.</summary>
    bool Shields(Monster member, ref float damage)
    {
        if (buffType == Hardens) damage /= 1 + buffValue * 0.01f;
        if (buffType != SharesShield || buffValue <= 0) return false;
        buffValue -= (int)damage;
        if (buffValue < 1) member.ShowBattleTip("队列盾破", Tones.Amber);
        else if (Chance.Roll(0.2f)) member.ShowBattleTip("队列盾防", Tones.Amber);
        return true;
    }

    /// <summary>Whoever stands near without a leader fills the gaps.</summary>
    public void FlashCrew()
    {
        var before = crewList.Count;
        Horde.Here.EachNear(Position, 5, other =>
        {
            if (crewList.Count >= oriCrewNum || other == this || other.monLeader.Exists() || other.isLeader || other.crewList.Count > 0) return;
            crewList.Add(other);
            other.monLeader = this;
        });
        if (crewList.Count > before) ShowBattleTip(Text("捕获新成员+") + (crewList.Count - before), Tones.Amber);
    }

    public void DelCrew()
    {
        foreach (var member in crewList)
            if (member.monLeader == this) member.monLeader = null;
        crewList.Clear();
        contralVfx?.Object.Destroy();
        contralVfx = null;
    }
}
