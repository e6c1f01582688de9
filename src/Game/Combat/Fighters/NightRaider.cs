using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>
/// One of the dead that wanders along the road by itself: it looks for somebody to bite, drops air when the player taps it, and
/// runs from daylight. Its bite has a file of its own.
/// </summary>
public sealed partial class NightRaider : Script
{
    const int MostSearches = 15;
    const float Sight = 6, Grasp = 2, Frightens = 5, Sprints = 8, WearyFrom = 4, WallReach = 6;

    /// <summary>They come on wheels or hooves, and don't stop.</summary>
    static readonly HashSet<int> RunsItOver = [410, 411, 412, 450, 495];
    static readonly HashSet<int> NobodysPrey = [3900, 3901, 3909];
    static readonly HashSet<int> Fearless = [Ids.thiefID, Ids.robID, Ids.busnessManID];

    public int attackActorNum = 2; // taps that still pay
    public int attackNum; // bites
    public bool inAttackActor; // has no eyes for anything else

    Monster self = null!;
    int searches;
    Routine? search, dash, alarm;

    static List<Client> People => HomeFieldManager.Instance.allClientsList;

    protected override void Awake() => self = Get<Monster>()!;

    /// <summary>It has arrived somewhere and looks round.</summary>
    public void DoFindActor()
    {
        if (!self.IsAlive) return;
        if (searches > MostSearches)
        {
            self.TransState(leave);
            return;
        }
        if (GameInfo.Instance.battery is { } turret) self.SetTarget(turret.GetProtalPos());
        if (search is not { IsRunning: true }) search = Run(DoFindActorAction());
        alarm ??= Run(FindBySolider());
    }

    /// <summary>The camp is told where it is.</summary>
    IEnumerable<Wait> FindBySolider()
    {
        while (self.IsAlive)
        {
            foreach (var camp in Camp.All) camp.FindBadActor(self);
            yield return Seconds(1);
        }
    }

    IEnumerable<Wait> DoFindActorAction()
    {
        if (Chance.Roll(0.7f)) yield return Seconds(2);
        while (self.IsAlive && self.actionState == doFindActor)
        {
            if (!inAttackActor)
            {
                self.WalkOn();
                Frighten();
                if (FindVictim() is { } victim) Run(RunsItOver.Contains(victim.ID) ? BeFlyByCar(victim) : DoAttackClientOnHome(victim));
                else if (Chance.Roll(0.06f)) Wander();
            }
            yield return Seconds(0.2f);
        }
    }

    /// <summary>On to another place before the gate; the wall itself is worth a scratch.</summary>
    void Wander()
    {
        if (GameInfo.Instance.battery is { } wall && MathF.Abs(wall.Position.X - Position.X) < WallReach && Chance.Roll(0.5f))
        {
            Run(DoAttackBattery(wall));
            return;
        }
        searches++;
        if (searches > MostSearches) self.TransState(leave);
        else if (GameInfo.Instance.battery is { } turret) self.SetTarget(Chance.Roll(0.8f) ? turret.GetProtalPos() : turret.GetRandomPos());
    }

    /// <summary>Nothing gives way but its nails. So busy, it never hears who comes from behind.</summary>
    IEnumerable<Wait> DoAttackBattery(Building wall)
    {
        inAttackActor = true;
        self.StandStill();
        self.Face(wall.Position with { Z = Position.Z });
        self.mAnimator?.Play("attackNear");
        yield return Seconds(0.3f);
        if (inAttackActor) EffectPool.Here.Play(VFX.fx_monNearAttack, Position + Object.Forward + Vector3.UnitY);
        for (var until = Now + 0.7f; Now < until && inAttackActor && self.IsAlive;) yield return NextFrame;
        inAttackActor = false;
        self.WalkOn();
    }

    void Frighten()
    {
        for (var i = People.Count - 1; i >= 0; i--)
        {
            var person = People[i];
            if (!person.Exists() || !CanLeaveAsSeeZombieBited(person) || !IsNear(person, Frightens) || !Chance.Roll(0.1f)) continue;
            person.SetMaxSpeed(5);
            person.Say("!!!");
            if (Chance.Roll(0.3f)) person.TransState(person.Position.X < Position.X ? escape : leave);
        }
    }

    /// <summary>The nearest one before its nose; somebody farther away is worth a dash.</summary>
    Client? FindVictim()
    {
        Client? victim = null;
        var (facing, nearest) = (Object.Forward.X < 0 ? -1 : 1, Grasp);
        foreach (var person in People)
        {
            if (!person.Exists() || person is { inClimb: true } or { isDead: true } or { actionState: goExplore or bited or death }
                || !person.IsBodyShown
                || NobodysPrey.Contains(person.ID) || !IsNear(person, Sight) || (person.Position.X - Position.X) * facing < 0) continue;
            var distance = Vector3.Distance(person.Position, Position);
            if (distance < nearest) (nearest, victim) = (distance, person);
            else if (victim == null && self.PathSpeed < 5 && Chance.Roll(0.1f))
            {
                self.SetTarget(person.Position);
                RunAction(3);
            }
        }
        return victim;
    }

    bool IsNear(Client person, float reach) =>
        MathF.Abs(person.Position.X - Position.X) < reach && MathF.Abs(person.Position.Y - Position.Y) < 2;

    public static bool CanLeaveAsSeeZombieBited(Client person) =>
        person is { inClimb: false, isDead: false, eventData: null } && person.actionState is not (bited or death or leave or escape)
        && !Fearless.Contains(person.ID) && person.IsBodyShown;

    void RunAction(int seconds)
    {
        dash?.Stop();
        dash = Run(Dash(seconds));
    }

    IEnumerable<Wait> Dash(int seconds)
    {
        self.SetMaxSpeed(Sprints);
        yield return Seconds(seconds);
        self.SetMaxSpeed(WearyFrom);
    }

    /// <summary>A tap or a broken shield: it drops air as long as it has some, most in the middle of a bite, and runs.</summary>
    public void OnBeaten()
    {
        RunAction(8);
        if (attackActorNum <= 0)
        {
            self.Say("氧气。。。");
            self.CleanBag();
            return;
        }
        ScatterZombieOutput(Pay() * (inAttackActor ? 3 : 1));
        inAttackActor = false;
        attackActorNum--;
    }

    int Pay() => Math.Max(10, Chance.Range(10, 29) + (10 - attackActorNum) * GameInfo.Instance.ResearchLevel + 20);

    /// <summary>Coins fly from it to the purse.</summary>
    public void ScatterZombieOutput(int coins)
    {
        self.DropCoin(self, coins / 10);
        GameInfo.Instance.Earn(coins, this);
        MyTool.SetAudio(Audio.coin, Object);
    }
}
