namespace Lamplight.Game.State;

// What missions, achievements and explanations make of a deed. Rooms don't call this: they tell the deed itself.
public sealed partial class GameInfo
{
    /// <summary>Missions of this kind come forward.</summary>
    /// <param name="conditionId">What it concerned; 0 counts for missions about anything.</param>
    public void FlashMissionData(misType type, int addedNum, int conditionId) => Missions.Instance.Count(type, addedNum, conditionId);

    /// <summary>Achievements count on for ever, also after their reward.</summary>
    public void FlashAchievment(achievmentType type, int addV, int forObjId)
    {
        if (RocketManager.InstanceOrNull?.resourceCenter is not { } centre) return;
        var kind = type.ToString();
        foreach (var achievement in centre.data.achievmentList)
            if (achievement.type == kind) achievement.curV += addV;
    }

    public void FlashGuid(GuidType type) => Guides.Instance.Show(type);
}
