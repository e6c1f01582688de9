namespace Lamplight.Game.Defence;

// The road before it: visitors queue there, people and attackers walk up and down, and the mast calls out to everybody far away.
public sealed partial class Battery
{
    static readonly ItemData NoGoods = new();

    const float InItsPlace = 1.5f;
    const float MastDown = 4.5f, MastRises = 2, SmokeFollows = 2;

    public SceneObject? leida; // the radio mast
    public List<SceneObject> rockFireSmokeList = []; // what comes out of the ground while the rocket's engine is tried

    Vector3? mastPlace;

    /// <summary>Somebody waits here for the player's answer.</summary>
    public void AddEventCliend(ActorBase visitor) => AddWaitPerson(visitor, NoGoods);

    /// <summary>The end of the queue; behind a full one people stand in a second row.</summary>
    public override Vector3 GetWaitPos()
    {
        var waiting = waitPersonDic.Keys.Count(person => person.Exists());
        return waiting < waitPosList.Count ? waitPosList[waiting]
            : waitPosList.Count == 0 ? GetRandomPos()
            : waitPosList[waiting % waitPosList.Count] + new Vector3(.6f, 0, .5f);
    }

    /// <summary>
    /// The queue closes up; where it is too long, the last one gives up. Whoever was called to work here has been promised an answer, and
    /// whoever has given the player a task its end: they wait beside the others.
    /// </summary>
    public override void BuildingProcess()
    {
        var waiting = waitPersonDic.Keys.Where(person => person.Exists() && person.actionState == ActionState.waitForEvent).ToList();
        var free = waiting.FindAll(MayGiveUp);
        if (free.Count > maxWaitOrderNum)
        {
            free[^1].TransState(ActionState.leave);
            waiting.Remove(free[^1]);
        }
        for (var i = 0; i < waiting.Count && i < waitPosList.Count; i++)
            if (Vector3.Distance(waiting[i].Position, waitPosList[i]) > InItsPlace) waiting[i].SetTarget(waitPosList[i]);
    }

    static bool MayGiveUp(ActorBase person) => person is not Client { StandsFast: true };

    /// <summary>A place before the bunker's front, never right at the gate.</summary>
    public Vector3 GetProtalPos()
    {
        var aside = Chance.Range(-30f, 30);
        return new Vector3(Position.X + (MathF.Abs(aside) < 4 ? 2 * aside : aside), Altitude.Road, Chance.Range(.5f, 3.5f));
    }

    /// <summary>Where crews mend it.</summary>
    public override Vector3 GetCheckRandomPos() => new(Chance.Range(-10f, -2), FloorHeight + 0.3f, Chance.Range(1f, 3));

    /// <summary>A robbed merchant or an unwelcome visitor is shown the way, and whoever came with him.</summary>
    public void DoDrived(ActorBase leader) => fire.DriveOff(leader);

    /// <summary>The mast rises out of the roof and calls; or it is taken in.</summary>
    public void ShowOrHideSign(bool show)
    {
        if (!leida.Exists()) return;
        leida.Active = show;
        var place = mastPlace ??= leida.Position;
        if (!show) return;
        leida.Position = place - new Vector3(0, MastDown, 0);
        leida.MoveTo(place, MastRises);
        Run(After(MastRises, OnSendRadioMes));
    }

    public void SetRockSmokeShow(bool isShow) => Run(After(SmokeFollows, () => rockFireSmokeList.ForEach(smoke => smoke.Active = isShow)));

    IEnumerable<Wait> After(float seconds, Action deed)
    {
        yield return Seconds(seconds);
        deed();
    }

    /// <summary>The call that customers and heroes far away can hear.</summary>
    public void OnSendRadioMes()
    {
        MyTool.SetAudio(Audio.radio);
        if (leida.Exists()) MyTool.SetVFX(Object, VFX.fx_sendRadioMes, leida.WorldPosition + new Vector3(0, 2, 0), isSub: true, interval: 3);
    }
}
