/*
 * Runs the field work of a worker through its action states: OnGoPlant and OnGoHaverest choose the
 * crop and a spot, ReachField starts the work inside the room, and two coroutines repeat the blows
 * while the state lasts. They share curBuilding, havestMat and team. These can change during a
 * wait, so the loops test the room again after yielding.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Crews that plant and harvest, in the greenhouse and where scrap is dug.
public partial class Client
{
    static readonly string[] Songs = ["又是充实的一天", "早起的鸟儿有饭吃", "跑快点，慢了就没工资了", "路途也太长了，怎么不弄个电梯啊", "嘿，前面的慢点"];

    public MatData? havestMat; // what it works on

    /// <summary>More than a second past ripe.</summary>
    public bool MatIsOK() => havestMat != null && curBuilding.Exists() && havestMat.GetBatchCycle(curBuilding) <= havestMat.cycle - 1;

    /// <summary>
    /// Unfinished means a greenhouse whose crop has hasHavest still false. In another room, or
    /// without a crop, this is true at once, so the harvest loop ends after one blow.
    /// </summary>
    public bool HasFinishHavest() => !curBuilding.Exists() || curBuilding is not Greenhouse || havestMat is not { hasHavest: false };

    /// <summary>
    /// Callers check first that curBuilding exists.
    /// </summary>
    Vector3 FieldSpot => curBuilding!.data.ID == Ids.smelterID ? curBuilding.GetSmeletPos() : curBuilding.GetGatherPos();

    internal void OnGoPlant()
    {
        SetShowByState(goPlant);
        if (!curBuilding.Exists()) return;
        SetTarget(curBuilding.GetRandomPos());
        havestMat = curBuilding.data.curProduceMat;
    }

    internal void OnGoHaverest()
    {
        SetShowByState(goHaverest);
        // A worker without a room of its own falls back on the one where its team works.
        if (!curBuilding.Exists()) curBuilding = team?.workBuilding;
        if (!curBuilding.Exists())
        {
            Log("没有目标建筑，返回 ");
            GoHomeWithTeam();
            return;
        }
        havestMat = curBuilding.data.curProduceMat;
        var place = curBuilding.GetRandomPos();
        // Closer than 2 units the walk is skipped and the harvest begins on the spot.
        if (Vector3.Distance(place, Position) < 2) TransState(doHaverest);
        else SetTarget(place);
    }

    internal void ReachField(ActionState work)
    {
        if (!curBuilding.Exists()) GoHomeWithTeam();
        else if (IsInside(curBuilding)) TransState(work);
        else SetTarget(curBuilding.GetRandomPos());
    }

    internal void SingOnTheWay()
    {
        if (Chance.Roll(0.005f)) Say(Chance.Pick(Songs));
    }

    internal void StopWithTeam()
    {
        // A worker without a team doesn't match the pattern and carries on.
        if (team is { InWork: false }) TransState(goBackAndRest);
    }

    internal IEnumerable<Wait> OnDoPlantActin()
    {
        yield return NextFrame;
        while (actionState == doPlant)
        {
            if (curBuilding is not { data.curProduceMat: { } crop } field || !field.Exists())
            {
                GoHomeWithTeam();
                yield break;
            }
            havestMat = crop;
            // Ripe comes one second before MatIsOK: with a batch cycle of 60 the crop is ripe at
            // 60, but the ground is worked until 61.
            var isRipe = crop.cycle >= crop.GetBatchCycle(field);
            if (!isRipe) mAnimator?.Play("attackAdmin");
            if (Chance.Roll(0.05f)) ShowMood(isRipe ? Mood.angry : Mood.cool);
            else if (isRipe && Chance.Roll(0.1f)) Say("只要食物足够就有力气");
            yield return Seconds(0.3f);
            // Back to the head of the loop, which sends the worker home if curBuilding is gone
            // too.
            if (!field.Exists()) continue;
            if (!MatIsOK())
            {
                WorkTheGround(field.data.ID, crop.ID);
                HopAtWork(field.data.isMulSpeed ? 0.7f : 0.2f);
                yield return Seconds(0.5f);
                if (!curBuilding.Exists()) continue; // called away between two blows
                SetTarget(FieldSpot);
            }
            // Speed, then the shortest and longest pause. Ripeness is asked first, so even in a
            // room with isMulSpeed the workers stroll at 2 and rest 5 to 6 seconds once the crop
            // is ripe.
            var (speed, least, most) = isRipe ? (2, 5, 6) : field.data.isMulSpeed ? (8, 0.5f, 1) : (3, 2f, 6);
            SetMaxSpeed(speed);
            yield return Seconds(Chance.Range(least, most));
        }
    }

    /// <summary>Leaves fly, or scrap.</summary>
    void WorkTheGround(int room, int crop)
    {
        if (room == Ids.greenHouseID) MyTool.SetVFX(Object, VFX.fx_plant, Position + Object.Forward + 0.8f * Vector3.UnitY, false, 2);
        else
        {
            for (var i = Chance.Range(1, 3); i > 0; i--)
            {
                if (HomeFieldManager.Instance.GetMatObj(crop, Position + Chance.InSphere() + Vector3.UnitY) is not { } piece) return;
                piece.Leap(3 * Chance.InSphere());
                piece.DoDestroyDelay(1.2f);
            }
        }
    }

    internal IEnumerable<Wait> OnDoHaverestActin()
    {
        // Needs havestMat, which OnGoHaverest sets beforehand; without it the loop is skipped.
        while (actionState == doHaverest && havestMat != null && curBuilding is { data.curProduceMat: not null } field && field.Exists())
        {
            if (team is { state: goBackAndRest } or { InWork: false }) break;
            if (Chance.Roll(0.1f)) ShowMood(Mood.cool);
            mAnimator?.Play("attackAdmin");
            MyTool.SetVFX(Object, VFX.fx_haverest, Position + Object.Forward + 0.8f * Vector3.UnitY, false, 2);
            if (team != null) field.OnHavereest(team);
            yield return Seconds(0.5f);
            if (HasFinishHavest()) break;
            SetTarget(field.GetGatherPos());
            yield return Seconds(Chance.Range(0.5f, 1));
        }
        // Whoever was given another state meanwhile keeps it; the lines below would overwrite it.
        if (actionState != doHaverest) yield break;
        if (team != null && curBuilding is { data.isAuto: false } && curBuilding.Exists()) GoHomeWithTeam();
        else TransState(goBackAndRest);
    }
}
