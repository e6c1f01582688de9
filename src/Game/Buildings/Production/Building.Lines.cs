namespace Lamplight.Game.Buildings;

// The production lines of a factory: they take the materials of a piece when they begin with it, and put the finished piece
// into the store. Most factories use the first; what the signs and cards of a room say is about that one.
public partial class Building
{
    const int Endless = -1;
    const int Closed = 0, Open = 1;
    /// <summary>What each further line in work adds to the pace of the whole room.</summary>
    const float MoreHands = .25f;

    protected static GameInfo Game => GameInfo.Instance;

    /// <summary>The state of a line. A room whose prefab shows no screens has lines all the same.</summary>
    protected ProcessDisplay Line(int slot)
    {
        while (processDisplayList.Count <= slot)
        {
            var line = new SceneObject("line", Object).Add<ProcessDisplay>();
            (line.index, line.mBuilding, line.inWorking) = (processDisplayList.Count, this, false);
            processDisplayList.Add(line);
        }
        return processDisplayList[slot];
    }

    /// <summary>One second of a factory.</summary>
    public virtual void FactoryWorkProcess()
    {
        efficient = GetCurEffectV();
        if (ServesItself) ReceiveOrderByAuto();
        if (!data.hasBuilded) return;
        (gas ??= new GasCloud(this)).Show();
        if (data.maxGasRateForAutoGather > 0) CallGasGatherByAuto(GasPercent);
        if (!turnOnPower) return; // in the dark, or broken
        if (!StoreStops(processDataDic.GetValueOrDefault(0))) FlashProcessLine(0);
        for (var index = 1; index < Lines; index++)
            if (processDataDic.GetValueOrDefault(index) is { } piece && !StoreStops(piece)) FlashProcessLine(index);
    }

    /// <summary>The staff divides itself between the lines in work.</summary>
    float PaceOfLine
    {
        get
        {
            var busy = processDataDic.Count(line =>
                line.Value != null && line.Key < processDisplayList.Count && processDisplayList[line.Key].inWorking);
            return busy < 2 ? 1 : (1 + MoreHands * (busy - 1)) / busy;
        }
    }

    public void FlashProcessLine(int index)
    {
        if (!data.hasBuilded) return;
        if (index >= data.lineProcessList.Count)
        {
            Log($"{Name} has no line {index}");
            return;
        }
        var line = Line(index);
        if (data.lineProcessList[index] < Open) line.Flash(-1, -1);
        else if (processDataDic.GetValueOrDefault(index) is not { } piece) line.Flash(0, 0);
        else WorkOn(piece, index, line);
    }

    void WorkOn(ItemData piece, int index, ProcessDisplay line)
    {
        if (!line.inWorking)
        {
            if (CanProduce(piece)) BeginLine(piece, index);
        }
        else if (GetItemRate(piece) < 1)
        {
            piece.curCycle += PaceOfLine;
            if (piece.step >= 1) data.wastesGasV += piece.wasteGas * 0.01f * (data.isMulSpeed ? 2 : 1);
        }
        var rate = MathF.Min(GetItemRate(piece), 1);
        line.Flash(piece.ID, rate);
        if (rate < 1) return;
        if (HasRoomFor(piece)) FinishLine(piece, index);
        else ShowFillTipInfo(piece.ID);
    }

    /// <summary>The line stands still: all is full, or a finished piece waits until it fits into the store.</summary>
    public bool LacksRoom => LineLacksRoom(0);

    public bool LineLacksRoom(int index)
    {
        var piece = processDataDic.GetValueOrDefault(index);
        return StoreStops(piece) || piece != null && GetItemRate(piece) >= 1;
    }

    /// <summary>As many as were wanted have been made.</summary>
    public bool PlanIsDone(int index) => processPlanList[index] == 0 && !Line(index).inWorking;

    public bool LineLacksMaterials(int index) => index == 0 ? !hasEnoughMat
        : processDataDic.GetValueOrDefault(index) is { } piece && !Line(index).inWorking && !HasMaterials(piece);

