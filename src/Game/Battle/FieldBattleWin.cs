namespace Lamplight.Game.Battle;

/// <summary>
/// Soldiers take a place outside: dust, noise, and then who won, what it cost and what they found. They come home, or stay there
/// as its garrison.
/// </summary>
public sealed class FieldBattleWin : PanelBase<FieldBattleWin>, IHasSample
{
    const int Blows = 6, ClosesAfter = 15;
    const float BetweenBlows = .3f;

    public Window window = null!;
    public Label words = null!, coinNum = null!, countDown = null!;
    public SceneObject fight = null!, result = null!, coins = null!, losses = null!;
    public Grid getedItemList = null!, subSoliderList = null!;
    public Button garrisonBut = null!, backBut = null!;

    IContestedArea? area;
    Dictionary<int, int> soldierDic = [];

    static GameInfo Game => GameInfo.Instance;

    protected override void Start() => (garrisonBut.Click, backBut.Click) = (OnGarrison, OnExit);

    /// <summary>
    /// All of it is booked at once, and whoever is left counts as being home until the player lets them stay: whatever happens to
    /// the window, nobody is lost.
    /// </summary>
    /// <param name="soldiers">Who is sent, from those at home.</param>
    public void FlashBattle(IContestedArea area, Dictionary<int, int> soldiers)
    {
        Reserve.Leave(soldiers);
        (this.area, soldierDic) = (area, new(soldiers));
        var take = AreaBattle.Settle(soldierDic, area.GetMonTotalValue(), area.pepleMapData.matA);
        Reserve.Return(soldierDic);
        if (take != null)
        {
            Game.AddOrSubCoin(take.AddedCoin);
            foreach (var (id, num) in take.matDic) Game.AddObjToWareHouse(id, num, true);
        }
        Show(take);
        window.photo.sprite = area.Photo;
    }

    void Show(MapCleaningData? take)
    {
        FlashData();
        window.Title = Text(take != null ? "field_won" : "field_lost");
        words.text = Text(take != null ? "area_won" : soldierDic.Count > 0 ? "area_lost" : "area_all_lost");
        (coins.Active, losses.Active, getedItemList.Active) = (take != null, take?.subSoliderDic.Count > 0, take != null);
        garrisonBut.Active = take != null;
        if (take != null)
        {
            coinNum.text = MyTool.GetNumMathStr(take.AddedCoin, 1);
            getedItemList.Fill(take.matDic, (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(thing.Key, thing.Value));
            subSoliderList.Fill(take.subSoliderDic, (ObjUnit card, KeyValuePair<int, int> kind) => card.ShowAtRest(kind.Key, kind.Value));
        }
        Run(Fight(take != null));
    }

    IEnumerable<Wait> Fight(bool won)
    {
        (fight.Active, result.Active) = (true, false);
        for (var i = 0; i < Blows; i++)
        {
            MyTool.SetAudio("fight0" + Chance.Range(1, 4));
            fight.ShakePlace(BetweenBlows, new Vector3(14, 10, 0)).RealTime();
            yield return RealSeconds(BetweenBlows);
        }
        (fight.Active, result.Active) = (false, true);
        MyTool.SetAudio(won ? Audio.win : Audio.goodBye);
        foreach (var wait in Closing.After(ClosesAfter, countDown, () => IsOpen, OnExit)) yield return wait;
    }

    void OnGarrison()
    {
        OnExit();
        Reserve.Leave(soldierDic);
        area?.SetSoldier(soldierDic);
    }

    void IHasSample.ShowSample() => SampleRoom.Show(this, () => Show(new MapCleaningData { AddedCoin = 2400, matDic = new() { [14] = 23 }, subSoliderDic = new() { [1703] = 4 } }));
}
