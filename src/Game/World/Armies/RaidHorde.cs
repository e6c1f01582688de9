namespace Lamplight.Game.World;

/// <summary>
/// The raiders of the week on their way to the lamp. They are seen days before they knock, and nearer every day. There are too many
/// for anybody to stop them in the open.
/// </summary>
public sealed class RaidHorde : MapUnit, ITapped
{
    const float ADayAway = 34, SeenBefore = 5, Gate = 16, Night = .5f;

    public SceneObject seen = null!;
    public Text3D actorNum = null!, lastTime = null!;

    Every second = new(1);

    static RaidCalendar? Raid => RaidCalendar.InstanceOrNull;
    static TimeSystem Calendar => TimeSystem.Instance;

    public static float DaysLeft => Calendar.zombieBattleDay + Night - Calendar.curDay;

    /// <summary>All that come that night, by kind.</summary>
    public static Dictionary<int, int> Members
    {
        get
        {
            var members = new Dictionary<int, int>();
            foreach (var (id, num) in Raid?.zombieFloorList.SelectMany(wave => wave).SelectMany(group => group) ?? []) members.Change(id, num);
            return members;
        }
    }

    public bool IsComing => Raid is { inZombieFloorEnvent: true } && DaysLeft is > 0 and < SeenBefore;

    protected override void OnEnable() => Show();

    protected override void Update()
    {
        if (second.Due()) Show();
    }

    void Show()
    {
        seen.Active = IsComing;
        if (!seen.Active) return;
        // They come from the east, each week by another road.
        var road = new Chance(Calendar.zombieBattleDay).Range(-.8f, .8f);
        Object.Position = new Vector3(MathF.Cos(road), 0, MathF.Sin(road)) * (Gate + ADayAway * DaysLeft);
        Show(actorNum, $"x{Members.Values.Sum()}");
        Show(lastTime, Days(DaysLeft));
    }

    void ITapped.OnTapped() => RaidHordeWin.Instance.FlashData();
}
