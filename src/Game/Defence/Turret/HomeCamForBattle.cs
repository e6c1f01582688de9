namespace Lamplight.Game.Defence;

/// <summary>While the turret strikes into a battle far away, a small picture in the corner shows its guns at home.</summary>
public sealed class HomeCamForBattle : Manager<HomeCamForBattle>
{
    const int MissileRack = 2, Mortar = 3, LastShort = 4;
    const float Near = 17, DrawsBackAfter = 0.5f, DrawsBack = 0.3f, Edge = 7;
    static readonly Vector3 Overview = new(-3, 37, -22);

    public Eye cam = null!;
    public Widget black = null!; // a dark edge round the picture

    /// <summary>Shows the guns of this kind as long as such a strike lasts. Without any at home there is nothing to see.</summary>
    public void ShowHomeCam(int skillId)
    {
        var guns = GameInfo.Instance.battery?.guns.GetWeapnListByWeaponId(skillId).FindAll(gun => gun.Object.IsShown) ?? [];
        if (guns.Count == 0) return;
        var middle = guns.Aggregate(Vector3.Zero, (sum, gun) => sum + gun.Muzzle) / guns.Count;
        cam.Object.StopTweens();
        cam.Object.WorldPosition = middle + new Vector3(1, 0, -Near);
        cam.Object.MoveToWorld(Overview, DrawsBack).After(DrawsBackAfter);
        ShowEdge();
        Show(true);
        StopRoutines();
        Run(UnActiveCam(skillId switch { Mortar => 2, MissileRack or > LastShort => 2.5f, _ => 1.2f }));
    }

    IEnumerable<Wait> UnActiveCam(float after)
    {
        yield return Seconds(after);
        Show(false);
    }

    void Show(bool show) => cam.Object.Active = black.Active = show;

    /// <summary>Four dark strips that overlap the picture's rim.</summary>
    void ShowEdge()
    {
        var (size, part) = (Stage.Screen.Size, cam.part);
        var (middle, half) = (new Vector2(part.X + part.Z / 2 - 0.5f, part.Y + part.W / 2 - 0.5f) * size, new Vector2(part.Z, part.W) * size / 2);
        while (black.Object.Children.Count < 4) new SceneObject("edge", black.Object).Add(new Sprite { sprite = "white", colour = Colour.Black });
        for (var i = 0; i < 4; i++)
        {
            var (strip, isUpright, side) = (black.Object.Children[i].Get<Sprite>()!, i < 2, i % 2 * 2 - 1);
            strip.size = isUpright ? new Vector2(Edge, 2 * half.Y + Edge) : new Vector2(2 * half.X + Edge, Edge);
            strip.At = middle + side * (isUpright ? half with { Y = 0 } : half with { X = 0 });
        }
    }
}
