namespace Lamplight.Game.Gate;

/// <summary>A hero who has heard of the bunks down here, and knows where something lies that the recipes need.</summary>
public sealed class Wanderer : Visit
{
    public const int Kind = 76;

    public override int CurType => Kind;

    public static bool HasBunk => Game.barracks is { heroDataList.Count: < Barracks.MostHeroes };

    /// <summary>Nobody pushes in where others ask for work.</summary>
    public override bool CanCome(RandomEvent coming) => !AskJobWin.Applicants().Any();

    protected override IEnumerable<Wait> Come()
    {
        if (HasBunk) RandomSystem.Instance.SendHero();
        yield break;
    }
}
