namespace Lamplight.Game.World;

/// <summary>
/// The bunker and the country are one: whoever pulls back from the bunker as far as it goes, and then a little more, sees the country;
/// whoever comes down upon its lamp is home.
/// </summary>
public sealed class LampWay : Script
{
    /// <summary>So long the view has to have stood at its limit, and so far one has to pull on: nobody gets here by accident.</summary>
    const float Rests = .35f, PullsOn = 4;

    float edgeSince, pulled;

    static bool IsOut => MapWin.Instance.IsOpen;

    static bool IsAtEdge => IsOut ? WorldCamContral.InstanceOrNull is { IsOverLamp: true }
        : CamContrallor.InstanceOrNull is { IsFarthest: true } && ExplorePanel.IsKnown && ExplorePanel.Why == "" && !HomeBattle.IsOn;

    protected override void Update()
    {
        if (!IsAtEdge)
        {
            (edgeSince, pulled) = (Clock.RealNow, 0);
            return;
        }
        if (Clock.RealNow - edgeSince < Rests) return;
        pulled = MathF.Max(0, pulled + (IsOut ? 1 : -1) * Stage.Input.Zoom);
        if (pulled >= PullsOn) Pass();
    }

    void Pass()
    {
        pulled = 0;
        if (!IsOut) MapWin.Instance.FlashData();
        else
        {
            MapWin.Instance.OnExit();
            CamContrallor.InstanceOrNull?.SetInitPos(inHome: true);
        }
    }
}
