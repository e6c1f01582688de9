using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Tweens;

/// <summary>What can be moved, turned, scaled, coloured and shaken.</summary>
public static class TweenExtensions
{
    /// <summary>To a place below its parent.</summary>
    public static Tween MoveTo(this SceneObject thing, Vector3 place, float seconds) =>
        thing.Tween(seconds, () => thing.Position, place, Vector3.Lerp, value => thing.Position = value);

    public static Tween MoveToWorld(this SceneObject thing, Vector3 place, float seconds) =>
        thing.Tween(seconds, () => thing.WorldPosition, place, Vector3.Lerp, value => thing.WorldPosition = value);

    public static Tween ScaleTo(this SceneObject thing, Vector3 scale, float seconds) =>
        thing.Tween(seconds, () => thing.Scale, scale, Vector3.Lerp, value => thing.Scale = value);

    public static Tween ScaleTo(this SceneObject thing, float scale, float seconds) => thing.ScaleTo(new Vector3(scale), seconds);

    /// <summary>To a turn below its parent, in degrees, the shorter way round.</summary>
    public static Tween TurnTo(this SceneObject thing, Vector3 degrees, float seconds) =>
        thing.Tween(seconds, () => thing.Rotation, Turn.FromAngles(degrees), Quaternion.Slerp, value => thing.Rotation = value);

    /// <summary>Further by so many degrees, also by several full turns.</summary>
    public static Tween TurnBy(this SceneObject thing, Vector3 degrees, float seconds) => thing.Start(seconds, () =>
    {
        var from = thing.Rotation;
        return part => thing.Rotation = from * Turn.FromAngles(degrees * part);
    });

    public static Tween MoveTo(this Widget widget, Vector2 place, float seconds) =>
        widget.Object.Tween(seconds, () => widget.At, place, Vector2.Lerp, value => widget.At = value);

    public static Tween FadeTo(this Widget widget, float alpha, float seconds) =>
        widget.Object.Tween(seconds, () => widget.alpha, alpha, float.Lerp, value => widget.alpha = value);

    /// <summary>Any value that goes from one number to another: <c>this.Count(0, 120, .4f, n => coins = n)</c>.</summary>
    public static Tween Count(this Script owner, float from, float to, float seconds, Action<float> show) =>
        owner.Object.Start(seconds, () => part => show(from + (to - from) * part));

    /// <summary>Strength in units; randomness is how far each swing strays from the way straight back, in degrees.</summary>
    public static Tween ShakePlace(this SceneObject thing, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90) =>
        thing.Shake(seconds, strength, vibrato, randomness, () => thing.Position, value => thing.Position = value);

    public static Tween ShakeScale(this SceneObject thing, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90) =>
        thing.Shake(seconds, strength, vibrato, randomness, () => thing.Scale, value => thing.Scale = value);

    public static Tween ShakeScale(this SceneObject thing, float seconds, float strength, int vibrato = 10, float randomness = 90) =>
        thing.ShakeScale(seconds, new Vector3(strength), vibrato, randomness);

    /// <summary>Strength in degrees round each axis.</summary>
    public static Tween ShakeTurn(this SceneObject thing, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90)
    {
        var from = Quaternion.Identity;
        return thing.Shake(seconds, strength, vibrato, randomness, Begin, value => thing.Rotation = from * Turn.FromAngles(value));

        Vector3 Begin()
        {
            from = thing.Rotation;
            return Vector3.Zero;
        }
    }

    /// <summary>Ends all movements of this object without finishing them.</summary>
    public static void StopTweens(this SceneObject thing) => thing.Stage.Tweens.StopAll(thing);

    static Tween Start(this SceneObject thing, float seconds, Func<Action<float>> begin) =>
        thing.Stage.Tweens.Add(thing, seconds, begin);

    static Tween Tween<T>(this SceneObject thing, float seconds, Func<T> get, T to, Func<T, T, float, T> mix, Action<T> set) =>
        thing.Start(seconds, () =>
        {
            var from = get();
            return part => set(mix(from, to, part));
        });

    /// <summary>Swings to and fro round the present value, weaker each time, and ends where it began.</summary>
    static Tween Shake(this SceneObject thing, float seconds, Vector3 strength, int vibrato, float randomness,
        Func<Vector3> get, Action<Vector3> set) => thing.Start(seconds, () =>
    {
        var middle = get();
        var swings = Swings(thing.Stage.Tweens.Chance, Math.Max(2, (int)(vibrato * seconds)), randomness);
        return part =>
        {
            var at = part * (swings.Length - 1);
            var swing = Math.Min((int)at, swings.Length - 2);
            set(middle + strength * Vector3.Lerp(swings[swing], swings[swing + 1], at - swing));
        };
    }).Ease(Tweens.Ease.Linear);

    static Vector3[] Swings(Chance chance, int count, float randomness)
    {
        var swings = new Vector3[count + 1];
        var angle = chance.Range(0f, 360f);
        for (var i = 1; i < count; i++)
        {
            angle += 180 + chance.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            swings[i] = new Vector3(cos, sin, cos) * (1 - (float)i / count);
        }
        return swings;
    }
}
