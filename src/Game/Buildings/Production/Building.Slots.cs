namespace Lamplight.Game.Buildings;

// Putting goods on lines and taking them off. Materials of a piece that was begun go back to the store.
public partial class Building
{
    public void SetProcess(int itemId, bool putOn, int index)
    {
        processPlanList[index] = Endless;
        if (putOn) PutOn(itemId, index);
        else TakeOff(index);
    }

    void PutOn(int itemId, int index)
    {
        if (!Game.itemDefData.TryGetValue(itemId, out var definition)) return;
        (data.lineProcessList[index], needSave) = (itemId, true);
        BeginLine(new ItemData(definition) { belong = this }, index);
        Deeds.Tell(Deed.SetLine, about: itemId);
    }

    void TakeOff(int index)
    {
        if (data.lineProcessList[index] <= Open) return;
        var line = Line(index);
        if (line.inWorking && processDataDic.GetValueOrDefault(index) is { } piece)
            GiveBack((piece.matA, piece.matANum), (piece.matB, (int)((1 - line.process) * piece.matBNum)), (piece.matC, piece.matCNum));
        (line.inWorking, processDataDic[index]) = (false, null);
        FactoryWorkProcess();
        (data.lineProcessList[index], needSave) = (Open, true);
    }

    /// <summary>Somebody has paid for another line.</summary>
    public void ActiveProcess(int index)
    {
        Line(index).Flash(0, 0);
        (processDataDic[index], data.lineProcessList[index], needSave) = (null, Open, true);
        InitModeProcessList();
    }

    /// <summary>Gives back what the piece on a line has taken, before another kind of goods replaces it.</summary>
    public void BackProduceMat(int index = 0)
    {
        var line = Line(index);
        if (!line.inWorking || processDataDic.GetValueOrDefault(index) is not { } piece) return;
        (line.inWorking, piece.curCycle) = (false, 0);
        GiveBack((piece.matA, piece.matANum), (piece.matB, piece.matBNum), (piece.matC, piece.matCNum));
    }

    void GiveBack(params (int Id, int Num)[] materials)
    {
        var returned = new List<string>();
        foreach (var (id, num) in materials)
        {
            if (id < 1 || num < 1) continue;
            Game.AddObjToWareHouse(id, num, true);
            returned.Add(GUItool.Amount(id, num));
        }
        if (returned.Count > 0) Notices.ShowLine(Text("返回材料") + string.Join("  ", returned));
    }

    List<int>[] Modes =>
    [
        data.modeALineProcessList, data.modeBLineProcessList, data.modeCLineProcessList,
        data.modeDLineProcessList, data.modeELineProcessList,
    ];

    /// <summary>The five stored settings know as many lines as there are, and which of them are open.</summary>
    public void InitModeProcessList()
    {
        for (var index = 0; index < Lines; index++)
        {
            var state = data.lineProcessList[index];
            foreach (var mode in Modes)
            {
                if (mode.Count <= index) mode.Add(state);
                if (state >= Open && mode[index] == Closed) mode[index] = Open;
            }
            if (data.curMode is >= 0 and < Lines) Modes[data.curMode][index] = state;
        }
    }
}
