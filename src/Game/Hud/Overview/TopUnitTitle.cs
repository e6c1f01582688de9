/*
 * Shows one entry of Overview.All and asks it anew at the start, about once a second and whenever
 * the list is opened or shut. Show does all the refreshing, while OnShowDetail only switches the
 * list and then calls it.
 */
namespace Lamplight.Game.Hud;

/// <summary>A hook of the board: managers, crews, soldiers or stocks, how many are free, and the cards that hang from it.</summary>
public sealed class TopUnitTitle : Script
{
    public int type; // of Overview.All
    public Button detailBut = null!;
    public Sprite arrow = null!, sign = null!;
    public ScrollView detailG = null!;
    public Grid unitList = null!;
    public Label num = null!;
    public List<SceneObject> stocks = [];

    Every second = new(1);

    Overview Data => Overview.All[type];

    public bool showDetail => detailG.Active;

    protected override void Start()
    {
        (sign.sprite, detailBut.tip) = (Data.Icon, Data.Tip);
        Show();
    }

    protected override void Update()
    {
        if (second.Due()) Show();
    }

    void Show()
    {
        (num.text, num.colour) = (Data.Count(), Data.IsLow() ? Tones.Bad : Tones.Text);
        for (var i = 0; i < stocks.Count; i++)
        {
            // Slots past the end of Stocked are hidden and skipped, as reading Stocked[i] there
            // would throw; crews list none, so all their slots vanish.
            stocks[i].Active = i < Data.Stocked.Length;
            if (!stocks[i].Active) continue;
            stocks[i].GetBelow<Sprite>()!.sprite = Data.Stocked[i].ToString();
            stocks[i].GetBelow<Label>()!.text = Short(GameInfo.Instance.GetObjStoredNum(Data.Stocked[i]));
        }
        // Cards are worked out only while the list is open.
        if (showDetail) unitList.Fill(Data.Cards(), (TopUnitDetailUnit unit, Overview.Card card) => unit.FlashData(card));
    }

    public void OnShowDetail(bool isOpen)
    {
        (detailG.Active, detailBut.selected) = (isOpen, isOpen);
        // Show reads detailG.Active, so it must come after the switch; then the cards are there
        // without waiting for the next tick.
        arrow.Object.Angles = new(0, 0, isOpen ? 180 : 90);
        Show();
    }
}
