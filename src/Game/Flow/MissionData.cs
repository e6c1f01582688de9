using Lamplight.Engine.Saving;

namespace Lamplight.Game.Flow;

/// <summary>A goal with a counter and a reward.</summary>
public sealed partial class MissionData
{
    public int ID; // main missions up to 799, guide missions 800 to 899
    public misType type;
    public string typeStr = ""; // its name in the table
    public string misContent = "";
    public string misInfo = "";
    public string flowStep = ""; // the lesson that follows the reward
    public string misEvent = ""; // the scene that follows the reward
    public int curNum, defNum;
    public int lowLv;
    public int conditionId; // what the deed must be about; 0 anything
    public int accumulated; // above 0 each deed adds, else a deed states what has been reached
    public int rewardA, rewardANum;
    public int punishmentId, punishmentNum;
    public int isActiveOnce; // 1 comes once: main and guide missions
    public int liveArea; // 1 is given by the living area
    public bool hasGeted;
    public bool hasChoiced;
    public int needSubmit; // above 0 it is finished by handing in goods
    [NotSaved] public DateTime date;

    public void Init() => type = Enum.Parse<misType>(typeStr);

    public MissionData Clone() => (MissionData)MemberwiseClone();
}
