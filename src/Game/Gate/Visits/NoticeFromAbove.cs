namespace Lamplight.Game.Gate;

/// <summary>
/// Some believe that whatever falls from the sky is theirs, the Keeper and the lamp included. They send word first; whoever
/// hears it to the end can get ready for the others.
/// </summary>
public sealed class NoticeFromAbove : GateVisit
{
    public const int Kind = 72;

    public override int CurType => Kind;

    static PlotsData Notice => Game.plotsDefData[Game.attackHomePlotsId];
    static RockResourceCenter? Archive => RocketManager.InstanceOrNull?.resourceCenter;

    /// <summary>Nobody has heard it yet.</summary>
    public static bool IsDue => Archive?.data.activedPlotsIdList.Contains(Notice.ID) == false;

    protected override EventData Wish() =>
        new() { type = infoType.plots, isNormalInfo = false, actorId = Notice.actorId, content = Notice.contentA, plots = Notice };

    protected override IEnumerable<Wait> Come()
    {
        yield return ToEnd(base.Come());
        if (coming is { curFeedBack: true }) Archive?.ActiveOnePlots(Notice);
    }
}
