namespace Lamplight.Game.Tests.Balance;

// A cargo airship goes from tribe to tribe and swaps what the heroes have found for what each of them is known for.
public sealed partial class Keeper
{
    const int Purse = 2000, MostOnBoard = 80, SwapsOfOneKind = 2; // some specialities are paid with others
    const float SpareDays = 1;

    static WorldScenceManager Country => WorldScenceManager.Instance;

    /// <summary>Homes where somebody has been since the last round; all four are too far for one tour.</summary>
    readonly HashSet<WorldTribeUnit> visited = [];

    void FlyAround()
    {
        if (Airships.InstanceOrNull is not { } hangar || hangar.WhyBlind != "") return;
        foreach (var airship in Country.worldFeitingUnitList.ToList()) Steer(airship);
        foreach (var ship in hangar.AtHome)
            if (ship.PowerPart < .9f) hangar.Of(ship)!.DoCongdian();
            else if (!ship.inCongdian && !IsRedSoon && FromHome.Stock.Any(thing => IsSwappedSomewhere(thing.Key))) SendOut(hangar, ship);
    }

    bool IsSwappedSomewhere(int id) =>
        Game.itemDefData.Values.Any(item => DealTable.IsSpecial(item.ID) && item.moneyId == id && Stock(id) >= item.defPrice);

    void SendOut(Airships hangar, FeitingData ship)
    {
        var cargo = FromHome.Stock.Where(thing => IsSwappedSomewhere(thing.Key))
            .ToDictionary(thing => thing.Key, thing => Math.Min(thing.Value, MostOnBoard));
        cargo[Ids.coinID] = Math.Min(Purse, Game.curCoinNum / LargestPartOfCoins);
        if (!FromHome.Take(cargo)) return;
        if (visited.Count == Country.worldTribeList.Count) visited.Clear();
        ship.SetAllObj(cargo);
        ship.pos = Country.Home;
        hangar.Of(ship)!.DoCarrayOrder();
        Steer(Country.GetFeiting(ship));
        Used.Add("airship");
    }

    /// <summary>To the nearest people that it hasn't seen yet, as long as the power lasts for the way home.</summary>
    void Steer(WorldFeitingUnit airship)
    {
        if (airship.data.inWalk) return;
        if (airship.PlaceBeside is WorldTribeUnit here && visited.Add(here)) Swap(airship);
        float Days(Vector3 from, Vector3 to) => Vector3.Distance(from, to) / airship.Speed / TimeSystem.Instance.oneDayTime;
        var next = Country.worldTribeList.Where(home =>
            !visited.Contains(home) && Days(airship.Position, home.Position) + Days(home.Position, Country.Home) + SpareDays < airship.Lasts)
            .MinBy(home => Vector3.Distance(home.Position, airship.Position));
        airship.DoChengePos(next?.Position ?? Country.Home);
    }

    /// <summary>A few of each speciality that isn't at home yet, and whatever the bunker lacks.</summary>
    void Swap(WorldFeitingUnit airship)
    {
        var window = WorldDealWin.Instance;
        window.FlashData(airship);
        foreach (var id in window.objBG_R.Cells.Select(IdOf).ToList())
        {
            var isSpeciality = DealTable.IsSpecial(id);
            if (isSpeciality ? Stock(id) > 1 : !Lacks(id)) continue;
            for (var piece = 0; piece < (isSpeciality ? SwapsOfOneKind : 1); piece++)
                window.objBG_R.Cells.FirstOrDefault(cell => IdOf(cell) == id)?.Get<WorldGoodsUnit>()!.subBut.Hold!();
        }
        if (window.confirmBut.Enabled!()) window.confirmBut.Click!();
        else window.OnExit();

        static int IdOf(SceneObject cell) => int.TryParse(cell.Get<WorldGoodsUnit>()!.icon.sprite, out var id) ? id : 0;
    }
}
