namespace Lamplight.Game.People;

// What residents do when nobody needs them: sit down, cook, box, chat with whoever stands near, and sleep at night.
public partial class ActorBase
{
    const float TiredBelow = 0.4f; // of full stamina
    const float WithinTalk = 3.2f, WithinReach = 2;

    static readonly Mood[] Answers = [Mood.bigsmile, Mood.silly, Mood.cool, Mood.disappoint, Mood.happy];

    internal Seat? seat; // on its way there, or on it

    Vector3 overHead; // where its bubbles belong when it stands

    public bool IsSeated { get; private set; }

    /// <summary>What people of this kind say when there is nothing to say.</summary>
    protected virtual string[] SmallTalk => Barks.AtHome;

    internal bool HasTime => actionState is ActionState.idle or ActionState.randomMove or ActionState.rest;

    /// <summary>In bed, or on the sofa after a long day.</summary>
    bool IsAsleep => IsSeated && seat is { IsBed: true } or { IsSofa: true } && WantsBed;

    bool WantsBed => TimeSystem.Instance.IsNight() || data.physicalV < TiredBelow * data.GetMaxPhysicalV();

    /// <summary>Each second at home without work.</summary>
    internal void SpendFreeTime(Building home)
    {
        if (!show || inLuckResAction || isLying) return;
        if (IsSeated) StaySeated(home);
        else if (aiPath is { Enabled: true, IsAtEnd: false }) return;
        else if (seat.Exists()) SitDown(seat);
        else if (Chance.Roll(0.12f)) LookForSeat(home);
        else if (Chance.Roll(0.05f)) Chat(home);
    }

    void StaySeated(Building home)
    {
        if (IsAsleep && Chance.Roll(0.04f) && BubbleLayer.Here.IsQuietAround(Position)) Say("home_snore");
        if (Chance.Roll(IsAsleep ? 0.004f : 0.03f)) SetTarget(home.GetRandomPos());
    }

    /// <summary>The tired look for a bed first; whoever finds nothing strolls about.</summary>
    void LookForSeat(Building home)
    {
        var free = home.Object.All<Seat>().Where(place => place.IsFree).ToLookup(place => place.IsBed);
        var wanted = (free[WantsBed].Any() ? free[WantsBed] : free[false]).ToList();
        if (wanted.Count == 0 || Chance.Roll(0.3f))
        {
            SetTarget(home.GetRandomPos());
            return;
        }
        seat = Chance.Pick(wanted);
        seat.user = this;
        SetTarget(Stage.WalkMap.Clamp(seat.Object.WorldPosition with { Y = Position.Y }));
    }

    void SitDown(Seat place)
    {
        if (!mAnimator.Exists() || MathF.Abs(place.Position.X - Position.X) > WithinReach)
        {
            seat = null; // was called away before it got there
            return;
        }
        IsSeated = true;
        StandStill();
        Object.StopTweens();
        Object.TurnTo(place.Object.Angles, 0.3f);
        mAnimator.Object.MoveToWorld(place.Object.WorldPosition, 0.4f);
        if (!moodPosT.Exists()) return;
        overHead = moodPosT.Position;
        moodPosT.MoveToWorld(place.Object.WorldPosition + new Vector3(0, place.IsBed ? 1 : 2.2f, 0), 0.4f);
    }

    /// <summary>In each frame: whoever is called, or sets out by itself, stands on the floor again.</summary>
    void LeaveSeat()
    {
        if (seat != null && (!HasTime || IsSeated && curVelocity.Length() > 0.3f)) GetUpFromSeat();
    }

    void GetUpFromSeat()
    {
        seat = null;
        if (!IsSeated) return;
        IsSeated = false;
        if (mAnimator.Exists()) mAnimator.Object.MoveTo(Vector3.Zero, 0.25f);
        if (moodPosT.Exists()) moodPosT.MoveTo(overHead, 0.25f);
    }

    void Chat(Building home)
    {
        var other = home.actorList.Find(other =>
            other != this && other is { HasTime: true, show: true, IsSeated: false } && Vector3.Distance(other.Position, Position) < WithinTalk);
        if (other == null || !BubbleLayer.Here.IsQuietAround(Position)) return;
        Face(other.Position);
        other.Face(Position);
        Say(Chance.Pick(SmallTalk));
        Run(AnswerLater(other));
    }

    IEnumerable<Wait> AnswerLater(ActorBase other)
    {
        yield return Seconds(Chance.Range(1.2f, 2));
        if (other.Exists() && !other.moodUnit.Exists()) other.ShowMood(Chance.Pick(Answers));
    }
}
