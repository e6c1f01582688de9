namespace Lamplight.Game.Defence;

/// <summary>A neighbour who makes war doesn't hide it: whoever goes first carries the banner, and says once more what it is about.</summary>
public sealed class StandardBearer : Script
{
    const float InView = 52; // on the road

    protected override void Start() => HomeBattle.Instance.WaveBegan += () => Run(RaiseTheBanner());

    IEnumerable<Wait> RaiseTheBanner()
    {
        var battle = HomeBattle.Instance;
        if (battle.Neighbour is not { } neighbour) yield break;
        yield return Until(() => !HomeBattle.IsOn || battle.Alive.Any(CanCarry));
        if (battle.Alive.FirstOrDefault(CanCarry) is not { mAnimator: { } body } bearer) yield break;
        Stage.Resources.Make("Prefabs/Scence/WarBanner" + neighbour.ID, body.Object);
        yield return Until(() => !bearer.Exists() || !bearer.IsAlive || bearer.Position.X < InView);
        if (bearer.Exists() && bearer.IsAlive) bearer.Say(neighbour.WarWords);
    }

    static bool CanCarry(Monster fighter) => fighter is { motionType: 0 } && fighter.mAnimator.Exists();
}
