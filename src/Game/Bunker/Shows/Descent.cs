namespace Lamplight.Game.Bunker;

/// <summary>How things come down from the sky before the turret: three units a second, swinging like a lamp on its string.</summary>
static class Descent
{
    public static readonly Vector3 From = new(12, 50, 3), To = new(0, 30, 3);

    const float Rate = .15f, Swing = 10;

    /// <summary>Puts a thing where it is after so many seconds.</summary>
    /// <returns>Whether it is still in the air.</returns>
    public static bool Lower(SceneObject thing, float seconds)
    {
        var swing = Swing * MathF.Sin(3 * seconds);
        thing.Angles = new Vector3(0, 0, swing);
        thing.WorldPosition = From + (To - From) * Rate * seconds + new Vector3(swing * .25f, 0, 0);
        return thing.WorldPosition.Y >= To.Y;
    }
}
