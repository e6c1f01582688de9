namespace Lamplight.Game.Battle;

/// <summary>
/// Before a fight: four faces go onto the drums, by a tap or by hand. The first two of the heroes bring one each, and soup is always
/// there. The heroes stand as they will on the field, and change places in the same way. Both choices are remembered. Good barracks
/// send more of them, who wait behind the field.
/// </summary>
public sealed class SlotSetWin : PanelBase<SlotSetWin>
{
    const string PlayedKey = "playedSkill";
    const int Places = 4, FromHeroes = 2, Soup = 100, OthersShown = 8;

    public Window window = null!;
    public Button enterBut = null!;
    public SceneObject drawer = null!, drawerTitle = null!;
    public Sprite dragged = null!; // the face in the player's hand
    public SectionTitle front = null!; // and what it is worth
    public SectionTitle reserveTitle = null!;
    public Grid reserveGrid = null!; // everybody else who is awake
    public Grid playedUnitList = null!, heroSkillUnitList = null!, uiUnitBG = null!; // on the drums, from the heroes, in the drawer

    public List<SlotSkillData> playedDataList = [], unPlayedDataList = [];

    BattleMapData? map;
    IFieldParty? party;
    List<ActorData> heroes = [], line = []; // as they were chosen, and as they stand: the first in front
    readonly List<ActorData> reserve = []; // who comes along and waits, the next one first
    Action? back, leave;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>There is time to choose: whoever asked for them doesn't lose patience meanwhile.</summary>
    public override float Pace => .01f;

    protected override void Start() => enterBut.Click = EnterBattle;

    /// <summary>Opens for a fight of these heroes; whose party they are, if they are under way.</summary>
    /// <param name="back">Where a party can still turn back to. Whoever has met robbers can't go home first.</param>
    /// <param name="leave">Whoever has asked for them hears that they are on their way.</param>
    public void FlashData(BattleMapData map, IFieldParty? party, List<ActorData> heroes, Action? back = null, Action? leave = null)
    {
        (this.map, this.party, this.heroes, this.back, this.leave) = (map, party, heroes, back, leave);
        reserve.Clear();
        dragged.Active = false; // the window may have closed with a face in the player's hand
        LoadData();
        FlashData();
        closeBut!.Active = CanGoBack;
        if (party == null) AreaMark.Warn(window, Text("area_" + map.refMap.areaId), map.Danger);
        else window.Note = ""; // they know where they are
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
        line = LineUp.Of(heroes);
        heroSkillUnitList.Fill(line.AsEnumerable().Reverse(), (HeroFace cell, ActorData hero) => Show(cell, hero));
        var more = (int)MathF.Round(100 * LineUp.GetsThrough(line) - 100);
        front.note.text = more == 0 ? "" : string.Format(Text(more < 0 ? "line_less" : "line_more"), Math.Abs(more));
        front.note.colour = more < 0 ? Tones.Good : Tones.Amber;
        ShowReserve();
        drawer.Active = drawerTitle.Active = unPlayedDataList.Count > 0;
        uiUnitBG.Fill(unPlayedDataList, (SlotSkillUnit cell, SlotSkillData skill) => Show(cell, skill, false));
    }

    void Show(HeroFace cell, ActorData hero)
    {
        cell.Show(hero, isFront: hero == line[0], bringsFace: heroes.IndexOf(hero) < FromHeroes);
        var body = cell.Get<Widget>()!;
        (body.Click, body.Drag) = (() => Swap(hero, line[0]), touch => Carry(cell, touch));
        // Who has met robbers can't send for others.
        var next = party == null ? NextAwake(hero) : null;
        cell.otherBut.Active = next != null;
        cell.otherBut.Click = () =>
        {
            heroes[heroes.IndexOf(hero)] = next!;
            Refresh();
        };
    }

    /// <summary>How many may wait; a party under way has nobody to send for.</summary>
    int MostInReserve => party == null ? SlotManagerPanel.GetMaxHeroNum() - BattleFieldManager.MostPlayed : 0;

