/*
 * FlashData opens the window for one type of supply and fills the grid with what the store holds
 * for it. A click on a cell comes back through OnChoiceObj, which only remembers the id; OnConfirm
 * carries food or drugs over into GameInfo, redraws their panel and closes. While choicedId is -1
 * nothing has been chosen.
 */
namespace Lamplight.Game.Bunker;

/// <summary>Chooses from the store what a supply is filled with.</summary>
public sealed class ChoiceItemWinForPower : Script
{
    const int Food = 0, Drugs = 1, Power = 2;
    const int LastGoods = 1999;

    static readonly string[] Questions = ["choose_food", "choose_drug", "更换"];

    public Widget view = null!;
    public Window window = null!;
    public Grid objList = null!;
    public Button closeBut = null!, confirmBut = null!;
    public int choicedId = -1;
    public int type;

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        closeBut.Click = view.Back = OnClose;
        confirmBut.Click = OnConfirm;
    }

    public void FlashData(int type)
    {
        (this.type, choicedId, view.Active, confirmBut.Active) = (type, -1, true, false);
        window.Title = Text(Questions[type]);
        // Serves reads the type field, so it has to be set before the grid is filled.
        objList.Fill(Game.wareHouse.warehouseObjDic.Where(thing => thing.Key <= LastGoods && thing.Value > 0 && Serves(thing.Key))
            .Select(thing => thing.Key),
            (ChoiceItemForPower cell, int id) => cell.FlashData(id, this));
        // This marks what is in use without choosing it: choicedId stays -1 and the confirm button
        // hidden until a cell is clicked.
        Mark(type switch { Food => Game.curFoodId, Drugs => Game.curDrugId, _ => -1 });
    }

    bool Serves(int id) => Game.itemDefData.GetValueOrDefault(id) is { } item && type switch
    {
        Food => item.foodPoint > 0,
        Drugs => item.drugPoint > 0,
        Power => item.powerPoint > 0 || id == Ids.enengyID,
        _ => false,
    };

    public void OnChoiceObj(int objId)
    {
        (choicedId, confirmBut.Active) = (objId, true);
        Mark(objId);
    }

    /// <summary>What is in use already, or shall be.</summary>
    void Mark(int objId)
    {
        foreach (var cell in objList.Cells)
            if (cell.GetBelow<ChoiceItemForPower>() is { } unit) unit.mBut.selected = unit.objId == objId;
    }

    /// <summary>What is left in the cabinet goes back to the store; food is eaten from there.</summary>
    public void OnConfirm()
    {
        if (choicedId == -1)
        {
            Notices.ShowLine(Text("未选择！"));
            return;
        }
        // Choosing the drug already in use changes nothing, and the cabinet keeps its content.
        if (type == Drugs && choicedId != Game.curDrugId)
        {
            // This must come before the new id is set, as it returns the old drug. Only whole
            // pieces go back: of 3.7 in the cabinet the store gets 3, and the new drug starts at
            // 0.
            if (Game.curDrugId > 0 && Game.curDrugNum >= 1) Game.AddObjToWareHouse(Game.curDrugId, (int)Game.curDrugNum, true);
            (Game.curDrugId, Game.curDrugNum) = (choicedId, 0);
            MainUIInfoShowWin.InstanceOrNull?.oxygenInfoWinG.FlashData(Drugs);
        }
        if (type == Food)
        {
            Game.curFoodId = choicedId;
            MainUIInfoShowWin.InstanceOrNull?.oxygenInfoWinG.FlashData(Food);
        }
        OnClose();
    }

    public void OnClose() => view.Active = false;
}
