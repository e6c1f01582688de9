using System.Diagnostics.CodeAnalysis;

namespace Lamplight.Game.People;

/// <summary>
/// A person or creature on its feet: its record, its body and what it does just now. Kinds of people derive from it.
/// Each subject has its own file of this class; this one holds the life from set-up to the end.
/// </summary>
public partial class ActorBase : Script
{
    public const float Surface = Altitude.Surface;
    const float Underground = 29;
    const float ContactRadius = 0.7f;

    public int ID;
    public ActorData data = new();
    public ActionState actionState;
    public ActionState preAtate; // the state last asked for
    public float borthTime;
    public bool isDead;

    // The body
    public ActorAnimator? mAnimator;
    public Collider? charController; // what taps and shots hit
    public SphereCollider? mCollider; // what doors, ladders and pickups notice
    public SceneObject? moodPosT;
    public bool show = true;

    // Where it belongs
    public Building? curBuilding; // the room this person walks to or stands in
    public Building? mBuilding; // where this person works
    public Building? belongHouse; // where this person lives
    public Cave? curCave;
    public RocketPart? rocketPart;
    public ProjectTeamData? team;
    public Tribe? tribe;
    public Gangs? mGangs;
    public ActorBase? leader;
    public List<ActorBase> mCrew = []; // whom a leader leads

    // What it came for
    public EventData? eventData;
    public RandomEvent? randomEvent;
    public OrderData? curOrder;
    public ItemData? itemData; // what it wants, with its price
    public bool isBad;
    public int refugeesType;

    public float HP
    {
        get => data.curHp;
        set
        {
            data.curHp = Math.Clamp(value, 0, MathF.Max(0, data.GetDefHP(team)));
            FlashHP();
        }
    }

    /// <summary>The body can be seen; those who rest may be out of sight.</summary>
    public bool IsBodyShown => show;

    protected bool IsStaff => ActorData.IsStaff(data.ID);
    protected bool HasLivedHere => IsStaff || ActorData.IsHero(data.ID);
    protected bool IsUnderground => Position.Y < Underground;

    /// <summary>Called once by whoever makes the person, when its record is there.</summary>
    public virtual void Init()
    {
        borthTime = Now;
        FindBody();
        SetMaxSpeed(maxSpeed = Chance.Range(2f, 4));
        HP = data.GetDefHP(team);
        ID = data.ID;
        RocketManager.InstanceOrNull?.resourceCenter?.ActiveOneActor(data);
        moodRadomV = Chance.Value;
        if (data.maxOxygenFellingV == 0) InitResFelling();
        mAnimator?.Dress(this);
    }

    void FindBody()
    {
        mCollider = Get<SphereCollider>();
        if (mCollider == null)
        {
            mCollider = Object.Add<SphereCollider>();
            mCollider.radius = ContactRadius;
        }
        (mCollider.isTrigger, mCollider.centre) = (true, new Vector3(0, 0.5f, 0));
        mCollider.Reshape();
        charController ??= Get<BoxCollider>();
        aiPath = Object.GetOrAdd<ActorPathAI>();
        aiPath.actor = this;
        mAnimator ??= Object.GetBelow<ActorAnimator>();
    }

    protected override void Update()
    {
        if (isDead || aiPath == null) return; // without a record nobody lives yet
        UpdateFunction();
        AnimalAction();
        InDisasterAction();
    }

    /// <summary>What this kind of person does in each frame.</summary>
    public virtual void UpdateFunction()
    {
        WaitAction();
        UseRes();
        FlashMoodAction();
    }

    /// <summary>The regular step of the present state.</summary>
    public virtual void WaitAction() { }

    /// <summary>After each change of the hit points.</summary>
    public virtual void FlashHP() { }

    /// <summary>Hidden people go on living; they only can't be seen, touched or moved.</summary>
    public virtual void ShowOrHide(bool isShown)
    {
        show = isShown;
        if (mAnimator.Exists()) mAnimator.Show(isShown);
        SetBodyActive(isShown);
    }

    void SetBodyActive(bool isActive)
    {
        if (aiPath.Exists()) aiPath.Enabled = isActive;
        if (charController.Exists()) charController.Enabled = isActive;
    }

    public virtual void DoDestroy()
    {
        ClearMood();
        Object.Destroy();
    }

    public virtual void DoDestroyDelay(float delayTime)
    {
        ClearMood();
        Object.Destroy(after: delayTime);
    }

    /// <summary>Comes home and strolls about there, or is gone.</summary>
    public virtual void EnterOrLeaveHouse(bool enter) { }
}

public static class LivesExtensions
{
    /// <summary>False for nobody, for whoever has gone and for the dead.</summary>
    public static bool Lives([NotNullWhen(true)] this ActorBase? person) => person.Exists() && !person.isDead;
}
