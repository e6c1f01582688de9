namespace Lamplight.Game.World;

/// <summary>A place of a tribe: what its people think of the bunker, what they make there, and what can be traded.</summary>
public sealed class WorldTribeWin : FactsWin<WorldTribeWin, TribePlace>
{
    public Grid specialities = null!;

    Tribe Tribe => About.Tribe;
    bool IsHome => About is WorldTribeUnit;

    protected override string Title => IsHome ? Tribe.People : About.NameOnMap;
    protected override string Note => WorldScenceManager.Instance.WithAddress(IsHome ? Text("tribe_head_" + Tribe.ID) : Tribe.People, About.Position);

    protected override string Picture => IsHome ? "photo/tribe." + Tribe.ID : "";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            yield return new(Text("map_friendliness"), $"{Tribe.data.friendliness:+0;-0;0}", "");
            yield return new(Text("map_strength"), $"{Tribe.data.military}/{Tribe.maxMilitary}", "");
            if (About is WorldTribeStrongpointUnit post) yield return new(Text("map_guards"), Short(post.GetTotalAttack()), "");
            if (Tribe.curDisaster != Disaster.fine) yield return new(Text("map_trouble"), Text(Tribe.curDisaster.ToString()), "");
        }
    }

    protected override IEnumerable<ThingList> Lists => [new(Text("map_gathered"), About.Stores.GetOutPutDicOnly().Whole())];

    /// <summary>Their home tells more: what they remember, what they pay, which treaties there are.</summary>
    protected override (string, string, Action)? Order => IsHome ? ("map_ask_around", "heart", () => TribeWin.Instance.FlashData(Tribe)) : null;

    protected override void Fill()
    {
        base.Fill();
        window.signIcon.sprite = "tribe_" + Tribe.ID;
        specialities.Fill(About.Stores.GetSpecailDicOnly(),
            (SpecialityLine line, KeyValuePair<int, int> thing) => line.FlashData(thing.Key, thing.Value, () => HideOrShow(false)));
    }
}
