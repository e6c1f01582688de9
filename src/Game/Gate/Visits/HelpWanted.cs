namespace Lamplight.Game.Gate;

/// <summary>Where heroes live, people come who need some: their street is full of robbers, or worse.</summary>
public sealed class HelpWanted : GateVisit
{
    static readonly int[] Neighbours = [200, 250, 300, 350];

    public override int CurType => (int)infoType.plotsMis;

    protected override EventData? Wish() => !Game.mapDefData.ContainsKey(coming!.itemId) ? null : new EventData
    {
        type = infoType.plotsMis, isNormalInfo = false, objId = coming.itemId, actorId = coming.actorId, content = "help_wanted",
    };

    /// <summary>A place that is held by robbers, none too strong for the bunker as it is.</summary>
    public static (int Place, int Asks)? Somewhere()
    {
        var places = Game.mapDefData.Values.Where(layer => layer.mapType == 1 && layer.diffLevel <= 1 + Game.ResearchLevel / 6).ToList();
        if (places.Count == 0 || Game.barracks is not { heroList.Count: > 0 }) return null;
        return (Stage.Current.Chance.Pick(places).ID, Stage.Current.Chance.Pick(Neighbours));
    }
}
