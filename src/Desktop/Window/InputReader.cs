using System.Numerics;
using Lamplight.Engine.Input;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Lamplight.Desktop.Window;

/// <summary>Hears what the player's hands do and tells the stage.</summary>
public sealed class InputReader(GameWindow window)
{
    /// <summary>Keys whose names differ between the window and the game; all others are called alike.</summary>
    static readonly (KeyboardKey Window, Key Game)[] Renamed =
    [
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt),
        (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Equal, Key.Plus), (KeyboardKey.KpAdd, Key.Plus), (KeyboardKey.KpSubtract, Key.Minus),
        (KeyboardKey.Zero, Key.D0), (KeyboardKey.One, Key.D1), (KeyboardKey.Two, Key.D2), (KeyboardKey.Three, Key.D3), (KeyboardKey.Four, Key.D4),
        (KeyboardKey.Five, Key.D5), (KeyboardKey.Six, Key.D6), (KeyboardKey.Seven, Key.D7), (KeyboardKey.Eight, Key.D8), (KeyboardKey.Nine, Key.D9),
    ];

    static readonly (KeyboardKey Window, Key Game)[] Keys =
    [
        .. Renamed,
        .. from name in Enum.GetNames<Key>()
           where name != nameof(Key.None) && Enum.IsDefined(typeof(KeyboardKey), name)
           select (Enum.Parse<KeyboardKey>(name), Enum.Parse<Key>(name)),
    ];

    Vector2 last;
    double touchedAt;
    bool hadFocus;

    /// <summary>Seconds since the player's hands did anything.</summary>
    public double RestsFor => GetTime() - touchedAt;

    /// <summary>Once in each frame, also while the mouse rests: what lies under it may come and go.</summary>
    public void Point(InputState input)
    {
        if (IsCursorOnScreen()) input.PointAt(last);
        else if (input.HasMouse) input.PointAway();
    }

    /// <summary>Takes what has happened since the last time.</summary>
    public void Listen(InputState input)
    {
        var (wasDown, clicks) = (IsMouseButtonDown(MouseButton.Left), QuickClicks.Waiting());
        PollInputEvents();
        if (IsMouseButtonPressed(MouseButton.Left)) clicks--;
        ReadMouse(input, wasDown, clicks);
        foreach (var (key, name) in Keys)
        {
            if (IsKeyDown(key)) touchedAt = GetTime();
            if (IsKeyPressed(key) || IsKeyPressedRepeat(key)) input.KeyDown(name);
            if (IsKeyReleased(key)) input.KeyUp(name);
        }
        for (int letter; (letter = GetCharPressed()) != 0;) input.Type(char.ConvertFromUtf32(letter));
    }

    /// <param name="unheard">Clicks that were over before the library looked.</param>
    void ReadMouse(InputState input, bool wasDown, int unheard)
    {
        var at = GetMousePosition() * window.Density;
        if (at != last || IsMouseButtonDown(MouseButton.Left) || GetMouseWheelMove() != 0 || unheard > 0) touchedAt = GetTime();
        if (at != last && IsMouseButtonDown(MouseButton.Left)) input.Move(at);
        if (at != last) input.PointAt(last = at);
        for (; unheard > 0; unheard--)
        {
            if (wasDown) input.Release(at);
            input.Press(at);
            if (!wasDown) input.Release(at);
        }
        if (IsMouseButtonPressed(MouseButton.Left)) input.Press(at);
        if (IsMouseButtonReleased(MouseButton.Left)) input.Release(at);
        if (IsMouseButtonPressed(MouseButton.Right)) input.GoBack();
        if (GetMouseWheelMove() is var notches and not 0) input.Wheel(notches);
        // Some desktops never give the focus; there nothing is taken away.
        if (hadFocus && !IsWindowFocused()) input.Cancel();
        hadFocus = IsWindowFocused();
    }
}
