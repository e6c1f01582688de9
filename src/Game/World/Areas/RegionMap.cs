/*
 * Sets out one mark for each area and draws dotted ways between neighbours. Update drives it: it
 * makes the marks once there are areas, places them and draws the ways when the screen turns wide
 * or upright, and draws just the ways again when the number of seen areas changes. Ways are
 * measured between the marks where they stand, so placing has to come before drawing.
 */
namespace Lamplight.Game.World;

/// <summary>The map of the region: all areas and the ways between them. In a wide window the land is spread out to the sides.</summary>
public sealed class RegionMap : Script
{
    const float FromDotToDot = 34, RoomOfMark = 96, SmallerInWide = .85f, Bent = .09f;
    static readonly Vector2 Upright = new(1, 1.42f), Wide = new(1.85f, .72f), UprightShift = new(0, 44), WideShift = new(0, 16);

    public SceneObject ways = null!, marks = null!;

    readonly List<AreaMark> all = [];
    bool? isWide;
    int seen; // places, when the ways were drawn

    protected override void OnEnable() => Appear();

    /// <summary>What is near comes first.</summary>
    void Appear()
    {
        // A mark 300 units out gets .2 + 300 / 1500 = .4; pos is the unstretched place, so the
        // order is the same in both layouts.
        foreach (var mark in all) mark.Appear(.2f + mark.Area!.pepleMapData.pos.Length() / 1500);
    }

    protected override void Update()
    {
        if (all.Count == 0) Make();
        if (all.Count == 0) return;
        // Null until the first layout, which differs from true and false alike, so new marks are
        // placed at once.
        if (isWide != Stage.Screen.Breadth >= 1)
        {
            isWide = Stage.Screen.Breadth >= 1;
            Place();
            DrawWays();
        }
        else if (seen != Seen) DrawWays();
    }

    int Seen => all.Count(mark => mark.Area!.IsSeen);

    void Make()
    {
        foreach (var area in Areas.InstanceOrNull?.All ?? [])
        {
            var mark = Stage.Resources.Make("World/Areas/AreaMark", marks)!.Get<AreaMark>()!;
            mark.Object.Name = "area_" + area.index;
            mark.FlashData(area);
            mark.Get<Widget>()!.Click = () => ExplorePanel.Instance.ShowMapInfoWin(area);
            mark.Get<Widget>()!.Tip = () => Text(area.IsHeld ? "area_tip_held" : area.IsSeen ? "area_tip_seen" : "area_tip_unseen")
                + (area.IsSeen && area.Treaty != 0 ? "\n" + Text("agreement_" + area.Treaty) : "");
            all.Add(mark);
        }
    }

    void Place()
    {
        var (stretch, shift) = isWide == true ? (Wide, WideShift) : (Upright, UprightShift);
        foreach (var mark in all)
        {
            mark.Get<Widget>()!.At = mark.Area!.pepleMapData.pos * stretch + shift;
            mark.Grown = isWide == true ? SmallerInWide : 1;
        }
        Appear();
    }

    void DrawWays()
    {
        seen = Seen;
        foreach (var dot in ways.Children.ToList()) dot.Destroy();
        // Taking just the higher index draws a way once when both ends list it. all[next] works
        // only while a mark's place in the list equals its area's index.
        foreach (var from in all)
            foreach (var to in from.Area!.Neighbours.Where(next => next > from.Area.index).Select(next => all[next])) Draw(from, to);
    }

    /// <summary>Dots from one place to the next; none under the places themselves. Where nobody has been yet they are faint.</summary>
    void Draw(AreaMark start, AreaMark end)
    {
        var (from, to) = (start.Get<Widget>()!.At, end.Get<Widget>()!.At);
        var (length, way) = (Vector2.Distance(from, to), Vector2.Normalize(to - from));
        // One other mark within 96 units of the straight line drops the whole way, so the two
        // layouts may show different ways.
        if (all.Exists(IsInTheWay)) return;
        // People don't walk along a ruler.
        var bend = new Vector2(-way.Y, way.X) * length * Bent * ((start.Area!.index + end.Area!.index) % 2 == 0 ? 1 : -1);
        var isKnown = start.Area.IsSeen && end.Area.IsSeen;
        // A way of 300 gets dots at 96, 130, 164 and 198, and its bend is widest in the middle,
        // 300 * .09 = 27; a way of 192 or less gets none.
        for (var at = RoomOfMark; at < length - RoomOfMark; at += FromDotToDot)
            new SceneObject("dot", ways) { Position = new Vector3(from + way * at + bend * MathF.Sin(MathF.PI * at / length), 0) }
                .Add(new Sprite
                {
                    sprite = "disc", size = new Vector2(isKnown ? 10 : 8), colour = isKnown ? Tones.Amber : Tones.Text, alpha = isKnown ? .6f : .22f,
                });

        bool IsInTheWay(AreaMark other)
        {
            var apart = other.Get<Widget>()!.At - from;
            // The start lies at 0 and the end at length, so the margin of 1 keeps both from
            // blocking their own way.
            var along = Vector2.Dot(apart, way);
            return along > 1 && along < length - 1 && (apart - way * along).Length() < RoomOfMark;
        }
    }
}
