/*
 * Shows one face of the wheels and sells its next level. FlashData fills the labels from a record
 * and keeps that record in data, which the button's delegates, set once in Awake, read anew at
 * each call. A click leads to OnUpgrade, which pays, raises the level in the record itself, marks
 * the barracks for saving and calls FlashData again, so that labels and cost follow.
 */
namespace Lamplight.Game.Battle;

/// <summary>A face of the slot machine and what it costs to make it better.</summary>
public sealed class SlotSkillUIUnit : Script
{
    const int LastFixed = 102; // coins and soup are what they are

    public Sprite skillIcon = null!;
    public Label skillName = null!, lv = null!, content = null!, gain = null!, activeTip = null!, cost = null!;
    public SceneObject playedSign = null!;
    public Button upgradeBut = null!;

    public SlotSkillData? data;

    static Barracks Home => GameInfo.Instance.barracks!;

    Price Price => Price.Of(Ids.skillClipID, data!.GetCost());
    /// <summary>
    /// A face may get one level ahead of the room: in a room of level 2 it can still go from 2 to
    /// 3, but at 3 it has to wait.
    /// </summary>
    bool IsTaughtEnough => data!.level > Home.data.level;

    protected override void Awake()
    {
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => data != null && !IsTaughtEnough && Price.CanPay();
        upgradeBut.Why = () => data == null ? "" : IsTaughtEnough ? Text("slot_barracks_first") : Price.WhyInShort();
        upgradeBut.Lead = () => !IsTaughtEnough && Price.LeadToLacking();
    }

    public void FlashData(SlotSkillData skill)
    {
        data = skill;
        (skillIcon.sprite, skillName.text, lv.text) = ($"skillTexture/{skill.ID}", Text($"skill_{skill.ID}"), GUItool.Level(skill.level));
        content.text = Text($"skillContent_{skill.ID}");
        lv.PutBehind(skillName, 16);
        playedSign.Active = SlotSetWin.IsChosen(skill.ID);
        cost.text = skill.GetCost().ToString();
        upgradeBut.Active = skill.isActive && skill.ID > LastFixed;
        upgradeBut.about = skill.level;
        gain.Active = upgradeBut.Active;
        gain.text = $"{skill.GetAttack()}% {Tones.InGood($"+{skill.stepAttack}%")}";
        activeTip.Active = !skill.isActive;
        activeTip.text = Text("buildingLevelOver") + (skill.activeLevel + 1);
        Get<Frame>()!.alpha = skill.isActive ? 1 : .6f;
    }

    public void OnUpgrade()
    {
        if (IsTaughtEnough || !Price.Ask()) return;
        // Pay before raising the level: Price is worked out from data at each use, so the other
        // way round it would be asked for the level just reached.
        Price.Pay();
        data!.level++;
        Home.needSave = true;
        MyTool.SetAudio(Audio.upgradeBuilding);
        FlashData(data);
    }
}
