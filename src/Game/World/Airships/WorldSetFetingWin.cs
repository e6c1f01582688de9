/*
 * Packs an airship at home and sends it off. FlashData takes its record, empties the choice and
 * opens the window, whose properties give the base class the limits, the stock and the reason not
 * to leave. OnChoiceTarget hides the window while a target is picked, and ConfirmAndSentFeiting
 * then loads the record and puts the airship on the map.
 */
namespace Lamplight.Game.World;

/// <summary>Loads a goods airship at home with goods and soldiers.</summary>
public sealed class WorldSetFetingWin : LoadWin<WorldSetFetingWin>
{
    /// <summary>
    /// An empty record until FlashData brings a real one, so that the properties below have
    /// something to read.
    /// </summary>
    FeitingData feitingData = new() { isGoodsType = true };

    protected override int Capacity => feitingData.GetDefCapcity();
    protected override int Load => Weight.Of(chosen);
    protected override IReadOnlyDictionary<int, int> Stock => FromHome.Stock;
    protected override bool HasSupplies => false;
    /// <summary>
    /// An empty hold is named before an empty power store, so only one reason shows at a time; no
    /// text means that neither applies.
    /// </summary>
    protected override string WhyNot => !Loaded.Any() ? Text("补给数量太少") : feitingData.curPower <= 0 ? Text("货运飞艇等待充电！") : "";

    protected override string Picture => "photo/near/airship";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            var aDay = feitingData.GetSpeed() * TimeSystem.Instance.oneDayTime / World.gridWight;
            yield return new(Text("airship_store"), $"{feitingData.curPower:0}/{feitingData.GetDefPower()}", "");
            yield return new(Text("map_lasts"), Days(feitingData.PowerLasts), "");
            yield return new(Text("airship_speed"), $"{aDay:0.#}", "");
            // Halved because the power must last for both ways: 20 squares a day for 5 days reach
            // 50 squares out.
            yield return new(Text("map_and_back"), $"{aDay * feitingData.PowerLasts / 2:0}", "");
        }
    }

    public void FlashData(FeitingData airship)
    {
        feitingData = airship;
        chosen.Clear();
        chosen[Ids.coinID] = 0;
        goodsTab.Choose();
        Open(World.Home);
    }

    protected override void ShowHead()
    {
        (headIcon.sprite, strengthIcon.sprite, title.text) = ("airship", "power", feitingData.FeitingName());
        strength.value = feitingData.PowerPart;
        strengthV.text = $"{feitingData.curPower:0}/{feitingData.GetDefPower()}";
        time.text = Days(feitingData.PowerLasts);
    }

    protected override void OnChoiceTarget()
    {
        HideOrShow(false);
        TargetPick.Instance.Begin(World.Home, feitingData.GetSpeed(), feitingData.PowerLasts, ConfirmAndSentFeiting, () => HideOrShow(true));
    }

    /// <summary>It takes on everything at once, lifts off at home and flies over the map.</summary>
    void ConfirmAndSentFeiting(Vector3 target)
    {
        // Without cargo from home nothing is sent and the record stays as it was.
        if (TakeFromHome() is not { } cargo) return;
        feitingData.SetAllObj(cargo);
        // Set before the unit is asked for, as WorldFeitingUnit.Init takes its position from the
        // record; only then can it be given a target.
        feitingData.pos = World.Home;
        Airships.Instance.Of(feitingData)?.DoCarrayOrder();
        World.GetFeiting(feitingData).DoChengePos(target);
        MyTool.SetAudio("takeoff");
    }
}
