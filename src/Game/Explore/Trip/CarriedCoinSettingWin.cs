/*
 * Edits the Luggage that FlashData is given in place, so a change counts at once and closing only
 * has to call changed. Buttons and slider all end in SetCoins, which bounds the amount and redraws
 * it; the goods rows write their own places and call ShowLoad back. Confirming is barred while the
 * load is above capacity or the money below the least.
 */
namespace Lamplight.Game.Explore;

/// <summary>Packs the cart: money for tolls, beggars and card tables, and up to three kinds of goods to sell on the way.</summary>
public sealed class CarriedCoinSettingWin : PanelBase<CarriedCoinSettingWin>, IExploreWindow
{
    const int Step = 1000;

    public Window window = null!;
    public Label carriecCoinNum = null!, minCoinLabel = null!;
    public SectionTitle curCarriedNum = null!;
    public Slider numSlider = null!;
    public Button addCoinBut = null!, subCoinBut = null!, confirmBut = null!, hasedCoinNum = null!;
    public Grid carriedUnitList = null!;

    Luggage luggage = new();
    Action? changed;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        // The slider runs over luggage.Top: halfway, with a Top of 8,000, asks for 4,000.
        numSlider.Changed = part => SetCoins((int)(part * luggage.Top));
        (addCoinBut.Hold, subCoinBut.Hold) = (() => OnSetCarriedCoin(true), () => OnSetCarriedCoin(false));
        hasedCoinNum.Text = () => string.Format(Text("journey_purse"), Short(Game.curCoinNum));
        hasedCoinNum.Click = OnBuyCoin;
        confirmBut.Click = OnExit;
        confirmBut.Enabled = () => luggage.Load <= luggage.Capacity && luggage.carriecCoinNumV >= luggage.minCarryCoinNum;
        // When both rules are broken, the load is named first.
        confirmBut.Why = () => Text(luggage.Load > luggage.Capacity ? "超出英雄们携带容量" : Notices.needCarryMoneMoney);
    }

    /// <param name="atTop">Where the window stood in which the heroes are chosen.</param>
    /// <param name="changed">Hears of it when the window closes.</param>
    public void FlashData(Luggage luggage, bool atTop, Action changed)
    {
        window.AtTop = atTop;
        (this.luggage, this.changed) = (luggage, changed);
        minCoinLabel.text = string.Format(Text("journey_least"), luggage.minCarryCoinNum.ToString("N0"));
        // Goes through SetCoins although nothing was chosen yet, as there may be less at home now
        // than the luggage holds.
        SetCoins(luggage.carriecCoinNumV);
        Refresh();
        FlashData();
    }

    public void OnSetCarriedCoin(bool isAdd)
    {
        var wanted = luggage.carriecCoinNumV + (isAdd ? Step : -Step);
        // Only a notice; SetCoins brings the amount back. With 2,500 packed and 3,000 at home, one
        // step asks for 3,500 and gets 3,000.
        if (wanted > Game.curCoinNum) Notices.ShowLine(Text(Notices.lackCoin));
        SetCoins(wanted);
    }

    /// <summary>Whoever hasn't enough at home puts the journey off and looks for some.</summary>
    static void OnBuyCoin()
    {
        ExplorePanel.Instance.OnExit();
        Panels.Open("StorePanel");
    }

    void SetCoins(int num)
    {
        luggage.carriecCoinNumV = Math.Clamp(num, 0, Game.curCoinNum);
        carriecCoinNum.text = luggage.carriecCoinNumV.ToString("N0");
        carriecCoinNum.colour = luggage.carriecCoinNumV < luggage.minCarryCoinNum ? Tones.Bad : Tones.Amber;
        // A Top of zero can't be divided by, so the slider then stands at its start.
        numSlider.Show(luggage.Top > 0 ? (float)luggage.carriecCoinNumV / luggage.Top : 0);
    }

    void Refresh()
    {
        carriedUnitList.Fill(Enumerable.Range(0, luggage.carriedGoodList.Length),
            (CarriedGoodUnit row, int place) => row.FlashData(luggage, place, ShowLoad));
        // Once for the start, as the rows call it only after a change.
        ShowLoad();
    }

    void ShowLoad()
    {
        curCarriedNum.note.text = string.Format(Text("journey_load"), luggage.Load, luggage.Capacity);
        curCarriedNum.note.colour = luggage.Load > luggage.Capacity ? Tones.Bad : Tones.Good;
    }

    public override void OnExit()
    {
        base.OnExit();
        changed?.Invoke();
    }
}
