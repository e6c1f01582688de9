namespace Lamplight.Game.Rocket;

/// <summary>One sleeping pod of the rocket.</summary>
public sealed class DormancyData
{
    public const int None = 0, Free = 1, Taken = 2, Dead = 3; // the last for lack of power

    public int state;
    public int curActorId;
    public int payNum = 2000;

    public void EnterActor(int actorId) => (state, curActorId) = (Taken, actorId);
}
