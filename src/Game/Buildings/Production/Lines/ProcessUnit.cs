/*
 * Draws one row from a single number in lineProcessList: below 1 the line is locked and shows its
 * price, from 1 to 999 it is open but empty, and above that the number is the id of its goods.
 * ProcessDisplayPanel calls Flash on opening and again each second, which sets the factory that
 * the other methods read. Opening a line pays its price, tells the factory and draws the row
 * again.
 */
namespace Lamplight.Game.Buildings;

/// <summary>One line of a factory: what rides on its belt, how far it is, how many are still wanted; or its price.</summary>
public sealed class ProcessUnit : Script
{
    const int Goods = 999, Riders = 6;
    /// <summary>The first three cost coins and, but for the kitchen's, a room that has grown; the last two pure water.</summary>
    static readonly Price[] Prices = [Price.Nothing, Price.Coins(500), Price.Coins(2000), Price.Water(40), Price.Water(60)];

    public int index;
    public Sprite workLight = null!, coinIcon = null!;
    public Grid riders = null!;
    public Label itemName = null!, timeLabel = null!, numLabel = null!, lackMat = null!, activeLabel = null!, coinNum = null!;
    public Bar rateSlider = null!;
    public Button activeBut = null!, planBut = null!, goodsBut = null!;
    public Widget running = null!, locked = null!;

    Building building = null!;

    Price ToOpen => Prices[index];
    /// <summary>
    /// A line missing from the list reads as 0, and so counts as locked.
    /// </summary>
    int State => building.data.lineProcessList.ElementAtOrDefault(index);
    /// <summary>
    /// The line at index 2 needs level 2, for example; the lines at 3 and 4 ask for no level.
    /// </summary>
    bool IsRoomTooSmall => building.ID > Ids.foodFactoryID && index < 3 && building.data.level < index;

    protected override void Awake()
    {
        goodsBut.Click = Choose;
        activeBut.Click = OnActiveDisplay;
        activeBut.Enabled = () => !IsRoomTooSmall && ToOpen.CanPay();
        activeBut.Why = () => IsRoomTooSmall ? Text("buildingLevelOver") + (index + 1) : ToOpen.Why();
        activeBut.Lead = () => !IsRoomTooSmall && ToOpen.LeadToLacking();
    }

    public void Flash(Building factory)
    {
        building = factory;
        var item = State;
        (running.Active, locked.Active, workLight.Active) = (item > 0, item < 1, item > 0);
        if (item < 1) ShowPrice();
        else if (item > Goods) ShowGoods(item);
        else ShowEmpty();
    }

    void ShowPrice()
    {
        // A price without parts leaves the icon and number as they were.
        if (ToOpen.Parts is [var part, ..]) (coinIcon.sprite, coinNum.text) = (part.Id == Ids.coinID ? "coin" : "diamond", part.Num.ToString());
        activeLabel.text = string.Format(Text(index < 4 ? "lines_covered" : "lines_covered_too"), index + 1);
    }

    void ShowGoods(int item)
    {
        var (line, piece) = (building.processDisplayList.ElementAtOrDefault(index), building.processDataDic.GetValueOrDefault(index));
        // Both lookups may find nothing; a missing line counts as standing still.
        var works = line is { inWorking: true } && building.turnOnPower;
        (itemName.text, numLabel.text) = (GUItool.NameOf(item), "x" + Short(GameInfo.Instance.GetObjStoredNum(item)));
        riders.Fill(Enumerable.Repeat(item.ToString(), Riders), (Sprite rider, string goods) => (rider.sprite, rider.grey) = (goods, !works));
        (rateSlider.Active, lackMat.text) = (works, works ? "" : WhyNot());
        if (works && piece != null)
        {
            rateSlider.value = MathF.Min(1, building.GetItemRate(piece));
            // Rounded up, so that 3.2 seconds show as 4 and 0 appears only when no time is left.
            timeLabel.text = GUItool.TimeDispley((int)MathF.Ceiling(building.SecondsLeft(index)));
        }
        workLight.colour = works ? Tones.Good : Tones.Bad;
        // Set anew each time, because ShowEmpty points the same button at the choice of goods.
        planBut.Click = () => ProcessDisplayPanel.Instance.planWin.Flash(building, index);
        planBut.text = building.processPlanList[index] switch
        {
            < 0 => Text("lines_endless"),
            0 => Text("planFinshed"),
            var left => string.Format(Text("lines_left"), left),
        };
    }

    /// <summary>
    /// The first reason that fits is shown, so a finished plan is named even while the power is
    /// off. Lack of materials is what remains when nothing else fits.
    /// </summary>
    string WhyNot() =>
        building.processPlanList[index] == 0 ? Text("planFinshed")
        : !building.turnOnPower ? Text("停止")
        : building.LineLacksRoom(index) ? Text("fill")
        : Text(building.LineLacksSteam(index) ? "steam_short" : Notices.lackMat);

    void ShowEmpty()
    {
        (itemName.text, numLabel.text, lackMat.text) = (string.Format(Text("lines_empty"), index + 1), "", "");
        (rateSlider.Active, workLight.colour) = (false, Colour.White);
        (planBut.Click, planBut.text) = (Choose, Text("lines_choose"));
        riders.Fill(Enumerable.Empty<int>(), (_, _) => { });
    }

    void Choose() => ProcessDisplayPanel.Instance.Choose(index);

    /// <summary>Coins are paid at once; about pure water the player is asked first.</summary>
    void OnActiveDisplay()
    {
        // Pure water goes through a question, so the check and the opening are handed over to run
        // around the answer. For coins the check comes before the payment, so that a line already
        // open isn't paid for again.
        if (ToOpen.Parts is [{ Id: Ids.diamondID }, ..]) ToOpen.PayAfterQuestion("lines_open_tip", CanOpen, Open);
        else if (CanOpen() && ToOpen.Ask())
        {
            ToOpen.Pay();
            Open();
        }
    }

    bool CanOpen() => State < 1 && !IsRoomTooSmall;

    void Open()
    {
        building.ActiveProcess(index);
        Notices.ShowTip(Text("激活了新的生产线！"));
        // Drawn at once, without waiting for the panel's next second.
        Flash(building);
    }
}
