namespace Lamplight.Game.Rocket;

/// <summary>One bed of the rocket's hotel, for up to three guests.</summary>
public sealed class BedData
{
    public const int None = 0, Free = 1, Taken = 2, Broken = 3;
    const int Minute = 60, Worn = 10, BreaksAt = 29;
    const float WearLikelihood = .2f, SqueezeLikelihood = .5f;

    public int hp = 100;
    public int state;
    public int curActorId, actorBId, actorCId;
    public int stayTime = Minute;
    public int payNum;
    public bool isOnlyOne;

    static Chance Chance => Stage.Current.Chance;

    public void EnterActor(int actorId)
    {
        if (curActorId == 0) curActorId = actorId;
        else if (actorBId == 0) actorBId = actorId;
        else if (actorCId == 0) actorCId = actorId;
        if (state == Free) (state, stayTime) = (Taken, Minute);
    }

    /// <summary>The guests have gone. True if the bed hasn't survived them.</summary>
    public bool Reset()
    {
        (payNum, isOnlyOne, state) = (0, false, hp <= BreaksAt ? Broken : Free);
        curActorId = actorBId = actorCId = 0;
        return state == Broken;
    }

    /// <summary>Whether somebody could still sleep here; a taken one only now and then has room for two more.</summary>
    public bool HasPos() => state == Free || state == Taken && HasRoomBeside && Chance.Roll(SqueezeLikelihood);

    public bool HasRoomBeside => !isOnlyOne && (actorBId == 0 || actorCId == 0);

    /// <summary>A second of the stay. True when it is over.</summary>
    public bool PassSecond()
    {
        if (--stayTime <= 0) return true;
        if (hp > Worn && Chance.Roll(WearLikelihood)) hp -= Chance.Range(0, 2);
        return false;
    }
}
