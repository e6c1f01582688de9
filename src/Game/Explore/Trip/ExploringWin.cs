namespace Lamplight.Game.Explore;

/// <summary>Who sets out, and where to. It fades over the land that they walk already: nobody waits for it, and taps go through.</summary>
public sealed class ExploringWin : Manager<ExploringWin>
{
    const float Stays = .5f, Fades = 1;

    public Widget mask = null!;
    public Sprite photo = null!;
    public Grid playedUnits = null!;
    public Label place = null!;

    Tween? fading;

    public void FlashData(ExploreData party)
    {
        playedUnits.columns = party.actorDataList.Count;
        playedUnits.Fill(party.actorDataList, (FaceUnit face, ActorData hero) => face.Show(hero.ID));
        (place.text, photo.sprite) = (Text("area_" + party.areaId), Areas.Instance.Get(party.areaId).Photo);
        fading?.Stop();
        (mask.Active, mask.alpha) = (true, 1);
        fading = mask.FadeTo(0, Fades).After(Stays).RealTime().Then(() => mask.Active = false);
    }
}
