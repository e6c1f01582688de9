using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>Grows one crop at a time, from planting to harvest.</summary>
public class Greenhouse : Building
{
    protected override int ExtrasFor => ID == GameInfo.greenHouseID ? 1 : 0;

    protected override string LevelGain() =>
        ID == GameInfo.greenHouseID ? $"{GUItool.LabeStrSet("作物生产周期")}-{data.GetLevelEffectRate(false)}%" : "";

    public override bool IsBusy => data.curProduceMat != null;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        if (data.curProduceMat is not { } crop) return false;
        sign.FlashIcon(crop.ID);
        sign.FlashCircleRate(Math.Clamp(crop.cycle / crop.GetBatchCycle(this), 0, 1));
        return true;
    }
}
