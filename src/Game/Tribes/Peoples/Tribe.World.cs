/*
 * Plays out the turns that TribeEventTriger doesn't aim at the player. DoSomthingToOtherTribe
 * chooses by strength and dice between arming, attack, alliance and a stroke of fate; the outcome
 * changes military, warState or curDisaster and is announced through Tell. warState is 0 at peace,
 * 1 while arming and 2 while wounded, and ResetAction counts wounds and disasters down as a round
 * begins. Trouble also starts Ask, which may send the tribe to the bunker some seconds later.
 */
namespace Lamplight.Game.Tribes;

// How it deals with its neighbours: it arms, attacks, makes friends, and has its share of bad luck.
public sealed partial class Tribe
{
    /// <summary>
    /// ResetAction takes one off per round, so a disaster of 2 ends at the second reset and wounds
    /// of 4 close at the fourth.
    /// </summary>
    const int RoundsOfTrouble = 2, RoundsToHeal = 4;

    static readonly (Disaster Kind, string Short, string Long)[] Disasters =
    [
        (Disaster.inCivilStrife, "发生了暴乱！", "发生了暴乱，当地管理者仓皇应对！！"),
        (Disaster.inFamine, "遇到了饥荒。", "遇到了百年一遇的饥荒。人们顶着辐射的危险在四处寻找食物。"),
        (Disaster.inPlague, "突发瘟疫肆虐！", "瘟疫肆虐，当地居民四处逃散。"),
        (Disaster.inSGS, "遭受太阳风暴袭击！", "未知的太阳风暴袭击地球，人们急需各类防护装备！"),
    ];

    List<Tribe> Others => System.tribeList.FindAll(other => other != this);

    public void DoSomthingToOtherTribe()
    {
        if (data.military > midMilitary)
        {
            // An armed tribe that finds nobody weaker does nothing and stays armed for a later
            // turn.
            if (warState == 1)
            {
                if (FindCanAttackTribe() is { } target) AttackOtherTribe(target);
            }
            else if (warState == 0 && Chance.Roll(.5f)) PrepareWar();
            else NaturalAndRobOrSpecail();
        }
        else if (Chance.Roll(.5f)) UniteOtherTribe();
        else NaturalAndRobOrSpecail();
    }

    void PrepareWar()
    {
        warState = 1;
        AskForHelpLater();
        Tell([Me, " 战前准备！"], [Me, " 似乎在积极准备战略物资，引起了周围其他势力的警惕！！ "]);
    }

    Tribe? FindCanAttackTribe() => Others.FindAll(other => other.data.military < data.military) is { Count: > 0 } weaker ? Chance.Pick(weaker) : null;

    public void AttackOtherTribe(Tribe other)
    {
        warState = 0;
        // Dragged into this turn, the target is skipped by TribeEventTriger until the next reset.
        other.inSysActioning = true;
        var (isStronger, hasFriend) = (data.military > other.data.military, other.unitedTribe.Exists());
        // FindCanAttackTribe hands over weaker tribes only, so on that path the ally decides. 5
        // against 4 without an ally is a win, 0 and -2. With an ally, 5 against 4 fails 4 + 1 < 5
        // and is lost at -2 and -1, while 5 against 3 passes and ends in a truce at -1 each.
        var isTruce = hasFriend && (!isStronger || other.data.military + 1 < data.military);
        var outcome = isTruce ? "无输赢，签署了停战协议！" : isStronger && !hasFriend ? "战斗胜利" : "战斗失败！";
        var (mine, theirs) = isTruce ? (-1, -1) : !isStronger ? (-2, 1) : hasFriend ? (-2, -1) : (0, -2);
        ChengeMilitary(mine);
        other.ChengeMilitary(theirs);
        if (isTruce || isStronger && !hasFriend) other.LickWounds();
        // Only a clean win spares the attacker; otherwise the 0 set above becomes 2.
        if (isTruce || !isStronger || hasFriend) LickWounds();
        Tell([Me, " 攻击其他的部落 ", other.Me], [Me, " 攻击其他的部落 ", other.Me, outcome], other);
    }

    void LickWounds()
    {
        (warState, state.woundedFor) = (2, RoundsToHeal);
        AskForHelpLater();
    }

