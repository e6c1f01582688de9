namespace Lamplight.Game.Explore;

/// <summary>Everybody is down. Ten seconds to send for them; after that nobody knows where they lay.</summary>
public sealed class ExploreFieldWin_AllHeroDie : PanelBase<ExploreFieldWin_AllHeroDie>
{
    const int Waits = 10;

    public Label countDownLabel = null!;
    public Button saveBut = null!, cancelBut = null!;

    Action<bool>? decided;
    int treatCost, countdonwNum;
    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        saveBut.Text = () => string.Format(Text("field_save_all"), treatCost);
        (saveBut.Enabled, saveBut.Why) = (() => Price.Water(treatCost).CanPay(), () => Text(Notices.lackDiamond));
        saveBut.Click = () => Price.Water(treatCost).PayAfterQuestion("field_fetch", () => decided != null, () => Decide(true));
        cancelBut.Click = () => WarringPanel.Instance.warringWin.FlashData(Text("field_leave_all"), () => Decide(false));
    }

    /// <param name="decided">Once: whether they were saved.</param>
    public void FlashData(int heroes, Action<bool> decided)
    {
        (this.decided, treatCost, countdonwNum) = (decided, heroes * Game.treatCost, Waits);
        second = new Every(1);
        FlashData();
    }

    /// <summary>The seconds are those of the game, so nobody dies while a question is read.</summary>
    protected override void Update()
    {
        if (decided == null) return;
        countDownLabel.text = countdonwNum.ToString();
        if (second.Due() && --countdonwNum < 1) Decide(false);
    }

    public override void CloseWithAll() { }

    void Decide(bool isSaved)
    {
        var answer = decided;
        decided = null;
        if (answer == null) return;
        OnExit();
        answer(isSaved);
    }
}
