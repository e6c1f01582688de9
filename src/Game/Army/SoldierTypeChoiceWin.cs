/*
 * Lets the player pick the kind of soldier for a new squad and passes the item id to the camp
 * panel. FlashData chooses a first kind, OnClick changes it, and both repaint through FlashKinds.
 * The confirm button reads choiceId and the kit's price afresh each time it is asked.
 */
namespace Lamplight.Game.Army;

/// <summary>Asks for the kind of soldier of a new squad.</summary>
public sealed class SoldierTypeChoiceWin : PanelBase<SoldierTypeChoiceWin>
{
    public SceneObject chosen = null!;
    public Button confirmBut = null!;
    public Label choiceTip = null!, kindName = null!, words = null!;
    public Grid typeList = null!;
    public Sprite figure = null!;
    public SoldierWorth worth = null!;
    public PriceRow price = null!;
    /// <summary>
    /// Below 0 nothing is chosen. Otherwise it is the item id, and its last three digits are the
    /// soldier's: 1704 is soldier 704.
    /// </summary>
    public int choiceId = -1; // the item

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        confirmBut.Click = OnConfirm;
        confirmBut.Enabled = () => choiceId > 0 && Muster.Kit(choiceId).CanPay();
        confirmBut.Why = () => choiceId < 0 ? Text("army_who_first") : Muster.Kit(choiceId).Why();
        confirmBut.Lead = () => choiceId > 0 && Muster.Kit(choiceId).LeadToLacking();
    }

    public override void FlashData()
    {
        // The cells must be filled before their locks and ids can be read below.
        FlashKinds();
        // Somebody who could come at once stands there already.
        var ready = typeList.Cells.Select(cell => cell.Get<SoldierTypeUnit>()!).Where(unit => !unit.IsLocked).ToList();
        // The first unlocked kind that can be paid for wins, then the first unlocked one, then
        // none.
        choiceId = (ready.Find(unit => Muster.Kit(unit.soldierId).CanPay()) ?? ready.FirstOrDefault())?.soldierId ?? -1;
        // Filled again, since the frames and the details still show the earlier choice.
        FlashKinds();
        base.FlashData();
    }

    void FlashKinds()
    {
        typeList.Fill(Game.itemDefData.Values.Where(good => good.building == Ids.campID),
            (SoldierTypeUnit cell, ItemData good) => cell.FlashData(good, this));
        (choiceTip.Active, chosen.Active) = (choiceId < 0, choiceId > 0);
        if (choiceId < 0 || !Game.soldierDefData.TryGetValue(choiceId % 1000, out var soldier)) return;
        (figure.sprite, kindName.text, words.text) = ($"figure/{soldier.ID}", GUItool.NameOf(soldier.ID), Text($"objInfo_{soldier.ID}"));
        worth.Show(soldier);
        price.Show(Muster.Kit(choiceId));
    }

    public void OnClick(SoldierTypeUnit unit)
    {
        if (unit.IsLocked) Notices.ShowLine(unit.WhyLocked);
        // Clicking a locked kind also drops the earlier choice, which disables the confirm button
        // until another is picked.
        choiceId = unit.IsLocked ? -1 : unit.soldierId;
        FlashKinds();
    }

    public void OnConfirm()
    {
        OnExit();
        // Without a camp panel the choice leads to nothing, though the window has closed.
        CampPanelB.InstanceOrNull?.OnConfirmAddArmyCrew(choiceId);
    }
}
