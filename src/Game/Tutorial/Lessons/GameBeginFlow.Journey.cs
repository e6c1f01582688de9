namespace Lamplight.Game.Tutorial;

// The first journey: where to, who, and off.
public sealed partial class GameBeginFlow
{
    IEnumerable<Wait> LeadToJourney() => Lead(
        () => ExplorePanel.Instance.inExploreField,
        () => In<HeroSetWin>(choice => choice.playedDataList.Count > 0 ? choice.enterBattleFieldBut : ReadyHero(choice)),
        () => In<MapInfoWin>(place => place.challengeBut),
        () => In<ExplorePanel>(PlaceToGo),
        () => MainUIPanel.InstanceOrNull?.exploreBut.Object);

    static Widget? ReadyHero(HeroSetWin choice) =>
        choice.unitG.Cells.ElementAtOrDefault(choice.unPlayedDataList.FindIndex(hero => PlayedUnit.WhyNot(hero) == null))?.Get<Widget>();

    /// <summary>One that somebody at home knows his way about in, if there is any.</summary>
    static Widget? PlaceToGo(ExplorePanel screen)
    {
        var places = screen.view.All<AreaMark>().Where(mark => mark.Area is { IsSeen: true, IsHeld: false }).ToList();
        return (places.Find(mark => HeroSetWin.WhoKnows(mark.Area!.pepleMapData).Any()) ?? places.FirstOrDefault())?.Get<Widget>();
    }
}
