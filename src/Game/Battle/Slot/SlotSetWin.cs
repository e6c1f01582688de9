namespace Lamplight.Game.Battle;

/// <summary>
/// Before a fight: four faces go onto the drums, by a tap or by hand. The two heroes who walk in front bring one each, and soup is
/// always there. The choice is remembered.
/// </summary>
public sealed class SlotSetWin : PanelBase<SlotSetWin>
{
    const string PlayedKey = "playedSkill";
    const int Places = 4, FromHeroes = 2, Soup = 100;

    public Button enterBut = null!;
    public SceneObject drawer = null!, drawerTitle = null!;
    public Sprite dragged = null!; // the face in the player's hand
    public Grid playedUnitList = null!, heroSkillUnitList = null!, uiUnitBG = null!; // on the drums, from the heroes, in the drawer

    public List<SlotSkillData> playedDataList = [], unPlayedDataList = [];

    BattleMapData? map;
    IFieldParty? party;
    List<ActorData> heroes = [];
    Action? back;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start() => enterBut.Click = EnterBattle;

    /// <summary>Opens for a fight of these heroes; whose party they are, if they are under way.</summary>
    /// <param name="back">Where a party can still turn back to. Whoever has met robbers can't go home first.</param>
    public void FlashData(BattleMapData map, IFieldParty? party, List<ActorData> heroes, Action? back = null)
    {
        (this.map, this.party, this.heroes, this.back) = (map, party, heroes, back);
        LoadData();
        FlashData();
        closeBut!.Active = CanGoBack;
        Refresh();
    }

    bool CanGoBack => party == null || back != null;

    public override void OnExit()
    {
        if (!CanGoBack) return;
        base.OnExit();
        back?.Invoke();
    }

    /// <summary>A party that is being held up waits here.</summary>
    public override void CloseWithAll()
    {
        if (party == null) base.CloseWithAll();
    }

    /// <summary>All that the bunker knows, without those that were chosen last time.</summary>
    void LoadData()
    {
        unPlayedDataList = [.. Known()];
        playedDataList.Clear();
        var chosen = Stage.Store.Has(PlayedKey)
            ? Stage.Store.Text(PlayedKey).Split(',').Select(piece => int.TryParse(piece, out var id) ? id : -1)
            : unPlayedDataList.Take(Places).Select(skill => skill.ID).ToList();
        foreach (var id in chosen)
            if (playedDataList.Count < Places && unPlayedDataList.Find(skill => skill.ID == id) is { } skill)
                Move(skill, unPlayedDataList, playedDataList);
    }

    /// <summary>It was on the drums in the last fight, and will be in the next one.</summary>
    public static bool IsChosen(int skill) => Stage.Current.Store.Text(PlayedKey).Split(',').Contains(skill.ToString());

    static IEnumerable<SlotSkillData> Known()
    {
        var taught = Game.barracks?.allSkillList.Where(skill => skill.isActive && skill.ID != Soup) ?? [];
        var guns = Game.battery?.data.weaponDataDic.Values.Where(gun => gun.isActive && Game.skillDefData.ContainsKey(gun.ID)) ?? [];
        return taught.Concat(guns.Select(gun => new SlotSkillData(Game.skillDefData[gun.ID]) { level = gun.attackLv }));
    }

    void SaveData() => Stage.Store.Set(PlayedKey, string.Concat(playedDataList.Select(skill => skill.ID + ",")));

    void Refresh()
    {
        playedUnitList.Fill(Enumerable.Range(0, Places),
            (SlotSkillUnit cell, int place) => Show(cell, playedDataList.ElementAtOrDefault(place), true));
        var place = 0;
        heroSkillUnitList.Fill(heroes, (HeroFace cell, ActorData hero) =>
        {
            cell.Show(hero, bringsFace: place++ < FromHeroes);
            cell.Get<Widget>()!.Click = party == null ? () => Replace(hero) : null;
        });
        drawer.Active = drawerTitle.Active = unPlayedDataList.Count > 0;
        uiUnitBG.Fill(unPlayedDataList, (SlotSkillUnit cell, SlotSkillData skill) => Show(cell, skill, false));
    }

