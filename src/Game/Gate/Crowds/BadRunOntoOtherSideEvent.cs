namespace Lamplight.Game.Gate;

/// <summary>A gang on motorbikes. Whoever stands in its way flies through the air.</summary>
public sealed class BadRunOntoOtherSideEvent : RoadCrowd
{
    const int Merchant = Ids.busnessManID;

    public override int CrewEvent => 1;

    public override InfoTipData Announce(RandomEvent coming) => RunOntoOtherSideEvent.Migration(coming);

    protected override IEnumerable<Wait> Come()
    {
        ChooseWay();
        origin.Z = Chance.Range(1, 4); // they keep to one lane
        for (var left = Chance.Range(15, 19); left > 0; left--)
        {
            if (Join(GetBadGuyID(), showType.jiche, 8, 8.5f) is { } member)
            {
                member.isBad = true;
                Motorbike.Under(member, leads: crowd.Count == 1);
                SayLater(member, Chance.Roll(.5f) ? "让让" : "呵呵", Chance.Range(1, 14));
            }
            if (left % 8 == 0) MyTool.HearAt("bikesPass", origin);
            yield return Seconds(.45f); // else they would ride into each other
        }
        for (var second = new Every(1); crowd.Count > 0; LetGo(5, AlongRoad))
        {
            if (second.Due()) PushAside(crowd[0].Position);
            yield return NextFrame;
        }
    }

    static float AlongRoad(Vector3 from, Vector3 to) => MathF.Abs(from.X - to.X);

    void PushAside(Vector3 front)
    {
        foreach (var other in Visitors.allClientsList.ToList())
        {
            if (!other.Lives() || other.data.ID == Merchant || crowd.Contains(other) || other.Position.Y is not (> 30 and < 31) || other.WaitsForHeroes) continue;
            var distance = Vector3.Distance(other.Position, front);
            if (other.isBad && distance < 4) other.Say("帅");
            else if (!other.isBad && distance < 2)
            {
                other.data.curHp = 0;
                other.OnAttAckedAndFly(front);
            }
        }
    }

    /// <summary>Whoever stops to buy something is a customer like any other; no patrol is sent after him.</summary>
    protected override void React(Client member)
    {
        member.isBad = false;
        base.React(member);
    }
}
