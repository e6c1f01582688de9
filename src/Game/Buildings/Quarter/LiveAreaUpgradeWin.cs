/*
 * Lets the player pick one of the houses and pay to raise it. FlashData picks a house itself,
 * while a click sets curIndex; both end in FillHouses, which redraws the whole row and then the
 * details of the chosen house. OnConfirm pays the price shown there, so ShowChosen has to run
 * before it.
 */
namespace Lamplight.Game.Buildings;

/// <summary>The ten houses. Whoever is chosen shows what it is and what it would become.</summary>
public sealed class LiveAreaUpgradeWin : Script
{
    public Grid houeUnitList = null!;
    public Frame confirmG = null!;
    public Label lockTip = null!, title = null!, words = null!, totalActorNum = null!;
    public Sprite now = null!, arrow = null!, then = null!;
    public PriceRow price = null!;
    public Button confirmBut = null!;
    public int curIndex;

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;
    /// <summary>
    /// The cost depends on the house and not on its level: house 5 takes 130 and 35 each time while
    /// matARate is 1.
    /// </summary>
    static Price CostOf(int house) =>
        Price.Of(Ids.mineA, Area.data.GetUpgradeMatA(house)).And(Ids.alloyID, Area.data.GetUpgradeMatB(house));

    protected override void Awake()
    {
        confirmBut.Enabled = () => price.Price.CanPay();
        confirmBut.Why = () => price.Price.Why();
        confirmBut.Lead = () => price.Price.LeadToLacking();
        confirmBut.Click = OnConfirm;
    }

    public void FlashData()
    {
        // If no house can grow, NextToGrow falls back to house 0.
        curIndex = NextToGrow();
        FillHouses();
    }

    /// <summary>One that can be paid before one that can't, and the smallest of them.</summary>
    static int NextToGrow() => Enumerable.Range(0, Area.data.houseLvList.Count)
        .Where(house => !Area.data.IsLocked(house) && Area.data.houseLvList[house] < LiveAreaHouseUnit.TopLevel)
        .OrderByDescending(house => CostOf(house).CanPay()).ThenBy(house => Area.data.houseLvList[house]).FirstOrDefault();

    void FillHouses()
    {
        houeUnitList.Fill(Enumerable.Range(0, Area.data.houseLvList.Count), (LiveAreaHouseUnit house, int index) =>
        {
            house.Show(index, Area.data, index == curIndex);
            house.Get<Widget>()!.Click = () => OnClick(house);
        });
        ShowChosen();
    }

    void OnClick(LiveAreaHouseUnit house)
    {
        curIndex = house.index;
        FillHouses();
    }

    void ShowChosen()
    {
        lockTip.Active = Area.data.IsLocked(curIndex);
        confirmG.Active = !lockTip.Active;
        if (lockTip.Active) return;

        var level = Area.data.houseLvList[curIndex];
        var canGrow = level < LiveAreaHouseUnit.TopLevel;
        (title.text, words.text) = (Text("house_" + curIndex), Text("houseInfo_" + curIndex));
        now.sprite = LiveAreaHouseUnit.PhotoOf(curIndex, level);
        (then.Active, arrow.Active, price.Object.Active, confirmBut.Active) = (canGrow, canGrow, canGrow, canGrow);
        var holds = LiveAreaData.HoldsAt(curIndex, level);
        // An unbuilt house has level -1 and holds nobody, so house 0 reads 0 > 30 before it is
        // built.
        totalActorNum.text = canGrow ? $"{holds}  >  {LiveAreaData.HoldsAt(curIndex, level + 1)}" : holds.ToString();
        if (!canGrow) return;
        then.sprite = LiveAreaHouseUnit.PhotoOf(curIndex, level + 1);
        price.Show(CostOf(curIndex));
        // Levels are stored from -1 but shown from 1: the next is level + 1, which the player
        // reads as level + 2.
        confirmBut.text = string.Format(Text("area_raise"), level + 2);
    }

    void OnConfirm()
    {
        // A no leaves both the stock and the house as they were.
        if (!price.Price.Ask()) return;
        price.Price.Pay();
        Area.data.OnUpgradeHouse(curIndex);
        // Raised only after the level has gone up, because the street is given the data to show.
        Area.street.Raise(curIndex, Area.data);
        Notices.ShowLine(Text("强化成功"));
        // FlashData would jump to another house; this keeps the chosen one. All are redrawn, since
        // reaching level 4 can unlock the next.
        FillHouses();
    }
}
