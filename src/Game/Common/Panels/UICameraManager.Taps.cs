namespace Lamplight.Game.Common;

// What a tap on the bunker means: the first thing under the finger that has an answer gives it.
public sealed partial class UICameraManager
{
    const float Sight = 2000;

    /// <summary>In the overview a tap on a room leads to the column it stands in.</summary>
    const float ColumnWidth = 25;

    Building? clickedBuilding; // whose buttons this tap has opened
    Tween? press;

    protected override void Update()
    {
        if (Stage.Input.WorldTap is { } at && CanTap) Tap(at);
    }

    /// <summary>Whoever still sees the field means those who attack, also once the last of them has fallen.</summary>
    static bool CanTap =>
        GameInfo.Instance.InHome && MoveMask.InstanceOrNull?.inShow != true && !HomeBattle.IsOn && CamContrallor.InstanceOrNull is not { inBattle: true };

    /// <summary>A tap on the bunker, in units of the interface.</summary>
    void Tap(Vector2 at)
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        clickedBuilding = null;
        var (from, way) = Stage.Screen.Ray(at, eye);
        // Whoever follows the finger means what it shows, and not who walks by there.
        var shown = GameBeginFlow.InstanceOrNull?.ShownAt(at);
        var isAnswered = false;
        foreach (var hit in Stage.Bodies.RayAll(from, way, Sight).OrderBy(hit => shown == null || hit.Object != shown))
            // Areas that only watch who passes don't stand in the way.
            if ((isAnswered = Answer(hit)) || !hit.Collider.isTrigger) break;
        if (!isAnswered && OpenFront(from, way) is { } front) Answer(front);
        HideOtherMenus();
    }

    /// <summary>Who looks at a room from the side sees its floor and one of its walls before the plane behind the people. They belong to it.</summary>
    static Hit? OpenFront(Vector3 from, Vector3 way)
    {
        var at = from - way * (from.Z / way.Z);
        foreach (var cave in HomeFieldManager.Instance.allCaveList)
            if (cave.Object.GetBelow<BuildingClick>()?.Get<BoxCollider>() is { } plane
                && MathF.Abs(at.X - plane.Position.X) < plane.size.X / 2 && MathF.Abs(at.Y - plane.Position.Y) < plane.size.Y / 2)
                return new Hit(plane, at, 0);
        return null;
    }

    bool Answer(Hit hit)
    {
        var thing = hit.Object;
        if (thing.Get<ITapped>() is { } tapped) tapped.OnTapped();
        else if (thing.Get<MatAction>() is { } material) material.OnClicked();
        else if (thing.Get<ActorBase>() is { } person) OnClick(person);
        else if (thing.Get<Bag>() is { actor: { } carrier }) carrier.BeClickedByPlayer();
        else if (IsRoom(thing))
            return CamContrallor.InstanceOrNull is { isZoomIn: true } camera ? ComeCloser(camera, hit.Point) : AnswerAsRoom(thing);
        else return false;
        return true;
    }

    static void OnClick(ActorBase person)
    {
        person.BeClickedByPlayer();
        if (person.Exists()) MyTool.SetAudio(Audio.ah, person.Object, is3D: true);
        if (person.team != null && person is not Administrator) person.OnHitedByClient();
    }

    static bool IsRoom(SceneObject thing) =>
        thing.Get<BuildingClick>() != null || thing.Get<BuilingDisplay>() != null || thing.Get<BuildingSwitch>() != null
        || thing.Get<BuildingSign>() != null || thing.Get<BuildingSignUnit>() != null;

    static bool ComeCloser(CamContrallor camera, Vector3 point)
    {
        var column = point.X < -ColumnWidth / 2 ? -ColumnWidth : point.X > ColumnWidth / 2 ? ColumnWidth : 0;
        camera.SliderToPos(new Vector3(column, point.Y, 0), true);
        return true;
    }

    bool AnswerAsRoom(SceneObject thing)
    {
        if (Intruder.IsChased) return true;
        if (thing.Get<BuildingClick>() is { } target) OnClick(target);
        else if (thing.Get<BuilingDisplay>() is { } display) OnClick(display);
        else if (thing.Get<BuildingSwitch>() is { } power) OnClick(power);
        else if (thing.Get<BuildingSign>() is { } sign) OnClick(sign);
        else if (thing.Get<BuildingSignUnit>() is { } work && !work.OnClick()) OnClick(work.building);
        return true;
    }

    /// <summary>The walls of a room, or of a cave where one could be.</summary>
    public void OnClick(BuildingClick target)
    {
        if (target.mCave.Exists()) OnClick(target.mCave);
        else OnClick(target.mbuilding);
    }

    /// <summary>Opens the buttons of a room.</summary>
    public void OnClick(Building? building)
    {
        clickedBuilding = building;
        if (!building.Exists() || HomeFieldManager.IsLanding) return;
        if (!building.data.hasBuilded)
        {
            Notices.ShowLine("建筑未建造完成");
            return;
        }
        if (building.homeClickUnit is not { } menu || !menu.Exists() || building.IsEagerlyServed) return;
        menu.FlashData(building);
        menu.ShowOrHideDetail(true);
    }

    /// <summary>An empty cave asks what shall be built in it; one with a room answers for the room.</summary>
    void OnClick(Cave cave)
    {
        if (cave.building.Exists()) OnClick(cave.building);
        else if (cave.isLock) Notices.ShowLine("cave_locked");
        else if (cave.CanBuilind()) BuildingChoiceWin.InstanceOrNull?.FlashData(cave);
    }

    void OnClick(BuilingDisplay display)
    {
        Press(display.Object, .1f);
        OnClick(display.mBuilding);
    }

    void OnClick(BuildingSwitch power)
    {
        if (power.display?.mBuilding is not { } building || !building.Exists()) return;
        Press(power.Object, .2f);
        if (!building.data.hasBuilded) return;
        var isIdle = building is { turnOnPower: false, data.isOffByOrder: false, DrawsPower: true };
        if (building.ObeysSwitch && !isIdle) building.OrderPower(!building.turnOnPower);
        if (!building.ObeysSwitch || isIdle) Notices.ShowLine("screen_works_alone");
        else if (building.data.isOffByOrder) Notices.ShowLine("screen_switched_off");
    }

    void Press(SceneObject thing, float strength)
    {
        MyTool.SetAudio(Audio.click2);
        press?.Finish();
        press = thing.ShakeScale(.2f, strength).RealTime();
    }

    /// <summary>Wherever the player taps, the buttons of the other rooms close.</summary>
    void HideOtherMenus()
    {
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding())
            if (room != clickedBuilding && room.homeClickUnit is { show: true } menu && menu.Exists()) menu.ShowOrHideDetail(false);
        MainUIPanel.InstanceOrNull?.liveAreaMood?.ShowOrHideDetail(false);
    }
}

/// <summary>A thing in the bunker that answers a tap in its own way. Its collider sits on the same object.</summary>
public interface ITapped
{
    void OnTapped();
}
