namespace Lamplight.Game.Defence;

/// <summary>Steel plates on the turret's walls: they are bought layer by layer, and each layer can be seen.</summary>
public sealed class Armour : Script
{
    const int Steel = 23;

    /// <summary>A row of turretArmour.</summary>
    public sealed class Layer
    {
        public int ID, activeLevel, plates, coins, ingots;

        public Price Price => Price.Coins(coins).And(Steel, ingots);
    }

    readonly List<Layer> layers = TableFile.Records<Layer>("turretArmour");

    int shown = -1;

    Battery Turret => Get<Battery>()!;

    public int Most => layers.Count;

    /// <summary>Layers that are on.</summary>
    public int Worn
    {
        get
        {
            var (plates, worn) = (Turret.data.defenceLv, 0);
            while (worn < Most && (plates -= layers[worn].plates) >= 0) worn++;
            return worn;
        }
    }

    /// <summary>None when all are on.</summary>
    public Layer? Next => layers.ElementAtOrDefault(Worn);

    /// <summary>Somebody knows how to cut such plates.</summary>
    public bool IsKnown => layers.Count > 0 && GameInfo.Instance.ResearchLevel >= layers[0].activeLevel;

    /// <summary>Why the next layer can't be had, whatever is paid for it; empty if it can.</summary>
    public string Obstacle => Next switch
    {
        null => Text("armour_whole"),
        { } next when next.activeLevel > GameInfo.Instance.ResearchLevel => string.Format(Text("armour_later"), next.activeLevel + 1),
        _ => "",
    };

    public int HoldsMore(Layer layer) => layer.plates * Turret.data.stepHp;

    /// <summary>The next layer is paid and bolted on. What it holds is there at once.</summary>
    public void BoltOn()
    {
        if (Obstacle.Length > 0 || Next is not { } next || !next.Price.Ask()) return;
        next.Price.Pay();
        Turret.data.defenceLv += next.plates;
        Turret.data.hp += HoldsMore(next);
        Turret.needSave = true;
        MyTool.SetVFX(null, VFX.fx_repaireBuilding, Turret.Position + new Vector3(-4, 4, 3), interval: 2);
        MyTool.SetAudio("boltsOn");
    }

    /// <summary>Before a blood moon, if another layer could be had at once.</summary>
    public void RemindOfSteel()
    {
        if (Obstacle.Length == 0 && Next!.Price.CanPay()) InfoTipManager.Warn(Text("armour_red_moon"), () => Panels.Open(nameof(BatteryManagerPanel), Turret));
    }

    protected override void Update()
    {
        if (!Turret.HasData || shown == Worn) return;
        shown = Worn;
        foreach (var (number, layer) in (Object.Find("armour")?.Children ?? []).Index()) layer.Active = number < shown;
    }
}
