namespace Lamplight.Game.Tutorial;

/// <summary>
/// The camera of a played scene. It covers the player's own, which nobody can move meanwhile, and glides to whatever it is
/// told to look at.
/// </summary>
public sealed class StoryEye : Script
{
    const float Calm = 2.2f;

    public Eye eye = null!;

    Vector3 goal; // the middle of the picture, and how far away the eye stands from it
    float goalDistance;
    Vector3 place;
    float distance;
    float haste = Calm;

    /// <summary>The middle of the picture.</summary>
    public Vector3 LooksAt => place;

    /// <summary>Looks there at once.</summary>
    public void Cut(Vector3 to, float from)
    {
        Glide(to, from);
        (place, distance) = (to, from);
        Show();
    }

    /// <param name="haste">How soon it is there; a thing that falls needs more than 10.</param>
    public void Glide(Vector3 to, float from, float haste = Calm) => (goal, goalDistance, this.haste) = (to, from, haste);

    /// <summary>To where the player's camera stands, so that nobody sees the change.</summary>
    public void GoHome()
    {
        if (CamContrallor.Instance.homeCam is not { } home) return;
        var stand = home.Object.WorldPosition;
        Glide(stand with { Z = 0 }, -stand.Z, haste: 3.5f);
    }

    public void Shake(float strength, float seconds) =>
        eye.Object.ShakePlace(seconds, new Vector3(strength, strength, 0), vibrato: 24).RealTime();

    protected override void LateUpdate()
    {
        var part = 1 - MathF.Exp(-haste * Clock.RealDelta);
        place = Vector3.Lerp(place, goal, part);
        distance = float.Lerp(distance, goalDistance, part);
        Show();
    }

    /// <summary>What lies deeper appears higher, so the eye rises with it.</summary>
    void Show()
    {
        Object.Position = new Vector3(place.X, place.Y + eye.rake * place.Z, place.Z - distance);
        if (CamContrallor.InstanceOrNull?.homeCam is { } home) eye.fieldOfView = home.fieldOfView;
    }
}
