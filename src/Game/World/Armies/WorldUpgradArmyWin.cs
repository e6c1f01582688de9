/*
 * Shows an army's soldiers by kind and spends the army's experience on turning them, one at a
 * time, into the next kind. FlashData keeps the army, the store and the way back, and Fill draws
 * from them. Each upgrade or bought lesson changes the army's data and then calls Fill again, so
 * that rows and numbers follow.
 */
namespace Lamplight.Game.World;

/// <summary>What the soldiers of an army have learnt turns them into better ones, one at a time. The outpost has to have their new tools.</summary>
public sealed class WorldUpgradArmyWin : PanelBase<WorldUpgradArmyWin>
{
    const int WaterForExp = 5, ExpForWater = 500;
    static readonly Price Lessons = Price.Water(WaterForExp);

    public Window window = null!;
    public Label exp = null!, attack = null!;
    public Grid curSoldierList = null!;
    public Button addExpBut = null!;

    WorldArmyUnit? curArmy;
    Func<DealSide>? store;
    Action? back;

    protected override void Start()
    {
        addExpBut.Click = OnAddExpByDiamond;
        addExpBut.Text = () => string.Format(Text("map_lessons"), WaterForExp, ExpForWater);
        (addExpBut.Enabled, addExpBut.Why, addExpBut.Lead) = (Lessons.CanPay, Lessons.WhyInShort, Lessons.LeadToLacking);
    }

    /// <param name="store">Of the outpost that the army holds.</param>
    /// <param name="back">Where the window leads when it closes.</param>
    public void FlashData(WorldArmyUnit curArmy, Func<DealSide> store, Action? back = null)
    {
        (this.curArmy, this.store, this.back) = (curArmy, store, back);
        Fill();
        FlashData();
    }

    void Fill()
    {
        if (!curArmy.Exists()) return;
        var data = curArmy.data;
        (window.Title, window.Note) = (data.Name, $"{Text("deal_soldiers")} x{data.GetActorNum()}{SoldierKinds.WaysOf(data.GetSoldierDic())}");
        (exp.text, attack.text) = ($"{data.exp:0}", Short(data.GetTotalAttack()));
        curSoldierList.Fill(data.GetSoldierDic(), (WorldSolderUpgradeUnit row, KeyValuePair<int, int> kind) =>
            row.FlashData(kind.Key, kind.Value, data, store!(), () => OnUpgrade(kind.Key)));
    }

    void OnUpgrade(int soldier)
    {
        // Army and conditions are checked again at the moment of the upgrade, since both may have
        // changed after the rows were filled.
        if (!curArmy.Exists() || WorldSolderUpgradeUnit.WhyNot(soldier, curArmy.data, store!()) != "") return;
        // The price is that of the kind the soldier leaves, not of the one he becomes.
        curArmy.data.exp -= SoldierKinds.Of(soldier)!.exp;
        curArmy.AddOrSubSoldier(soldier, -1);
        // The better kind has the next id: one 1701 becomes one 1702.
        curArmy.AddOrSubSoldier(soldier + 1, 1);
        Fill();
    }

    void OnAddExpByDiamond() => Lessons.PayAfterQuestion("map_teach", () => curArmy.Exists(), () =>
    {
        // With 120 before, the army has 620 after one lesson.
        curArmy!.data.exp += ExpForWater;
        Fill();
    });

    public override void OnExit()
    {
        HideOrShow(false);
        back?.Invoke();
    }
}
