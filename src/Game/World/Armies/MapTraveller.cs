namespace Lamplight.Game.World;

/// <summary>The player's own on the map: their way, the time it still takes, whom they meet, and the orders that float over them.</summary>
public abstract class MapTraveller : MapUnit, ITapped
{
    public const float TooNear = 3;
    protected const float Meeting = 5;
    protected const float Beside = 10;
    const float SpareDays = .3f;

    /// <summary>What it is called, and while it is on its way how long that still takes.</summary>
    public Text3D nameLabel = null!;
    public SceneObject waitOrderTip = null!;
    public WorldActorPath path = null!;

    /// <summary>The weather it is in; told by the storm.</summary>
    public Disaster curDisaster;

    WorldArmyMood? mood;
    bool hasWarned;

    public abstract TravellerData? Record { get; }
    public abstract string NameOnMap { get; }

    /// <summary>Units of the map in a second, in the weather that there is.</summary>
    public abstract float Speed { get; }
    /// <summary>Days until its power or its supplies are used up.</summary>
    public abstract float Lasts { get; }
    /// <summary>So close to its target it has arrived.</summary>
    protected abstract float Near { get; }
    /// <summary>Its menu, from the inside out.</summary>
    public abstract IEnumerable<MapOrder> Orders { get; }

    protected static WorldScenceManager World => WorldScenceManager.Instance;
    protected static float Day => TimeSystem.Instance.oneDayTime;

    /// <summary>The middle of the square that it walks to; nowhere while it stays.</summary>
    internal Vector3? Target => Record is { inWalk: true } record ? World.GetAreaPos(record.rowIndex, record.lineIndex) : null;

    public bool IsMoving => Record is { inWalk: true } && !IsHalted;
    protected virtual bool IsHalted => false;
    protected virtual bool IsBusy => false;

    protected override void Update()
    {
        if (Record is not { } record) return;
        path.Object.Active = record.inWalk;
        waitOrderTip.Active = !IsMoving && !IsBusy;
        nameLabel.text = NameOnMap;
        if (!IsMoving || Target is not { } target) return;
        var way = target - Position;
        var distance = way.Length();
        if (distance > 0) Position += way / distance * MathF.Min(distance, Speed * Delta);
        (record.pos, path.target) = (Position, way);
        nameLabel.text += "  " + Days(MathF.Max(0, distance - Near) / Speed / Day);
        if (distance < Near) OnReachTarget();
    }

    protected abstract void OnReachTarget();

    /// <summary>Each second, also while nobody looks at the map.</summary>
    public abstract void UpdataPreSec();

    /// <summary>Once, while what it lives on still lasts for the way home.</summary>
    /// <param name="speed">In fair weather: storms pass.</param>
    protected void WarnInTime(float speed)
    {
        var isLate = Lasts < Vector3.Distance(World.Home, Position) / speed / Day + SpareDays;
        if (isLate && !hasWarned && !IsExpected) Tell(Text("map_last_chance"));
        hasWarned = isLate;
    }

    /// <summary>It is on its way home, or to an outpost of ours.</summary>
    internal bool IsExpected => Target is { } target
        && World.worldStrongpointUnitList.Select(post => post.Position).Append(World.Home).Any(place => Vector3.Distance(place, target) < Beside);

    /// <summary>Sends it to the square of the map in which this point lies.</summary>
    public virtual bool DoChengePos(Vector3 point)
    {
        if (WhyNotTo(point) is { Length: > 0 } why)
        {
            Notices.ShowLine(why);
            return false;
        }
        (Record!.rowIndex, Record.lineIndex) = World.CellAt(point);
        ShowOrHideMood(false);
        SayWhen(Vector3.Distance(point, Position) / Speed);
        return true;
    }

    /// <summary>Nobody has to stand over the map until they are there.</summary>
    void SayWhen(float seconds)
    {
        if (MapWin.InstanceOrNull is { IsOpen: true } map) map.Tell(string.Format(Text("map_sent"), NameOnMap, MathF.Ceiling(seconds / 60)));
    }

    public virtual string WhyNotTo(Vector3 point) => Vector3.Distance(point, Position) < TooNear ? Text("距离当前位置太近！") : "";

    /// <summary>What it could do business with, or none.</summary>
    public IMapPlace? PlaceBeside =>
        World.Places.Where(place => Vector3.Distance(place.Position, Position) < Beside).MinBy(place => Vector3.Distance(place.Position, Position));

    protected T? UnitBeside<T>(IEnumerable<T> units, float within = Beside) where T : MapUnit =>
        units.Where(unit => unit != this && Vector3.Distance(unit.Position, Position) < within)
            .MinBy(unit => Vector3.Distance(unit.Position, Position));

    protected void OnChengePos()
    {
        ShowOrHideMood(false);
        TargetPick.Instance.Begin(this);
    }

    /// <summary>News of it. At home a tap on them leads to where it is.</summary>
    protected InfoTipUnit? Tell(string words, int seconds = 10)
    {
        var news = World.SentInfoTip(NameOnMap + words, seconds);
        news?.ShowWayTo(Visit);
        return news;
    }

    /// <summary>Shows where it is, with what it can be told there.</summary>
    public void Visit()
    {
        if (!this.Exists() || !MapWin.Instance.Visit(Position)) return;
        World.PutOrdersAway();
        ShowOrHideMood(true);
    }

    void ITapped.OnTapped() => ShowOrHideMood(true);

    /// <summary>Its orders float over it while the player looks at the map.</summary>
    public void ShowOrHideMood(bool show)
    {
        if (!show || !this.Exists()) mood?.Object.Active = false;
        else if ((mood ??= WorldMoodManger.InstanceOrNull?.FlashMood(this)) is { } menu) menu.FlashData();
    }

    protected override void OnDestroy() => mood?.Object.Destroy();
}
