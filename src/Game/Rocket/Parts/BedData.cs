namespace Lamplight.Game.Rocket;

/// <summary>One bed of the rocket's hotel, for up to three guests.</summary>
public sealed class BedData
{
    public int hp = 100;
    public int state; // 1 free, 2 taken, 3 broken
    public int curActorId, actorBId, actorCId;
    public int stayTime = 60;
    public int payNum;
    public bool isOnlyOne;

    public void EnterActor(int actorId)
    {
        if (curActorId == 0) curActorId = actorId;
        else if (actorBId == 0) actorBId = actorId;
        else if (actorCId == 0) actorCId = actorId;
        if (state == 1) (state, stayTime) = (2, 60);
    }

    public void Reset()
    {
        (payNum, isOnlyOne, state) = (0, false, 1);
        curActorId = actorBId = actorCId = 0;
    }

    public bool HasPos() => curActorId == 0 || ((actorBId == 0 || actorCId == 0) && Stage.Current.Chance.Value < 0.5f);
}
