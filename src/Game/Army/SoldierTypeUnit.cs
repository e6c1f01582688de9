namespace Lamplight.Game.Army;

/// <summary>A kind of soldier in the window that asks for one.</summary>
public sealed class SoldierTypeUnit : Script
{
    public Sprite soldierIcon = null!, matAIcon = null!, matBIcon = null!;
    public Label soldierName = null!, matANum = null!, matBNum = null!;
    public SceneObject lockG = null!;
    public int soldierId; // the item

    ItemData? good;

    /// <summary>The armoury knows how to dress him only from some level of the research centre on.</summary>
    public bool IsLocked => good != null && good.activeLevel > GameInfo.Instance.ResearchLevel;
    public string WhyLocked => string.Format(Text("army_needs_centre"), good!.activeLevel + 1);

    public void FlashData(ItemData good, SoldierTypeChoiceWin window)
    {
        (this.good, soldierId) = (good, good.ID);
        (soldierIcon.sprite, soldierName.text) = ("figure/" + (good.ID - 1000), GUItool.NameOf(good.ID));
        SquadButtons.ShowKit(Muster.Kit(good.ID), (matAIcon, matANum), (matBIcon, matBNum));
        var frame = Get<Frame>()!;
        (lockG.Active, frame.selected, frame.Click) = (IsLocked, good.ID == window.choiceId, () => window.OnClick(this));
        frame.Tip = IsLocked ? () => WhyLocked : null;
    }
}
