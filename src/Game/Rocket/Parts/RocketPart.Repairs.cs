namespace Lamplight.Game.Rocket;

// Components, and the crews that fit them. A job is named by the component's number, or by the part's own for work on the part.
public partial class RocketPart
{
    internal const int FirstComponent = 1000;
    const int WholeJob = 2000, Slots = 3;
    const float AtWork = -.8f; // so far before the room's middle the crew stands

    public bool inBuilding; // a crew works on it
    public int hp; // how far the present job is

    BuildingActionUnit? buildingMood;

    /// <summary>The component of a slot: 20100 is the first one of part 201.</summary>
    public int GetPartItemID(int index) => ID * 100 + index;

    public int GetPartItemCurNum(int index) => data.partNumList[index];

    /// <summary>How many of its three components it has.</summary>
    public int FinishComponetNum() => data.partNumList.Count(fitted => fitted > 0);

    public bool IsWhole => FinishComponetNum() == Slots;

    /// <summary>A component that it lacks and the warehouse hasn't either; -1 when there is none, or it can't be reached.</summary>
    public int GetLostPartId()
    {
        var missing = Enumerable.Range(0, Slots)
            .Where(slot => GetPartItemCurNum(slot) == 0 && GameInfo.Instance.GetObjStoredNum(GetPartItemID(slot)) == 0).ToList();
        return missing.Count > 0 && CanShowUI() ? GetPartItemID(Chance.Pick(missing)) : -1;
    }

    /// <summary>A crew begins.</summary>
    public void OnBuilding()
    {
        (inBuilding, hp) = (true, 0);
        HideProgress();
        buildingMood = MakeBar();
        buildingMood?.ShowRepairRocketPart(this);
    }

    /// <summary>The crew has gone, done or not.</summary>
    public void OnJobLeft()
    {
        (inBuilding, hp) = (false, 0);
        HideProgress();
    }

    void HideProgress()
    {
        if (buildingMood.Exists()) buildingMood.DoDestroy();
        buildingMood = null;
    }

    /// <summary>How far the job is, from 0 to 1.</summary>
    public float WorkDone => MathF.Min(1, hp / (float)WholeJob);

    public bool IsRePaired()
    {
        if (hp <= WholeJob) return false;
        HideProgress();
        return true;
    }

    /// <summary>One blow of the crew; the one after the last ends the job.</summary>
    public void OnReapairRockpart(int partId)
    {
        var isComponent = partId >= FirstComponent;
        if (!inBuilding || !IsRePaired())
        {
            hp += isComponent ? 150 : 50;
            return;
        }
        inBuilding = false;
        if (isComponent && !OnGetOnePart(partId)) return;
        if (!isComponent) OnReworked();
        InfoTipManager.Tell(Text("飞船部件") + Text("修建完成！"), infoTipType.gather, place: Position);
    }

    /// <summary>The crew has done what it was to do to the part itself.</summary>
    protected virtual void OnReworked() { }

    /// <summary>Fits a component from the warehouse, if it is still there: it may have been sold or stolen meanwhile.</summary>
    public bool OnGetOnePart(int partId)
    {
        var slot = partId - GetPartItemID(0);
        if (slot is < 0 or >= Slots || GetPartItemCurNum(slot) > 0 || GameInfo.Instance.GetObjStoredNum(partId) <= 0) return false;
        (data.partNumList[slot], needSave) = (1, true);
        GameInfo.Instance.SubObjFormWareHouse(partId, 1);
        InitLights();
        MyTool.SetVFX(null, "fx_lampsOn", Position + new Vector3(0, 2, 0));
        MyTool.HearAt("powerUp", Position);
        return true;
    }

    /// <summary>Where the next blow falls: at the component that is being fitted, or anywhere in the room.</summary>
    public Vector3 GetRepairPos(int partId)
    {
        var width = Get<BoxCollider>()?.size.X ?? 1;
        var middle = partId >= FirstComponent ? (partId % 10 - 1) * .26f : 0;
        var reach = partId >= FirstComponent ? .08f : .36f;
        return Position + new Vector3((middle + Chance.Range(-reach, reach)) * width, .1f, AtWork);
    }
}
