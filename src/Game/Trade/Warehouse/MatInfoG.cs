/*
 * Describes the thing chosen in the store and offers ways to get more of it or more room for it.
 * WarehousePanel passes in the tapped cell, and FlashData writes what stays the same for that
 * thing. ShowStock writes the stock, the room and the price of growing, and runs again about once
 * a second and after a purchase.
 */
namespace Lamplight.Game.Trade;

/// <summary>The card over the store: one thing, where it comes from, what is made of it and how many fit in.</summary>
public sealed class MatInfoG : Script
{
    public int id;
    public Sprite matIcon = null!, pointtype = null!;
    public Label matName = null!, curNum = null!, objInfo = null!, pointV = null!, produceArea = null!;
    public SceneObject lackTip = null!;
    public Button goExplore = null!, callDealBut = null!;
    public List<Sprite> itemIconList = [];
    public Widget capcityG = null!;
    public Label capcityLv = null!, growedNum = null!, maxNum = null!;
    public Button growBut = null!, learnBut = null!; // the second leads to the research without which nothing grows

    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        goExplore.Click = OnExplore;
        growBut.Click = OnGrowCacity;
        learnBut.Click = OnLearn;
    }

    /// <summary>The stock goes on changing, and so does the room for it.</summary>
    protected override void Update()
    {
        // Until the first FlashData the id is 0, and there is no stock to ask for.
        if (id > 0 && second.Due()) ShowStock();
    }

    public void FlashData(MatUnit objUnit)
    {
        // Only the id is kept; the cell may show something else later, and the stock is read from
        // the game.
        id = objUnit.id;
        (matIcon.sprite, matName.text, matName.colour) = (id.ToString(), GUItool.NameOf(id), Things.ToneOf(id));
        objInfo.text = Things.About(id);
        produceArea.text = AreasOf(id);
        goExplore.Active = ExplorePanel.IsKnown;
        ItemInfoWin.LetCallSeller(callDealBut, id);
        Things.ShowIcons(itemIconList, Things.MadeFrom(id));
        ItemUnit.ShowPoints(Game.itemDefData.GetValueOrDefault(id) ?? new ItemData(), pointV, pointtype);
        ShowStock();
    }

    /// <summary>The room that makes it, and the places of the wasteland that yield it.</summary>
    static string AreasOf(int id)
    {
        var areas = Game.mapDefData.Values.Where(map => map.Materials.Contains(id)).Select(map => Text("area_" + map.areaId)).Distinct().ToList();
        // The room goes first when no map yields the thing, or when the room is 108 or 112, as for
        // ids up to 19. Since three names are shown at most, two places then still fit.
        if (areas.Count == 0 || Things.HomeOf(id) is "108" or "112") areas.Insert(0, Text(Things.HomeOf(id)));
        return Tones.InDim(Text("area") + "  ") + string.Join(Tones.InDim(" · "), areas.Take(3));
    }

    void ShowStock()
    {
        var (num, now, next) = (Game.GetObjStoredNum(id), Game.GetMaxStoreNumByObjId(id, false), Game.GetMaxStoreNumByObjId(id, true));
        (curNum.text, lackTip.Active) = ($"{num}/{now}", num < now / 5);
        capcityG.Active = Things.CanStackHigher;
        // The research button needs an existing science entry, and OnLearn relies on that when it
        // passes TallerShelves on as not null.
        learnBut.Active = !capcityG.Active && TallerShelves != null;
        if (learnBut.Active) learnBut.text = ResearchSign.NameOf(TallerShelves!);
        capcityLv.text = $"({GUItool.Level(Game.GetGrowLvByObjId(id))})";
        (maxNum.text, growedNum.text) = (now.ToString(), $"+{next - now}");
        growBut.Active = Things.CanGrow(id);
        if (!growBut.Active) return;
        var price = Price.Coins(Game.GetGrowCostByObjId(id));
        growBut.text = Short(price.Parts.FirstOrDefault().Num);
        growedNum.colour = price.CanPay() ? Tones.Text : Tones.Bad;
    }

    public void OnGrowCacity()
    {
        // Things.Grow checks the limit and the payment itself. False means nothing was bought, so
        // the figures stay.
        if (Things.Grow(id)) ShowStock();
    }

    static ScienceData? TallerShelves => Game.researchCenter?.GetScienceData((int)scienceType.expansion_item);

    void OnLearn()
    {
        // OnExit also shows the main panel again and closes an open item window, all before the
        // research panel opens.
        WarehousePanel.Instance.OnExit();
        SciencePanel.Instance.ShowResearch(TallerShelves!);
    }

    public void OnExplore()
    {
        WarehousePanel.Instance.OnExit();
        ExplorePanel.Instance.FlashByExploreBut();
    }
}
