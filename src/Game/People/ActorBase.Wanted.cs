using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.People;

// What others ask of people and what is on its way.
public partial class ActorBase
{
    public MoodUnit? moodUnit; // the bubble over its head
    public MoodUnit? leaderMood; // the mark over a leader
    public float moodRadomV; // how high its bubbles float, from 0 to 1
    public bool inFlyAndFall;

    [NotBuilt] public float GetFoodNumPreDay() => 0;
    [NotBuilt] public virtual void ChengeTire(float value) { }
    [NotBuilt] public void ShowMood(string text, Mood mood) { }
    [NotBuilt] public void ShowMood(EventData eventData) { }
    [NotBuilt] public void ClearMood() { }

    /// <summary>A remark that doesn't come too often.</summary>
    [NotBuilt] public void ShowOtherChat(string text) { }

    /// <summary>Takes what was ordered from the counter and leaves, content.</summary>
    [NotBuilt] public virtual void GetItemAndFinishOrder(int itemId) { }
    [NotBuilt] public virtual void OnSwithWorkState(int stateType) { }

    /// <summary>Shows what it thinks of unpaid wages.</summary>
    [NotBuilt] public void ShowAngreyAsUnpayWages(float payRate) { }

    [NotBuilt] public virtual void InitResFelling() { }
    [NotBuilt] public virtual void UseRes() { }
    [NotBuilt] public virtual void FlashMoodAction() { }
    [NotBuilt] public void InDisasterAction() { }

    /// <summary>The player taps this person.</summary>
    [NotBuilt] public virtual void BeClickedByPlayer() { }

    /// <summary>The hop of somebody who was tapped or pushed.</summary>
    [NotBuilt] public virtual void OnHitedByClient() { }
}
