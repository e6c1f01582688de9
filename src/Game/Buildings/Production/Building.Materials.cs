namespace Lamplight.Game.Buildings;

// What a piece takes, and what the room says when something is lacking.
public partial class Building
{
    /// <summary>Whether the store holds what this takes, and the boiler the steam for it.</summary>
    public bool CanProduce(ItemData item)
    {
        var hasFirst = item.matA >= 1 && Game.GetObjStoredNum(item.matA) >= item.matANum;
        var hasSecond = item.matB < 1 || Game.GetObjStoredNum(item.matB) >= item.matBNum;
        var hasThird = item.matC < 1 || Game.GetObjStoredNum(item.matC) >= item.matCNum;
        return Note(item, hasFirst && hasSecond && hasThird && Boiler.WhyNot(item.ID) == null);
    }

    /// <summary>What the first line waits for; 0 while it works, or for any other reason stands still.</summary>
    public virtual int AwaitedMaterial => processDataDic.GetValueOrDefault(0) is not { } piece || Line(0).inWorking || PlanIsDone(0) || LacksRoom ? 0
        : piece.GetMatDic().FirstOrDefault(part => Game.GetObjStoredNum(part.Key) < part.Value).Key;

    /// <summary>A line waits for the boiler.</summary>
    public bool LineLacksSteam(int index) =>
        processDataDic.GetValueOrDefault(index) is { } piece && !Line(index).inWorking && Boiler.WhyNot(piece.ID) != null;

    /// <summary>What the room says about its materials is about the first line.</summary>
    bool Note(ItemData item, bool hasMaterials)
    {
        if (processDataDic.GetValueOrDefault(0) == item) hasEnoughMat = hasMaterials;
        return hasMaterials;
    }

    public static bool HasMaterials(ItemData item) => item.GetMatDic().All(part => Game.GetObjStoredNum(part.Key) >= part.Value);

    /// <summary>Looks at the first line; only beginning a piece can say again that there is enough.</summary>
    public void JudgeMatIsEnough()
    {
        if (!Game.itemDefData.TryGetValue(data.lineProcessList.FirstOrDefault(), out var item)) return;
        lackMat = IsShort(item.matA, item.matANum) || IsShort(item.matB, item.matBNum);
        if (IsMissing(item.matA) || IsMissing(item.matB) || IsMissing(item.matC)) hasEnoughMat = false;

        static bool IsShort(int material, int num) => material > 0 && Game.GetObjStoredNum(material) < num;
        static bool IsMissing(int material) => material > 0 && Game.GetObjStoredNum(material) < 1;
    }

    public virtual void BurnMatsAsBeginLine(ItemData itemData)
    {
        Burn(itemData.matA, itemData.matANum);
        Burn(itemData.matB, itemData.matBNum);
        Burn(itemData.matC, itemData.matCNum);

        static void Burn(int material, int num)
        {
            if (Game.wareHouse.warehouseObjDic.ContainsKey(material)) Game.SubObjFormWareHouse(material, num);
        }
    }

    public void ShowFillTipInfo(int itemId)
    {
        if (IsTimeFor(ref showinfoRefTime, 60)) Tell(GUItool.NameOf(itemId) + Text("已满！ -(") + NumberedName + ")");
    }

    /// <summary>Notices of one kind come at most once in so many seconds and up to half a minute more.</summary>
    bool IsTimeFor(ref float last, float interval)
    {
        if (Now - last <= interval) return false;
        last = Now + Chance.Range(0, 29);
        return true;
    }
}
