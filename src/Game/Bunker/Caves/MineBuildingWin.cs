/*
 * Offers two uses for a cave with a mine: moving its whole yield to the warehouse at once, which
 * needs a sorting plant that already stands, or building such a plant here. FlashData takes the
 * cave, shows yield and price and sets the pace of the clock. OnDrag empties the mine and closes
 * the window; OnConfirm passes the cave to the shared plant order.
 */
namespace Lamplight.Game.Bunker;

/// <summary>A dug cave with a mine: take everything out at once, or build a sorting plant on it.</summary>
public sealed class MineBuildingWin : Script
{
    /// <summary>Pieces that fly about for show, by material.</summary>
    static readonly (int Material, int Pieces)[] Shown = [(Ids.mineA, 20), (Ids.mineB, 15), (Ids.mineC, 10)];

    public Grid mineNums = null!;
    public Button dragMineBut = null!, builildingBut = null!, closeBut = null!;
    public BuildBuilingUnit buildingUnit = null!;
    public PriceRow price = null!;

    public List<int> mineNumList = [100, 50, 25]; // of the three materials
    public Cave? cave;

    /// <summary>
    /// One order serves every opening: it keeps only the id and reads counts, price and obstacles
    /// anew each time.
    /// </summary>
    static readonly NewRoomOrder Plant = new(Ids.scrapFactoyID);

    static bool HasPlant => HomeFieldManager.Instance.GetBuildingNumById(Ids.scrapFactoyID) > 0;

    protected override void Awake()
    {
        (dragMineBut.Click, builildingBut.Click, closeBut.Click, Get<Widget>()!.Back) = (OnDrag, OnConfirm, OnExit, OnExit);
        dragMineBut.Enabled = () => HasPlant;
        dragMineBut.Why = () => Text("当前无矿场，不能开采！");
        builildingBut.Enabled = () => Plant.Obstacle() == null;
        builildingBut.Why = () => Plant.Price.Why() is { Length: > 0 } lacking ? lacking : Text(Plant.Obstacle());
        builildingBut.Lead = Plant.LeadOn;
    }

    public void FlashData(Cave cave)
    {
        this.cave = cave;
        ShowOffer();
        Object.Active = true;
        Clock.Scale = ActiveCaveWin.Pace;
    }

    void ShowOffer()
    {
        mineNums.Fill(Yield, (ObjUnit cell, (int Id, int Num) part) => cell.FlashData(part.Id, part.Num));
        buildingUnit.FlashData(Ids.scrapFactoyID);
        price.Show(Plant.Price);
    }

    /// <summary>
    /// Pairs by position, so mineNumList needs an amount for each row of Shown: by default mineA
    /// 100, mineB 50, mineC 25.
    /// </summary>
    IEnumerable<(int Id, int Num)> Yield => Shown.Select((shown, place) => (shown.Material, mineNumList[place]));

    public void OnDrag()
    {
        if (!HasPlant)
        {
            Notices.ShowLine("当前无矿场，不能开采！");
            return;
        }
        // Without the look at hasMine, a cave whose mine is gone would yield its materials again.
        if (!cave.Exists() || !cave.hasMine) return;
        foreach (var (material, pieces) in Shown) DropMat(material, pieces);
        foreach (var (material, num) in Yield) GameInfo.Instance.AddObjToWareHouse(material, num, true);
        cave.CancelMine();
        OnExit();
    }

    /// <summary>Stone breaks and pieces jump out of it, only for the eye.</summary>
    public void DropMat(int matId, int getedObjNum)
    {
        var dust = new SceneObject("fx_StoneDestroyC", cave!.Object) { WorldPosition = cave.Position + Chance.InSphere() };
        dust.Add(new Effect { use = dust.Name });
        dust.Destroy(after: 3);
        for (var piece = 0; piece < getedObjNum; piece++)
        {
            // A missing piece ends the show for this material only; the stored amounts come from
            // Yield and don't depend on it.
            if (HomeFieldManager.Instance.GetMatObj(matId, cave.Position + Chance.InSphere() + Vector3.UnitY) is not { } thing) return;
            thing.Leap(5 * Chance.InSphere());
            thing.DoDestroyDelay(2);
        }
    }

    public void OnConfirm()
    {
        // CanBuilind doesn't ask about the mine, so ore is no hindrance here; Place pays only
        // after the cave has taken the room.
        if (cave.Exists() && cave.CanBuilind()) Plant.Place(cave);
    }

    public void OnExit() => BuildingChoiceWin.InstanceOrNull?.OnExit();
}
