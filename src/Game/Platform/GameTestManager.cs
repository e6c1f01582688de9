namespace Lamplight.Game.Platform;

/// <summary>
/// Switches for developers. A list of taps sets them while the game runs: <c>set GameTestManager.timeScale 5</c>. Those
/// whose names end in underscores do something once, with the values above them.
/// </summary>
public sealed class GameTestManager : Manager<GameTestManager>
{
    const int FullStock = 200, LastGood = 2000, LastMaterial = 49, FirstHero = 800;

    public int timeScale = 1; // 1 to 20
    public bool closeRandomEvent, closeTribeEvent, cancelExploerEvent; // nobody comes by chance; tribes keep still; fields are empty

    public goods buyedObj;
    public int buiedNum = 100;
    public bool buyGoods______;

    public Vector2 itemClip; // which good, and how many clips of it
    public bool getClip_________;

    public Vector2 matA, matB; // which thing, and how many
    public bool getMat________;
    public bool fallItem, fallMat; // fill the warehouse with goods, or with materials

    public int heroId;
    public bool getHero_________;

    public int fieldId; // a row of mapDefData
    public bool fightThere________;

    public int buildingId;
    public bool isAdd = true; // levels go up
    public int chengeV = 1;
    public bool upgreadeBuilding_________, upgreadeAdmin_________;

    float preTimeScale = 1;

    /// <summary>What can be bought for nothing.</summary>
#pragma warning disable CS8981 // Its name is what lists of taps write.
    public enum goods { coin = 0, skillClip = 97, strengthener = 98, ennegy = 99, diamond = 999, popularity = 1000, luckyCoin = 1001 }
#pragma warning restore CS8981

    static GameInfo Game => GameInfo.Instance;

    protected override void Update()
    {
        SetPace();
        if (Pressed(ref buyGoods______)) Buy();
        if (Pressed(ref getClip_________)) GetClips();
        if (Pressed(ref getMat________)) GetThings();
        if (Pressed(ref getHero_________)) GetHero();
        if (Pressed(ref fightThere________)) FightThere();
        if (Pressed(ref upgreadeBuilding_________)) ChangeRoomLevel();
        if (Pressed(ref upgreadeAdmin_________)) ChangeAdminLevel();
        if (Pressed(ref fallItem)) Fill(Game.itemDefData.Keys.Where(id => id <= LastGood));
        if (Pressed(ref fallMat)) Fill(Game.matDefData.Keys.Where(id => id <= LastMaterial));
    }

    static bool Pressed(ref bool button)
    {
        var was = button;
        button = false;
        return was;
    }

    /// <summary>Written only when it changes: windows that slow the game down keep their say.</summary>
    void SetPace()
    {
        var wanted = Math.Clamp(timeScale, 1, 20);
        if (wanted != preTimeScale) Clock.Scale = preTimeScale = wanted;
    }

    void Buy()
    {
        Notices.ShowLine($"{Text("购买了 ")}{buyedObj}  {buiedNum}{Text("份")}");
        switch (buyedObj)
        {
            case goods.coin: Game.AddOrSubCoin(buiedNum); break;
            case goods.diamond: Game.AddOrSubDiamond(buiedNum); break;
            case goods.popularity: Game.AddOrSubPopularity(buiedNum); break;
            case goods.luckyCoin: Game.AddOrSubLuckCoin(buiedNum); break;
            case goods.ennegy: Game.AddObjToWareHouse(Ids.enengyID, buiedNum, false); break;
            case goods.skillClip or goods.strengthener: Game.AddObjToWareHouse((int)buyedObj, buiedNum, false); break;
        }
    }

    void GetClips()
    {
        if (itemClip == Vector2.Zero) return;
        var (id, num) = ((int)itemClip.X, (int)itemClip.Y);
        Game.researchCenter?.AddItemClip(id, num);
        Notices.ShowLine($"{Text("获得了物件碎片 ")}{GUItool.NameOf(id)} {num} {Text("份")}");
    }

    void GetThings()
    {
        foreach (var wanted in new[] { matA, matB })
        {
            if (wanted == Vector2.Zero) continue;
            var (id, num) = ((int)wanted.X, (int)wanted.Y);
            Game.AddObjToWareHouse(id, num, true);
            Notices.ShowLine($"{Text("获得了 ")}{GUItool.NameOf(id)} {num} {Text("份")}");
        }
    }

    void GetHero()
    {
        if (heroId < FirstHero || !Game.heroDefData.TryGetValue(heroId, out var hero)) return;
        Game.barracks?.AddNewHero(hero.Clone());
        Notices.ShowLine(Text("获得了英雄 ") + GUItool.NameOf(heroId));
    }

    /// <summary>With the first three heroes who are at home.</summary>
    void FightThere()
    {
        if (Game.barracks is not { heroList.Count: > 0 } home || !Game.mapDefData.TryGetValue(fieldId, out var layer)) return;
        SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(layer, -1), null, [.. home.heroList.Take(3).Select(hero => hero.data)]);
    }

    void ChangeRoomLevel()
    {
        if (HomeFieldManager.Instance.GetBuildingByID(buildingId) is not { } room) return;
        room.data.level = Math.Max(0, room.data.level + (isAdd ? chengeV : -chengeV));
        Notices.ShowLine(Text("升级建筑 lv ") + (room.data.level + 1));
    }

    void ChangeAdminLevel()
    {
        if (HomeFieldManager.Instance.GetBuildingByID(buildingId) is not { } room) return;
        if (room.Manager is not { data: var admin })
        {
            Notices.ShowLine(Text(Notices.buildingIsUnActive));
            return;
        }
        admin.level = room.data.order = Math.Max(0, admin.level + (isAdd ? 1 : -1));
        Notices.ShowLine(Text("升级管理员 ") + (admin.level + 1));
    }

    static void Fill(IEnumerable<int> things)
    {
        foreach (var thing in things) Game.AddObjToWareHouse(thing, FullStock, false);
    }
}
