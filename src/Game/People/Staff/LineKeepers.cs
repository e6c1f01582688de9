namespace Lamplight.Game.People;

/// <summary>
/// Some managers have a way with people who wait. While one of them is at work in a factory, more customers stand at the counter,
/// and passers-by join such a line: one a day for each place more. Of several, the best counts.
/// </summary>
public static class LineKeepers
{
    public const int UsualLine = 5, MostMore = 10;

    /// <summary>At every counter, beyond the usual ones.</summary>
    public static int MorePlaces => AdminstorManager.InstanceOrNull?.adminstorList
        .Where(person => person.Exists() && person.InWork() && person.mBuilding is { isFactory: true })
        .Select(person => MoreFor(person.data)).DefaultIfEmpty().Max() ?? 0;

    static int MoreFor(ActorData person) => Math.Clamp(person.maxWaitOrderNum - UsualLine, 0, MostMore);

    /// <summary>The picture and name of somebody's gift, and what it does; none for most people.</summary>
    public static (string Icon, string Name, string Effect)? GiftOf(ActorData person) => MoreFor(person) is > 0 and var more
        ? ("actorSkill_" + person.skillID, Text("staff_skill_" + person.skillID),
            string.Format(Text("staff_line"), person.maxWaitOrderNum, UsualLine, more)) : null;
}
