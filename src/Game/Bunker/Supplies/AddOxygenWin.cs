/*
 * Flash copies the oxygen state of GameInfo into the labels, bars and controls, and the handlers
 * tied in Awake write the player's choices back to it. Moving the slider or opening cans changes
 * the game first and then calls Flash, so the figures shown are read anew after each change.
 */
namespace Lamplight.Game.Bunker;

/// <summary>Buys oxygen with air cans and sets how thick the air is.</summary>
public sealed class AddOxygenWin : Script
{
    public Label targetRate = null!, lastDay = null!, lastOxygen = null!, usedPreDay = null!, buffTip = null!, autoTakes = null!;
    public Bar oxygenRateSlider = null!;
    public Slider refSlider = null!;
    public PriceLine price = null!;
    public Button addBut = null!;
    public Toggle autoBut = null!;

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        addBut.Hold = OnAdd;
        addBut.holdInterval = 0.02f;
        refSlider.Changed = OnAutoSet;
        autoBut.Changed = isOn => Game.FillsTanks = isOn;
    }

    public void Flash()
    {
        autoBut.on = Game.FillsTanks;
        oxygenRateSlider.value = Game.GetOxygenLastRate();
        price.Show(Ids.coinID, Game.CansInAStep);
        autoTakes.text = string.Format(Text("air_by_itself"), Short(Game.CansADay()));
        refSlider.value = Game.autoSetedOxygenRateV;
        targetRate.text = $"{PartOfAir(Game.autoSetedOxygenRateV):0.0}%";
        lastDay.text = Days(Game.GetOxygenLastDay());
        lastOxygen.text = Short((int)Game.curOxygenV);
        usedPreDay.text = ADay(Short((int)Game.GetUseOxygenNumPreDay()));
        // A rate of 0.2 gives 1 / 0.8 = 1.25, shown as +25%.
        var customers = 1 / (1 - Game.GetClientRateByOxygen()); // good air shortens the time between two of them
        buffTip.text = $"{Text("顾客流量")}{100 * (customers - 1):+0;-0;+0}%"
            + (Game is { WastesAir: true, curOxygenV: > 0 } ? string.Format(Text("air_at_half"), Days(Game.GetOxygenLastDayAtHalf())) : "");
    }

    /// <summary>Percent of oxygen in the air: 10 suffocates, 19.5 is like outside before the Dusk, 29 makes people giggle.</summary>
    static float PartOfAir(float set) => 100 * (0.1f + (set > 0.67f ? 0.095f + (set - 0.67f) * 0.3f : set / 0.67f * 0.095f));

    void OnAutoSet(float set)
    {
        // Flash writes the slider itself; a value that is already set ends here, so that a change
        // reported from there can't go round in circles.
        if (set == Game.autoSetedOxygenRateV) return;
        Game.OnSetAutoAddOxygen(set);
        Flash();
    }

    public void OnAdd()
    {
        // Without a can opened, only a lack of coins is reported; with at least one coin left
        // nothing is shown.
        if (Game.OpenCans() > 0) Flash();
        else if (Game.curCoinNum < 1) Notices.ShowLine(Notices.lackCoin);
    }
}
