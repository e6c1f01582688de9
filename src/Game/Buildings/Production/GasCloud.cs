namespace Lamplight.Game.Buildings;

/// <summary>
/// The waste gas of a factory as everybody notices it: on the floor, on the room's sign, by ear, and, once it is thick, as a
/// button that calls a crew. Before it hurts anybody the player hears of it.
/// </summary>
public sealed class GasCloud(Building factory)
{
    /// <summary>From the first wisps to where legs vanish in it, in percent.</summary>
    static readonly int[] Thick = [25, 50, 70];

    /// <summary>Where the button covers neither the name of the room nor what it makes.</summary>
    static readonly Vector3 BesideGoods = new(-1.5f, 2.4f, 0);

    SceneObject? mist;
    BuildingActionUnit? offer;
    int thickness; // as shown
    Every read = new(20);

    /// <summary>Each second.</summary>
    public void Show()
    {
        var now = Thick.Count(percent => factory.GasPercent >= percent);
        var needsPlayer = factory.data.maxGasRateForAutoGather == 0;
        OfferCrew(now > 1 && needsPlayer && !factory.IsBeingCleaned);
        if (now > 0 && (now > thickness || read.Due())) factory.display?.ShowWasteGas(factory.GasPercent);
        if (now == thickness) return;
        if (now == 2 && thickness < 2 && needsPlayer)
            InfoTipManager.Warn(factory.KindName + Text("gas_is_thick"), () => WasteGasWin.InstanceOrNull?.FlashData(factory));
        if (now > thickness)
        {
            MyTool.HearAt(now == Thick.Length ? "canary" : "gasSeeps", factory.Position);
            factory.SomebodySays(RogueTalk.InGas);
        }
        thickness = now;
        SpreadMist();
    }

    void SpreadMist()
    {
        mist?.Destroy();
        mist = thickness == 0 ? null : new SceneObject("gas", factory.Object);
        mist?.Add(new Effect { use = $"gas.{thickness}" });
        if (thickness == Thick.Length) BubbleLayer.Here.Make<TroubleMark>().Show(mist!, "wasteGas");
    }

    void OfferCrew(bool isNeeded)
    {
        if (isNeeded == offer.Exists()) return;
        if (isNeeded)
        {
            offer = MainUIPanel.InstanceOrNull?.CrateBuildingActionMood(factory);
            offer?.place = BesideGoods;
            offer?.ShowOrder("处理废料", "wasteGas", factory.CallGasGatherByAdmin, () => factory.CanCallGasCrew,
                whyNot: () => Text("gas_crew_comes"), isSmall: true);
        }
        else offer!.DoDestroy();
    }
}
