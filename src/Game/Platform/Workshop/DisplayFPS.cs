namespace Lamplight.Game.Platform;

/// <summary>How many pictures a second the game draws, for whoever makes it slower.</summary>
public sealed class DisplayFPS : Script
{
    const float Interval = .5f; // real seconds

    int frames;
    float lastTime;

    protected override void Update()
    {
        frames++;
        var time = Clock.RealNow - lastTime;
        if (time < Interval) return;
        Get<Label>()!.text = $"{frames / time:0} fps";
        (frames, lastTime) = (0, Clock.RealNow);
    }
}
