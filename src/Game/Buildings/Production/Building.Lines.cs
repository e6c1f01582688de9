using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

// The production lines of a factory.
public partial class Building
{
    [NotBuilt] public virtual void FactoryWorkProcess() { }
    [NotBuilt] public virtual float GetCurEffectV() => 1;
    [NotBuilt] public virtual float GetDissterRate() => 1;
    [NotBuilt] public virtual void BeginLine(ItemData itemData, int index) { }
    [NotBuilt] public virtual void FinishLine(ItemData objData, int index) { }
    [NotBuilt] public virtual void BurnMatsAsBeginLine(ItemData itemData) { }
    [NotBuilt] public void SetProcess(int itemId, bool putOn, int index) { }
    [NotBuilt] public void InitModeProcessList() { }
    [NotBuilt] public bool InProuce() => testWorking;
    [NotBuilt] public bool CanSuperProduce() => false;
    [NotBuilt] public float GetItemRate(ItemData itemData) => 0;
    [NotBuilt] public int GetItemLastTime(int index) => 0;
    [NotBuilt] public float GetProduceNumOneDay(int index) => 0;
}
