/*
 * Lets the player change a garrison and its supplies while the area goes on living. Start ties
 * each place and supply to its handler once; the handlers write straight into the area's MapData,
 * and those that move soldiers or swap supplies also settle with the reserve or the warehouse and
 * then redraw through Show. Show runs again every second to follow what is used up. Closing goes
 * through HideOrShow, which confirms the garrison.
 */
namespace Lamplight.Game.World;

/// <summary>The garrison of an area: its soldiers, what it sends home, and what it lives on. Whatever is changed here holds at once.</summary>
public sealed class MapInfoWinB : PanelBase<MapInfoWinB>, IAreaWindow
{
    public Window window = null!;
    public List<GarrisonUnit> garrison = [];
    public List<SoldierUsedObjUnit> supplies = [];
    public SpecialUsedObjUnit demand = null!;
    public Label strength = null!, rateLabel = null!, output = null!, lastNum = null!, risk = null!;
    public Sprite outputIcon = null!;
    public Button backBut = null!, readyBut = null!;

    AreaUIUnit curArea = null!;
    Every second = new(1);

    MapData Land => curArea.pepleMapData;
    bool IsStarving => curArea.DaysLeft <= 0;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        for (var i = 0; i < garrison.Count; i++)
        {
            // The loop variable is shared by all lambdas made in the loop, so it is copied;
            // otherwise each place would post to the index after the last. CanSub counts all kinds
            // together, so a kind may go down to nobody as long as one soldier of another stays.
            var (place, unit) = (i, garrison[i]);
            (unit.Posted, unit.CanSub) = (() => Land.GetSoldierDic(), () => Land.GetSoldierDic().Values.Sum() > 1);
            unit.Picked = soldier => Post(place, soldier);
            unit.Changed = change => ChangeNum(unit.soliderId, change);
        }
        foreach (var supply in supplies)
        {
            supply.Changed = num => SetStock(supply.type, supply.itemId, num);
            supply.Picked = item => Exchange(supply, item);
        }
        readyBut.Text = () => Text(IsStarving ? "area_starve" : "area_ready");
        readyBut.Click = OnExit;
        backBut.Click = () => WarringPanel.Instance.warringWin.FlashData(Text("area_withdraw_ask"), OnGoBack);
    }

    public void FlashData(AreaUIUnit area)
    {
        curArea = area;
        FlashData();
        (window.Title, window.Note, window.photo.sprite, window.AtTop) = (area.Name, Note, area.Photo, area.pepleMapData.IsInTheSouth);
        Show();
    }

    /// <summary>Crystals come along on one day in five.</summary>
    string Note
    {
        // An exhausted area says so even if it has crystals, and an area with neither shows only
        // that it is held.
        get
        {
            var more = curArea.IsDugOut ? Text("area_empty")
                : Land.enengyBase > 0 ? string.Format(Text("area_crystals_too"), Land.enengyBase) : "";
            return more == "" ? Text("area_held") : $"{Text("area_held")}  ·  {more}";
        }
    }

    protected override void Update()
    {
        if (IsOpen && second.Due()) Show();
    }

    void Show()
    {
        // Supplies or a raid can take the last soldier while the window is open. An area that
        // IsNew is let through although nobody holds it yet.
        if (!curArea.IsHeld && !curArea.IsNew)
        {
            OnExit(); // the last one has gone while we looked
            return;
        }
        var slots = Land.Slots;
        // Place i shows slot i, so there must be no more units than the three slots.
        for (var i = 0; i < garrison.Count; i++) garrison[i].FlashData(slots[i].Kind, slots[i].Num);
        var rate = curArea.GetOutputRate();
        strength.text = Short(curArea.GetSoldierTotalValue());
        (rateLabel.text, rateLabel.colour) = ($"{(int)(100 * rate)}%", rate < 1 ? Tones.Amber : Tones.Good);
        (outputIcon.sprite, output.text, lastNum.text) =
            (Land.matA.ToString(), ADay(curArea.OutputPerDay), Short(curArea.Stock));
        // The order is fixed: food, water, oxygen. The type of each supply has to match, since
        // SetStock picks the field by it.
        supplies[0].FlashData(Land.foodId, Land.foodNum, curArea.GetSoldierUseItemNumPreDay(Land.foodId));
        supplies[1].FlashData(Land.waterId, Land.waterNum, curArea.GetSoldierUseItemNumPreDay(Land.waterId));
        supplies[2].FlashDataOxygen(Land.oxygenNum, curArea.GetSoldierUseOxygenPreDay());
        demand.FlashData(curArea);
        risk.colour = IsStarving ? Tones.Bad : Tones.Dim;
    }

    /// <summary>Another kind takes over this place; whoever stood there goes home.</summary>
    void Post(int place, int soldier)
    {
        // Read before PutSoldier overwrites the slot. If six soldiers stood here, six go back, one
        // of the new kind leaves the reserve, and the slot holds that one.
        var (before, num) = Land.Slots[place];
        Reserve.Return(before, num);
        Reserve.Leave(soldier, 1);
        Land.PutSoldier(place, soldier, 1);
        Show();
    }

    /// <summary>
    /// The reserve moves opposite to the slot, which keeps the total: a change of -1 returns one
    /// soldier and takes one from the slot.
    /// </summary>
    void ChangeNum(int soldier, int change)
    {
        if (change > 0) Reserve.Leave(soldier, change);
        else Reserve.Return(soldier, -change);
        Land.ChangeSoldier(soldier, change);
        Show();
    }

    /// <summary>
    /// Type 0 is food and 1 is water; whatever else counts as oxygen, which has no item, so the
    /// item is ignored.
    /// </summary>
    void SetStock(int type, int item, float num)
    {
        if (type == 0) (Land.foodId, Land.foodNum) = (item, num);
        else if (type == 1) (Land.waterId, Land.waterNum) = (item, num);
        else Land.oxygenNum = num;
    }

    /// <summary>They live on something else from now on; what is whole of the old comes home.</summary>
    void Exchange(SoldierUsedObjUnit supply, int item)
    {
        // The cast drops the fraction: of 3.7 left, 3 come home and the rest is lost. The new
        // supply starts at 0 until the player adds some.
        if (supply.itemId >= 0) Game.AddObjToWareHouse(supply.itemId, (int)supply.itemNum, true);
        SetStock(supply.type, item, 0);
        Show();
    }

    /// <summary>
    /// The soldiers are withdrawn before the window closes, because closing confirms whatever state
    /// the area is in then.
    /// </summary>
    void OnGoBack()
    {
        curArea.Withdraw();
        OnExit();
    }

    public override void OnExit()
    {
        HideOrShow(false);
        base.OnExit();
    }

    /// <summary>However it is closed, their life there begins.</summary>
    public override void HideOrShow(bool isShow)
    {
        // IsOpen is tested before the base call does the hiding, so hiding a window that is
        // already closed confirms nothing.
        if (!isShow && IsOpen) curArea.ConfirmSoldier();
        base.HideOrShow(isShow);
    }
}
