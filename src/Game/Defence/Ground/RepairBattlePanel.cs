namespace Lamplight.Game.Defence;

/// <summary>
/// The quiet minute: the player chooses guns, squads and barriers for the battle. What is chosen is kept by the turret and
/// offered again the next time.
/// </summary>
public sealed class RepairBattlePanel : Manager<RepairBattlePanel>
{
    const int Few = 4; // less than a row: there is more to be had somewhere

    public Widget view = null!;
    public TurretCard turretCard = null!;
    public Bar numSlider = null!;
    public Label objName = null!, objNum = null!, bulletNum = null!, objContent = null!, buyNum = null!, costNum = null!;
    public Label noObjTip = null!, nothing = null!;
    public Sprite objIcon = null!, bulletIcon = null!;
    public SceneObject objG = null!;
    public List<SetedUnit> weaponAList = [], weaponBList = [], soliderList = [], defenceList = [];
    public List<Toggle> kinds = []; // one for each of the four lists
    public Grid candidates = null!, comers = null!;
    public Button buyBut = null!, confirmBut = null!, begianBattleBut = null!;

    /// <summary>The four lists, and all places in the order in which the turret remembers them.</summary>
    List<SetedUnit>[] lists = [];
    List<SetedUnit> setedUnitList = [];
    SetedUnit? curSetedUnit;
    BattleChoice? shown; // the candidate that is being read about
    Every second = new(.1f);

    static Battery Turret => GameInfo.Instance.battery!;
    static List<int> repairBattleList => Turret.data.repairBattleList;

    public bool IsOpen => view.Active;

    protected override void Start()
    {
        lists = [weaponAList, weaponBList, soliderList, defenceList];
        setedUnitList = [.. lists.SelectMany(list => list)];
        view.Active = false;
        foreach (var place in setedUnitList)
        {
            place.Get<Button>()!.Click = () => OnClickSetUnit(place);
            place.subBut.Click = () => OnCancel(place);
        }
        for (var kind = 0; kind < kinds.Count; kind++)
        {
            var list = lists[kind];
            kinds[kind].Click = () => OnClickSetUnit(list.Find(place => place.choice == null) ?? list[0]);
        }
        confirmBut.Click = () => OnConfirmChoicedOneUnit(shown);
        buyBut.Click = OnBuyBullets;
        begianBattleBut.Click = BeginBattle;
    }

    int KindOf(SetedUnit place) => Array.FindIndex(lists, list => list.Contains(place));

    /// <summary>Opens with what was chosen last time.</summary>
    public void FlashData()
    {
        view.Active = true;
        CamContrallor.InstanceOrNull?.ShowTheGate();
        Squads.FillPlaces();
        for (var i = 0; i < setedUnitList.Count; i++) setedUnitList[i].FlashData(BattleChoice.Of(i, repairBattleList[i]));
        curSetedUnit = null;
        OnClickSetUnit(weaponAList[0]);
        second.MakeDue();
    }

    public void OnExit()
    {
        if (IsOpen) CamContrallor.InstanceOrNull?.ShowTheGate(hasPage: false);
        view.Active = false;
    }