    /// <summary>An alliance doesn't last: the next one is with somebody else.</summary>
    public void UniteOtherTribe()
    {
        // Read before Cancelunited breaks the link, or the same friend could be picked again at
        // once.
        var former = unitedTribe;
        Cancelunited();
        var weak = Others.FindAll(other => other != former && other.data.military < midMilitary && other.state.unitedTribe < 0);
        // The old alliance is already gone, so without a candidate the tribe stays alone.
        if (weak.Count == 0) return;
        var friend = Chance.Pick(weak);
        (state.unitedTribe, friend.state.unitedTribe, friend.inSysActioning) = (friend.ID, ID, true);
        ChengeMilitary(1);
        friend.ChengeMilitary(1);
        Tell([Me, " 联合部落 ", friend.Me], ["为了应对险恶的环境。", Me, " 联合其他部落 ", friend.Me], friend);
    }

    void Cancelunited()
    {
        if (unitedTribe is { } friend) friend.state.unitedTribe = -1;
        state.unitedTribe = -1;
    }

    /// <summary>Riots, hunger, illness and storms, or a visit of the gangs.</summary>
    public void NaturalAndRobOrSpecail()
    {
        if (disasterEffV > 0)
        {
            AskForHelpLater();
            return;
        }
        // Half the time a disaster, otherwise evenly a raid on the gangs or one by them.
        if (Chance.Roll(.5f)) SufferDisaster(Chance.Pick(Disasters));
        else if (Chance.Roll(.5f))
        {
            ChengeMilitary(Chance.Range(1, 2));
            System.noMansLand.ChengeMilitary(-1);
            Tell([Me, " 袭击了蛮荒地区。"], [Me, " 袭击的蛮荒部落，抢夺了大量物质。"]);
        }
        else
        {
            System.noMansLand.disasterEffV = RoundsOfTrouble; // whoever has just had luck comes to the bunker next
            System.noMansLand.ChengeMilitary(1);
            ChengeMilitary(-2);
            LickWounds();
            Tell([Me, " 被蛮荒部落袭击。"], [Me, " 被蛮荒部落袭击，损失惨重。"]);
            // LickWounds has already called AskForHelpLater; going on would ask twice.
            return;
        }
        AskForHelpLater();
    }

    void SufferDisaster((Disaster Kind, string Short, string Long) trouble)
    {
        // Tested before any loss: at 3 or more a riot costs one point and leaves no disaster
        // behind.
        if (trouble.Kind == Disaster.inCivilStrife && data.military >= midMilitary)
        {
            ChengeMilitary(-1);
            Tell([Me, trouble.Short, "但被平叛！"], [Me, trouble.Long, "但被统治者强力镇压了！"]);
            return;
        }
        (state.curDisaster, disasterEffV) = (trouble.Kind, RoundsOfTrouble);
        ChengeMilitary(Chance.Range(-3, -1));
        Tell([Me, trouble.Short], [Me, trouble.Long]);
    }

    /// <summary>Whoever is in trouble soon stands at the bunker's gate.</summary>
    void AskForHelpLater() => Run(Ask());

    IEnumerable<Wait> Ask()
    {
        yield return Seconds(Chance.Range(5f, 15));
        // Checked only after the wait, because callers start this without looking and a reset may
        // have ended the trouble.
        if (IsInTrouble) DoBuyByOfferInDisaster();
    }

    public bool IsInTrouble => warState > 0 || curDisaster != Disaster.fine;

    /// <summary>The short words go beside the bunker, the long ones into the tribe's own news. Both are keys that make one sentence.</summary>
    void Tell(string[] brief, string[] full, Tribe? other = null)
    {
        SetTribeCurInfo(full);
        if (other.Exists()) other.SetTribeCurInfo(full);
        TradeNews.InstanceOrNull?.ShowTribeWorldState(ID, Sentence(brief), Sentence(full));
        // Fired after SetTribeCurInfo, so that listeners find the new words in place.
        Happened?.Invoke();
        other?.Happened?.Invoke();
    }

    /// <summary>Something has befallen it.</summary>
    public event Action? Happened;
}
