using Lamplight.Engine;
using Lamplight.Engine.Show;
using Lamplight.Engine.Tweens;

namespace Lamplight.Game.Buildings;

/// <summary>
/// A door of two leaves in front of a locked room. Its state isn't saved: a room that is locked and dark stands behind
/// a shut door.
/// </summary>
public sealed class Door : Script
{
    const float SlideTime = 1.2f, LeavesStay = 5;

    public bool isOpen;
    public Building? mbuilding;
    public SceneObject? left, right; // as they stand in the file, they are shut
    public Sound? openDoor, closeDoor;
    public SceneObject? openVfx; // shown anew at each opening
    public float way = 5.6f; // how far each leaf slides

    float shutLeft, shutRight;

    protected override void Awake() => (shutLeft, shutRight) = (left?.Position.X ?? 0, right?.Position.X ?? 0);

    public void Init(Building building)
    {
        mbuilding = building;
        isOpen = !building.data.isLock || building.turnOnPower || building.data.unShelvedItemList.Count > 0;
        ShowLeaves(!isOpen);
        Slide(isOpen ? 1 : 0, 0);
    }

    public void DoOpen()
    {
        if (isOpen) return;
        isOpen = true;
        ShowLeaves(true);
        Slide(1, SlideTime);
        openDoor?.Play();
        if (openVfx != null) openVfx.Copy(Object).Destroy(after: LeavesStay);
        Run(HideDoorObjAfOpen());
    }

    public void DoClose()
    {
        if (!isOpen) return;
        isOpen = false;
        ShowLeaves(true);
        Slide(0, SlideTime);
        closeDoor?.Play();
    }

    /// <summary>Opens at once, without a show.</summary>
    public void DoOpenDoor()
    {
        isOpen = true;
        ShowLeaves(false);
    }

    IEnumerable<Wait> HideDoorObjAfOpen()
    {
        yield return Seconds(LeavesStay);
        if (isOpen) ShowLeaves(false);
    }

    void ShowLeaves(bool isShown)
    {
        left?.Active = isShown;
        right?.Active = isShown;
    }

    void Slide(float open, float seconds)
    {
        Slide(left, shutLeft - way * open, seconds);
        Slide(right, shutRight + way * open, seconds);
    }

    static void Slide(SceneObject? leaf, float x, float seconds)
    {
        if (leaf == null) return;
        leaf.StopTweens();
        var place = leaf.Position with { X = x };
        if (seconds > 0) leaf.MoveTo(place, seconds).Ease(Ease.InOutQuad);
        else leaf.Position = place;
    }
}
