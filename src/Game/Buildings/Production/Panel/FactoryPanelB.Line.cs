namespace Lamplight.Game.Buildings;

// What the line makes, what it could make, and how it is hurried.
public sealed partial class FactoryPanelB
{
    public void FlashProduce()
    {
        itemList = [.. building!.KnownGoods];
        uiUnitBG.Fill(itemList, (FactoryGoods card, int id) => card.Show(this, id));
        OnFlashProcessUnitById(ItemOnLine);
    }

    /// <summary>Shows goods on the large card: those on the line, or others that could take their place.</summary>
    public void OnFlashProcessUnitById(int id)
    {
        var hasGoods = id > 0;
        processUnit.Object.Active = hasGoods;
        noItemTip.Active = !hasGoods;
        curProduceG.Active = hasGoods && line == 0 && id == ItemOnLine;
        otherItemG.Active = hasGoods && id != ItemOnLine;
        if (hasGoods) processUnit.FlashData(building!, id, line);
    }

    /// <summary>The player has tapped goods in the list.</summary>
    public void Choose(int id)
    {
        curItemId = id;
        OnFlashProcessUnitById(id);
    }

    public bool IsShown(int id) => processUnit.Object.Active && processUnit.id == id;
    public bool IsOnLine(int id) => building.Exists() && ItemOnLine == id;

    /// <summary>The chosen goods replace those on the line, whose materials come back.</summary>
    public void OnProduce()
    {
        if (!building.Exists() || !itemList.Contains(curItemId) || curItemId == ItemOnLine) return;
        if (ItemOnLine > 0) building.BackProduceMat(line);
        building.SetProcess(curItemId, true, line);
        building.needSave = true;
        OnExit();
        if (line > 0) ProcessDisplayPanel.Instance.FlashData(building);
    }

    public void FlashMulSpeedBut()
    {
        var room = building!;
        var isRunning = room.turnOnPower;
        addSpeedBut.Active = isRunning && !room.data.isMulSpeed;
        addSpeedBut.Get<HurryButton>()!.ShowSpeedUp(room);
        lastMulTime.Active = isRunning && room.data.isMulSpeed;
        lastMulTime.text = Hurry.FastUntil(room);
        atOnceBut.Active = !ResearchCenter.IsDark;
        atOnceBut.Get<HurryButton>()!.ShowFinish(room);
    }

    void OnMulSpeed() => Hurry.SpeedUp(building!, FlashMulSpeedBut);

    void OnAtOnce() => Hurry.Finish(building!, FlashMulSpeedBut);
}
