namespace Lamplight.Game.Defence;

/// <summary>What the airship sees from above, for whoever has asked it to help: a frame round those who stand thickest.</summary>
public sealed class LookoutMark : Script
{
    const int Crowd = 5;
    const float LooksEvery = .5f;

    public Frame frame = null!;

    float looked;

    /// <summary>It also looks while the game all but stands still.</summary>
    protected override void Update()
    {
        if (Clock.RealNow - looked < LooksEvery) return;
        looked = Clock.RealNow;
        var place = BatterBattlePanel.Instance.enterBattle && Panels.OverGame == 0 && Airships.SeeTheRaid ? BattleAdvice.PlaceOfCrowd(Crowd) : null;
        frame.Active = place != null;
        if (place is { } middle) frame.Object.WorldPosition = new Vector3(middle, 0);
    }
}
