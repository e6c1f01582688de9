namespace Lamplight.Game.Buildings;

/// <summary>
/// The production card of a factory: the goods on its line, or those that the player has just chosen, with their
/// ingredients, what a day brings, and why the line stands still.
/// </summary>
public sealed class ProduceUnitWin : Script
{
    public Sprite itemIcon = null!, typeSign = null!, pointtype = null!, workLight = null!;
    public Label itemName = null!, itemNum = null!, cycle = null!, price = null!, expV = null!, defCycle = null!, pointV = null!, warringTip = null!;
    public Bar produceRate = null!;
    public Button subItemBut = null!;
    public Grid matUnit = null!; // its cells are the ingredients

    public Building? factory;
    public int id, line;

    Every refresh = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        subItemBut.Click = OnSubItem;
        itemIcon.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }

    bool IsOnLine => factory!.data.lineProcessList.ElementAtOrDefault(line) == id;

    float Progress => factory!.processDisplayList.ElementAtOrDefault(line)?.process ?? 0;

    public void FlashData(Building factory, int id, int line = 0)
    {
        (this.factory, this.id, this.line) = (factory, id, line);
        var item = Game.itemDefData[id];
        (itemIcon.sprite, typeSign.sprite) = (id.ToString(), item.GetTypeName());
        price.text = Tones.InAmber(Short(MarketSystem.GetObjCurPrice(id)));
        expV.text = $"{Text("经验")} +{item.exp}";
        ItemUnit.ShowPoints(item, pointV, pointtype);
        Flash(id, Progress);
    }

    public void Flash(int itemId, float process)
    {
        var isOnLine = IsOnLine;
        cycle.Active = produceRate.Active = warringTip.Active = workLight.Active = subItemBut.Active = isOnLine;
        defCycle.Active = !isOnLine;
        itemNum.text = Short(Game.GetObjStoredNum(itemId));
        produceRate.value = process;
        cycle.text = defCycle.text = ADay((int)MathF.Round(PiecesADay(), MidpointRounding.AwayFromZero));
        var name = GUItool.NameOf(itemId);
        var (state, reason) = StateOf(isOnLine);
        (warringTip.text, warringTip.colour) = (state, reason == "" ? Tones.Text : Tones.Bad);
        workLight.colour = reason == "" ? Tones.Good : Tones.Bad;
        itemName.text = reason == "" ? name : $"{name} {Tones.InBad($"({reason})")}";
        ShowMat();
    }

    /// <summary>Of the shown goods, also of those that aren't on the line yet.</summary>
    float PiecesADay()
    {
        if (IsOnLine) return factory!.GetProduceNumOneDay(line);
        var piece = new ItemData(Game.itemDefData[id]) { belong = factory };
        return TimeSystem.Instance.oneDayTime / piece.GetDefCycleByFactory();
    }

    /// <summary>What stands beside the lamp, and behind the name when the line stands still.</summary>
    (string State, string Reason) StateOf(bool isOnLine)
    {
        if (isOnLine ? factory!.LineLacksRoom(line) : Game.IsOverWareHouse()) return (Text("fill"), Text("仓库已满"));
        if (isOnLine && factory!.PlanIsDone(line)) return (Text("planFinshed"), Text("planFinshed"));
        if (Boiler.WhyNot(id) is { } steam) return (Text("蒸汽不足"), Text(steam));
        if (isOnLine && factory!.LineLacksMaterials(line)) return (Text(Notices.lackMat), MissingMaterials());
        if (isOnLine && !factory!.turnOnPower) return (Text("停止"), Text("工厂停止生产"));
        if (factory!.efficient == 0) return (Text("缺少管理员"), Text("缺少管理员"));
        return (string.Format(Text("make_enough_for"), Short(PiecesInStore())), "");
    }

    /// <summary>So many more can be made of what lies in the store.</summary>
    int PiecesInStore() => Game.itemDefData[id].GetMatDic().Select(part => Game.GetObjStoredNum(part.Key) / Math.Max(1, part.Value)).DefaultIfEmpty().Min();

    string MissingMaterials()
    {
        var item = Game.itemDefData[id];
        var missing = new List<string>();
        foreach (var (material, num) in new[] { (item.matA, item.matANum), (item.matB, item.matBNum), (item.matC, item.matCNum) })
            if (material > 0 && Game.GetObjStoredNum(material) < num) missing.Add(GUItool.NameOf(material) + Text("不足"));
        return missing.Count > 0 ? string.Join(Text("，"), missing) : Text(Notices.lackMat);
    }

    public void ShowMat()
    {
        const float line = 56;
        var recipe = ItemUnit.RecipeOf(Game.itemDefData[id]);
        // The grid fills from its upper edge; just as high as its cells, it stands in the middle.
        matUnit.size = matUnit.size with { Y = recipe.Count * line - matUnit.gap.Y };
        matUnit.Fill(recipe, (MatUnitForItemUnit cell, KeyValuePair<int, int> part) => cell.FlashData(part.Key, part.Value));
    }

    protected override void Update()
    {
        if (!factory.Exists() || id == 0) return;
        if (refresh.Due()) Flash(id, Progress);
    }

    /// <summary>Takes the goods off the line; the materials of the piece in work come back.</summary>
    public void OnSubItem()
    {
        if (!factory.Exists()) return;
        factory.BackProduceMat(line);
        (factory.data.lineProcessList[line], factory.processDataDic[line], factory.needSave) = (1, null, true);
        factory.processDisplayList.ElementAtOrDefault(line)?.Flash(-1, -1);
        FactoryPanelB.InstanceOrNull?.FlashData(factory, line);
    }
}