    /// <summary>Somebody else who is awake goes instead.</summary>
    void Replace(ActorData hero)
    {
        var awake = Game.barracks?.Rested() ?? [];
        var after = awake.FindIndex(other => other == hero) + 1;
        if (awake.Skip(after).Concat(awake).FirstOrDefault(other => !heroes.Contains(other)) is not { } next) return;
        heroes[heroes.IndexOf(hero)] = next;
        Refresh();
    }

    void Show(SlotSkillUnit cell, SlotSkillData? skill, bool isPlayed)
    {
        cell.playerd = isPlayed;
        cell.FlashData(skill);
        cell.Get<Widget>()!.Click = cell.icon.Click = skill == null ? null : () => Toggle(cell);
        cell.icon.Drag = touch => Carry(cell, touch);
    }

    /// <summary>A face follows the finger until it is put down.</summary>
    void Carry(SlotSkillUnit cell, Touch touch)
    {
        (dragged.Active, dragged.sprite) = (!touch.IsOver && !touch.IsTap, cell.icon.sprite);
        dragged.Object.WorldPosition = new Vector3(touch.At, 0);
        if (touch.Phase != TouchPhase.Ended || touch.IsTap || cell.data is not { } skill) return;
        var place = playedUnitList.Cells.ToList().FindIndex(other => Stage.Widgets.PlaceOf(other.Get<Widget>()!)?.Covers(touch.At) == true);
        if (cell.playerd && place < 0) Move(skill, playedDataList, unPlayedDataList);
        else if (!cell.playerd && place >= playedDataList.Count) Move(skill, unPlayedDataList, playedDataList);
        else if (!cell.playerd && place >= 0)
            // Whichever was meant makes way, and lies in the drawer where this one was.
            (playedDataList[place], unPlayedDataList[unPlayedDataList.IndexOf(skill)]) = (skill, playedDataList[place]);
        SaveData();
        Refresh();
    }

    /// <summary>From the drawer onto the drums, or back. Where there is no room the last one makes way.</summary>
    void Toggle(SlotSkillUnit cell)
    {
        var skill = cell.data!;
        if (cell.playerd) Move(skill, playedDataList, unPlayedDataList);
        else
        {
            if (playedDataList.Count == Places) Move(playedDataList[^1], playedDataList, unPlayedDataList);
            Move(skill, unPlayedDataList, playedDataList);
        }
        SaveData();
        Refresh();
    }

    static void Move(SlotSkillData skill, List<SlotSkillData> from, List<SlotSkillData> to)
    {
        from.Remove(skill);
        to.Add(skill);
    }

    /// <summary>What the drums bear, in their order; nothing where nothing was chosen.</summary>
    public List<SlotSkillData> Reel()
    {
        var faces = new List<SlotSkillData> { FaceOf(Soup) };
        for (var place = 0; place < Places; place++) faces.Add(playedDataList.ElementAtOrDefault(place) ?? Nothing);
        for (var place = 0; place < FromHeroes; place++)
            faces.Add(heroes.ElementAtOrDefault(place) is { slotSkill: > 0 } hero ? FaceOf(hero.slotSkill) : Nothing);
        return faces;
    }

    static SlotSkillData Nothing => new() { ID = -1 };

    static SlotSkillData FaceOf(int id) => Game.barracks?.allSkillList.Find(skill => skill.ID == id) ?? new SlotSkillData(Game.skillDefData[id]);

    public void EnterBattle()
    {
        if (map == null) return;
        if (party == null)
            foreach (var hero in heroes) Game.barracks?.GoExplore(hero);
        var faces = Reel();
        base.OnExit();
        BattleFieldManager.Instance.StartBattle(map, party, heroes);
        BattlePanel.Instance.SetSlot(faces);
    }
}
