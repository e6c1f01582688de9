namespace Lamplight.Game.Battle;

/// <summary>The workshop of the slot machine, in the barracks: its faces, how good they are, and what the machine will learn.</summary>
public sealed class SlotManagerPanel : PanelBase<SlotManagerPanel>
{
    /// <summary>The level of the barracks, counted from 0, from which on the machine can do it.</summary>
    static readonly Dictionary<SlotAttr, int> slotAttrUnlockDic = new() { [SlotAttr.none] = 0, [SlotAttr.threeClick] = 8 };

    public SectionTitle clips = null!;
    public Grid uiUnitBG = null!; // the faces
    public Label triple = null!;

    static Barracks? Home => GameInfo.InstanceOrNull?.barracks;

    public static bool IsUnlocForSlotAttr(SlotAttr option) => Home?.data.level >= slotAttrUnlockDic[option];

    protected override bool HidesDisplay => true;

    protected override void Start()
    {
        clips.note.Text = () => $"{Text(Ids.skillClipID.ToString())} {Price.StockOf(Ids.skillClipID)}";
        triple.Text = () => IsUnlocForSlotAttr(SlotAttr.threeClick) ? Tones.InGood(Text("slot_triple_open"))
            : string.Format(Text("slot_triple_later"), slotAttrUnlockDic[SlotAttr.threeClick] + 1);
    }

    public override void FlashData()
    {
        base.FlashData();
        uiUnitBG.Fill(Home?.allSkillList ?? [], (SlotSkillUIUnit row, SlotSkillData skill) => row.FlashData(skill));
    }
}
