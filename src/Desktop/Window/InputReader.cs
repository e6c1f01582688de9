using System.Numerics;
using Lamplight.Engine.Input;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Lamplight.Desktop.Window;

/// <summary>Tells the stage what the player's hands do.</summary>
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

    /// <summary>Seconds since the player's hands did anything.</summary>
    public double RestsFor => GetTime() - touchedAt;

    public void Read(InputState input)
    {
        ReadMouse(input);
        foreach (var (key, name) in Keys)
        {
            if (IsKeyDown(key)) touchedAt = GetTime();
            if (IsKeyPressed(key) || IsKeyPressedRepeat(key)) input.KeyDown(name);
            if (IsKeyReleased(key)) input.KeyUp(name);
        }
        for (int letter; (letter = GetCharPressed()) != 0;) input.Type(char.ConvertFromUtf32(letter));
    }

    void ReadMouse(InputState input)
    {
        var at = GetMousePosition() * window.Density;
        // Also while it rests: what lies under it may come and go.
        input.PointAt(at);
        if (at != last || IsMouseButtonDown(MouseButton.Left) || GetMouseWheelMove() != 0) touchedAt = GetTime();
        if (at != last && IsMouseButtonDown(MouseButton.Left)) input.Move(at);
        last = at;
        if (IsMouseButtonPressed(MouseButton.Left)) input.Press(at);
        if (IsMouseButtonReleased(MouseButton.Left)) input.Release(at);
        if (IsMouseButtonPressed(MouseButton.Right)) input.GoBack();
        if (GetMouseWheelMove() is var notches and not 0) input.Wheel(notches);
        if (!IsWindowFocused() && IsMouseButtonDown(MouseButton.Left)) input.Cancel();
    }
}
