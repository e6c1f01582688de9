namespace Lamplight.Game.People;

// What only some kinds of people do; everybody may be asked for it.
public partial class ActorBase
{
    /// <summary>Stamina, from 0 to the person's most.</summary>
    public virtual void ChengeTire(float value) => data.physicalV = Math.Clamp(data.physicalV + value, 0, data.GetMaxPhysicalV());

    /// <summary>Begins to rest (0), to work (1) or to train (2).</summary>
    public virtual void OnSwithWorkState(int stateType) { }

    /// <summary>Looks for a room that sells something.</summary>
    public virtual void FindFactory() { }

    /// <summary>Takes what was ordered from the counter and leaves, content.</summary>
    public virtual void GetItemAndFinishOrder(int itemId) { }

    /// <summary>The player's answer to what this visitor wants.</summary>
    public virtual void OnResPonseEvent(bool isAgree) { }

    /// <summary>Seconds for which a visitor still waits for an answer.</summary>
    public virtual int GetWaitTimeForEvent() => 0;
}
