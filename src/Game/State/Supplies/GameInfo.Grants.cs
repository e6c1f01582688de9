namespace Lamplight.Game.State;

// What expeditions and stories bring home, sent to where its number belongs.
public sealed partial class GameInfo
{
    public void GetObjByExploreOrEvent(int id, int num) => Run(GetObjByExploreOrEventE(id, num));

    IEnumerable<Wait> GetObjByExploreOrEventE(int id, int num)
    {
        if (id <= -1000) researchCenter?.AddItemClip(-id, num);
        else if (id is < 2000 or (>= 10000 and <= 20699))
        {
            AddObjToWareHouse(id, num, true);
            if (id is <= Ids.diamondID or >= 20000) yield break;
            yield return Seconds(1);
            HomeFieldManager.InstanceOrNull?.GetBuildingPart(id);
        }
        else Log($"获得未知物件  {id} : {num}");
    }

    /// <summary>The picture of a monster, or another monster of its kind that fits it.</summary>
    public int GetSpriteMonId(int monId, bool isSprite)
    {
        if (isSprite) return monId + 50;
        var tens = monId / 10 % 10;
        return Chance.Pick(monsterDefData.Keys.Where(id => id is >= 600 and <= 699 && id / 10 % 10 == tens).ToList());
    }
}
