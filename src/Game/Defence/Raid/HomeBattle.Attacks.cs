namespace Lamplight.Game.Defence;

// Who attacks: the dead of the week's last night, those whom a light show draws, tribes and gangs, and people who want their money.
public sealed partial class HomeBattle
{
    const int OnlyWhoWasReady = -1;

    /// <summary>The raid of the week's last night; the calendar has made up its waves.</summary>
    public void ZombieFloorAttack(bool isBloodMoonFlood) => AttackOfTheDead(isBloodMoonFlood ? 7 : 4, OnlyWhoWasReady);

    /// <summary>The searchlights have drawn the dead: the brighter the show, the more and the stronger.</summary>
    public void ZombieFloorAttackByLightShow(int lightType) => AttackOfTheDead(lightType * 2 + 4, lightType);

    void AttackOfTheDead(int waves, int light) => InTurn(() =>
    {
        var prepared = RaidCalendar.Instance.zombieFloorList;
        Attack(prepared.Count > 0 ? Copy(prepared) : WaveMakeup.CountMonDicIDList(waves, true, WaveMakeup.WildTribe), isWild: true, sentBy: null);
        SetMonAttackEvent(true, light);
    }, onlyByNight: true);

    /// <summary>The prepared waves stay as they are, whatever a light show adds to them and whoever doesn't get through.</summary>
    static List<List<Dictionary<int, int>>> Copy(List<List<Dictionary<int, int>>> waves)
    {
        var part = 1 - RaidCalendar.StaysAway;
        return [.. waves.Select(wave =>
            wave.Select(group => group.ToDictionary(kind => kind.Key, kind => (int)MathF.Ceiling(part * kind.Value))).ToList())];
    }

    /// <summary>A raid of the living from outside.</summary>
    /// <param name="waves">How many.</param>
    /// <param name="tribe">Whose people, from 0 to 4.</param>
    public void AttackPlayerHome(int waves, int tribe, bool isWildMon, Gangs? gangs) => InTurn(() =>
    {
        attackingTribe = tribe;
        Attack(WaveMakeup.CountMonDicIDList(waves, false, tribe), isWildMon, gangs);
        isRobBattle = gangs != null;
        SetMonAttackEvent(false, OnlyWhoWasReady);
    });

    /// <summary>The war of the unpaid or of a wronged merchant, with whoever has joined them.</summary>
    public void DemandPaymentAttack(int level, Gangs? gangs, int type, int unitedAreaId) => InTurn(() =>
    {
        Attack(WaveMakeup.CountDemandPayMonDicIDList(level, type, unitedAreaId), isWild: true, gangs);
        SetMonAttackEvent(false, OnlyWhoWasReady);
    });

    /// <summary>Somebody fights here, or waits for the player to come home.</summary>
    internal bool IsTaken => IsFought || waiting != null;

    /// <summary>Nobody walks into somebody else's fight: who comes in the middle of one waits behind the hill until it is over.</summary>
    /// <param name="onlyByNight">Whoever has waited until sunrise turns back.</param>
    void InTurn(Action attack, bool onlyByNight = false)
    {
        if (IsTaken) Run(AfterThisFight(attack, onlyByNight));
        else attack();
    }

    IEnumerable<Wait> AfterThisFight(Action attack, bool onlyByNight)
    {
        yield return Until(() => !IsTaken);
        if (!onlyByNight || TimeSystem.Instance.IsNight()) attack();
    }

    void Attack(List<List<Dictionary<int, int>>> waves, bool isWild, Gangs? sentBy)
    {
        (monDicListList, isWildFieldAttack, curGangs, isRobBattle, order) = (waves, isWild, sentBy, false, null);
        HomeFieldManager.Instance.ShutDoorsBeforeAttack();
    }

    /// <summary>One to three of them scratch at the turret, and nobody makes a battle of it.</summary>
    public void LittleZombieFloorAttack() => Run(LittleZombieFloorAttackAction());

    IEnumerable<Wait> LittleZombieFloorAttackAction()
    {
        for (var i = Chance.Range(1, 3); i > 0; i--)
        {
            if (CreateMon(Chance.Range(500, 502), true, Anywhere, isScatter: true) is not { } monster) continue;
            yield return Seconds(monster.data.interval * .01f);
        }
        yield return Seconds(2);
        Game.battery?.battle.ShowWarring();
        InfoTipManager.Tell(Text("零散夜袭者袭击炮台！"), infoTipType.warning, 7, Game.battery?.Position ?? default);
    }
}
