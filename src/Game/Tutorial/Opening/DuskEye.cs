namespace Lamplight.Game.Tutorial;

/// <summary>
/// Where a picture is taken from, which way it looks, in degrees down and to the right, and how wide; an upright window looks elsewhere.
/// </summary>
public readonly record struct Sight(Vector3 Place, float Down, float Aside, float View, float UprightAside, float UprightView)
{
    public static Sight Between(Sight one, Sight other, float part)
    {
        return new(Vector3.Lerp(one.Place, other.Place, part), Mix(one.Down, other.Down), Mix(one.Aside, other.Aside), Mix(one.View, other.View),
            Mix(one.UprightAside, other.UprightAside), Mix(one.UprightView, other.UprightView));

        float Mix(float from, float to) => float.Lerp(from, to, part);
    }
}

/// <summary>
/// An eye that looks anywhere. Between its moves it rests: whoever paints without a graphics card then has the town ready, and only
/// paints those who fight.
/// </summary>
public sealed class DuskEye : Script
{
    public Eye eye = null!;

    Sight from, goal;
    float began, lasts;

    public void Cut(Sight to)
    {
        (from, goal, lasts) = (to, to, 0);
        Show(to);
    }

    public void Glide(Sight to, float seconds) => (from, goal, began, lasts) = (Sight.Between(from, goal, Part), to, Now, seconds);

    float Part => lasts <= 0 ? 1 : Ease.InOutQuad.At(Math.Clamp((Now - began) / lasts, 0, 1));

    public void Shake(float strength, float seconds) =>
        eye.Object.ShakePlace(seconds, new Vector3(strength, strength, 0), vibrato: 24).RealTime();

    protected override void LateUpdate()
    {
        if (lasts <= 0) return;
        Show(Sight.Between(from, goal, Part));
        if (Now - began >= lasts) (from, lasts) = (goal, 0);
    }

    void Show(Sight sight)
    {
        var isUpright = Stage.Screen.Aspect < 1;
        Object.Position = sight.Place;
        Object.Angles = new Vector3(sight.Down, isUpright ? sight.UprightAside : sight.Aside, 0);
        eye.fieldOfView = isUpright ? sight.UprightView : sight.View;
    }
}
