/*
 * Ties the research room to the rest of the game. Init makes it known through GameInfo, and
 * curScData alone then decides whether the room has work, whether it is busy and what its sign
 * shows.
 */
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>The room where the bunker learns; its level opens most of the game.</summary>
public sealed partial class ResearchCenter : Building, ISaved
{
    SaveStep ISaved.SaveStep => SaveStep.ResearchCentre;
    void ISaved.Save(int slot, bool whole) => SaveCurData(slot);

    public ScienceData? curScData; // what is being researched

    protected override bool SwitchesItself => true;
    protected override bool HasWork => curScData != null;
    protected override bool OnlyStaffBelongsHere => true;

    public override void Init()
    {
        // Set before base.Init, so whatever that runs can already find this room through GameInfo.
        GameInfo.Instance.researchCenter = this;
        base.Init();
    }

    [NotBuilt] public void AddItemClip(int objId, int clipNum) { }
    [NotBuilt] public bool ScienceIsActievd(int id) => id < 2;

    public override bool IsBusy => curScData != null;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        // Without research the sign gets a fixed icon and the answer is false.
        if (curScData is not { } research)
        {
            sign.FlashIcon("rc");
            return false;
        }
        sign.FlashSCIcon(research.ID);
        return true;
    }
}
