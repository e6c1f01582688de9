/*
 * Plays two timed outbursts as routines, each started by its own public method. In every round the
 * person complains or shows a mood, strikes, then storms off to a random spot in its room; both
 * share the steps for striking and storming. Only the one about wages lets an Administrator
 * frighten people nearby.
 */
namespace Lamplight.Game.People;

// Two scenes that people make: about their wages, and about bad air.
public partial class ActorBase
{
    static readonly int People = LayerMask.Of(10, 11, 12);

    /// <summary>Shows what it thinks of unpaid wages.</summary>
    public void ShowAngreyAsUnpayWages(float payRate) => Run(ShowAngeryAsUnpayWagesAction(payRate));

    /// <summary>Shows what it thinks of the air.</summary>
    public void ShowAngeryASOpening()
    {
        Log("被毒气熏反馈");
        Run(ShowAngeryASOpeningAction());
    }

    IEnumerable<Wait> ShowAngeryAsUnpayWagesAction(float payRate)
    {
        for (var round = 0; round < 5; round++)
        {
            if (Chance.Roll(0.5f)) ShowMood(Mood.angry);
            else Say(Chance.Roll(0.5f) ? "快疯了，超负荷工作！" : "不想干了，没钱吃饭了！");
            // This clip has no pose of its own: the build or the held tool picks the blow, else
            // "fight". The effects follow 0.3 seconds into the swing.
            mAnimator?.Play("attackAdmin");
            yield return Seconds(0.3f);
            HitTheFurniture();
            yield return Seconds(0.6f);
            if (this is Administrator) ScareOthers();
            StormAbout();
            yield return Seconds(1);
        }
        // Ends the hurry that StormAbout set, between 4 and 7.
        SetMaxSpeed(1);
        // Counted once, after all five rounds; the cast drops fractions, so a payRate of 0.255
        // gives -25.
        ChengeTire(-(int)(payRate * 100));
    }

    IEnumerable<Wait> ShowAngeryASOpeningAction()
    {
        yield return Seconds(1);
        for (var round = 0; round < 3; round++)
        {
            if (Chance.Roll(0.5f)) Say(Chance.Roll(0.5f) ? "空气污染好重啊！" : "赶紧处理一下吧！");
            mAnimator?.Play("attackAdmin");
            yield return Seconds(0.3f);
            HitTheFurniture();
            yield return Seconds(0.3f);
            StormAbout();
            yield return Seconds(1);
            // Counted in each round, so -15 after all three.
            ChengeTire(-5);
        }
        SetMaxSpeed(1);
    }

    void HitTheFurniture()
    {
        GetUpFromSeat();
        MyTool.SetVFX(Object, VFX.fx_repaireBuilding, Position + Object.Forward + 0.8f * Vector3.UnitY, false, 2);
        MyTool.SetVFX(Object, Chance.Roll(0.5f) ? VFX.fx_buildingHurt_A : VFX.fx_buildingHurt_B, Position, false, 5);
    }

    void StormAbout()
    {
        // Without either room it keeps its target and only its speed changes.
        if ((curBuilding.Exists() ? curBuilding : mBuilding) is { } room && room.Exists()) SetTarget(room.GetRandomPos());
        SetMaxSpeed(Chance.Range(4f, 7));
    }

    void ScareOthers()
    {
        foreach (ActorBase other in Reach.Box<ActorBase>(Stage, Position, new Vector3(5, 1, 3), People))
        {
            // The box is centred on this person, so the search can find it too.
            if (other == this) continue;
            // Words need both a lucky roll and no speaker within earshot; otherwise a silent mood
            // has to do.
            if (Chance.Roll(0.5f) || !BubbleLayer.Here.IsQuietAround(other.Position))
            {
                other.ShowMood(Chance.Roll(0.5f) ? Mood.shocked : Mood.sick);
                continue;
            }
            other.Say(Chance.Roll(0.5f) ? "快疯了！！" : "太可怕了！！");
            other.SetMaxSpeed(6);
        }
    }
}
