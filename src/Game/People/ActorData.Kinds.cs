namespace Lamplight.Game.People;

// A person's number says what kind of person it is.
public partial class ActorData
{
    /// <summary>What somebody is, or will be once they are hired.</summary>
    public static int KindOf(int id) => id > Ids.applicants ? id - Ids.applicants : id;

    /// <summary>Whose figure and photograph somebody has: people of renown have their own, all others those of their kind.</summary>
    public int GetLook() => superAdminIndex > 0 ? superAdminIndex : KindOf(ID);

    /// <summary>What somebody who is known by name is known for: the last digit says it, as for all staff, but not for the first cook.</summary>
    public static int TradeOf(int famous) => famous == Ids.firstCookID ? Ids.cookID : Ids.keeperID + famous % 10;

    /// <summary>The kind of room that this kind of staff has learnt to run.</summary>
    public static int RoomOfTrade(int id) => 100 + id % 10;

    public static bool IsCrew(int id) => id is >= 400 and <= 499;
    public static bool IsSoldier(int id) => id is >= 700 and <= 799;
    public static bool IsHero(int id) => id is >= 800 and <= 899;
    public static bool IsStaff(int id) => id is >= 900 and <= 999;
}
