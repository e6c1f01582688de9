namespace Lamplight.Game.People;

// Hit points, attack and shield. A soldier fights with the levels of the team.
public sealed partial class ActorData
{
    public int GetDefHP(ProjectTeamData? team = null)
    {
        if (team != null) return baseHp + stepHp * team.hpLv;
        if (ID is >= 500 and <= 599 && step < 1) step = baseHp / 2;
        return baseHp + stepHp * level;
    }

    public int GetDefAttack(ProjectTeamData? team = null) => baseAttack + stepAttack * (team?.attackLv ?? level);

    /// <summary>Seconds between two blows.</summary>
    public float GetDefAttackInterval(ProjectTeamData? team = null) =>
        Math.Max(attackInterval - stepInterval * (team?.intervalLv ?? level), 10) * 0.01f;

    public int GetDefShield() => defence + level * (defence / 10);

    /// <summary>The kinds of weapons in which this creature has a weakness.</summary>
    public List<int> GetNaturalWeaponID()
    {
        int[] aptitudes =
        [
            effWeapon0, effWeapon1, effWeapon2, effWeapon3, effWeapon4, effWeapon5, effWeapon6, effWeapon7, effWeapon8, effWeapon9,
        ];
        return [.. Enumerable.Range(0, aptitudes.Length).Where(kind => aptitudes[kind] >= 20)];
    }
}
