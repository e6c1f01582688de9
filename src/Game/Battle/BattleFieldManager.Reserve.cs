namespace Lamplight.Game.Battle;

// Heroes who come along and wait behind the field. Whoever can bear no more makes room for the next of them. So many people carry more
// home, but they are seen from afar, too, and whoever stands in the way gets ready for them.
public sealed partial class BattleFieldManager
{
    /// <summary>Percent by which opponents are tougher and hit harder for each of them, and by which there is more in the chests.</summary>
    public const int MoreForEach = 10;

    const float OutOfSight = 13, GoesAway = 2.5f;

    public List<ActorData> reserveList = []; // who still waits, the next one first
    public List<ActorData> relievedList = []; // who has had enough

    /// <summary>Whoever has struck or been struck.</summary>
    public List<ActorData> HaveFought => [.. playedDataList, .. relievedList];

    void CallReserve()
    {
        foreach (var tired in heroList.Where(hero => hero.HP <= 0).Take(reserveList.Count).ToList())
        {
            var next = reserveList[0];
            reserveList.RemoveAt(0);
            relievedList.Add(tired.data);
            playedDataList[playedDataList.IndexOf(tired.data)] = next;
            heroList.Remove(tired);
            ((Hero)tired).GoTo(GetMidPos() with { X = GetMidPos().X - OutOfSight });
            tired.DoDestroyDelay(GoesAway);
            if (Place(next) is not { } fresh) continue;
            fresh.Position -= new Vector3(OutOfSight / 2, 0, 0);
            fresh.Say("reserve_comes");
        }
        Display.FlashAll();
    }

    /// <summary>Everybody is at home again. Whoever has only waited is half as tired.</summary>
    void SendHome()
    {
        foreach (var hero in HaveFought) Barracks.ComeHome(hero);
        foreach (var hero in reserveList)
        {
            Barracks.ComeHome(hero);
            hero.curRestV = hero.restBaseCycle / 2;
        }
    }
}
