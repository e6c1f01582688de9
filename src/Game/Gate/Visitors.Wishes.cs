namespace Lamplight.Game.Gate;

// Whoever wants something of the player walks to the turret and waits there.
public sealed partial class Visitors
{
    /// <summary>The visitor of an event; none when nothing is left for them here.</summary>
    public Client? CreateRandomEventClient(EventData eventData, RandomEvent? randomEvent)
    {
        if (CreatClient(eventData.actorId, eventData) is not { } visitor)
        {
            Log($"{eventData.actorId}   随机事件生成的顾客 失败 {eventData.type} {eventData.objId} x {eventData.objNum}");
            return null;
        }
        (visitor.randomEvent, visitor.tribe) = (randomEvent, eventData.tribe);
        visitor.Object.Name = "client_" + index++;
        visitor.SetMaxSpeed(5);
        if (!Matter.Of(eventData).SetOut(visitor, eventData))
        {
            visitor.DoDestroy();
            return null;
        }
        visitor.GoEventPos();
        return visitor;
    }
}
