namespace Lamplight.Game.Flow;

/// <summary>Walks to and fro, in a picture in which nobody has anywhere to go.</summary>
public sealed class Strolls : Script
{
    const float Sideways = 65;

    /// <summary>Units to the right, and how many a second.</summary>
    public float way = 6, speed = 1.5f;
    /// <summary>Seconds at either end.</summary>
    public float rest = 3;
    public string pose = "walk", atRest = "idle";

    protected override void Start() => Run(Walk());

    IEnumerable<Wait> Walk()
    {
        var (figure, start) = (Get<Figure>()!, Object.Position);
        for (var away = true;; away = !away)
        {
            var seconds = MathF.Abs(way) / speed;
            Object.Angles = new Vector3(0, away == way > 0 ? -Sideways : Sideways, 0);
            figure.Play(pose);
            Object.MoveTo(start + new Vector3(away ? way : 0, 0, 0), seconds).Ease(Ease.Linear);
            yield return Seconds(seconds);
            figure.Play(atRest);
            yield return Seconds(rest);
        }
    }
}
