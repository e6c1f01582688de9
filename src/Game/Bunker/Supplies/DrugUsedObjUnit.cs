namespace Lamplight.Game.Bunker;

/// <summary>How clean the bunker is kept, and the cabinet from which it is cleaned.</summary>
public sealed class DrugUsedObjUnit : Script
{
    const float HoldStep = 0.3f; // of a day's use

    public OxygenSetWin oxygenSetWin = null!;
    public Sprite itemIcon = null!;
    public Label objNum = null!, curDrugStoreNum = null!, lastDayNum = null!, targetRate = null!, curDrugUsed = null!, buffTip = null!;
    public Bar objSlider = null!;
    public Slider refSlider = null!;
    public Button addBut = null!, addNumBut = null!, switchBut = null!;
    public float addedNumV; // taken into the cabinet, but not yet a whole piece of the store

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        refSlider.Changed = OnAutoSet;
        addBut.Hold = OnAdd;
        addBut.holdInterval = 0.05f;
        addNumBut.Click = OnAddNum;
        switchBut.Click = OnSwith;
    }

    public void FlashData()
    {
        itemIcon.sprite = Game.curDrugId.ToString();
        objNum.text = $"{Game.curDrugNum:0.0}{Text("份")}";
        objSlider.value = Game.curDrugNum / Math.Max(Game.GetMaxDrugStoriedV(), 1);
        curDrugStoreNum.text = Short(Game.GetObjStoredNum(Game.curDrugId));
        lastDayNum.text = Days(Game.GetDrugLastDay());
        curDrugUsed.text = ADay($"{Game.GetUseDrugNumPreDay():0.0}");
        refSlider.value = Game.autoSetedDrugRateV;
        targetRate.text = $"{100 * Game.autoSetedDrugRateV:0}%";
        targetRate.colour = Game.autoSetedDrugRateV < 0.3f ? Tones.Bad : Game.autoSetedDrugRateV < 0.7f ? Tones.Amber : Tones.Good;
        buffTip.text = $"{Text("人员发病率")}{Change(Game.GetIllRateByDrug())}   {Text("声望产出")}{Change(Game.GetpRateByDrug())}";

        static string Change(float rate) => $"{100 * (rate - 1):+0;-0;+0}%";
    }

    void OnAutoSet(float set)
    {
        if (set == Game.autoSetedDrugRateV) return;
        Game.OnSetAutoAddHygienicRate(set);
        FlashData();
    }

    /// <summary>A little for each moment that the button is held.</summary>
    public void OnAdd() => Fill(HoldStep);

    /// <summary>As much as a day needs.</summary>
    public void OnAddNum() => Fill(1);

    /// <summary>What the cabinet gets, the store loses, down to the last fraction.</summary>
    void Fill(float days)
    {
        var stock = Game.GetObjStoredNum(Game.curDrugId) - addedNumV;
        if (stock <= 0)
        {
            Notices.ShowLine(Notices.lackItem);
            return;
        }
        var room = Game.GetMaxDrugStoriedV() - Game.curDrugNum;
        if (room <= 0) return;
        var added = MathF.Min(MathF.Min(days * Game.GetUseDrugNumPreDay(), stock), room);
        Game.curDrugNum += added;
        addedNumV += added;
        var pieces = (int)addedNumV;
        if (pieces > 0) Game.SubObjFormWareHouse(Game.curDrugId, pieces);
        addedNumV -= pieces;
        FlashData();
    }

    public void OnSwith() => oxygenSetWin.choiceTypeWin.FlashData(MainUIInfoShowWin.Drugs);
}
