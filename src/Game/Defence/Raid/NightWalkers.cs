namespace Lamplight.Game.Defence;

/// <summary>
/// Single night raiders that wander onto the road from both sides, every night without a raid. On the last night of a week a few
/// of them go for the turret, so that nobody meets the first raid without having seen what they want.
/// </summary>
public sealed class NightWalkers : Manager<NightWalkers>
{
    const int Kind = 500, Fewest = 20, Most = 34;
    const int Band = 7; // of so many one brings others along who want the turret

    readonly CountedNotice notice = new("有夜袭者出没！", 15, quiet: 300, about: TimeSystem.Hour);
    int nightZombieDay = -1; // the last night on which they set out

    static TimeSystem Calendar => TimeSystem.Instance;

    /// <summary>Once a night.</summary>
    public void CreateNightZombieEvent()
    {
        var today = (int)Calendar.curDay;
        if (today == Calendar.zombieBattleDay || today == nightZombieDay) return;
        nightZombieDay = today;
        Run(ScatterMonAction());
    }

    IEnumerable<Wait> ScatterMonAction()
    {
        while (!Calendar.IsNight()) yield return Seconds(5);
        if (Calendar.GetDayRate() < .6f) yield return Seconds(Chance.Range(1, 9));
        while (HomeBattle.Instance.IsFought) yield return Seconds(1);
        yield return Seconds(5);
        var actorNum = Chance.Range(Fewest, Most);
        var isLastOfWeek = (int)Calendar.curDay % 7 == 6;
        for (var i = 0; i < actorNum; i++)
        {
            while (!GameInfo.Instance.InHome) yield return NextFrame;
            if (!Calendar.IsNight()) yield break;
            if (!HomeBattle.Instance.IsFought)
            {
                CreateScatterZombie();
                if (isLastOfWeek && i % Band == Band / 2) HomeBattle.Instance.LittleZombieFloorAttack();
            }
            yield return Seconds(Calendar.oneDayTime * .5f / actorNum);
        }
    }

    /// <summary>One more, from either side.</summary>
    public Monster? CreateScatterZombie()
    {
        if (HomeBattle.Instance.CreateOnlyMon(Kind) is not { } raider) return null;
        var (side, sign) = Chance.Roll(.5f) ? (0, -1) : (1, 1);
        raider.isScatter = raider.isZombie = true;
        raider.InitMonsByOutsideData();
        raider.Position = HomeFieldManager.Instance.enterOrleaveArea[side].WorldPosition + new Vector3(Chance.Range(-1f, 1), 0, 0);
        raider.TransState(ActionState.goFindActor);
        raider.SetMaxSpeed(2);
        raider.SetTarget(new Vector3(sign * Chance.Range(0f, 15), 30, 3.5f));
        notice.Tell(raider);
        return raider;
    }
}
