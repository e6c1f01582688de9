namespace Lamplight.Game.Events;

/// <summary>
/// What a visitor wants and gives for it, side by side: goods to the left, their worth to the right, and below that whom it
/// pleases and how to get rid of them. What doesn't belong to the matter is hidden, and the window closes up.
/// </summary>
public sealed class EventNormalWin : Script
{
    public SceneObject butG = null!, priceG = null!, confirmWin = null!;
    public Label eventType = null!, itemName = null!, itemNum = null!, warehouseCapcity = null!;
    public Label priceLabel = null!, priceRate = null!, onePrice = null!, totalPrice = null!;
    public Label confirmTip = null!;
    public Sprite itemIcon = null!, priceIcon = null!;
    public Button wareHouseBut = null!, agreeBut = null!, refuseBut = null!, askforBattleBut = null!, drivedBut = null!;
    public Button closeConfirmWinBut = null!, confirmBut = null!;

    /// <summary>The rows of the window: both sides of the barter, what a tribe will think of it, and the ways to use force.</summary>
    public SceneObject barter = null!, force = null!;
    public TribeEffect effect = null!;
    public Label worthTitle = null!; // "You get", or "If you don't"

    const float Alone = -8, AboveCount = 66; // where the name of the goods stands
    static readonly Vector2 BesideAsking = new(241, 0);

    EventData? eventData;
    Action sure = () => { };

    static string WhyNotDriveOff => GameInfo.Instance.battery?.fire.WhyNotDriveOff() ?? "";

    /// <summary>Whoever speaks for a gang wants every answer thought over.</summary>
    Gangs? Gang => eventData is { type: infoType.protest, actor.mGangs: { } gang } && gang.Exists() ? gang : null;

    protected override void Awake()
    {
        agreeBut.Click = () => Ask("同意会引来更多的骚扰！", () => EventShowPanel.Instance.OnAgreeOrRefuseDeal(true));
        refuseBut.Click = () => Ask("拒绝会引发威胁，甚至引发战争！", () => EventShowPanel.Instance.OnAgreeOrRefuseDeal(false));
        drivedBut.Text = () => string.Format(Text("gate_drive_off"), FireControl.DriveOffRounds);
        drivedBut.Enabled = () => WhyNotDriveOff == "";
        drivedBut.Why = () => WhyNotDriveOff;
        drivedBut.Click = () => Ask("驱赶可能会引发战争！", EventShowPanel.Instance.OnDrived);
        askforBattleBut.Click = () => WarringPanel.Instance.warringWin.FlashData("如果不再打扰我们的行为，你们有危险的时候，我们可以有偿协助你们，现金交易。", OnAskForBattle);
        (confirmBut.Click, closeConfirmWinBut.Click) = (() => sure(), () => confirmWin.Active = false);
        wareHouseBut.Click = () => EventShowPanel.Instance.GotoWareHouse();
        agreeBut.Enabled = () => eventData == null || Matter.Of(eventData).Lacks(eventData) == null;
        agreeBut.Why = () => eventData != null && Matter.Of(eventData).Lacks(eventData) is { } lacking ? Text(lacking) : "";
    }

    void Ask(string words, Action then)
    {
        if (Gang == null)
        {
            then();
            return;
        }
        (confirmTip.text, confirmWin.Active, sure) = (Text(words), true, then);
    }

    void OnAskForBattle()
    {
        if (Gang is not { } gang) return;
        gang.AgreeHelpAttack();
        EventShowPanel.Instance.OnAgreeOrRefuseDeal(true);
        Notices.ShowTip(Text("匪帮同意了战争协助请求。"));
    }

    public void FlashData(EventData eventData)
    {
        this.eventData = eventData;
        confirmWin.Active = false;
        force.Active = Gang != null || eventData.type is infoType.goFindAndKillActorInAsylum or infoType.askForFood;
        askforBattleBut.Active = Gang != null && GameInfo.Instance.ResearchLevel >= GameInfo.Instance.canHelpInBattle;
        drivedBut.Get<Widget>()!.At = askforBattleBut.Active ? BesideAsking : Vector2.Zero;
        effect.FlashData(eventData);
        butG.Active = eventData.refusedNum == 0;
        var terms = Matter.Of(eventData).BarterOf(eventData);
        barter.Active = terms != null;
        if (terms != null) Show(terms);
    }

    void Show(Barter terms)
    {
        (itemIcon.sprite, itemName.text, itemNum.text) = (terms.Icon, terms.What, terms.Num > 0 ? "x" + terms.Num : "");
        itemName.At = itemName.At with { Y = terms is { Num: 0, Stock: < 0 } ? Alone : AboveCount };
        wareHouseBut.Object.Active = terms.Stock >= 0 && Panels.Stands("WarehousePanel");
        warehouseCapcity.text = terms.Stock < 0 ? ""
            : $"{Text("hased")} {GameInfo.Instance.GetObjStoredNum(terms.Stock)}/{GameInfo.Instance.GetMaxStoreNumByObjId(terms.Stock, false)}";
        warehouseCapcity.colour = terms.IsShort ? Tones.Bad : Tones.Good;

        (worthTitle.key, priceIcon.sprite) = (terms.Title, terms.GainIcon);
        (priceG.Active, priceLabel.Active, priceLabel.text) = (terms.Price != null, terms.Price == null, terms.Gain);
        if (terms.Price is not var (total, one, rate)) return;
        (totalPrice.text, onePrice.text) = (total.ToString(), string.Format(Text("gate_each"), one));
        (priceRate.text, priceRate.colour) = (rate + "%", rate < 100 ? Tones.Bad : Tones.Good);
    }
}
