/*
 * Draws one row of a room's extras and carries out its two clicks: switching it on or off, and
 * buying or raising it. ExtrasTabs fills the rows through FlashData, which stores the record and
 * looks up the room. The price, the preview and both click handlers rely on these two fields, so
 * FlashData has to run before them. A handler that changes the record also marks the room for
 * saving, and the row is then drawn again from the record.
 */
namespace Lamplight.Game.Buildings;

/// <summary>One extra of a room: what it does, whether it is in use, and what its next level costs.</summary>
public sealed class BuildingSetUnit : Script
{
    static readonly Colour Lit = new(.8f, .8f, .8f), Dark = new(.4f, .4f, .4f);

    public Sprite setIcon = null!, condition = null!;
    public Label setName = null!, setInfo = null!, activeTip = null!, powerV = null!, upgradeTitle = null!, cost = null!, lv = null!, upgradeTip = null!;
    public SceneObject activeG = null!, upgradG = null!, priceG = null!;
    public Button upgradeBut = null!;
    public Toggle useBut = null!;

    public Building? building;
    public SetData? data;

    /// <summary>The room works differently from now on.</summary>
    public Action? Changed;

    Every refresh = new(1);

    /// <summary>
    /// False as long as there is no record. With TopLevel at 4 an extra climbs from -1, not bought,
    /// through 0 to 4, so five payments bring it to the top.
    /// </summary>
    bool IsAtTop => data is { curLv: >= SetData.TopLevel };

    protected override void Awake()
    {
        (useBut.Click, upgradeBut.Click) = (OnSetUse, OnUpgrade);
        // Coins aren't looked at here; OnUpgrade asks for them after the click.
        upgradeBut.Enabled = () => !IsAtTop;
        upgradeTip.Tip = () => data == null ? ""
            : string.Format(Text("effectTip_" + data.ID), GameInfo.Instance.researchCenter?.GetBuildingExp(building!.ID));
        // Empty before buying, when the row itself shows the gains of level 0, and at the top,
        // where no level follows.
        upgradeBut.Tip = () => data is not { curLv: >= 0 } || IsAtTop ? ""
            : string.Format(Text("extras_next"), GainsOf(Next).Power, GainsOf(Next).Effect);
    }

    /// <summary>The purse may fill while somebody thinks about it.</summary>
    protected override void Update()
    {
        if (data != null && refresh.Due()) FlashData(data);
    }

    public void FlashData(SetData data)
    {
        // The field is set first, since IsAtTop and Next read it and not the parameter.
        this.data = data;
        building = Object.GetAbove<GrowingPanel>()?.building ?? FactoryPanelB.Instance.building;
        setIcon.sprite = data.ID.ToString();
        (setName.text, setInfo.text) = (Text("SC_" + data.ID), Text("SCContent_" + data.ID));
        var (isLocked, isReached) = (data.curLv < 0, building!.data.level >= data.activeLevel);
        (activeG.Active, upgradG.Active, useBut.Object.Active) = (isLocked, isReached, !isLocked);
        activeTip.text = Text("解锁条件：当前建筑等级") + GUItool.Level(data.activeLevel);
        (condition.sprite, activeTip.colour) = isReached ? ("checked", Tones.Dim) : ("lock", Tones.Text);
        lv.text = isLocked ? "" : GUItool.Level(data.curLv);
        ShowPrice(data, isLocked);
        // Nobody buys without knowing what for.
        (powerV.text, upgradeTip.text) = GainsOf(isLocked ? Next : data);
        // Taken from the record, so that a switch which OnSetUse refused shows as off.
        useBut.on = data.isUsed;
        Get<Frame>()!.colour = data.isUsed ? Lit : Dark;
    }

    void ShowPrice(SetData data, bool isLocked)
    {
        upgradeTitle.text = Text(IsAtTop ? "最大" : isLocked ? "extras_buy" : "强化");
        upgradeTitle.At = new Vector2(0, IsAtTop ? 4 : 23); // alone in the middle
        priceG.Active = !IsAtTop;
        // One formula serves for buying and raising. With costs of 1000 and 100 and a buildingStep
        // of 0, buying at curLv -1 comes to 1000 - 100 = 900, and the step from level 0 to 1000.
        cost.text = Short(data.GetUpgradeCost());
        cost.colour = Price.Coins(data.GetUpgradeCost()).CanPay() ? Colour.Yellow : Colour.Red;
        upgradeBut.about = data.curLv;
    }

    /// <summary>
    /// A copy to read gains from, so that the record stays untouched. It lacks buildingStep, which
    /// the gains don't need but the cost does, so take no price from it.
    /// </summary>
    SetData Next => new(data!) { curLv = data!.curLv + 1 };

    static (string Power, string Effect) GainsOf(SetData extra)
    {
        var power = extra.GetPowerRate();
        // A minus comes with the number itself: Thrift at level 0 gives (0 + 1) * -10, shown as
        // -10%, while Pace at level 2 gives +15%.
        var sign = power >= 1 ? "+" : "";
        return ($"{Text("消耗")}{sign}{power}%", $"{Text("setEffect_" + extra.ID)}{sign}{extra.GetCurEffectV()}%");
    }

    /// <summary>Only one at a time: another one has to be switched off first.</summary>
    public void OnSetUse()
    {
        // This extra's own state is tested first, so switching off goes through although it is
        // itself the one in use.
        if (!data!.isUsed && building!.ExtraInUse != null) Notices.ShowLine("已到最大数量！");
        else
        {
            (data.isUsed, building!.needSave) = (!data.isUsed, true);
            // Worked out after the flip above, so that it goes by the new state.
            building.efficient = building.GetCurEffectV();
            building.display?.setManager?.FlashData(building);
        }
        Run(FlashDelay());
    }

    /// <summary>
    /// Runs after a refusal too, which brings the toggle back in line with the record.
    /// </summary>
    IEnumerable<Wait> FlashDelay()
    {
        yield return NextFrame;
        Changed?.Invoke();
        FlashData(data!);
    }

    public void OnUpgrade()
    {
        // Held before the level rises, because the cost depends on curLv.
        var price = Price.Coins(data!.GetUpgradeCost());
        if (IsAtTop || !price.Ask()) return;
        price.Pay();
        (data.curLv, building!.needSave) = (data.curLv + 1, true);
        FlashData(data);
        if (building.ExtraInUse == null) useBut.Object.ShakeScale(.3f, .5f).RealTime(); // paid for, but not running yet
    }
}
