/*
 * Sets up a scene with garrisons, reserves and news, then opens a panel on it. Settle first waits
 * for the bunker samples and a filled area list, because Get indexes that list directly, and the
 * panel comes last so that it draws the finished state.
 */
namespace Lamplight.Game.World;

/// <summary>Some areas are held, and informants have been talkative; for pictures.</summary>
public sealed class AreasSample : Script, IHasSample
{
    /// <summary>Which ones are held.</summary>
    public List<int> held = [8, 5];
    /// <summary>The panel to open, and for which area.</summary>
    public string opens = "map";
    public int area = 9;

    void IHasSample.ShowSample() => Run(Settle());

    IEnumerable<Wait> Settle()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady) && Areas.Instance.All.Count > 0);
        foreach (var index in held)
        {
            var place = Areas.Instance.Get(index);
            // SetSoldier resets the supplies to one ration and no first aid, so the amounts must
            // be set after it. Area 8 gets 14 - 8 = 6 of the first kind.
            place.SetSoldier(new() { [1700] = 14 - index, [1703] = 4 });
            (place.pepleMapData.foodNum, place.pepleMapData.waterNum, place.pepleMapData.oxygenNum) = (9, index, 120);
            place.ConfirmSoldier();
        }
        foreach (var (soldier, num) in new[] { (1700, 14), (1703, 6), (1704, 3) }) GameInfo.Instance.AddObjToWareHouse(soldier, num, true);
        Areas.Instance.Get(9).SetpecailItem(10300);
        Areas.Instance.Get(10).SetAreaFieldType(AreaUIUnit.Market);
        Areas.Instance.Get(3).SetAreaFieldType(AreaUIUnit.UnderAttack);
        if (opens == "map") ExplorePanel.Instance.FlashData();
        else if (opens != "") (Panels.Find(opens) as IAreaWindow)!.FlashData(Areas.Instance.Get(area));
    }
}
