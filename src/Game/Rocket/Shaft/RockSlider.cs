namespace Lamplight.Game.Rocket;

/// <summary>
/// The lift of the shaft: a cage on a cable, under a trolley. It serves one crew at a time, which it knows by its very list of
/// members, and goes back to its place when nobody needs it.
/// </summary>
public sealed class RockSlider : Script
{
    const float Leftmost = 30, Rightmost = 43, TrolleySpeed = 3, CageSpeed = 6, Half = 1.5f;
    const float Roof = 3.9f; // where the cable holds the cage
    static readonly Vector3 AtFloor = new(42, Shaft.Floor + .3f, 0);

    /// <summary>Beside the ledge.</summary>
    public Vector3 enterPos = new(36.5f, -3, 0);
    public SceneObject trolley = null!, gravel = null!;
    public Line cable = null!;
    public Sound motor = null!;

    /// <summary>Whom it serves; none when it is free.</summary>
    public List<Client>? masterCrew;

    readonly Dictionary<Client, float> workerCrew = []; // who rides, and where in the cage
    Vector3 oriPos;
    float rail, nearer;
    bool isAtRock;
    Every look = new(.2f);
    Routine? moving;

    public bool HasGravel => gravel.Active;

    public bool Serves(List<Client> crew) => masterCrew == crew;

    /// <summary>It stands there for this crew.</summary>
    public bool Waits(List<Client> crew) => Serves(crew) && moving is not { IsRunning: true };

    protected override void Start() => (oriPos, rail) = (Position, trolley.WorldPosition.Y);

    /// <summary>Comes to the ledge for a crew, if it has time.</summary>
    public bool GoToEnter(List<Client> crew) => Call(crew, enterPos);

    /// <summary>Comes to the floor, where the gravel lies.</summary>
    public bool GoToBelow(List<Client> crew) => Call(crew, AtFloor);

    public bool Call(List<Client> crew, Vector3 stop)
    {
        if (masterCrew != null) return false;
        masterCrew = crew;
        GoToPos(stop);
        return true;
    }

    /// <summary>The crew needs it no more. Whoever still rides steps out.</summary>
    public void Release(List<Client> crew)
    {
        if (!Serves(crew)) return;
        masterCrew = null;
        foreach (var rider in workerCrew.Keys.ToArray()) LetOut(rider);
        ShowGravel(0);
        GoToPos(oriPos);
    }

    public void GoToPos(Vector3 stop)
    {
        moving?.Stop();
        moving = Run(GoTargetPos(stop with { X = Math.Clamp(stop.X, Leftmost, Rightmost) }));
    }

    /// <summary>Up it comes clear of the rock first, down it first stands over its goal.</summary>
    IEnumerable<Wait> GoTargetPos(Vector3 stop)
    {
        if (Vector3.Distance(Position, stop with { Z = Position.Z }) < .1f) yield break;
        motor.Play();
        var isUp = stop.Y > Position.Y + .1f;
        while (isUp && !Near(Position.Y, stop.Y)) yield return Step(0, stop.Y - Position.Y);
        while (!Near(Position.X, stop.X)) yield return Step(stop.X - Position.X, 0);
        while (!Near(Position.Y, stop.Y)) yield return Step(0, stop.Y - Position.Y);
        motor.Stop();
        MyTool.HearAt("liftStops", Position);
    }

    static bool Near(float a, float b) => MathF.Abs(a - b) < .01f;

    Wait Step(float aside, float up)
    {
        var (x, y) = (TrolleySpeed * Delta, CageSpeed * Delta);
        Position += new Vector3(Math.Clamp(aside, -x, x), Math.Clamp(up, -y, y), 0);
        return NextFrame;
    }

    protected override void Update()
    {
        // Between boulders it hangs before them, elsewhere under the middle of its rail.
        if (look.Due())
            isAtRock = RocketManager.Instance.stoneManager.Left.Any(stone =>
                Vector2.Distance(new(stone.Place.X, stone.Place.Y), new(Position.X, Position.Y + 2)) < 4.5f);
        nearer += Math.Clamp((isAtRock ? Shaft.BeforeRock - .4f : 0) - nearer, -2 * Delta, 2 * Delta);
        Position = Position with { Z = nearer };
    }

    protected override void LateUpdate()
    {
        var up = rail - Position.Y;
        trolley.Position = new Vector3(0, up, 0);
        cable.points = [new(0, Roof, 0), new(0, up, 0)];
        foreach (var (rider, place) in workerCrew.ToArray())
            if (rider.Exists() && rider.actionState == ActionState.stay) rider.Position = Position + new Vector3(place, .2f, -.2f);
            else LetOut(rider);
    }

    /// <summary>Somebody walks into the cage.</summary>
    public IEnumerable<Wait> TakeIn(Client worker)
    {
        const float walk = 1.2f;
        worker.StopRoutines();
        worker.TransState(ActionState.stay, true);
        worker.StandStill();
        var place = Chance.Range(-Half, Half);
        worker.Face(Position + new Vector3(place, 0, 0));
        worker.Object.MoveToWorld(Position + new Vector3(place, .2f, -.2f), walk);
        yield return Seconds(walk);
        if (!worker.Exists()) yield break;
        worker.CleanBag();
        workerCrew[worker] = place;
        worker.animalContralBySpeed = false; // the cage moves, not the feet
        worker.mAnimator?.figure.Play("idle");
    }

    public void LetOut(Client worker)
    {
        if (workerCrew.Remove(worker) && worker.Exists()) worker.animalContralBySpeed = true;
    }

    /// <summary>Shovels the gravel in, heap by heap.</summary>
    public IEnumerable<Wait> FillStone()
    {
        for (var heaps = 1; heaps <= gravel.Children.Count; heaps++)
        {
            ShowGravel(heaps);
            MyTool.HearAt("gatherMine", Position);
            yield return Seconds(.2f);
        }
    }

    void ShowGravel(int heaps)
    {
        gravel.Active = heaps > 0;
        foreach (var (index, heap) in gravel.Children.Index()) heap.Active = index < heaps;
    }
}
