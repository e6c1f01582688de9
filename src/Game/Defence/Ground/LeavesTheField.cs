namespace Lamplight.Game.Defence;

/// <summary>Hangs over the bunker in quiet times and flies off at the alarm. It comes back in the morning.</summary>
public sealed class LeavesTheField : Script
{
    static readonly Vector3 Away = new(-70, 8, 0);
    const float Flight = 7;

    Vector3 home;
    bool isAway;

    protected override void Start() => home = Object.Position;

    protected override void Update()
    {
        var shallLeave = HomeBattle.InstanceOrNull is { IsFought: true } || isAway && TimeSystem.InstanceOrNull?.IsNight() == true;
        if (shallLeave == isAway) return;
        isAway = shallLeave;
        Object.StopTweens();
        Object.MoveTo(isAway ? home + Away : home, Flight).Ease(Ease.InOutSine).RealTime();
    }
}
