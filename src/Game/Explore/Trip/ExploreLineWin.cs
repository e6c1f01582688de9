/*
 * Fills a window from one party's record, then empties it towards the main display when it closes.
 * FlashData stores the record, sets each label, list and picture from it and starts a countdown
 * that ends in OnExit. OnExit takes down the scene, hands the record to Unpack if the main display
 * is open, and forgets it. The stored record ties these steps together: it tells the countdown
 * whether its party is still the one shown.
 */
namespace Lamplight.Game.Explore;

/// <summary>Greets a party that has come home and shows what it carries. All of that is in the bunker already; here it is only unpacked.</summary>
public sealed class ExploreLineWin : PanelBase<ExploreLineWin>
{
    const int UnpacksAfter = 6, Cells = 6, MoreCells = 9;
    const float BesideGuest = -262, Wide = 924;

    public Label title = null!, eventInfo = null!, carriedCoin = null!, savedActorName = null!, countDown = null!;
    public Sprite savedActorIcon = null!;
    public SceneObject saved = null!, nothing = null!, coins = null!, unsold = null!;
    public Widget party = null!;
    public Grid heroes = null!, resUnitList = null!, unsoldList = null!;
    public Marks hpList = null!;

    ExploreData? data;
    HomeComing? scene;

    protected override bool KeepsPace => true;
    protected override bool HidesDisplay => true;

    public void FlashData(ExploreData record, int marks)
    {
        data = record;
        (title.text, eventInfo.text) = ($"{Text("exploreLine")}{record.index}{Text("返回了")}", Text("我们回来了，回家的感觉真好！！！"));
        // Taken 500 and home with 1200 reads "1,200 (+700)"; home with 300 reads "300 (-200)".
        // Without coins taken, or with no difference, the bracket is left out.
        var gain = record.carrieddMoney - record.takenCoinNum;
        carriedCoin.text = record.carrieddMoney.ToString("N0") + (record.takenCoinNum > 0 && gain != 0 ? gain.ToString(" (+#,0); (-#,0)") : "");
        // An empty list gives 0, which the next line reads as nobody saved.
        var guest = record.savedActorList.FirstOrDefault();
        saved.Active = guest > 0;
        party.At = party.At with { X = saved.Active ? BesideGuest : 0 };
        nothing.Active = record.hasedObjDic.Count == 0;
        (savedActorIcon.sprite, savedActorName.text) = ($"actor/{guest}", string.Join(Text("，"), record.savedActorList.Select(GUItool.NameOf)));
        heroes.Fill(record.actorDataList, (FaceUnit face, ActorData hero) => face.Show(hero.ID));
        hpList.Show(marks);
        ShowFinds(record.hasedObjDic);
        var back = record.carredObjDic.Where(good => good.Value > 0).ToList();
        unsold.Active = back.Count > 0;
        // Tests for other than zero, because ExploretionForMap.Pay can push the purse below zero
        // and that debt has to be seen too.
        coins.Active = record.carrieddMoney != 0 || back.Count > 0;
        closeBut!.text = Text(nothing.Active && !coins.Active ? "journey_sit_down" : "field_unpack");
        unsoldList.Fill(back, (ObjUnit cell, KeyValuePair<int, int> good) => cell.ShowAtRest(good.Key, good.Value));
        if (scene.Exists()) scene.Object.Destroy();
        scene = Stage.Resources.Make("Explore/Trip/HomeComing")?.Get<HomeComing>();
        scene?.Show(record);
        FlashData();
        MyTool.SetAudio(Audio.heroBack);
        // The check turns false once OnExit clears the record or another party replaces it, so an
        // old countdown can be told from the current one.
        Run(Closing.After(UnpacksAfter, countDown, () => data == record, OnExit));
    }

    /// <summary>The dearest first; a rich party makes them smaller, so that more fit side by side.</summary>
    void ShowFinds(Dictionary<int, int> finds)
    {
        var places = finds.Count > Cells ? MoreCells : Cells;
        // With 7 finds there are 9 places at scale 2/3; the width grows to 1386, which scaled down
        // again fills the same 924. Finds beyond the ninth are not shown.
        var scale = (float)Cells / places;
        (resUnitList.columns, resUnitList.size.X, resUnitList.Object.Scale) = (places, Wide / scale, new Vector3(scale));
        resUnitList.Fill(finds.OrderByDescending(find => find.Value * MarketSystem.GetObjCurPrice(Math.Abs(find.Key))).Take(places),
            (ExploreResUnit cell, KeyValuePair<int, int> find) => cell.FlashData(find.Key, find.Value));
    }

    /// <summary>Everything flies to where it belongs.</summary>
    public override void OnExit()
    {
        if (scene.Exists()) scene.Object.Destroy();
        base.OnExit();
        if (data is { } party && MainUIPanel.InstanceOrNull is { IsOpen: true } display) Unpack(party, display);
        // Cleared only after Unpack has used it; a second OnExit then finds null and unpacks
        // nothing.
        data = null;
    }

    void Unpack(ExploreData party, MainUIPanel display)
    {
        if (party.carrieddMoney > 0) display.GetCoinAction(party.carrieddMoney, carriedCoin);
        // Works from the filled cells, not the record, so finds that got no place don't fly.
        foreach (var cell in resUnitList.Cells.Where(cell => cell.Active).Select(cell => cell.Get<ExploreResUnit>()!))
            display.AddMatToWarehouse(cell.ShownId, cell.num, cell.objIcon);
        if (party.hasedObjDic.Count > 0) Notices.ShowLine(Text("探险队采购资源入库"));
    }
}
