/*
 * Sorts a granted id by its range into research clips, warehouse goods or keys, and logs what fits
 * none.
 */
namespace Lamplight.Game.State;

// What expeditions and stories bring home, sent to where its number belongs.
public sealed partial class GameInfo
{
    public void GetObjByExploreOrEvent(int id, int num) => Run(GetObjByExploreOrEventE(id, num));

    IEnumerable<Wait> GetObjByExploreOrEventE(int id, int num)
    {
        // The sign only marks a clip: -1005 is added as 1005.
        if (id <= -1000) researchCenter?.AddItemClip(-id, num);
        else if (id is < 2000 or (>= 10000 and <= 20699))
        {
            AddObjToWareHouse(id, num, true);
            // Higher ids are also passed on as building parts, a second later.
            if (id <= Ids.diamondID) yield break;
            yield return Seconds(1);
            HomeFieldManager.InstanceOrNull?.GetBuildingPart(id);
        }
        else if (id is >= Ids.firstKey and <= Ids.lastKey) HomeFieldManager.InstanceOrNull?.GetKey(id);
        else Log($"获得未知物件  {id} : {num}");
    }
}
