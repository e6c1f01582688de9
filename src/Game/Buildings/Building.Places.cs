namespace Lamplight.Game.Buildings;

// Where people stand in the room. Depth counts from the front of the bunker, not from the room.
public partial class Building
{
    const int FirstRow = 7;

    public float FloorHeight => Floor.Y;

    Vector3 Floor => ground.Exists() ? ground.WorldPosition : Position;

    /// <summary>Also when fewer may wait just now.</summary>
    protected virtual int MostInLine => maxWaitOrderNum;

    public void InitWatePos()
    {
        waitPosList.Clear();
        if (!HasQueue) return;
        for (var i = 0; i < MostInLine; i++) waitPosList.Add(QueuePlace(i));
    }

    /// <summary>It turns at the end of the room and comes back behind the first row, where everybody looks out between two others.</summary>
    protected virtual Vector3 QueuePlace(int i) =>
        Floor + (i < FirstRow ? new Vector3(1.2f * i - 3, 0, 0.5f) : new Vector3(3.6f - 1.2f * (i - FirstRow), 0, 1.8f));

    /// <summary>The place for somebody who is about to wait.</summary>
    public override Vector3 GetWaitPos()
    {
        UpdateWaitActorPos();
        var waiting = waitPersonDic.Keys.Count(person => person.Exists() && person.actionState == ActionState.waitForOrder);
        return waiting < LongestQueue && waiting < waitPosList.Count ? waitPosList[waiting] : GetRandomPos();
    }

    /// <summary>The queue closes up.</summary>
    public void UpdateWaitActorPos()
    {
        var place = 0;
        foreach (var person in waitPersonDic.Keys)
        {
            if (place >= waitPosList.Count) return;
            if (person.Exists() && person.actionState is ActionState.waitForOrder or ActionState.inVariation)
                person.QueueAt(waitPosList[place++]);
        }
    }

    public override Vector3 GetRandomPos() => FloorPlace(0.5f, 3);

    /// <summary>Where crews work.</summary>
    public virtual Vector3 GetCheckRandomPos() => FloorPlace(0, 3);
    public Vector3 GetGatherPos() => FloorPlace(0.5f, 3.8f);
    public Vector3 GetSmeletPos() => FloorPlace(0, 1.5f);
    public Vector3 GetWaitForItemPos() => FloorPlace(1.5f, 2.5f, aside: 3);
    public Vector3 GetItemPos() => goodT.Exists() ? goodT.WorldPosition : Position;

    Vector3 FloorPlace(float near, float far, float aside = 4)
    {
        var floor = Floor;
        return new Vector3(floor.X + Chance.Range(-aside, aside), floor.Y + 0.3f, Chance.Range(near, far));
    }
}
