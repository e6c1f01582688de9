namespace Lamplight.Game.Buildings;

// What a room has done while the player was away. Lines work at half their speed, as far as the materials go.
public partial class Building
{
    public IEnumerable<Wait> DoLevaeOutputProduce(int seconds)
    {
        // Lines and staff are there by then.
        for (var frame = 0; frame < 3; frame++) yield return NextFrame;
        yield return Seconds(0.2f);
        if (data.upgradeCircyle > 0) data.upgradeCircyle += seconds;
        LeaveOutputProduce(PassSpeedUp(seconds));
    }

    /// <summary>Many seconds have passed at once. At the pace that the room has now, their work would have taken so many.</summary>
    int PassSpeedUp(int seconds)
    {
        if (!data.isMulSpeed) return seconds;
        var (left, fast) = (GetMulSpeedTimeRange() - data.mulSpeedDate, GetCurEffectV());
        if (seconds < left)
        {
            data.mulSpeedDate += seconds;
            return seconds;
        }
        EndSpeedUp();
        return GetCurEffectV() is > 0 and var usual ? seconds + (int)MathF.Round(left * (fast / usual - 1)) : seconds;
    }

    public virtual void LeaveOutputProduce(int deltalTime)
    {
        if (!data.hasBuilded || !isFactory || !HasWork || isDown) return;
        efficient = GetCurEffectV();
        var pace = PaceOfLine;
        foreach (var index in processDataDic.Keys.Order().ToList()) GetLeaveLineGoods(index, (int)(deltalTime * pace));
    }

    public void GetLeaveLineGoods(int index, int seconds)
    {
        if (processDataDic.GetValueOrDefault(index) is not { } piece) return;
        // A piece that was under way has its materials already.
        if (!Line(index).inWorking) BeginLine(piece, index);
        var cycle = piece.GetDefCycleByFactory();
        var total = (seconds / cycle + piece.curCycle / cycle) * 0.5f;
        var made = 0;
        var begun = Line(index).inWorking ? 1 : 0; // the plan counts it, and it will be finished here
        while (made < (int)total && (processPlanList[index] < 0 || processPlanList[index] > begun) && CanProduceOnLeaveLine(piece))
        {
            if (processPlanList[index] > 0) processPlanList[index]--;
            BurnMatsAsBeginLine(piece);
            Game.AddObjToWareHouse(piece.ID, 1, true);
            KeepLeftovers(piece);
            made++;
        }
        // Where nothing more was to be made, there was time enough for the piece that lies there.
        if (begun > 0) piece.curCycle = made < (int)total ? cycle : (total - made) * cycle;
        if (made == 0) return;
        InfoTipManager.GainedWhileAway("获得离线生产", piece.ID, made);
        Missions.Instance.WhenLoaded(() => Deeds.Tell(Deed.Made, made, piece.ID));
    }

    /// <summary>The store lists everything that one piece takes. Somebody will have kept the boiler hot, if there are pipes.</summary>
    public bool CanProduceOnLeaveLine(ItemData item)
    {
        return Note(item, Boiler.WhyNot(item.ID) != Boiler.NoPipes && item.matA > 0
            && Holds(item.matA, item.matANum) && Holds(item.matB, item.matBNum) && Holds(item.matC, item.matCNum));

        static bool Holds(int material, int num) =>
            material < 1 || (Game.wareHouse.warehouseObjDic.TryGetValue(material, out var held) && held >= num);
    }
}
