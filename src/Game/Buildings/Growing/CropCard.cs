/*
 * Shows one crop on a card of the growing panel and passes its clicks on. Show binds the card to a
 * panel and a material and fills it in; until then panel is null and Update does nothing. The
 * handlers set in Awake read panel and obj.id when they run, so a card can be given another crop
 * without being wired again. Better seeds are bought here, on the material's entry in GameInfo,
 * while choosing, planting and planning go to the panel or its room.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A material that a room could work: what a day would bring, how much is there, and what is made of it.</summary>
public sealed class CropCard : Script
{
    const int MostUses = 5; // that have a place on the card

    public ObjUnit obj = null!;
    public Label matName = null!, daily = null!, worth = null!, stock = null!, moreUses = null!, makes = null!;
    public Bar shelf = null!;
    public Grid uses = null!, charge = null!; // what is made of it, and of what it is made itself
    public SceneObject price = null!, plan = null!;
    public Toggle planned = null!; // a crew may begin it by itself
    public Button beginBut = null!, improveBut = null!;

    GrowingPanel? panel;
    Every refresh = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        Get<Frame>()!.Click = () => panel?.OnFlashProcessUnitById(obj.id);
        beginBut.Click = () =>
        {
            // OnBeiginPlant takes no id, so the crop has to be chosen in the panel first.
            panel?.OnFlashProcessUnitById(obj.id);
            panel?.OnBeiginPlant();
        };
        // An empty reason means that it may begin. Without a panel null is compared with an empty
        // text, which is false, so the button stays disabled.
        beginBut.Enabled = () => panel?.WhyNotBegin(obj.id) == "";
        beginBut.Why = () => panel?.WhyNotBegin(obj.id) ?? "";
        beginBut.Lead = () => panel?.LeadOn(obj.id) == true;
        improveBut.Click = Improve;
        improveBut.Enabled = () => Seeds.CanPay();
        improveBut.Why = () => Seeds.WhyInShort();
        planned.Click = () =>
        {
            panel?.building?.Plan(obj.id, planned.on);
            panel?.FlashBelow();
        };
    }

    /// <summary>
    /// Worked out anew at each reading from the material's present state, which is why Improve pays
    /// before it calls Upgrade.
    /// </summary>
    Price Seeds => Price.Coins(Game.matDefData[obj.id].GetUpgradeCost());

    /// <summary>Better seeds grow more, in every bed.</summary>
    void Improve()
    {
        if (!Seeds.Ask()) return;
        Seeds.Pay();
        Game.matDefData[obj.id].Upgrade();
        Notices.ShowLine("作物升级成功");
        // The upgrade can change the next cost, whether there is a next one, and the yield, so
        // both halves are drawn again.
        ShowSeeds();
        ShowFigures(panel!.building!);
    }

    void ShowSeeds()
    {
        improveBut.Active = panel!.building!.ID == Ids.greenHouseID && Game.matDefData[obj.id].CanUpgrade
            && ResearchCenter.Knows(scienceType.expansion_plant);
        improveBut.text = $"{Text("crop_improve")} {Short(Game.matDefData[obj.id].GetUpgradeCost())}";
        (plan.Active, planned.on) = (panel.building is { HasPlan: true, data.isAuto: true }, panel.building!.IsPlanned(obj.id));
        // Makes way when the improve button or the plan toggle is on the card.
        beginBut.At = new Vector2(beginBut.At.X, improveBut.Active || plan.Active ? 38 : 0);
    }

    public void Show(GrowingPanel panel, int id)
    {
        this.panel = panel;
        // Comes before ShowSeeds and ShowFigures, which go by obj.id and not by the parameter.
        obj.FlashData(id);
        matName.text = GUItool.NameOf(id);
        // A crop missing from the panel's list of what can be produced stays on view, but faded.
        Get<Frame>()!.alpha = panel.canProduceMatList.Contains(id) ? 1 : .55f;
        var made = Things.MadeFrom(id).FindAll(Game.researchCenter!.IsUnlocked);
        uses.Fill(made.Take(MostUses), (ObjUnit cell, int goods) => cell.FlashData(goods));
        // Unlocked goods come first; its use as building material is mentioned when there are
        // none.
        makes.text = made.Count > 0 ? Text("screen_makes") : IsBuiltOf(id) ? Text("crop_builds") : "";
        // Seven uses fill the five cells and leave +2.
        moreUses.text = made.Count > MostUses ? "+" + (made.Count - MostUses) : "";
        var parts = panel.building!.ChargeFor(id).Parts;
        charge.Fill(parts, (MatUnitForItemUnit cell, Price.Part part) => cell.FlashData(part.Id, part.Num));
        price.Active = parts.Count == 0;
        ShowSeeds();
        ShowFigures(panel.building!);
    }

    static bool IsBuiltOf(int id) => Game.buildingDefData.Values.Any(room => room.buildingMat == id);

    void ShowFigures(Greenhouse room)
    {
        var pieces = Game.matDefData[obj.id].GetBatchNum(room);
        daily.text = "+" + ADay(Short((int)pieces));
        // The cast binds before the multiplication, so a part of a piece is worth nothing: 12.7
        // pieces at a price of 3 count as 36, not 38.
        worth.text = string.Format(Text("crop_worth"), ADay(Short((int)pieces * MarketSystem.GetObjCurPrice(obj.id))));
        var (stored, most) = (Game.GetObjStoredNum(obj.id), Game.GetMaxStoreNumByObjId(obj.id, false));
        stock.text = $"{Short(stored)}/{Short(most)}";
        // The test keeps a store without any room from dividing by zero, and the float keeps 50 of
        // 200 at .25 instead of 0.
        shelf.value = most > 0 ? stored / (float)most : 0;
        // The lower mark is a fifth of the room: 40 of 200.
        shelf.colour = Tones.Shelf(stored, most / 5, most);
    }

    protected override void Update()
    {
        // The room can be gone while the card still stands, and its figures can't be asked for
        // then.
        if (panel?.building is not { } room || !room.Exists()) return;
        Get<Frame>()!.selected = panel.IsShown(obj.id);
        if (refresh.Due()) ShowFigures(room);
    }
}
