using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Whoever is owed wages stands before the turret until they are paid, or until it gets dangerous there.
public partial class Client
{
    void FleeFromBattle()
    {
        if (HomeBattle.IsOn && Chance.Roll(0.01f)) TransState(escape);
    }

    void GoOnceItIsPaid()
    {
        FleeFromBattle();
        GoWithoutLeader();
        if (actionState == doProtestForWage && team is { curExpense: 0 }) TransState(leave);
    }
}
