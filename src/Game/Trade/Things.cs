namespace Lamplight.Game.Trade;

/// <summary>What the windows about things tell alike: what is made from a thing, where it is made, and how many fit in.</summary>
public static class Things
{
    const int HighestGrowth = 9;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>Goods that need it, in the order of the table.</summary>
    public static List<int> MadeFrom(int id) => [.. Game.itemDefData.Values.Where(item => item.IsMyMat(id)).Select(item => item.ID)];

    /// <summary>The room that makes, grows or sorts it, as the key of its name.</summary>
    public static string HomeOf(int id) => id switch
    {
        <= 9 => "108",
        <= 19 => "112",
        94 => "怪物掉落",
        95 => "发电厂",
        < 1000 => "野外",
        _ => (Game.itemDefData.GetValueOrDefault(id)?.building ?? 0).ToString(),
    };

    /// <summary>A sentence about it: of a uniform, who wears it; of a part, where it is needed.</summary>
    public static string About(int id)
    {
        const int firstPart = 10000;
        if (id >= firstPart) return string.Format(Text("part_info"), GUItool.RoomInWords(id / 100));
        var key = $"objInfo_{(Game.soldierDefData.ContainsKey(id - 1000) ? id - 1000 : id)}";
        return Stage.Current.Texts.Has(key) ? Text(key) : "";
    }

    /// <summary>Better goods have a coloured name; missions ask for them by it.</summary>
    public static Colour ToneOf(int id) => Game.itemDefData.GetValueOrDefault(id)?.step is > 0 and var step ? Tones.Rarity(step) : Tones.Text;

    public static void ShowIcons(IReadOnlyList<Sprite> icons, IReadOnlyList<int> ids)
    {
        for (var i = 0; i < icons.Count; i++)
        {
            icons[i].Active = i < ids.Count;
            if (i < ids.Count) icons[i].sprite = ids[i].ToString();
        }
    }

    /// <summary>Research has shown how to stack higher; until then no window offers more room.</summary>
    public static bool CanStackHigher => ResearchCenter.Knows(scienceType.expansion_item);

    /// <summary>More room can be bought for it, and it would really be more.</summary>
    public static bool CanGrow(int id) => Game.GetGrowLvByObjId(id) < HighestGrowth
        && Game.GetMaxStoreNumByObjId(id, true) > Game.GetMaxStoreNumByObjId(id, false);

    /// <summary>Buys one more level of room; false when it can't be paid.</summary>
    public static bool Grow(int id)
    {
        var price = Price.Coins(Game.GetGrowCostByObjId(id));
        if (!CanGrow(id) || !price.Ask()) return false;
        price.Pay();
        Game.GrowObjCapcity(id);
        Notices.ShowLine(Text("扩容成功"));
        return true;
    }
}
