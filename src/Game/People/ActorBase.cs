using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.State;

namespace Lamplight.Game.People;

/// <summary>A person or creature on its feet.</summary>
public partial class ActorBase : Script
{
    public int ID;
    public ActorData data = new();
    public ActionState actionState;
    public Building? mBuilding; // where this person works
    public Building? belongHouse; // where this person lives
    public ProjectTeamData? team;
    public EventData? eventData;
    public Building? curBuilding; // the room this person walks to or stands in
    public OrderData? curOrder;
    public MoodUnit? moodUnit; // the bubble over its head

    /// <summary>Takes up its record and begins to live.</summary>
    [NotBuilt] public virtual void Init() { }

    [NotBuilt] public virtual void TransState(ActionState state, bool force = false) { }
    [NotBuilt] public virtual bool InWork() => false;
    [NotBuilt] public virtual void SetTarget(Vector3 target) { }
    [NotBuilt] public float GetFoodNumPreDay() => 0;
    [NotBuilt] public void SetMaxSpeed(float speed) { }
    [NotBuilt] public virtual void ChengeTire(float value) { }
    [NotBuilt] public void ShowMood(string text, Mood mood) { }
    [NotBuilt] public void ClearMood() { }

    /// <summary>A remark that doesn't come too often.</summary>
    [NotBuilt] public void ShowOtherChat(string text) { }

    /// <summary>Takes what was ordered from the counter and leaves, content.</summary>
    [NotBuilt] public virtual void GetItemAndFinishOrder(int itemId) { }
    [NotBuilt] public virtual void ShowOrHide(bool isShown) { }
    [NotBuilt] public void OnSwithWorkState(int state) { }

    /// <summary>The body can be seen; those who rest may be out of sight.</summary>
    [NotBuilt] public bool IsBodyShown => true;

    /// <summary>Stops climbing where it stands.</summary>
    [NotBuilt] public void LeaveLadder() { }

    /// <summary>Shows what it thinks of unpaid wages.</summary>
    [NotBuilt] public void ShowAngreyAsUnpayWages(int payNum) { }
}
