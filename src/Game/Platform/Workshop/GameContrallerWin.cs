/*
 * Awake ties each button to a handler, which reads its input fields if it has any and calls the
 * game's singletons directly. Changes to rooms, stores and days are confirmed with a line on the
 * screen. The four attack buttons hide the console instead, and two of them first move the clock
 * to the dark hour of the same day.
 */
namespace Lamplight.Game.Platform;

/// <summary>The workshop's console: changes the running game on the spot. Only who starts the game with --workshop sees it.</summary>
public sealed class GameContrallerWin : Script
{
    const int FirstRoom = 100, Levels = 3, FirstUniform = 1700, LastUniform = 1799;
    const float AfterDark = .56f;

    public Toggle upOrDown = null!;
    /// <summary>For the rooms 100 to 110.</summary>
    public List<Button> rooms = [];
    public Button addCoin = null!, addSc = null!, addBullet = null!, addSoldier = null!, addObj = null!, addDay = null!, subDay = null!;
    public Button zombieFlood = null!, tribeBattle = null!, payBattle = null!, monBattle = null!, close = null!;
    public TextInput objIDInput = null!, monAIDInput = null!, monANumInput = null!, monBIDInput = null!, monBNumInput = null!,
        monCIDInput = null!, monCNumInput = null!, strengthInput = null!, paceInput = null!, densityInput = null!;

    static GameInfo Game => GameInfo.Instance;
    static TimeSystem Calendar => TimeSystem.Instance;

    protected override void Awake()
    {
        for (var i = 0; i < rooms.Count; i++)
        {
            // A copy for each round: the lambda would otherwise share i with all the others and
            // see its last value.
            var id = FirstRoom + i;
            rooms[i].Click = () => UpgradeBuilding(id);
        }
        (addCoin.Click, addSc.Click, addBullet.Click, addSoldier.Click, addObj.Click) =
            (OnAddCoin, OnAddDiamond, OnAddBullet, OnAddSoldier, OnAddObj);
        (addDay.Click, subDay.Click) = (() => AddOrSubDay(1), () => AddOrSubDay(-1));
        (zombieFlood.Click, tribeBattle.Click, payBattle.Click, monBattle.Click) = (OnZombieFloor, OntribeBattle, OnpayBattle, OnMonBattle);
        close.Click = OnExit;
    }

    void OnExit() => Object.Active = false;

    void UpgradeBuilding(int id)
    {
        if (HomeFieldManager.Instance.GetBuildingByID(id) is not { } room) return;
        // Levels count from 0 but are shown from 1. Going down from level 2 stops at 0, and the
        // line says 1. Without such a room nothing happens.
        room.data.level = Math.Max(0, room.data.level + (upOrDown.on ? Levels : -Levels));
        Notices.ShowLine($"{GUItool.NameOf(id)} {room.data.level + 1}");
    }

    void OnAddCoin()
    {
        Game.AddOrSubCoin(10_000);
        Notices.ShowLine(Text("workshop_coins"));
    }

    void OnAddDiamond()
    {
        Game.AddOrSubDiamond(100);
        Notices.ShowLine(Text("workshop_water"));
    }

    void OnAddBullet()
    {
        // Guns that share a bullet fill it once, and bullets without an item definition are
        // skipped.
        foreach (var bullet in Game.battery!.data.weaponDataDic.Values.Select(gun => gun.bulletId).Distinct().Where(Game.itemDefData.ContainsKey))
            Game.AddObjToWareHouse(bullet, Game.GetMaxStoreNumByObjId(bullet, false), false);
        Notices.ShowLine(Text("workshop_ammunition"));
    }

    void OnAddSoldier()
    {
        foreach (var id in Game.itemDefData.Keys.Where(id => id is >= FirstUniform and <= LastUniform)) Game.AddObjToWareHouse(id, 20, false);
        Notices.ShowLine(Text("workshop_soldiers"));
    }

    void OnAddObj()
    {
        // Leaves quietly when the text is no number or the number is in neither table.
        if (!int.TryParse(objIDInput.text, out var id) || !Game.itemDefData.ContainsKey(id) && !Game.matDefData.ContainsKey(id)) return;
        Game.AddObjToWareHouse(id, 100, true);
        Notices.ShowLine(GUItool.Amount(id, 100));
    }

    void AddOrSubDay(int days)
    {
        // Keeps the hour, so 5.4 becomes 6.4, but stops at 1: from 1.3 a day back gives 1, not
        // 0.3.
        Calendar.curDay = MathF.Max(1, Calendar.curDay + days);
        Notices.ShowLine($"{Text("workshop_day")} {(int)Calendar.curDay}");
    }

    void OnZombieFloor()
    {
        // Replaces the hour within the day, so 12.9 goes back to 12.56. It has to happen before
        // the flood is called.
        Calendar.curDay = (int)Calendar.curDay + AfterDark;
        RaidCalendar.Instance.ZombieFloorAction();
        OnExit();
    }

    void OntribeBattle()
    {
        (RandomSystem.Instance.gangsList[0] as WildGang)?.SendWarWarring();
        OnExit();
    }

    void OnpayBattle()
    {
        if (!HomeBattle.IsOn) HomeBattle.Instance.DemandPaymentAttack(3, Committee.Here, type: 3, unitedAreaId: -1);
        OnExit();
    }

    /// <summary>Those whom the developer has chosen, in one wave; the same kind twice is one crowd.</summary>
    void OnMonBattle()
    {
        // Kind 5 with 3 and again with 4 makes one entry of 7. Lines with an unknown kind, or a
        // number that is missing or not above zero, are left out.
        var wave = new Dictionary<int, int>();
        foreach (var (kind, num) in new[] { (monAIDInput, monANumInput), (monBIDInput, monBNumInput), (monCIDInput, monCNumInput) })
            if (int.TryParse(kind.text, out var id) && int.TryParse(num.text, out var many) && many > 0 && Game.monsterDefData.ContainsKey(id))
                wave[id] = wave.GetValueOrDefault(id) + many;
        OnExit();
        // The console is closed by now even if no attack follows, because a battle is on or no
        // line was usable.
        if (HomeBattle.IsOn || wave.Count == 0) return;
        Calendar.curDay = (int)Calendar.curDay + AfterDark;
        // The lists, the hour and the order all have to stand before SetMonAttackEvent starts the
        // attack.
        HomeBattle.Instance.monDicListList = [[wave]];
        var order = new RaidToOrder(PartOf(strengthInput), PartOf(paceInput), PartOf(densityInput));
        // Three parts of 1, as from empty fields, count as no order at all; 150 in one field gives
        // 1.5 and keeps it.
        HomeBattle.Instance.order = order == new RaidToOrder(1, 1, 1) ? null : order;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
    }

    /// <summary>Percent; whatever is empty or no number changes nothing.</summary>
    static float PartOf(TextInput percent) => int.TryParse(percent.text, out var number) && number > 0 ? .01f * number : 1;
}
