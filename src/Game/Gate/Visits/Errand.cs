namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody with a story that only heroes can bring to a good end. Once the player has taken it on he waits at the gate until
/// the fight is won, and then pays. What he says stands in chatDefData.
/// </summary>
public sealed class Errand : GateVisit
{
    public const int Kind = 73;
    public const int From = 32, Every = 14; // days
    const int Asks = 1;

    public override int CurType => Kind;

    /// <summary>They come in the order in which they are written; none if it is too much for the bunker as it is.</summary>
    public static ChatData? Next
    {
        get
        {
            if (Game.barracks is not { heroList.Count: > 0 }) return null;
            var errands = Game.chatDefData.Values.Where(line => line is { misId: > 0, misStep: Asks }).ToList();
            var errand = errands[Math.Max(0, (int)TimeSystem.Instance.curDay - From) / Every % errands.Count];
            return HelpWanted.NeedsHelp(Game.mapDefData[errand.mapId]) ? errand : null;
        }
    }

    protected override EventData? Wish() =>
        Game.chatDefData.Values.FirstOrDefault(line => line.misId == coming!.itemId) is not { } first ? null : new EventData
        {
            type = infoType.plotsMis, isNormalInfo = false, actorId = first.actorId, content = first.content,
            plots = new PlotsData { misId = first.misId, actorId = first.actorId },
        };
}
