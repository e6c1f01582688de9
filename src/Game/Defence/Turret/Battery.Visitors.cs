namespace Lamplight.Game.Defence;

// Visitors queue before the turret until the player answers.
public sealed partial class Battery
{
    static readonly ItemData NoGoods = new();

    /// <summary>Somebody waits here for the player's answer.</summary>
    public void AddEventCliend(ActorBase visitor) => AddWaitPerson(visitor, NoGoods);

    /// <summary>The end of the queue; behind a full one people stand in a second row.</summary>
    public override Vector3 GetWaitPos()
    {
        var waiting = waitPersonDic.Keys.Count(person => person.Exists());
        return waiting < waitPosList.Count ? waitPosList[waiting]
            : waitPosList.Count == 0 ? GetRandomPos()
            : waitPosList[waiting % waitPosList.Count] + new Vector3(.6f, 0, .5f);
    }
}
