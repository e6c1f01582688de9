namespace Lamplight.Game.People;

// Work tires, rest helps, and whoever is worked to death says so.
public partial class Administrator
{
    const float Exhausted = 0.2f; // of full stamina
    const float PleaInterval = 60;
    const int LastPlea = 4;

    int overTireNum; // pleas for rest since it was last fresh
    float askForRestRefTime = -PleaInterval;
    float showChengeedFeelingV; // change that hasn't been shown yet

    static float Day => TimeSystem.Instance.oneDayTime;
    static float WorkTires => 1000 / (Day * 6); // each second

    /// <summary>Begins to rest (0), to work (1) or to train (2). The counters run in seconds.</summary>
    public override void OnSwithWorkState(int stateType)
    {
        (data.curRestV, data.curWorkV, data.curTrainingV) =
            (stateType == 0 ? 1 : 0, stateType == 1 ? 1 : 0, stateType == 2 ? data.trainingCycle : 0);
    }

    /// <summary>One second of work or rest.</summary>
    public void UpdateWorkState()
    {
        if (mBuilding.Exists()) Work(mBuilding);
        else if (IsTraining) Train();
        else Rest();
    }

    void Work(Building room)
    {
        data.curWorkV = MathF.Max(data.curWorkV, 1) + 1;
        data.curRestV = -1;
        if (room.ID == Ids.powerStationID) return;
        var cost = WorkTires;
        if (!room.turnOnPower) cost /= 2;
        else if (room.data.isMulSpeed) cost *= 2;
        ChengeTire(-cost * Diet(inWork: true));
        if (room.isFactory && room.data.wastesGasV > DirtyAir && InWork()) OnPoisoning();
    }

    /// <summary>Only at home, and best in a house with power.</summary>
    void Rest()
    {
        (data.curRestV, data.curWorkV) = (MathF.Max(data.curRestV, 0) + 1, 0);
        var comfort = 1f;
        if (belongHouse.Exists())
        {
            if (MathF.Abs(Position.Y - belongHouse.Position.Y) > 3) return;
            comfort += 0.01f * belongHouse.data.GetRestPhysicalRate(false);
            if (!belongHouse.turnOnPower) comfort /= 4;
        }
        ChengeTire(comfort * 1000 / (Day * 4) * Diet(inWork: false));
    }

    /// <summary>What the ration does to somebody's strength, from the day on which the kitchen has to feed everybody.</summary>
    static float Diet(bool inWork) => GameInfo.FoodCounts ? GameInfo.Instance.GetTireDownRateByFood(inWork) : 1;

    public override void ChengeTire(float value)
    {
        if (data.physicalV >= data.GetMaxPhysicalV()) overTireNum = 0;
        base.ChengeTire(value);
        var isExhausted = value < 0 && data.physicalV < Exhausted * data.GetMaxPhysicalV();
        if (isExhausted && data.ID == Ids.caretakerID) return;
        if (isExhausted && data.physicalV <= 0) AskForRest();
        ShowChange(value);
    }

    /// <summary>The fourth time it doesn't ask any more.</summary>
    void AskForRest()
    {
        if (Chance.Roll(0.05f)) Say("我要休息，我要崩溃了！！！");
        if (Now - askForRestRefTime <= PleaInterval) return;
        askForRestRefTime = Now + Chance.Range(-10f, 10);
        overTireNum++;
        if (overTireNum < LastPlea || !mBuilding.Exists())
        {
            var room = mBuilding;
            InfoTipManager.Warn(Text(data.actorName) + Text("已极端疲劳，乞求休息！"), ShowWayToRest, () => mBuilding == room);
            return;
        }
        mBuilding.OnAddOrSubAdminForFactory(this, false);
        ShowAngreyAsUnpayWages(0);
        Tell(Text(data.actorName) + Text("因为极度疲惫，擅自离开岗位！"), infoTipType.warring);
    }

    /// <summary>The plea opens its own sheet, and the finger shows the button for a rest.</summary>
    void ShowWayToRest()
    {
        if (!this.Exists() || CharacterInfoWin.InstanceOrNull is not { } sheet) return;
        sheet.FlashData(this);
        if (mBuilding.Exists()) Notices.PointAt(sheet.idlebut.Object, hold: true);
    }

    /// <summary>Small changes gather until they are worth a number over its head.</summary>
    void ShowChange(float value)
    {
        showChengeedFeelingV += value;
        var isWorthIt = showChengeedFeelingV < 0
            ? showChengeedFeelingV < -2 && data.physicalV > 0 && Chance.Roll(0.5f)
            : showChengeedFeelingV > 5 && data.physicalV < data.GetMaxPhysicalV() && Chance.Roll(0.2f);
        if (!isWorthIt) return;
        var change = (int)showChengeedFeelingV;
        showChengeedFeelingV = 0;
        if (show) ShowRising(change.ToString("+0;-0"), change < 1 ? Tones.Bad : Tones.Good, "friendiness");
    }

    void ShowStamina()
    {
        if (data.ID != Ids.caretakerID && !adminMood.Exists()) adminMood = MainUIPanel.InstanceOrNull?.CreateMood(this);
    }
}
