namespace Lamplight.Game.Explore;

/// <summary>How a party stands before the gate with what it brings, while the player looks through it.</summary>
public sealed class HomeComing : Script
{
    public List<Figure> heroes = [];
    public Figure guest = null!;
    public Eye eye = null!;

    /// <summary>They themselves go to bed meanwhile. Nobody shall see them twice.</summary>
    List<Figure> inBed = [];

    public void Show(ExploreData party)
    {
        foreach (var (place, figure) in heroes.Index()) Dress(figure, party.actorDataList.ElementAtOrDefault(place)?.ID ?? 0);
        Dress(guest, party.savedActorList.FirstOrDefault());
        var back = party.actorDataList.Select(hero => hero.ID).Concat(party.savedActorList).ToList();
        inBed = [.. (GameInfo.Instance.barracks?.heroList ?? []).Where(hero => back.Contains(hero.data.ID))
            .SelectMany(hero => hero.Object.All<Figure>())];
        foreach (var figure in inBed) figure.opacity = 0;
    }

    static void Dress(Figure figure, int id) => (figure.Object.Active, figure.look) = (id > 0, "p." + id);

    /// <summary>In a wide window the page lies beside them, not below.</summary>
    protected override void LateUpdate()
    {
        var isWide = Stage.Screen.Breadth >= 1;
        (eye.Object.Position, eye.lensShift) = isWide ? (new Vector3(7.6f, 4, -40), .02f) : (new Vector3(-.6f, 4.9f, -40), .25f);
    }

    protected override void OnDestroy()
    {
        foreach (var figure in inBed)
            if (figure.Exists()) figure.opacity = 1;
    }
}
