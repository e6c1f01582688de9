/*
 * Sends people down the road, one every two seconds, and keeps clearing out those who arrive or
 * turn aside until the crowd is empty.
 */
namespace Lamplight.Game.Gate;

/// <summary>People leave their land with all they can carry, and pass the bunker on the way.</summary>
public sealed class RunOntoOtherSideEvent : RoadCrowd
{
    const int TappableFrom = 10;

    public override int CrewEvent => 0;

    bool isComplete;

    public override InfoTipData Announce(RandomEvent coming) => Migration(coming);

    internal static InfoTipData Migration(RandomEvent coming) =>
        TopTip("迁徙事件", "附近有人群躲避灾害，在四处漂泊，可能会经过我们这里。", "relocate", coming.delayTime);

    /// <summary>
    /// While people are still joining, a tap needs at least 11 in the crowd; afterwards the number
    /// no longer matters.
    /// </summary>
    protected override bool IsReady(Client member) => isComplete || crowd.Count > TappableFrom;

    protected override IEnumerable<Wait> Come()
    {
        CreateEventInfo("似乎有人群在规模化的迁徙", 8);
        CreateEventInfo("他们似乎在躲避什么！", 25);
        ChooseWay();
        for (var left = Chance.Range(40, 79); left > 0; left--)
        {
            if (Join(GetCivilianID(), showType.qianxi, 1, 2) is { } member)
            {
                if (Chance.Roll(.1f)) Pulled.Household(member);
                else member.FillBaggage();
                SayLater(member, ActorAttrManager.GetSideToSideChat(), Chance.Range(5, 29));
            }
            yield return Seconds(2);
            // Forty people take 80 seconds to join, so the first may arrive before the last has
            // come; they are let go here already.
            LetGo(3, Vector3.Distance);
        }
        for (isComplete = true; crowd.Count > 0; LetGo(3, Vector3.Distance)) yield return NextFrame;
    }
}
