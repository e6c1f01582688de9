namespace Lamplight.Game.Defence;

/// <summary>Sells packs of the ammunition that runs out, in the middle of a battle and for pure water.</summary>
public sealed class LackBulletWin : Script
{
    public Widget view = null!, confirmG = null!;
    public Grid unitList = null!;
    public Label warringTip = null!, buyNum = null!, costNum = null!;
    public Button confirmbut = null!, closeBut = null!;

    /// <summary>What the player looks at; below 1 for nothing.</summary>
    public int choidedBulletId = -1;

    static GameInfo Game => GameInfo.Instance;

    public bool IsOpen => view.Active;

    protected override void Awake()
    {
        view.Active = false;
        closeBut.Click = view.Back = OnClose;
        confirmbut.Click = OnBuyBullet;
        confirmbut.Enabled = () => BulletPack.Price(choidedBulletId).CanPay();
        confirmbut.Why = () => Text(Notices.lackDiamond);
    }

    public void FlashData()
    {
        view.Active = true;
        var lacked = BatterBattlePanel.LackedBullets().Distinct().ToList();
        unitList.Fill(lacked, (ObjUnit cell, int id) =>
        {
            cell.ShowAtRest(id, Game.GetObjStoredNum(id));
            cell.Get<Widget>()!.Click = () => FlashOnClick(id);
        });
        // Who lacks one kind only has nothing to choose.
        FlashOnClick(lacked.Count == 1 ? lacked[0] : -1);
    }

    /// <summary>Shows the pack and its price.</summary>
    public void FlashOnClick(int id)
    {
        choidedBulletId = id;
        confirmG.Active = id > 0;
        warringTip.text = id > 0 ? GunsFor(id) : ""; // else it asks for a choice
        foreach (var cell in unitList.Cells) cell.Get<Frame>()!.selected = cell.Get<ObjUnit>()!.id == id;
        if (id <= 0) return;
        buyNum.text = Text("battle_buy") + BulletPack.Size(id);
        (costNum.text, costNum.colour) = (BulletPack.Cost(id).ToString(), BulletPack.Price(id).CanPay() ? Tones.Amber : Tones.Bad);
    }

    static string GunsFor(int bullet) =>
        string.Join(Text("，"), BatterBattlePanel.ChosenGuns().Where(gun => gun.bulletId == bullet).Select(gun => Text("weapon_" + gun.ID)));

    /// <summary>The window stays open for more.</summary>
    public void OnBuyBullet()
    {
        var bullet = choidedBulletId;
        BulletPack.Buy(bullet, () =>
        {
            foreach (var cell in unitList.Cells)
                if (cell.Get<ObjUnit>() is { } unit && unit.id == bullet) unit.FlashData(bullet, Game.GetObjStoredNum(bullet));
            FlashOnClick(bullet);
        });
    }

    public void OnClose() => (view.Active, choidedBulletId) = (false, -1);
}
