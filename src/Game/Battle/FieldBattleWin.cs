namespace Lamplight.Game.Battle;

/// <summary>
/// Soldiers take a place outside: dust, noise, and then who won, what it cost and what they found. They come home, or stay there
/// as its garrison.
/// </summary>
public sealed class FieldBattleWin : PanelBase<FieldBattleWin>
{
    const int ClosesAfter = 15;

    public Window window = null!;
    public Label words = null!, coinNum = null!, countDown = null!;
    public AreaFight fight = null!;
    public SceneObject result = null!, coins = null!, losses = null!;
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
        var (land, enemies) = (area.pepleMapData, area.GetMonTotalValue());
        var take = AreaBattle.Settle(soldierDic, enemies, land.matA);
        Reserve.Return(soldierDic);
        if (take != null)
        {
            Game.AddOrSubCoin(take.AddedCoin);
            foreach (var (id, num) in take.matDic) Game.AddObjToWareHouse(id, num, true);
        }
        fight.Gather(soldiers.Keys, new[] { land.monA, land.monB, land.monC }.Where(kind => kind > 0));
        Show(take, new(AreaBattle.Strength(soldiers), AreaBattle.Strength(soldierDic)),
            new(enemies, take == null && soldierDic.Count > 0 ? enemies : 0));
        window.photo.sprite = area.Photo;
    }

    void Show(MapCleaningData? take, AreaFight.Side ours, AreaFight.Side theirs)
    {
        FlashData();
        words.text = Text(take != null ? "area_won" : soldierDic.Count > 0 ? "area_lost" : "area_all_lost");
        (coins.Active, losses.Active, getedItemList.Active) = (take != null, take?.subSoliderDic.Count > 0, take != null);
        garrisonBut.Active = take != null;
        if (take != null)
        {
            coinNum.text = Short(take.AddedCoin);
            getedItemList.Fill(take.matDic, (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(thing.Key, thing.Value));
            subSoliderList.Fill(take.subSoliderDic, (ObjUnit card, KeyValuePair<int, int> kind) => card.ShowAtRest(kind.Key, kind.Value));
        }
        Run(Fight(take != null, ours, theirs));
    }

    IEnumerable<Wait> Fight(bool won, AreaFight.Side ours, AreaFight.Side theirs)
    {
        (fight.Object.Active, result.Active, window.Title) = (true, false, Text("area_fight"));
        yield return ToEnd(fight.Play(ours, theirs));
        if (!IsOpen) yield break; // nobody waited for the end
        (fight.Object.Active, result.Active, window.Title) = (false, true, Text(won ? "field_won" : "field_lost"));
        MyTool.SetAudio(won ? Audio.win : Audio.goodBye);
        yield return ToEnd(Closing.After(ClosesAfter, countDown, () => IsOpen, OnExit));
    }

    void OnGarrison()
    {
        OnExit();
        Reserve.Leave(soldierDic);
        area?.SetSoldier(soldierDic);
    }
}
