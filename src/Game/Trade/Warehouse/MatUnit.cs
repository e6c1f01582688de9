/*
 * Shows one thing with its stock, both in the store and in the sales warehouse. Update reads the
 * stock anew and passes it to FlashData, which compares it with the last one shown to animate a
 * change, then sets the colours and the shelf mark. Taps go to the Tapped callback that the owner
 * sets, and the sale switch goes to WarehousePanelB.
 */
namespace Lamplight.Game.Trade;

/// <summary>One thing of the store and how many there are. It follows the stock by itself and shows every change.</summary>
public sealed class MatUnit : Script
{
    public Sprite matIcon = null!;
    public Label curNum = null!;
    public Label? matName, chengedV, price;
    public SceneObject? clickSprite; // it lies on a shelf
    public Toggle? saleBut;

    /// <summary>
    /// The id and number last shown, against which FlashData measures a change.
    /// </summary>
    public int id, num, preId, preNum;
    public Action<MatUnit>? Tapped;

    Every refresh = new(0.5f);
    Tween? shake;

    static GameInfo Game => GameInfo.Instance;
    ItemData? Item => Game.itemDefData.GetValueOrDefault(id);

    protected override void Awake()
    {
        Get<Widget>()!.Click = () => Tapped?.Invoke(this);
        if (saleBut != null) saleBut.Click = OnSale;
    }

    protected override void Update()
    {
        if (!refresh.Due() || id < 1) return;
        // A new random wait each time spreads the refreshes of many cells over different frames.
        refresh.Seconds = Chance.Range(0.5f, 1);
        FlashData(id, Game.GetObjStoredNum(id));
    }

    public void FlashData(int id, int num)
    {
        (this.id, this.num) = (id, num);
        // A change shows only for the same thing and between two stocks above zero: 10 to 7 gives
        // -3, but 0 to 5 gives nothing, nor does a cell refilled with another id.
        if (id == preId && num != preNum && preNum > 0 && num > 0) ShowChange(num - preNum);
        (preId, preNum) = (id, num);
        matIcon.sprite = id.ToString();
        matName?.text = Text(matIcon.sprite);
        matName?.colour = Things.ToneOf(id);
        curNum.text = Short(num);
        curNum.colour = num < WareHouse.FewLeft ? Tones.Bad : Tones.Text;
        price?.text = MarketSystem.GetObjCurPrice(id).ToString();
        // This must follow the colouring of curNum, because a locked thing overrides it with the
        // dim tone.
        ShowLock();
        ShowShelf();
    }

    /// <summary>What nobody here knows how to make stands in the shade.</summary>
    void ShowLock()
    {
        var isLocked = MarketSystem.IsMade(id) && !MarketSystem.IsUnlocked(Item!);
        matIcon.colour = isLocked ? new Colour(0.5f, 0.5f, 0.5f) : Colour.White;
        if (isLocked) curNum.colour = Tones.Dim;
    }

    void ShowShelf()
    {
        // Without an open sales warehouse there are no shelves, so the mark and the switch are
        // both hidden.
        var shop = WarehousePanelB.InstanceOrNull is { IsOpen: true } panel ? panel.data : null;
        var isShelved = shop?.saleItemList.Contains(id) == true;
        clickSprite?.Active = isShelved;
        if (saleBut == null) return;
        saleBut.on = isShelved;
        saleBut.Active = shop != null && Item != null && Game.researchCenter?.SaleUnitIsActived() == true;
    }

    void ShowChange(int change)
    {
        Shake(change > 0 ? 1 : 0.5f, change > 0 ? 0.3f : 0.2f);
        if (chengedV == null) return;
        // Tweens of an earlier change would go on scaling and fading the new figure. They also
        // leave the label large and transparent, so its colour, alpha and scale are set afresh
        // below.
        chengedV.Object.StopTweens();
        chengedV.text = change.ToString("+0;-0");
        (chengedV.colour, chengedV.alpha, chengedV.Object.Scale) = (change > 0 ? Tones.Good : Tones.Bad, 1, Vector3.One);
        chengedV.Object.ScaleTo(2, 1).RealTime();
        chengedV.FadeTo(0, 0.5f).After(0.5f).RealTime();
    }

    public void OnClickSelf() => Shake(0.2f, 0.3f);
    public void OnCancelClick() => shake?.Finish();

    void Shake(float seconds, float strength)
    {
        // The running shake ends before the next begins, so that two don't work on the same scale.
        shake?.Finish();
        shake = matIcon.Object.ShakeScale(seconds, strength).RealTime();
    }

    /// <summary>Onto a shelf of the open warehouse, or off it again.</summary>
    public void OnSale()
    {
        if (WarehousePanelB.InstanceOrNull is { IsOpen: true } shop) shop.SwitchShelf(id);
        // SwitchShelf may refuse, so the switch is set again from the real shelf list.
        FlashData(id, num);
    }
}
