namespace Lamplight.Game.Buildings;

/// <summary>Something that honour coins buy in the living area.</summary>
/// <param name="Price">Honour coins for one.</param>
abstract record Ware(int Id, int Price)
{
    public const int Parts = 2;
    const int RocketPart = 5; // type of goods
    const int ShockCanister = 18; // nobody wants it lying about in a street full of children

    static GameInfo Game => GameInfo.Instance;

    public virtual string Name => Text(Id.ToString());
    public virtual string Icon => Id.ToString();
    public virtual string About => Things.About(Id);
    /// <summary>How much of it the player has.</summary>
    public virtual string Have() => $"{Text("库存")} {Game.GetObjStoredNum(Id)}";
    public virtual bool ByTheDozen => true;
    /// <summary>Why it can't be had just now, or none.</summary>
    public virtual string? Obstacle() => null;
    public virtual void Take(int num) => Game.AddObjToWareHouse(Id, num, force: true);

    /// <param name="kind">0 ammunition, 1 guns, 2 parts of the rocket, 3 what the neighbours do themselves.</param>
    public static IEnumerable<Ware> OfKind(int kind) => kind switch
    {
        0 => GunsForSale().Select(gun => gun.bulletId).Distinct().Where(Game.itemDefData.ContainsKey).Select(Goods),
        1 => GunsForSale().Where(gun => gun.ID != ShockCanister).Select(gun => new Gun(gun.ID, gun.defPrice)),
        Parts => Game.itemDefData.Values.Where(item => item.type == RocketPart && IsMissing(item.ID))
            .Select(item => new Component(item.ID, item.defPrice)),
        _ => [new Soup(), new Hand()],
    };

    static Ware Goods(int id) => new Good(id, Game.itemDefData[id].defPrice);
    static IEnumerable<WeaponData> GunsForSale() => Game.weaponDefData.Values.Where(gun => gun.defPrice >= 1);

    /// <summary>A component counts until its part of the rocket has it, or it lies in the warehouse.</summary>
    static bool IsMissing(int component) =>
        RocketManager.InstanceOrNull?.GetRockpartByID(component / 100) is { } part && part.CanShowUI()
        && Game.GetObjStoredNum(component) + part.GetPartItemCurNum(component % 100) < 1;

    /// <summary>No boulder keeps components from it: what isn't for sale then is there.</summary>
    public static bool IsShipClear => RocketManager.InstanceOrNull?.rockPartList.Skip(1).All(part => part.CanShowUI()) == true;

    record Good(int Id, int Price) : Ware(Id, Price);

    /// <summary>The rocket has room for one of each. A notice leads on to the crew that fits it.</summary>
    sealed record Component(int Id, int Price) : Good(Id, Price)
    {
        public override bool ByTheDozen => false;

        public override void Take(int num)
        {
            base.Take(num);
            HomeFieldManager.Instance.GetBuildingPart(Id);
        }
    }

    /// <summary>One for each purchase, while the turret has room.</summary>
    sealed record Gun(int Id, int Price) : Ware(Id, Price)
    {
        static Battery Turret => Game.battery!;
        WeaponData? Record => Turret.data.weaponDataDic.GetValueOrDefault(Id);

        public override string Name => Text("weapon_" + Id);
        public override string Icon => "skillTexture/" + Id;
        public override string About => Text("weaponInfo_" + Id);
        public override string Have() => Record is { } gun ? $"{(gun.isActive ? gun.curWeaponNum : 0)}/{gun.maxWeaponNum}" : "";
        public override bool ByTheDozen => false;
        public override string? Obstacle() => Record is { isActive: true } gun && gun.curWeaponNum >= gun.maxWeaponNum ? "炮台同类武器已经安装满了" : null;
        public override void Take(int num) => Turret.guns.ActiveWeaponByLiveArea(Id);
    }

    /// <summary>For the crew that needs it most.</summary>
    sealed record Soup() : Ware(-1, 600)
    {
        const float Tired = .7f; // nobody else is hungry enough for a whole pot

        static ProjectTeamData? Tiredest => ProjectTeamManager.Instance.Crews.MinBy(Freshness);
        static float Freshness(ProjectTeamData crew) => crew.physicalV / crew.GetDefPhysicalV();

        public override string Name => Text("area_soup");
        public override string Icon => "soup";
        public override string About => Text("area_soup_about");
        public override string Have() => Tiredest is { } crew ? $"{Text(crew.teamName)} {Freshness(crew):0%}" : "";
        public override bool ByTheDozen => false;
        public override string? Obstacle() => Tiredest is { } crew && Freshness(crew) < Tired ? null : "area_soup_rested";
        public override void Take(int num) => Tiredest?.ChengePhysical(Tiredest.GetDefPhysicalV());
    }

    /// <summary>One more of those that help in the rooms today.</summary>
    sealed record Hand() : Ware(-2, 5)
    {
        public override string Name => Text("area_hand");
        public override string Icon => "hand";
        public override string About => Text("area_hand_about");
        public override string Have() => $"{Text("库存")} {TimeSystem.Instance.manualClick}";
        public override void Take(int num) => TimeSystem.Instance.manualClick += num;
    }
}
