namespace Lamplight.Game.Defence;

/// <summary>What a card of the battle shows is dragged from it onto a free place before the turret.</summary>
public sealed class DragToPlace : Script
{
    const float Lifted = 40, Snaps = 130; // so far from the card it is in the hand, and so near a place it is put there

    public Sprite icon = null!, dragged = null!; // in the player's hand

    /// <summary>It was let go over this place.</summary>
    public Action<DefenceBaseSign>? Put;

    DefenceBaseSign? meant;

    protected override void Start() => Get<Button>()!.Drag = Carry;

    void Carry(Touch touch)
    {
        var isCarried = Vector2.Distance(touch.At, touch.Start) > Lifted;
        meant?.Light(false);
        meant = isCarried ? FreePlaceAt(touch.At) : null;
        dragged.Active = isCarried && !touch.IsOver;
        DefenceGround.Instance.OfferPlaces(dragged.Active);
        (dragged.sprite, dragged.Object.WorldPosition) = (icon.sprite, new Vector3(meant == null ? touch.At : OnScreen(meant), 0));
        if (!touch.IsOver) meant?.Light(true);
        else if (touch.Phase == TouchPhase.Ended && meant is { } place) Put?.Invoke(place);
    }

    static DefenceBaseSign? FreePlaceAt(Vector2 at) => DefenceGround.Instance.defenceBaseSignList
        .Where(place => place.IsFree && Vector2.Distance(OnScreen(place), at) < Snaps)
        .MinBy(place => Vector2.Distance(OnScreen(place), at));

    static Vector2 OnScreen(DefenceBaseSign place) =>
        Stage.Current.Shown.MainEye is { } eye && Stage.Current.Screen.ToUi(place.Position, eye) is var seen ? new(seen.X, seen.Y) : default;
}
