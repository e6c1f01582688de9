namespace Lamplight.Game.Gate;

/// <summary>Whoever was helped sends word and a small parcel. A tap on the notice opens both; nobody comes.</summary>
public sealed class BeggarsThanks : Visit
{
    public override int CurType => 22;

    public override InfoTipData Announce(RandomEvent coming) => new("", true, coming.delayTime)
    {
        type = infoTipType.topTip, topTip = "misEvent",
        mis = new MissionData { misEvent = "beggars_thanks" },
    };

    protected override IEnumerable<Wait> Come() => [];
}