    /// <summary>Those who are said to come, the strongest last.</summary>
    static IEnumerable<int> Comers() =>
        HomeBattle.Instance.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Keys).Distinct()
            .OrderBy(id => GameInfo.Instance.monsterDefData.GetValueOrDefault(id)?.GetDefHP() ?? 0).TakeLast(6);

    protected override void Update()
    {
        if (!view.Active || WarringPanel.Instance.warringWin.IsOpen) return; // keys answer the question first
        if (Stage.Input.WentDown(Key.Space)) BeginBattle();
        else if (Stage.Input.WentDown(Key.Enter)) OnConfirmChoicedOneUnit(shown);
        // Crews hammer on meanwhile.
        if (second.Due()) ShowTurret();
    }

    void ShowTurret()
    {
        turretCard.FlashBatteryHP();
        turretCard.FlashPower();
        turretCard.FlashCrews();
    }

    /// <summary>This place is being filled; the list shows what could stand there.</summary>
    public void OnClickSetUnit(SetedUnit unit)
    {
        if (curSetedUnit == unit) return;
        curSetedUnit = unit;
        foreach (var place in setedUnitList) place.ShowChosen(place == unit);
        FlashScrollview(KindOf(unit));
        Tell(unit.choice);
    }

    public void FlashScrollview(int type)
    {
        kinds[type].on = true;
        var choices = BattleChoice.Candidates(type);
        nothing.Active = choices.Count < Few;
        nothing.key = (choices.Count == 0 ? "battle_none_" : "battle_more_") + type;
        candidates.Fill(choices, (ChoiceUnit card, BattleChoice choice) =>
        {
            card.FlashData(choice);
            card.Get<Button>()!.Click = () => OnChoicedChoiceUnit(choice);
        });
    }

    /// <summary>Tells about a candidate; a second tap takes it.</summary>
    public void OnChoicedChoiceUnit(BattleChoice choice)
    {
        if (shown == choice && curSetedUnit?.choice != choice) OnConfirmChoicedOneUnit(choice);
        else Tell(choice);
    }

    public bool IsChosen(BattleChoice choice) => setedUnitList.Exists(place => place.choice == choice);

    /// <summary>The list opens at this gun, and an empty place waits for it.</summary>
    public void Consider(BattleChoice choice)
    {
        var places = lists[choice.Gun!.IsDropWeapon() ? 1 : 0];
        OnClickSetUnit(places.Find(place => place.choice == choice) ?? places.Find(place => place.choice == null) ?? places[0]);
        Tell(choice);
    }

    void Tell(BattleChoice? choice)
    {
        comers.Fill(Comers(), (ComerCard card, int monster) => card.FlashData(monster, this));
        shown = choice;
        (noObjTip.Active, objG.Active) = (choice == null, choice != null);
        objG.Parent!.Active = choice != null || candidates.Cells.Any();
        foreach (var card in candidates.Cells) card.Get<ChoiceUnit>()!.OnClicked(choice != null && card.Get<ChoiceUnit>()!.choice == choice);
        if (choice == null) return;
        (objIcon.sprite, objName.text, objNum.text, objContent.text) = (choice.Icon, choice.Name, choice.Count, choice.Story);
        confirmBut.Active = !IsChosen(choice);
        ShowAmmunition(choice.Gun);
    }

    void ShowAmmunition(WeaponData? gun)
    {
        bulletIcon.Active = numSlider.Active = bulletNum.Active = gun != null;
        buyBut.Active = gun != null && repairBattleList.IndexOf(gun.ID) is >= 0 and < GunRack.ChosenKinds;
        if (gun == null) return;
        bulletIcon.sprite = gun.bulletId.ToString();
        bulletNum.text = $"{GameInfo.Instance.GetObjStoredNum(gun.bulletId)}/{gun.GetMaxBulletCapcity()}";
        Ammunition.Show(numSlider, bulletNum, Ammunition.FillOf(gun));
        (buyNum.text, costNum.text) = (Text("battle_buy") + BulletPack.Size(gun.bulletId), BulletPack.Cost(gun.bulletId).ToString());
    }

    void OnBuyBullets()
    {
        if (shown is not { Gun: { } gun } choice) return;
        BulletPack.Buy(gun.bulletId, () =>
        {
            if (shown == choice) ShowAmmunition(gun);
            foreach (var place in setedUnitList) place.FlashData(place.choice);
            curSetedUnit?.ShowChosen(true);
        });
    }

    /// <summary>The candidate takes the place, unless it stands somewhere already.</summary>
    public void OnConfirmChoicedOneUnit(BattleChoice? choice)
    {
        if (curSetedUnit is not { } place || choice == null) return;
        if (IsChosen(choice))
        {
            Notices.ShowLine("同类单元已经设置");
            return;
        }
        place.FlashData(choice);
        place.ShowChosen(true);
        repairBattleList[setedUnitList.IndexOf(place)] = choice.Id;
        Turret.guns.Changed();
        Tell(choice);
    }

    /// <summary>The place is empty again.</summary>
    public void OnCancel(SetedUnit unit)
    {
        repairBattleList[setedUnitList.IndexOf(unit)] = -1;
        unit.FlashData(null);
        Turret.guns.Changed();
        curSetedUnit = null;
        OnClickSetUnit(unit);
    }

    /// <summary>Everybody to their posts.</summary>
    public void BeginBattle()
    {
        Turret.guns.InitWeapons();
        OnExit();
        HomeBattle.Instance.enterBattle = true;
    }
}
