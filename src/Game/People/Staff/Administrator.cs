using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

/// <summary>
/// A resident who runs a room: works until it is tired, rests in the administrators' house, and has opinions. Stamina,
/// taps and trouble have files of their own.
/// </summary>
public partial class Administrator : ActorBase
{
    const float DeadLieFor = 60;

    public Sound? beHited;
    public MoodUnit_Admin? adminMood;

    Every second = new(1);

    public static readonly Conduct Staff = new Conduct<Administrator>(Basics)
        .In(idle, _ => { }, eachSecond: admin => admin.BeAtHome())
        .In(randomMove, eachSecond: admin => admin.BeAtHome())
        .In(goToBuilding, arrive: admin => admin.BeginWork())
        .In(inAdmin, admin => admin.SetTarget(admin.Position), admin => admin.StandStill(), admin => admin.LookRound(0.1f, inCheck))
        .In(inCheck, admin => admin.OnCheck(), eachSecond: admin => admin.LookRound(0.2f, inAdmin))
        .In(goBackAndRest, arrive: admin => admin.EnterOrLeaveHouse(true))
        .In(leave, arrive: admin => admin.EnterOrLeaveHouse(false))
        .In(askForHelp, _ => { });

    protected override Conduct Manners => Staff;

    public override bool InWork() => actionState is inAdmin or inCheck;

    /// <summary>The caretaker needs no supplies, and the player's own figure eats elsewhere.</summary>
    bool NeedsNothing => data.ID is Ids.keeperID or Ids.caretakerID;

    public override void Init()
    {
        base.Init();
        if (data.actorName.Length == 0) data.actorName = data.ID.ToString();
        HP = 100;
        SetMaxSpeed(data.ID == Ids.caretakerID ? Chance.Range(2f, 3) : Chance.Range(1f, 1.5f));
        MoveOutOfResearchCentre();
    }

    public override void InitResFelling() => DrawFeelings((200, 499), (200, 399));

    /// <summary>The first administrators sleep in the research centre until they have a house.</summary>
    void MoveOutOfResearchCentre()
    {
        if (GameInfo.Instance.researchCenter is not { } centre || data.belongDataStamp != centre.data.dateStamp) return;
        if (HomeFieldManager.InstanceOrNull?.GetBuildingByID(Ids.adminHouseID) is not { data.hasBuilded: true } house) return;
        (belongHouse, data.belongDataStamp) = (house, house.data.dateStamp);
        if (actionState == randomMove)
        {
            Position = house.GetRandomPos();
            SetTarget(house.GetRandomPos());
        }
        if (!house.actorList.Contains(this)) house.actorList.Add(this);
    }

    public override void UpdateFunction()
    {
        if (actionState == fight) MoveAction(500 / 60f);
        UseRes();
        if (!second.Due()) return;
        ShowStamina();
        Manners.PassSecond(this);
        if (GameInfo.BunkerRests) return;
        if (mBuilding is { data.wastesGasV: < ThickAir }) HP = MathF.Min(HP + 0.33f, 100);
        UpdateWorkState();
        if (data.exp >= data.GetDefExp()) OnShowUpgrade();
    }

    public override void UseRes()
    {
        if (!NeedsNothing) base.UseRes();
    }

    public override void OnReached()
    {
        if (actionState != bited) Manners.Arrive(this);
    }

    void BeAtHome()
    {
        if (belongHouse.Exists() && !mBuilding.Exists()) SpendFreeTime(belongHouse);
    }

    void OnCheck()
    {
        WalkOn();
        if (mBuilding.Exists()) SetTarget(mBuilding.WorkSpotOf(this));
    }

    /// <summary>Those who work alternate between their post and a look round.</summary>
    void LookRound(float likelihood, ActionState other)
    {
        if (mBuilding.Exists()) Remark(mBuilding, 0.01f);
        if (Chance.Roll(likelihood)) TransState(other);
    }

    protected override void OnFight()
    {
        if (BattleFieldManager.InstanceOrNull is { } field) SetTarget(field.GetHeroPos() + new Vector3(Chance.Range(-1f, 1), 0, 0));
    }

    /// <summary>Comes home and strolls about there, or is gone for good.</summary>
    public override void EnterOrLeaveHouse(bool enter)
    {
        if (!enter) DoDestroy();
        else if (!mBuilding.Exists()) TransState(randomMove);
    }

    public override void DoDestroy()
    {
        adminMood?.DoDestry();
        base.DoDestroy();
    }

    /// <summary>Somebody carries the dead away after a while.</summary>
    protected override void OnDeath()
    {
        base.OnDeath();
        adminMood?.DoDestry();
        DoDestroyDelay(DeadLieFor);
    }
}
