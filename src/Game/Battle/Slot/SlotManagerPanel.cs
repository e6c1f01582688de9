namespace Lamplight.Game.Battle;

/// <summary>The workshop of the slot machine, in the barracks: its faces, how good they are, and what the machine will learn.</summary>
public sealed class SlotManagerPanel : PanelBase<SlotManagerPanel>
{
    /// <summary>The level of the barracks, counted from 0, from which on the machine can do it.</summary>
    static readonly Dictionary<SlotAttr, int> slotAttrUnlockDic = new()
    {
        [SlotAttr.none] = 0, [SlotAttr.fiveHero] = 4, [SlotAttr.embattle] = 5, [SlotAttr.sevenHero] = 7, [SlotAttr.threeClick] = 8,
        [SlotAttr.autoClick] = 10, [SlotAttr.tenHero] = 11,
    };

    /// <summary>How many heroes come to a fight for which the barracks send them; all but three wait behind the field.</summary>
    static readonly (SlotAttr Option, int Heroes)[] Parties =
        [(SlotAttr.none, BattleFieldManager.MostPlayed), (SlotAttr.fiveHero, 5), (SlotAttr.sevenHero, 7), (SlotAttr.tenHero, 10)];

    const string AutoKey = "slotPullsItself";

    public SectionTitle clips = null!;
    public Grid uiUnitBG = null!; // the faces
    public Label triple = null!, party = null!, autoWords = null!;
    public Toggle auto = null!; // beside what it means

    static Barracks? Home => GameInfo.InstanceOrNull?.barracks;

    public static bool IsUnlocForSlotAttr(SlotAttr option) => Home?.data.level >= slotAttrUnlockDic[option];

    public static int GetMaxHeroNum() => Parties.Last(party => party.Option == SlotAttr.none || IsUnlocForSlotAttr(party.Option)).Heroes;

    /// <summary>What the barracks have just learnt about fighting together at this level; empty at most levels.</summary>
    public static string LearntAt(int level) =>
        level == slotAttrUnlockDic[SlotAttr.embattle] ? Text("reserve_line_up")
        : Parties.FirstOrDefault(party => level > 0 && slotAttrUnlockDic[party.Option] == level) is { Heroes: > 0 and var heroes }
            ? string.Format(Text("reserve_party"), heroes) : "";

    /// <summary>How many come now, and from which level on there are more.</summary>
    static string PartyWords()
    {
        var most = GetMaxHeroNum();
        var now = string.Format(Text("reserve_party"), most);
        if (Parties.FirstOrDefault(party => party.Heroes > most) is not { Heroes: > 0 } next) return now;
        var (level, more) = (slotAttrUnlockDic[next.Option] + 1, next.Heroes);
        return most == BattleFieldManager.MostPlayed
            ? string.Format(Text("reserve_party_later"), level, more)
            : $"{now}  ·  {string.Format(Text("reserve_party_next"), level, more)}";
    }

    /// <summary>The player has told the machine to pull its lever by itself.</summary>
    public static bool PullsItself
    {
        get => IsUnlocForSlotAttr(SlotAttr.autoClick) && Stage.Current.Store.Int(AutoKey) > 0;
        set => Stage.Current.Store.Set(AutoKey, value ? 1 : 0);
    }

    protected override bool HidesDisplay => true;

    protected override void Start()
    {
        clips.note.Text = () => $"{Text(Ids.skillClipID.ToString())} {Price.StockOf(Ids.skillClipID)}";
        triple.Text = () => IsUnlocForSlotAttr(SlotAttr.threeClick) ? Tones.InGood(Text("slot_triple_open")) : Later("slot_triple_later", SlotAttr.threeClick);
        party.Text = PartyWords;
        autoWords.Text = () => auto.Active ? Text("slot_auto") : Later("slot_auto_later", SlotAttr.autoClick);
        auto.Changed = isOn => PullsItself = isOn;
    }

    static string Later(string words, SlotAttr option) => string.Format(Text(words), slotAttrUnlockDic[option] + 1);

    public override void FlashData()
    {
        base.FlashData();
        (auto.Active, auto.on) = (IsUnlocForSlotAttr(SlotAttr.autoClick), PullsItself);
        uiUnitBG.Fill(Home?.allSkillList ?? [], (SlotSkillUIUnit row, SlotSkillData skill) => row.FlashData(skill));
    }
}
