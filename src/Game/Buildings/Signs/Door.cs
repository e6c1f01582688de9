namespace Lamplight.Game.Buildings;

/// <summary>A door of two leaves that falls shut before an attack. Its state isn't saved: a game begins with open doors.</summary>
public sealed class Door : Script
{
    const float FoldTime = 1.2f, LeavesStay = 5;
    static readonly Vector3 Folded = new(0.04f, 1, 1);

    public bool isOpen;
    public SceneObject? left, right; // each hangs at its outer edge and folds towards it
    public Sound? openDoor, closeDoor;
    public SceneObject? openVfx; // shown anew at each opening

    public void DoOpen()
    {
        if (isOpen) return;
        isOpen = true;
        ShowLeaves(true);
        Fold(true, FoldTime);
        openDoor?.Play();
        if (openVfx != null) openVfx.Copy(Object).Destroy(after: LeavesStay);
        Run(HideDoorObjAfOpen());
    }

    public void DoClose()
    {
        if (!isOpen) return;
        isOpen = false;
        ShowLeaves(true);
        Fold(false, FoldTime);
        closeDoor?.Play();
    }

    /// <summary>Shut at once, without a sound.</summary>
    public void SetDoorClose()
    {
        isOpen = false;
        Fold(false, 0);
        ShowLeaves(true);
    }

    /// <summary>Opens at once, without a show.</summary>
    public void DoOpenDoor()
    {
        isOpen = true;
        Fold(true, 0);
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

    void Fold(bool isOpen, float seconds)
    {
        foreach (var leaf in new[] { left, right })
        {
            if (leaf == null) continue;
            leaf.StopTweens();
            var size = isOpen ? Folded : Vector3.One;
            if (seconds > 0) leaf.ScaleTo(size, seconds).Ease(Ease.InOutQuad);
            else leaf.Scale = size;
        }
    }
}
