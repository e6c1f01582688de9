namespace Lamplight.Game.Gate;

/// <summary>Whoever was helped tells others of it; a notice says so, and nobody comes.</summary>
public sealed class BeggarsThanks : Visit
{
    public override int CurType => 22;

    public override InfoTipData Announce(RandomEvent coming) => new("", true, 30)
    {
        type = infoTipType.topTip, topTip = "misEvent",
        mis = new MissionData { misEvent = "event_" + TimeSystem.Instance.WeekIndex, rewardA = Ids.diamondID, rewardANum = 10 },
    };

    protected override IEnumerable<Wait> Come() => [];
}
