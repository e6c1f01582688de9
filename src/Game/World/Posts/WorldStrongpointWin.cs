/*
 * Shows one outpost of the player, taken from About, and lets him change it. Start ties the
 * shelves button to functions that read Data when they are called, so they follow whichever
 * outpost is open. Fill copies garrison, weather and load into the window. Building shelves runs
 * Fill again, and each army card gets a callback that opens the same outpost anew.
 */
namespace Lamplight.Game.World;

/// <summary>One of the player's outposts: the armies that hold it, what they live on and for how long, what they dig up, and the store.</summary>
public sealed class WorldStrongpointWin : FactsWin<WorldStrongpointWin, WorldStrongpointUnit>
{
    public Grid armies = null!;
    public Frame weather = null!;
    public Sprite weatherIcon = null!;
    public Bar load = null!;
    public Label loadV = null!, weatherWords = null!;
    public Button shelvesBut = null!;

    StrongpointData Data => About.data;

    protected override void Start()
    {
        base.Start();
        shelvesBut.Text = () => string.Format(Text("map_shelves"), Data.ShelvesTake, StrongpointData.Shelves);
        shelvesBut.Enabled = () => Data.CanBuildShelves;
        shelvesBut.Why = () => string.Format(Text("map_shelves_take"), Data.ShelvesTake);
        shelvesBut.Click = () =>
        {
            Data.BuildShelves();
            // The timber count and the load are copied only in Fill, so they would still show the
            // state before building.
            Fill();
        };
    }

    protected override string Title => About.NameOnMap;
    protected override string Note => $"{Text("deal_soldiers")} x{About.GetSoliderNum()}{SoldierKinds.WaysOf(About.GetSoldierDic())}";

    protected override string Picture => "photo/banner/outpost";

    protected override IEnumerable<Gain> Facts =>
    [
        SupplyLine("map_air", Ids.coinID), SupplyLine("map_food", Data.foodId), SupplyLine("map_medicine", Data.drugId),
    ];

    /// <summary>What there is of it, and for how many days.</summary>
    Gain SupplyLine(string key, int supply)
    {
        var isChosen = supply > 0 || key == "map_air"; // 0 is air, and food of which there is none
        // A supply that the store lacks, or holds at 0, ends here as "none"; below, the amount is
        // above 0.
        if (!isChosen || Data.GetStoredDic().GetValueOrDefault(supply) is not (> 0 and var amount))
            return new(Text(key), Text("none"), "", IsGood: false);
        var days = About.DaysLeft(supply);
        var name = supply > 0 ? $"{Text(key)}{Text("：")}{GUItool.NameOf(supply)}" : Text(key);
        // Less than one day left is marked as bad. In fog the name of a food ends in "+10%", from
        // its rate of 1.1.
        return new(StormNeeds.Words(name, About.curDisaster, supply),
            Short((int)amount), Days(days), days >= 1);
    }

    protected override IEnumerable<ThingList> Lists =>
        [new(Text("map_digs"), About.GetMatOutputDic()), new(Text("map_store"), Data.GetStoredDic().Whole())];

    protected override void Fill()
    {
        base.Fill();
        // With armies A, B and C, the card of B is given C, then A: first those after it, then
        // those before it.
        var garrison = About.GetGarrisonArmyList();
        // Each swaps soldiers with the next one, so that everybody can reach everybody.
        armies.Fill(garrison, (WorldGarrisonUnit_Set card, WorldArmyUnit army) => card.FlashData(army, () => About.StoreSide,
            [.. garrison.SkipWhile(other => other != army).Skip(1).Concat(garrison.TakeWhile(other => other != army))], () => FlashData(About)));
        weather.Active = About.curDisaster != Disaster.fine;
        weatherIcon.sprite = About.curDisaster.ToString();
        weatherWords.text = string.Format(Text("map_weather_here"), Text(About.curDisaster.ToString()));
        var (held, capacity) = (Data.GetCurCapacityV(), Data.GetDefCapacity());
        // Exactly full counts too: at 200 of 200 the bar turns bad and the label adds the words
        // about fetching.
        var isFull = held >= capacity;
        (load.value, load.colour) = ((float)held / capacity, isFull ? Tones.Bad : Tones.Amber);
        shelvesBut.icon = Data.Timber > 0 ? Data.Timber.ToString() : "";
        loadV.text = $"{held}/{capacity}" + (isFull ? $"  ·  {Text("map_store_fetch")}" : "");
    }
}
