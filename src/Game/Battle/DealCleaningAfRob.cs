/*
 * Shows how the robbery of a caravan ended, from a FieldOutcome that is already booked, so nothing
 * here changes stock or purse. FlashData keeps the caller's callback and starts a countdown. The
 * back button, the countdown and CloseWithAll lead to OnExit, which hands control back through
 * that callback.
 */
namespace Lamplight.Game.Battle;

/// <summary>
/// A caravan was robbed, or should have been: its leader says what he thinks of that. Goods and coins have changed hands already.
/// </summary>
public sealed class DealCleaningAfRob : PanelBase<DealCleaningAfRob>
{
    const int ClosesAfter = 10, Cells = 8;
    const float NewsAfter = 3;

    public Window window = null!;
    public Sprite actorIcon = null!;
    public Label actorName = null!, chatLabel = null!, about = null!, costLabel = null!, countDown = null!;
    public SceneObject cost = null!;
    public Grid goods = null!;
    public Button backBut = null!;

    Action? closed;

    protected override void Start() => backBut.Click = OnExit;

    /// <param name="closed">The party goes on.</param>
    public void FlashData(bool isWin, FieldOutcome outcome, int tribe, Action closed)
    {
        this.closed = closed;
        var leader = Tribe.EnvoyOf(tribe);
        window.photo.sprite = "photo/tribe." + tribe;
        (actorIcon.sprite, actorName.text) = ("actor/" + leader, GUItool.NameOf(leader));
        chatLabel.text = Text(isWin ? "你们这些无法无天的匪徒，卑鄙无耻的劫掠，会遭到报应的！！" : "居然敢抢我们的货，也不看看是谁的地盘，还好我们是生意人，现在你们必须双倍买下我们的东西！！");
        // After a lost fight the caravan can be empty too: 30 coins against 120 asked buy a
        // quarter, and a quarter of 3 pieces rounds down to none.
        about.text = Text(outcome.caravan.Count == 0 ? "robbery_nothing" : isWin ? "robbery_taken" : "robbery_bought");
        (cost.Active, costLabel.text) = (!isWin, Short(outcome.coins));
        goods.Fill(outcome.caravan.Take(Cells), (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(thing.Key, thing.Value));
        goods.Active = outcome.caravan.Count > 0;
        FlashData();
        JourneyNews.InstanceOrNull?.OnShowExploreEventResultInfo(isWin
            ? $"{Text("get")}   {string.Concat(outcome.caravan.Select(thing => $"{GUItool.NameOf(thing.Key)} x{thing.Value} "))}"
            : Text("expeditionHaveBeenForcedSell"), NewsAfter);
        // The condition ties the countdown to this callback: it turns false once OnExit has
        // cleared the field.
        Run(Closing.After(ClosesAfter, countDown, () => this.closed == closed, OnExit));
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }

    public override void OnExit()
    {
        base.OnExit();
        // Cleared before the call, so the callback runs once and may open this page again without
        // losing the new one.
        var done = closed;
        closed = null;
        done?.Invoke();
    }
}
