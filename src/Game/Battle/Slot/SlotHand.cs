/*
 * Turns touches and the space bar into calls on the lever and the buttons, frame by frame. Update
 * handles the key first, then the finger that holds the lever, then the list of touches. That
 * finger stays in pulls from Grab to Release, while bySpace keeps the last state of the key.
 */
namespace Lamplight.Game.Battle;

/// <summary>The player's hand on the machine: which part of it a finger means, seen on the screen.</summary>
public sealed class SlotHand : Script
{
    const float Lever = 120;

    public SpinBut lever = null!;
    public SceneObject knob = null!;
    public List<SlotButton> buttons = [];

    Touch? pulls;
    bool bySpace;

    protected override void Update()
    {
        if (DialogPanel.SomebodyTalks || Clock.Scale < .5f)
        {
            Release();
            return;
        }
        Space();
        if (pulls != null) Pull(pulls);
        foreach (var touch in Stage.Input.Touches)
        {
            if (!touch.OnWorld) continue;
            if (touch.Phase == TouchPhase.Began && Near(touch.At, knob.WorldPosition, Lever)) Grab(touch);
            else if (touch.IsTap && touch != pulls) buttons.Find(button => Near(touch.At, button.Position, button.reach))?.Press();
        }
    }

    void Grab(Touch touch)
    {
        pulls = touch;
        lever.OnPress(true);
    }

    void Pull(Touch touch)
    {
        if (touch.IsOver) Release();
        else lever.Follow(touch.Start.Y - touch.At.Y);
    }

    void Release()
    {
        pulls = null;
        // A finger that lifts while space is down leaves the lever pressed.
        if (!bySpace) lever.OnPress(false);
    }

    void Space()
    {
        var isDown = Stage.Input.IsDown(Key.Space);
        // Only a change goes on to the lever, not every frame of holding.
        if (isDown == bySpace) return;
        bySpace = isDown;
        lever.OnPress(isDown);
    }

    bool Near(Vector2 finger, Vector3 part, float reach)
    {
        // Without a main eye nothing counts as near.
        if (Stage.Shown.MainEye is not { } eye) return false;
        var at = Stage.Screen.ToUi(part, eye);
        return Vector2.Distance(finger, new Vector2(at.X, at.Y)) < reach;
    }
}
