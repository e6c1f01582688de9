namespace Lamplight.Game.Trade;

// The stock by kinds, and the ways onto a shelf and off it: the switch of a cell, the button of a shelf, or by hand.
public sealed partial class WarehousePanelB
{
    const float Reach = 100;

    /// <summary>Found parts of rooms and of the rocket: nobody here makes them.</summary>
    const int Parts = 200, FirstPart = 10001;

    /// <summary>Headings of each tab, by the room that makes the goods.</summary>
    static readonly int[][] Kinds = [[0], [102, 103, 106, 105, 113, Parts], [104, 120, 130, 114]];

    public void OnShowUnit(int type)
    {
        showType = type;
        for (var tab = 0; tab < typeButs.Count; tab++) typeButs[tab].on = tab == type;
        var stock = Game.wareHouse.warehouseObjDic.ToLookup(thing => KindOf(thing.Key, thing.Value), thing => thing.Key);
        sections.Fill(Kinds[type].Where(stock.Contains),
            (StockSection section, int kind) => section.Show(Text("objType_" + kind), [.. stock[kind]], OnTap));
        foreach (var cell in Object.All<MatUnit>())
            (cell.matIcon.Drag, cell.matIcon.Click) = (touch => Carry(cell.id, touch, from: -1), () => OnTap(cell));
        list.Reset();
    }

    /// <summary>-1 for what no shop shows.</summary>
    static int KindOf(int id, int num)
    {
        if (id < 1000) return Game.matDefData.TryGetValue(id, out var mat) && mat.baseMaxNum > 0 && id > 0 ? 0 : -1;
        if (id is >= 1600 and <= 1799 or >= 2000 and <= 2999 || id > 9999 && num < 1) return -1;
        if (id >= FirstPart) return Parts;
        return Game.itemDefData.GetValueOrDefault(id)?.building switch { 115 or 116 => 114, { } room => room, null => -1 };
    }

    static void OnTap(MatUnit cell)
    {
        cell.OnClickSelf();
        if (cell.id >= FirstPart) ShowGetBuildingPartWin.InstanceOrNull?.FlashData(cell.id);
        else ItemInfoWin.InstanceOrNull?.FlashDataById(cell.id);
    }

    void PrepareShelf(SaleObjUnit shelf, int index)
    {
        shelf.index = index;
        shelf.objIcon.Drag = touch => Carry(shelf.id, touch, from: index);
        shelf.objIcon.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(shelf.id);
    }

    /// <summary>A thing follows the finger until it is put down.</summary>
    void Carry(int id, Touch touch, int from)
    {
        (dragged.Active, dragged.sprite) = (!touch.IsOver && !touch.IsTap, id.ToString());
        dragged.Object.WorldPosition = new Vector3(touch.At, 0);
        if (touch.Phase != TouchPhase.Ended || touch.IsTap) return;
        var target = saleUnitList.Find(shelf => saleG.Active && IsNear(shelf, touch.At));
        if (target != null && from < 0) OnSetSale(target.index, id);
        else if (target == null && from >= 0) OnCacelSale(from);

        static bool IsNear(SaleObjUnit shelf, Vector2 place) =>
            MathF.Abs(shelf.Position.X - place.X) < Reach && MathF.Abs(shelf.Position.Y - place.Y) < Reach;
    }

    public void OnSetSale(int index, int choicedId)
    {
        building.SetSaleGoods(choicedId, true, index);
        saleUnitList[index].FlashData(choicedId);
    }

    public void OnCacelSale(int index)
    {
        building.SetSaleGoods(-1, false, index);
        saleUnitList[index].FlashData(-1);
    }

    /// <summary>The switch of a cell: onto the first free shelf, or off the one where it lies.</summary>
    public void SwitchShelf(int id)
    {
        if (!CanBeMadeHere(id)) return;
        var shelf = data.saleItemList.IndexOf(id);
        if (shelf >= 0)
        {
            OnCacelSale(shelf);
            return;
        }
        OnSetSavelByClick(id);
    }

    public void OnSetSavelByClick(int choicedId)
    {
        if (!CanBeMadeHere(choicedId)) return;
        var free = data.saleItemList.FindIndex(shelved => shelved < 1);
        if (free < 0) Notices.ShowLine(Text("没有空余的货架位置了"));
        else OnSetSale(free, choicedId);
    }

    /// <summary>Nobody trusts goods without a maker.</summary>
    bool CanBeMadeHere(int id)
    {
        if (id < 1000 || Game.itemDefData.GetValueOrDefault(id) is not { building: var maker }
            || HomeFieldManager.Instance.GetBuildingByID(maker) != null) return true;
        Notices.ShowLine(Text("不能售卖，缺少") + GUItool.NameOf(maker));
        return false;
    }
}
