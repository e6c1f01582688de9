namespace Lamplight.Game.Rocket;

// Components, and the crews that fit them. A job is named by the component's number, or by the part's own for work on the part.
public partial class RocketPart
{
    const int WholeJob = 2000, FirstComponent = 1000;

    public int hp; // how far the present job is

    /// <summary>The component of a slot: 20100 is the first one of part 201.</summary>
    public int GetPartItemID(int index) => ID * 100 + index;

    public int GetPartItemCurNum(int index) => data.partNumList[index];

    /// <summary>How many of its three components it has.</summary>
    public int FinishComponetNum() => data.partNumList.Count(fitted => fitted > 0);

    /// <summary>One of the components that it lacks; -1 when it is whole or can't be reached.</summary>
    public int GetLostPartId()
    {
        var missing = Enumerable.Range(0, Slots).Where(slot => GetPartItemCurNum(slot) == 0).ToList();
        return missing.Count > 0 && CanShowUI() ? GetPartItemID(Chance.Pick(missing)) : -1;
    }

    public bool IsRePaired() => hp > WholeJob;

    /// <summary>One blow of the crew; the one after the last ends the job.</summary>
    public void OnReapairRockpart(int partId)
    {
        var isComponent = partId >= FirstComponent;
        if (!inBuilding || !IsRePaired())
        {
            hp += isComponent ? 150 : 50;
            return;
        }
        if (isComponent) OnGetOnePart(partId);
        inBuilding = false;
        var news = Text("飞船部件") + Text("修建完成！");
        InfoTipManager.Tell(news, infoTipType.warning, place: Position);
    }

    /// <summary>Fits a component from the warehouse.</summary>
    public void OnGetOnePart(int partId)
    {
        var slot = partId - GetPartItemID(0);
        if (slot is < 0 or >= Slots || GetPartItemCurNum(slot) > 0) return;
        (data.partNumList[slot], needSave) = (1, true);
        GameInfo.Instance.SubObjFormWareHouse(partId, 1);
    }

    /// <summary>Where the next blow falls.</summary>
    public Vector3 GetRepairPos(int partId)
    {
        var size = Get<BoxCollider>()?.size ?? Vector3.One;
        return Position + new Vector3(Chance.Range(-.4f, .4f) * size.X, Chance.Range(.1f, .8f) * size.Y, -1);
    }

    public override Vector3 GetRandomPos() => Position + new Vector3(Chance.Range(-3f, 3), .25f, Chance.Range(-.5f, .5f));
}