    void ShowReserve()
    {
        var others = MostInReserve > 0 ? Game.barracks!.Rested().Except(heroes).ToList() : [];
        reserve.RemoveAll(hero => !others.Contains(hero));
        reserveTitle.Object.Active = reserveGrid.Active = others.Count > 0;
        reserveTitle.note.text = string.Format(Text("reserve_note"), reserve.Count, MostInReserve, BattleFieldManager.MoreForEach * reserve.Count);
        reserveTitle.note.colour = reserve.Count > 0 ? Tones.Amber : Tones.Text;
        reserveGrid.Fill(reserve.Union(others).Take(OthersShown), (ReserveFace cell, ActorData hero) =>
        {
            cell.Show(hero, turn: reserve.IndexOf(hero) + 1);
            cell.Get<Widget>()!.Click = () => CallUp(hero);
        });
    }

    /// <summary>Comes along, or stays at home after all. Where there is no room the last one makes way.</summary>
    void CallUp(ActorData hero)
    {
        if (!reserve.Remove(hero))
        {
            if (reserve.Count == MostInReserve) reserve.RemoveAt(reserve.Count - 1);
            reserve.Add(hero);
        }
        Refresh();
    }

    ActorData? NextAwake(ActorData hero)
    {
        var awake = Game.barracks?.Rested() ?? [];
        return awake.Skip(awake.IndexOf(hero) + 1).Concat(awake).FirstOrDefault(other => !heroes.Contains(other));
    }

    void Swap(ActorData hero, ActorData other)
    {
        if (hero == other) return;
        var (from, to) = (line.IndexOf(hero), line.IndexOf(other));
        (line[from], line[to]) = (other, hero);
        LineUp.Remember(line);
        Refresh();
    }

    void Carry(HeroFace cell, Touch touch)
    {
        if (IsPutDown(touch, cell.face.face.sprite) && CellUnder(touch, heroSkillUnitList) is >= 0 and var place)
            Swap(cell.hero, heroSkillUnitList.Cells[place].Get<HeroFace>()!.hero);
    }

    void Show(SlotSkillUnit cell, SlotSkillData? skill, bool isPlayed)
    {
        cell.playerd = isPlayed;
        cell.FlashData(skill);
        cell.Get<Widget>()!.Click = cell.icon.Click = skill == null ? null : () => Toggle(cell);
        cell.icon.Drag = touch => Carry(cell, touch);
    }

    /// <summary>It follows the finger until then.</summary>
    bool IsPutDown(Touch touch, string picture)
    {
        (dragged.Active, dragged.sprite) = (!touch.IsOver && !touch.IsTap, picture);
        dragged.Object.WorldPosition = new Vector3(touch.At, 0);
        return touch.Phase == TouchPhase.Ended && !touch.IsTap;
    }

    int CellUnder(Touch touch, Grid list) =>
        list.Cells.ToList().FindIndex(cell => Stage.Widgets.PlaceOf(cell.Get<Widget>()!)?.Covers(touch.At) == true);

    void Carry(SlotSkillUnit cell, Touch touch)
    {
        if (!IsPutDown(touch, cell.icon.sprite) || cell.data is not { } skill) return;
        var place = CellUnder(touch, playedUnitList);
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
        {
            if (Barracks.StrikeOffWhoIsGone(heroes) | Barracks.StrikeOffWhoIsGone(reserve))
            {
                if (heroes.Count == 0) OnExit();
                else Refresh();
                return;
            }
            leave?.Invoke();
            foreach (var hero in heroes.Concat(reserve)) Game.barracks?.GoExplore(hero);
        }
        var faces = Reel();
        if (HomeBattle.Instance.IsTaken) Notices.ShowLine(Text("warWarning"));
        base.OnExit();
        BattleFieldManager.Instance.StartBattle(map, party, line, reserve);
        BattlePanel.Instance.SetSlot(faces);
    }
}
