namespace Lamplight.Game.Combat;

// Outside.
public sealed partial class Hero
{
    void TakeUpArms() { }
    void HoldWeapon() { }
    void MoveInField() { }
    public void CollectItem() { }
}
