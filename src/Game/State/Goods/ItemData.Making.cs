namespace Lamplight.Game.State;

// What goods are made of, how long that takes and what they are worth.
public sealed partial class ItemData
{
    IEnumerable<(int Id, int Num)> Ingredients
    {
        get
        {
            if (matA > 0) yield return (matA, matANum);
            if (matB > 0) yield return (matB, matBNum);
            if (matC > 0) yield return (matC, matCNum);
        }
    }

    public Dictionary<int, int> GetMatDic()
    {
        var needed = new Dictionary<int, int>();
        foreach (var (id, num) in Ingredients) needed[id] = needed.GetValueOrDefault(id) + num;
        return needed;
    }

    /// <summary>It takes at least as many pieces out of the store as it brings in.</summary>
    public bool MakesRoom => Ingredients.Any(part => part is { Id: not Ids.electricID, Num: > 0 });

    public bool IsMyMat(int objId) => objId >= 1 && (objId == matA || objId == matB || objId == matC);

    /// <summary>The text of its kind; none for goods that no list shows by kind.</summary>
    public string GetTypeName() => typeSriteName.GetValueOrDefault(type, "");

    /// <summary>What a part costs when it is made new.</summary>
    public int GetBuildingCost() => ID < 20000 ? 2000 : 5000;

    public float GetCycleUpByLevel() => 1 + 0.1f * step;

    public float GetMatPrice()
    {
        var game = GameInfo.Instance;
        var price = 0f;
        foreach (var (id, num) in Ingredients)
        {
            if (id >= 1000 && game.itemDefData.TryGetValue(id, out var item)) price += item.GetMatPrice() * num;
            else if (id <= 99 && game.matDefData.TryGetValue(id, out var mat)) price += mat.defPrice * num;
        }
        return price;
    }

    /// <summary>Seconds to make everything it consists of.</summary>
    public int InitDefCycleByGameSet() =>
        type == 10 ? defCycle : SumCycles(part => (int)(GetCycleUpByLevel() * part.InitDefCycleByGameSet()));

    /// <summary>The same, with the parts of its parts counted in full.</summary>
    public int GetItemTotalDefCycle() =>
        SumCycles(part => part.GetItemTotalDefCycle() + (int)(GetCycleUpByLevel() * part.InitDefCycleByGameSet()));

    int SumCycles(Func<ItemData, int> cycleOfPart)
    {
        var game = GameInfo.Instance;
        var seconds = 0;
        foreach (var (id, num) in Ingredients)
        {
            if (id >= 1000 && game.itemDefData.TryGetValue(id, out var item)) seconds += cycleOfPart(item) * num;
            else if (id <= 99 && game.matDefData.TryGetValue(id, out var mat)) seconds += 8 * (int)mat.defCycle * num;
        }
        return seconds;
    }

    /// <summary>Seconds for one, shortened by research.</summary>
    public float GetDefCycle()
    {
        var research = GameInfo.Instance.FindScience((int)scienceType.bulletCycle, ID);
        return research is not { curStep: >= 1 } ? defCycle : (1 - research.curStep * research.addedV * 0.01f) * defCycle;
    }

    /// <summary>Seconds for one on the line where this one lies.</summary>
    public float GetDefCycleByFactory()
    {
        var seconds = GetDefCycle() * GetSuperStateRate(true);
        if (belong.Exists()) seconds = belong.efficient == 0 ? 100000 : seconds / belong.efficient;
        return MathF.Max(seconds, 3);
    }

    public bool HasFullBlueprint => curClipNum >= Math.Max(defClipNum, 1);

    /// <summary>With a full blueprint an item is made in half the time or sold for half as much again.</summary>
    public float GetSuperStateRate(bool isCycle)
    {
        var super = GameInfo.Instance.researchCenter is { } centre && centre.Exists()
            ? centre.data.itemClipDataList.Find(clip => clip.ID == ID && clip.curClipNum >= Math.Max(defClipNum, 1))
            : null;
        if (super == null || super.isSuperCycle != isCycle) return 1;
        return isCycle ? 0.5f : 1.5f;
    }

    public int GetBasePriceByFactory() =>
        (int)((ID > 1074 || !belong.Exists() ? 1 : 1 + priceRate) * GetSuperStateRate(false) * defPrice);

    public int GetDealNum() => Trading.DealNum(dealBaseNum, dealStepNum);

    /// <summary>Takes over what the table says today. Unlocking takes twice the second ingredient.</summary>
    public void InitByDef()
    {
        if (!GameInfo.Instance.itemDefData.TryGetValue(ID, out var def)) return;
        (preItemA, defClipNum, building, defCycle) = (def.preItemA, def.defClipNum, def.building, def.defCycle);
        (matA, matANum, matB, matBNum) = (def.matA, def.matANum, def.matB, 2 * def.matBNum);
        (activeLevel, activeExp, wasteGas) = (def.activeLevel, def.activeExp, def.wasteGas);
        (baseMaxNum, stepMaxNum) = (def.baseMaxNum, def.stepMaxNum);
    }
}