    /// <summary>A full store stops only what would fill it further: whoever takes out as much as comes in may go on.</summary>
    static bool StoreStops(ItemData? piece) => Game.IsOverWareHouse() && piece is not { MakesRoom: true };

    public static bool HasRoomFor(ItemData piece) =>
        !StoreStops(piece) && Game.GetObjStoredNum(piece.ID) < Game.GetMaxStoreNumByObjId(piece.ID, false);

    /// <summary>The player doesn't want to wait for the next piece; false when it can't be made or stored.</summary>
    public bool FinishNow()
    {
        if (processDataDic.GetValueOrDefault(0) is not { } piece || !HasRoomFor(piece)) return false;
        if (!Line(0).inWorking) BeginLine(piece, 0);
        if (!Line(0).inWorking) return false;
        FinishLine(piece, 0);
        return true;
    }

    /// <summary>Begins with the next piece if there are materials, a plan and room for it.</summary>
    public virtual void BeginLine(ItemData itemData, int index)
    {
        processDataDic[index] = itemData;
        if (index == 0) JudgeMatIsEnough();
        var line = Line(index);
        line.Flash(itemData.ID, 0);
        if (CanProduce(itemData) && processPlanList[index] != 0 && !StoreStops(itemData))
        {
            BurnMatsAsBeginLine(itemData);
            line.inWorking = true;
            FlashProcessLine(index);
            return;
        }
        line.inWorking = false;
        if (index == 0) display?.ShowLackMatOrFill(hasEnoughMat);
    }

    /// <summary>Puts a finished piece into the store and goes on with the next.</summary>
    public virtual void FinishLine(ItemData objData, int index)
    {
        Game.AddObjToWareHouse(objData.ID, 1, objData.MakesRoom);
        KeepLeftovers(objData);
        TeachStaff(objData);
        objData.curCycle = 0;
        Line(index).inWorking = false;
        if (processPlanList[index] > 0) processPlanList[index]--;
        BeginLine(objData, index);
        FlashProduceMis(objData.ID, 1);
    }

    public void FlashProduceMis(int itemId, int num) => Deeds.Tell(Deed.Made, num, itemId, at: this);

    float practice; // less than a whole point, left over from the last piece: simple goods teach little

    void TeachStaff(ItemData made)
    {
        if (Game.researchCenter is { } centre && centre.Exists())
        {
            practice += (1 + 0.01f * GainFrom(SetData.Practice)) * made.exp;
            centre.SetObjConditonNum(made.ID, 1);
            centre.SetBuildingExp(data.ID, (int)practice);
            practice -= (int)practice;
        }
        AddAdminExp(made.exp);
    }

    /// <summary>The line makes something just now.</summary>
    public bool InProuce() => testWorking || data.curProduceMat != null
        || processDataDic.Any(line => line.Value != null && line.Key < processDisplayList.Count && processDisplayList[line.Key].inWorking);

    public float GetItemRate(ItemData itemData) => itemData.curCycle / itemData.GetDefCycleByFactory();

    /// <summary>Until the piece on a line is done.</summary>
    public float SecondsLeft(int index) =>
        processDataDic.GetValueOrDefault(index) is { } piece ? MathF.Max(0, piece.GetDefCycleByFactory() - piece.curCycle) / PaceOfLine : 0;

    public float GetProduceNumOneDay(int index) =>
        (index > 0 ? Line(index).inWorking : hasEnoughMat && !PlanIsDone(0)) && !LineLacksRoom(index)
            && processDataDic.GetValueOrDefault(index) is { } piece
            ? TimeSystem.Instance.oneDayTime / piece.GetDefCycleByFactory() * PaceOfLine
            : 0;

    /// <summary>What the lines make, and how many pieces of it in a day.</summary>
    public IEnumerable<(ItemData Piece, float ADay)> Output =>
        processDataDic.Where(line => line.Value != null).Select(line => (line.Value!, GetProduceNumOneDay(line.Key)));
}
