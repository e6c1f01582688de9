namespace Lamplight.Game.Flow;

/// <summary>The choice of how hard a new game is, and for whoever has seen an Ember fly, whether the next one shall be larger.</summary>
public sealed class GameDiffSettingWin : Script
{
    public List<GameDiffUnit> diffUnitList = [];
    public Button confirmBut = null!, closeBut = null!;
    public Label tip = null!;
    public Widget next = null!;
    public Label nextWords = null!;
    public Toggle nextEmber = null!; // stays off where it isn't offered
    public int choicedDiff = -1; // -1 nothing yet

    protected override void Awake()
    {
        closeBut.Click = Get<Widget>()!.Back = OnClose;
        confirmBut.Click = ChoicedDiff;
    }

    public void FlashData()
    {
        Choose(null);
        var flown = Stage.Store.Int(Launch.HasFlown);
        (next.Active, nextEmber.on) = (flown > 0, false);
        nextWords.text = string.Format(Text("next_ember"), flown + 1, Readiness.SeatsAfter(flown));
    }

    public void BeChoicedDiff(GameDiffUnit choiced) => Choose(choiced);

    void Choose(GameDiffUnit? choiced)
    {
        choicedDiff = choiced?.diff ?? -1;
        foreach (var unit in diffUnitList) unit.BeClick(unit == choiced);
        // Until one is chosen, all of them want to be read.
        if (choiced == null) diffUnitList.ForEach(unit => unit.labelG.alpha = 1);
        confirmBut.Active = choicedDiff >= 0;
        tip.Active = choicedDiff == -1;
    }

    void ChoicedDiff()
    {
        StarGamePanel.Instance.hasSetDiff = true;
        Object.Active = false;
    }

    /// <summary>The way back leads to the menu, also for those who came here without one.</summary>
    public void OnClose()
    {
        Object.Active = false;
        StarGamePanel.Instance.newGameWin.OnExit();
        StarGamePanel.Instance.ShowMenu();
    }
}
