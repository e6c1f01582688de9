namespace Lamplight.Game.Rogues;

/// <summary>Hangs the mark of a spotted thief over a figure that only stands in a picture.</summary>
public sealed class CatchSample : Script
{
    public int taps;

    protected override void Start() => BubbleLayer.Here.Make<CatchMark>().Show(Object, 490, taps);
}
