using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.People;

// What others ask of people and what is on its way.
public partial class ActorBase
{
    [NotBuilt] public float GetFoodNumPreDay() => 0;
    [NotBuilt] public virtual void ChengeTire(float value) { }

    /// <summary>Takes what was ordered from the counter and leaves, content.</summary>
    [NotBuilt] public virtual void GetItemAndFinishOrder(int itemId) { }
    [NotBuilt] public virtual void OnSwithWorkState(int stateType) { }

    /// <summary>Shows what it thinks of unpaid wages.</summary>
    [NotBuilt] public void ShowAngreyAsUnpayWages(float payRate) { }

    [NotBuilt] public virtual void InitResFelling() { }
    [NotBuilt] public virtual void UseRes() { }
    [NotBuilt] public void InDisasterAction() { }


    [NotBuilt] public virtual void DropCoin(ActorBase actor, int getedObjNum) { }
}
