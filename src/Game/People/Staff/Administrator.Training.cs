namespace Lamplight.Game.People;

// Whoever has a day off can learn something in it.
public partial class Administrator
{
    const float Lesson = 50; // of experience; half a day at the belt teaches about as much
    const int Remarks = 4;

    public bool IsTraining => data.curTrainingV > 0;

    /// <summary>At home, and awake enough to be shouted at.</summary>
    public bool CanTrain => !IsTraining && !mBuilding.Exists() && data.physicalV > Exhausted * data.GetMaxPhysicalV();

    /// <summary>One second of it. It is as tiring as work.</summary>
    void Train()
    {
        data.curTrainingV--;
        data.exp += Lesson / data.trainingCycle;
        ChengeTire(-WorkTires * Diet(inWork: true));
        if (Chance.Roll(.2f)) mAnimator?.Play("attackNear");
        if (Chance.Roll(.03f)) Say($"staff_training_{Chance.Range(0, Remarks - 1)}");
        if (IsTraining) return;
        OnSwithWorkState(0);
        Tell(DisplayName + Text("staff_trained"));
    }
}
