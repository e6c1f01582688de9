/*
 * Shows what the running expedition has gathered and offers to leave the field. FlashData reads
 * the finds from BattleFieldManager and opens the view; closing only hides it, while leaving hides
 * it and then hands over to the manager.
 */
namespace Lamplight.Game.Battle;

/// <summary>What has been picked up so far, and the way out for whoever has had enough. The fight waits meanwhile.</summary>
public sealed class BagShowWin : Script
{
    public Widget view = null!;
    public Grid things = null!;
    public Label nothing = null!, price = null!;
    public Button closeBut = null!, backBut = null!;

    static BattleFieldManager Field => BattleFieldManager.Instance;

    protected override void Start()
    {
        closeBut.Click = view.Back = OnClose;
        backBut.Click = OnBack;
    }

    public void FlashData()
    {
        var found = Field.cleaningData.Things();
        // Coins are counted apart from the things, so they join under their own id. Zero is left
        // out, or an empty bag would show a card instead of the words for nothing.
        if (Field.cleaningData.AddedCoin > 0) found[Ids.coinID] = Field.cleaningData.AddedCoin;
        things.Fill(found, (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(thing.Key, thing.Value));
        nothing.Active = found.Count == 0;
        price.key = Field.curExplore == null ? "field_run_free" : "field_run_costs";
        view.Active = true;
    }

    public void OnClose() => view.Active = false;

    public void OnBack()
    {
        OnClose();
        Field.OnBack();
    }
}
