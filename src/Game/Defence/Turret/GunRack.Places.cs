namespace Lamplight.Game.Defence;

// Where they stand: on the roof and on scaffolds behind it. Ten kinds at most serve at once, and there is room for those.
public sealed partial class GunRack
{
    const int Groups = 10;

    List<SceneObject>[]? places;

    List<SceneObject>[] Places =>
        places ??= [.. Enumerable.Range(0, Groups).Select(group => Object.Find($"guns/weapon{group}")?.Children.ToList() ?? [])];

    void FreePlaces()
    {
        foreach (var place in Places.SelectMany(group => group)) place.Active = false;
    }

    /// <summary>One more gun of this kind, as its prefab describes it.</summary>
    void Make(int kind)
    {
        if (Stage.Resources.Make("Prefabs/Gun/" + kind, Object)?.Get<Weapon>() is { } gun) all[kind].Add(gun);
    }

    /// <summary>
    /// A kind has places of its own, which it shares with the kind ten numbers further on. Whoever comes
    /// late takes any other that is free.
    /// </summary>
    void Place(Weapon gun, int number)
    {
        var own = Places[gun.ID % Groups];
        var place = own.ElementAtOrDefault(number) is { Active: false } wanted ? wanted
            : Places.SelectMany(group => group).FirstOrDefault(other => !other.Active) ?? own.LastOrDefault();
        if (place == null) return;
        place.Active = true;
        if (gun.Object.Parent != place) gun.Object.SetParent(place, keepPlace: false);
    }
}
