/*
 * Lets a lost crowd gather, run for ten seconds towards the far end of the road, and then swerve
 * together from place to place. At the end each one still in the crowd leaves or escapes. A tap
 * takes people out of the shared crowd list, so the later steps no longer steer them.
 */
namespace Lamplight.Game.Gate;

/// <summary>A crowd that has lost its way. It runs here and there before the bunker until somebody remembers the map.</summary>
public sealed class RunAroundEvent : RoadCrowd
{
    public override int CrewEvent => 3;

    public override InfoTipData Announce(RandomEvent coming) => UnknownPeople(coming);

    internal static InfoTipData UnknownPeople(RandomEvent coming) =>
        TopTip("未知事件", "发现附近有不明人群活动和聚集，可能会经过我们这里，提高警惕。", "randomeEvent", coming.delayTime);

    protected override IEnumerable<Wait> Come()
    {
        CreateEventInfo("有一群人似乎迷失了方位", 25);
        ChooseWay();
        for (var left = Chance.Range(20, 29); left > 0; left--)
        {
            if (Join(GetCivilianID(), showType.getLost, 5, 7) is { } member)
            {
                // One draw decides both: below .5 an addition, from there to .6 baggage, and four
                // in ten get neither.
                var luggage = Chance.Value;
                if (luggage < .5f) member.InitAdditons(ActorAttrManager.GetAdditionByType(0));
                else if (luggage < .6f) member.FillBaggage();
                SayLater(member, ActorAttrManager.GetRunAroundChat(), Chance.Range(15, 39));
            }
            yield return Seconds(.1f);
        }
        yield return Seconds(10);
        for (var moves = Chance.Range(5, 9); moves > 0; moves--)
        {
            RunElsewhere(new Vector3(Chance.Range(-35, 34), ActorBase.Surface, Chance.Range(0f, 3)));
            yield return Seconds(2);
        }
        foreach (var member in crowd)
            if (member.Exists()) member.TransState(Chance.Roll(.5f) ? ActionState.leave : ActionState.escape);
    }

    void RunElsewhere(Vector3 place)
    {
        foreach (var member in crowd)
        {
            // All head for the same place, scattered by up to 5 along X: for 20, between 15 and
            // 25.
            if (member.Exists()) member.SetTarget(place + new Vector3(Chance.Range(-5f, 5), 0, 0));
        }
    }
}
