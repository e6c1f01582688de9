namespace Lamplight.Game.Gate;

/// <summary>Whoever was helped sends word and a small parcel. A tap on the notice opens both; nobody comes.</summary>
public sealed class BeggarsThanks : Visit
{
    public const int Kind = 22;
    const int IsShown = 60; // seconds

    public override int CurType => Kind;

    protected override IEnumerable<Wait> Come()
    {
        var isRead = false;
        var notice = InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData("", true, IsShown)
            { type = infoTipType.topTip, topTip = "misEvent" });
        notice?.ShowWayTo(() =>
        {
            isRead = true;
            GameBeginFlow.InstanceOrNull?.ActiveMisEvent("beggars_thanks");
        });
        for (var since = Now; !isRead && Now - since < IsShown;) yield return NextFrame;
    }
}
