namespace Lamplight.Game.People;

// Whoever has a day off can learn something in it.
public partial class Administrator
{
    const float Lesson = 50; // of experience; half a day at the belt teaches about as much
    const int Remarks = 4;

    public bool IsTraining => data.curTrainingV > 0;

    /// <summary>At home, and awake enough to be shouted at.</summary>
    public bool CanTrain => !IsTraining && !mBuilding.Exists() && data.physicalV > Exhausted * data.GetMaxPhysicalV();

    /// <summary>Each second of a lesson that can be watched.</summary>
    void Train()
    {
        Train(1);
        if (Chance.Roll(.2f)) mAnimator?.Play("attackNear");
        if (Chance.Roll(.03f)) Say($"staff_training_{Chance.Range(0, Remarks - 1)}");
    }

    /// <summary>It is as tiring as work. Answers how many of the seconds were left when it was over.</summary>
    internal float Train(float seconds)
    {
        var learnt = MathF.Min(seconds, data.curTrainingV);
        if (learnt <= 0) return seconds;
        data.curTrainingV -= learnt;
        data.exp += learnt * Lesson / data.trainingCycle;
        ChengeTire(-learnt * WorkTires * Diet(inWork: true));
        if (!IsTraining) EndLesson();
        return seconds - learnt;
    }

    void EndLesson()
    {
        OnSwithWorkState(0);
        Tell(DisplayName + Text("staff_trained"));
    }
}
