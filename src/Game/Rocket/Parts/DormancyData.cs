namespace Lamplight.Game.Rocket;

/// <summary>One sleeping pod of the rocket.</summary>
public sealed class DormancyData
{
    public int state; // 1 free, 2 taken, 3 the sleeper died for lack of power
    public int curActorId;
    public int payNum = 2000;

    public void EnterActor(int actorId) => (state, curActorId) = (2, actorId);
}
