namespace Lamplight.Game.Rocket;

/// <summary>One of the three tanks: how full it is, and the fuel that the bunker still has for it. Held, its button goes on pumping.</summary>
public sealed class FuelTank : Script
{
    const int EachTime = 50;

    public int tank; // the first, second or third
    public Colour fluid;
    public Sprite level = null!;
    public Label title = null!, amount = null!;
    public ObjUnit stock = null!;
    public Button add = null!;

    static RocketTanks Tanks => Readiness.Tanks;

    int Fuel => RocketTanks.Fuels[tank];
    int Next => Math.Min(EachTime, Math.Min(Tanks.Free(tank), GameInfo.Instance.GetObjStoredNum(Fuel)));

    protected override void Awake()
    {
        title.key = Fuel.ToString();
        add.Hold = () => Tanks.Fill(tank, EachTime);
        add.Text = () => $"+{Next}";
        add.Enabled = () => Next > 0;
        add.Why = () => Text(Tanks.Free(tank) == 0 ? "ember_tank_full" : "ember_no_fuel");
        add.Lead = TellWhy;
        level.colour = fluid;
        amount.Text = () => $"{Tanks.Held(tank):N0}/{RocketTanks.Sizes[tank]:N0}";
    }

    protected override void Update()
    {
        var part = Tanks.Held(tank) / (float)RocketTanks.Sizes[tank];
        level.fill = part;
        amount.colour = part >= 1 ? Tones.Good : part < .2f ? Tones.Bad : Tones.Text;
        stock.ShowAtRest(Fuel, GameInfo.Instance.GetObjStoredNum(Fuel));
    }

    /// <summary>And where such fuel comes from.</summary>
    bool TellWhy()
    {
        Notices.ShowLine(Text(Tanks.Free(tank) == 0 ? "燃料已满" : "仓库里没有当前油料了"));
        return Tanks.Free(tank) > 0 && Price.Of(Fuel, 1).LeadToLacking();
    }
}
