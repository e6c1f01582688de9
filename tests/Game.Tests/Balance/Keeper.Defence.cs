namespace Lamplight.Game.Tests.Balance;

// Guns, rounds and soldiers, and the nights for which they are there.
public sealed partial class Keeper
{
    const int LongestNight = 1500, MostMenders = 2;
    const float CallsForHelp = .5f, MendsBelow = .6f, Scratched = .85f, HalfLost = .5f, LooksAway = 120;
    const int SoldierFee = 1000, SmallSquad = 3, Coke = 21; // without which there is no alloy

    /// <summary>How a battle at home went. Against: the kind of most of the attackers.</summary>
    public sealed record Night(int Day, bool IsWon, int HitPoints, int Attackers, float TurretLeft, int Rounds, int Coins, float Minutes, int Against)
    {
        public override string ToString() =>
            $"{HitPoints / 1000}k{(Against < 550 ? "" : " of " + Against)} {(IsWon ? $"{TurretLeft * 100:0}%" : "LOST")} {Rounds}r";
    }

    public List<Night> Nights { get; } = [];

    /// <summary>Kinds of enemies that were seen, at home or outside.</summary>
    public HashSet<int> Met { get; } = [];

    /// <summary>Coins that were spent on guns, of what is left when everything else is paid.</summary>
    public float CareForGuns { get; init; } = .25f;

    const int GunsOfAWeek = 700; // coins for each level of the centre

    int gunWeek, gunCoins;
    BatteryWeaponDetailUnit? gunCard;

    /// <summary>Who sees the siren as a sign, and knows all who may come.</summary>
    void KnowsTheField()
    {
        knowsTheField = true;
        Stage.Store.Set("hasShowedMonInfo", string.Join('_', Game.monsterDefData.Keys));
        HomeBattle.Instance.Opened += () =>
        {
            ChooseGuns();
            HomeBattle.Instance.enterBattle = true;
        };
        HomeBattle.Instance.Ended += won => Remember(won);
    }

    /// <summary>
    /// The turret has five places for guns that aim and five for those that throw: whatever has
    /// something to fire, the dearest first.
    /// </summary>
    void ChooseGuns()
    {
        var (turret, row) = (Game.battery!, GunRack.ChosenKinds / 2);
        foreach (var throws in new[] { false, true })
        {
            var best = turret.data.weaponDataDic.Values.Where(gun => gun.isActive && gun.IsDropWeapon() == throws)
                .OrderByDescending(gun => gun.ID == GunRack.MainGun).ThenByDescending(gun => Stock(gun.bulletId) > 0)
                .ThenByDescending(gun => gun.defPrice).ThenByDescending(gun => gun.attackLv).ToList();
            for (var place = 0; place < row; place++)
                turret.data.repairBattleList[place + (throws ? row : 0)] = place < best.Count ? best[place].ID : -1;
        }
        turret.guns.Changed();
    }

    float fightBegan;

    void Remember(bool isWon)
    {
        var (battle, turret) = (HomeBattle.Instance, Game.battery!.data);
        var waves = battle.monDicListList;
        Met.UnionWith(waves.SelectMany(wave => wave).SelectMany(group => group.Keys));
        Nights.Add(new Night((int)TimeSystem.Instance.curDay, isWon, RaidCalendar.GetMonTotalAttack(waves),
            waves.SelectMany(wave => wave).Sum(group => group.Values.Sum()),
            turret.hp / turret.GetDefHP(), battle.usedBulletDic.Values.Sum(), Home.homeBattleOuputDic.GetValueOrDefault(Ids.coinID),
            (Stage.Clock.Now - fightBegan) / 60,
            waves.SelectMany(wave => wave).SelectMany(group => group).GroupBy(kind => kind.Key)
                .MaxBy(kind => kind.Sum(group => group.Value))?.Key ?? 0));
    }

    /// <summary>From the siren to the page of loot. Whoever loses goes back a week, and pays for it.</summary>
    void Fight()
    {
        fightBegan = Stage.Clock.Now;
        for (var seconds = 0; HomeBattle.Instance.IsFought && !Game.isLost && seconds < LongestNight; seconds++)
        {
            Stage.Run(1, .05f);
            play.LetGunsFire();
            if (seconds == Settled) SetBarriers();
            // Some hatch on the way.
            Met.UnionWith(HomeBattle.Instance.baseMonsList.Where(attacker => attacker.Exists()).Select(attacker => attacker.data.ID));
            if (HomeBattle.IsOn) Lead();
            if (Stage.Objects.Every<HomeBattleWin>().FirstOrDefault() is { view.Active: true } page) page.backBut.Click!();
        }
        if (HomeBattle.Instance.IsFought && !Game.isLost)
            Done.Add($"A NIGHT WITHOUT END: turret {Game.battery!.data.hp:0}, "
                + $"wave {HomeBattle.Instance.curWave + 1} of {HomeBattle.Instance.maxWave}, "
                + string.Join(" ", HomeBattle.Instance.Alive.Take(12)
                    .Select(one => $"{one.data.ID} at {one.Position.X:0} {one.Position.Y:0} {one.actionState} {one.HP:0}")));
        if (Game.isLost) GoBackAWeek();
        Stage.Clock.Scale = 1;
    }

    /// <summary>What the display asks for: rounds for guns that fall silent, squads and crews when it hurts, friends when it gets bad.</summary>
    void Lead()
    {
        var (turret, display) = (Game.battery!, BatterBattlePanel.Instance);
        var left = turret.data.hp / turret.data.GetDefHP();
        if (left > (attention > LooksAway ? HalfLost : Scratched)) return; // who watches a film sees it late
        foreach (var round in BatterBattlePanel.LackedBullets().Distinct().Where(id => Stock(id) < 1).ToList())
        {
            if (!BulletPack.Price(round).CanPay()) continue;
            BulletPack.Buy(round, () => { });
            WarringPanel.Instance.warringWin.OnConfirm();
        }
        foreach (var team in Squads.Waiting.ToList()) turret.SendBeforeTheGate(team);
        if (left < MendsBelow && turret.repairTeams.Count < MostMenders && display.turretCard.CanCallCrew) turret.CallRepairOrder();
        if (left < CallsForHelp && HelpInBattleBut.Cost.CanPay() && display.helpInBattleBut.FindIndex(tribe => tribe.CanHelp) is >= 0 and var friend)
            display.OnAskHelp(friend);
    }

    const int Settled = 3; // seconds until the ground can be seen

    /// <summary>Squads and barriers stand before the turret, one on each place.</summary>
    void SetBarriers()
    {
        foreach (var place in DefenceGround.Instance.defenceBaseSignList.Where(place => place.Object.Active && place.IsFree))
        {
            ((ITapped)place).OnTapped();
            if (place.defenceSignMood?.Object.Children is not [var first, ..])
            {
                place.OnClick(false);
                BatterBattlePanel.Instance.BackToNormalTimeScale(true);
                return;
            }
            first.Get<Button>()!.Click!();
            if (place.curDefence.Exists()) Used.Add("barrier " + place.curDefence.defenceId);
        }
    }

    /// <summary>A few of each kind, when there is material for many.</summary>
    void BuildBarriers(Building turret)
    {
        foreach (var (place, id) in Barriers.Known.Take(Barriers.Places).Index())
        {
            turret.data.repairBattleList[Barriers.FirstPlace + place] = id;
            if (Stock(id) >= 2 || PartsOf(id).Any(part => Stock(part.Id) < 5 * part.Num || savedFor.Contains(part.Id))) continue;
            barrierCard ??= Stage.Resources.Make("Defence/Ground/DefenceBuildingUnit")!.Get<DefenceBuildingUnit>()!;
            barrierCard.FlashData(id);
            barrierCard.OnBuildUnit();
        }
    }

    DefenceBuildingUnit? barrierCard;

    void GoBackAWeek()
    {
        var page = GameOverPanel.Instance;
        if (Game.curdiamond < page.costV) // somebody else would begin anew; the story needs its end
        {
            Done.Add($"NO WATER TO GO BACK ({Game.curdiamond})");
            Game.AddOrSubDiamond(page.costV - Game.curdiamond);
        }
        page.OnSetBack();
        Done.Add("LOST, A WEEK BACK");
        Stage.Run(2, .1f);
    }

    /// <summary>The cheapest improvement of any gun in service, as long as it doesn't hurt; and crews for a turret that smokes.</summary>
    void Arm()
    {
        if (Game.battery is not { } turret || !centreRuns) return;
        if (Game.ResearchLevel > 3 && turret.data.hp < MendsBelow * turret.data.GetDefHP() && turret.repairTeams.Count < 1
            && HasFreeCrew && Game.curCoinNum > 2 * turret.GetRepairCost())
        {
            turret.CallRepairOrder();
        }
        if (!TimeSystem.DrawsRaids()) return;
        BuildBarriers(turret);
        Plate(turret.armour);
        if ((int)TimeSystem.Instance.curDay / 7 != gunWeek) (gunWeek, gunCoins) = ((int)TimeSystem.Instance.curDay / 7, 0);
        var isRedSoon = IsRedSoon;
        var wanted = Game.ResearchLevel - (isRedSoon ? 0 : 2) + (WasHurt ? 2 : 0);
        var offers = from gun in turret.data.weaponDataDic.Values
                     where gun.isActive && turret.guns.WeaponIsChoiced(gun.ID)
                     from number in gun.GetUpgradeAttrList()
                     let attribute = WeaponAttribute.Of(number)
                     where attribute != null ? attribute.CanRise(gun) && attribute.Level(gun) < wanted - (number is 0 or 3 ? 0 : 4)
                         - (gun.ID == GunRack.MainGun ? 0 : 2) : gun.curWeaponNum < gun.maxWeaponNum
                     let price = attribute != null
                         ? Price.Coins(gun.GetUpgradeCost(number, byCoin: true))
                         : Price.Of(gun.addNumMatId, gun.GetAddWeaponNumCost())
                     orderby attribute == null ? 0 : gun.ID == GunRack.MainGun && number is 0 or 3 ? 1 : number is 0 or 3 ? 2 : 3, price.Parts[0].Num
                     select (gun, number, price);
        foreach (var (gun, number, price) in offers)
        {
            if (price.Parts[0].Id == Ids.coinID && (price.Parts[0].Num > CareForGuns * (Game.curCoinNum - WagesAhead)
                || gunCoins > GunsOfAWeek * Game.ResearchLevel * (isRedSoon ? 3 : 1))) continue;
            if (price.Parts[0].Id != Ids.coinID) wishedFor[price.Parts[0].Id] = price.Parts[0].Num;
            if (!price.CanPay()) continue;
            gunCard ??= Stage.Resources.Make("Defence/Turret/BatteryWeaponDetailUnit")!.Get<BatteryWeaponDetailUnit>()!;
            gunCard.FlashData(number, gun);
            gunCard.upgradeBut.Click!();
            if (price.Parts[0].Id == Ids.coinID) gunCoins += price.Parts[0].Num;
            return;
        }
    }

    /// <summary>Steel for the walls, when a blood moon comes or the last night has hurt.</summary>
    void Plate(Armour armour)
    {
        if (!IsAfraid || armour.Obstacle.Length > 0 || armour.Next is not { } layer || !layer.Price.CanPay()
            || layer.coins > CareForGuns * (Game.curCoinNum - WagesAhead)) return;
        armour.BoltOn();
        Used.Add("armour " + layer.ID);
    }

    /// <summary>A blood moon is seen coming for weeks.</summary>
    static bool IsRedSoon => HomeBattle.IsBloodMoon((int)TimeSystem.Instance.curDay / 7 * 7 + 6);

    bool WasHurt => Nights.Count > 0 && (!Nights[^1].IsWon || Nights[^1].TurretLeft < Scratched);

    /// <summary>Rounds before bread.</summary>
    bool IsAfraid => IsRedSoon || WasHurt;

    /// <summary>Ammunition for a long night, of each gun that stands there.</summary>
    int RoundsWanted(int id) =>
        Game.battery is { } turret
            && turret.data.weaponDataDic.Values.Any(gun => gun.isActive && gun.bulletId == id && turret.guns.WeaponIsChoiced(gun.ID))
        ? Math.Min(id == Ids.bulletID ? 100 + 40 * Game.ResearchLevel : 20 + 10 * Game.ResearchLevel, Game.GetMaxStoreNumByObjId(id, false)) : 0;

    /// <summary>Squads that keep the road safe, and go on errands.</summary>
    void Recruit()
    {
        if (Game.camp is not { } camp || !camp.Exists() || !camp.data.hasBuilded) return;
        var isEasy = Game.curCoinNum > 8 * SoldierFee && !savedFor.Contains(Ids.coinID);
        if (camp.actorList.Count < Math.Min(SoldiersWanted, camp.data.GetMaxActorNum()) && Applicants.Count == 0
            && (isEasy || Asked?.type == misType.addSolider && Game.curCoinNum > 2 * SoldierFee) && Pay("soldier", Price.Coins(SoldierFee)))
        {
            Call([212], camp);
        }
        FormSquads(camp);
        foreach (var team in camp.teamList.ToList())
        {
            while (team.actorDateStampList.Count < Math.Max(SmallSquad, SoldiersWanted / camp.data.GetMaxCrewNum())
                && Muster.WhyNoMore(team, camp) == null && Muster.Kit(team).CanPay() && Muster.Add(team, camp)) { }
            if (SquadAttr.Of(team).FirstOrDefault(lesson => lesson.WhyNot(team) == null && IsEasilyPaid(lesson.PriceFor(team))) is { } lesson
                && lesson.Learn(team))
            {
                Used.Add("squad lesson " + lesson.Name);
            }
            if (team.InWork || team.actorDateStampList.Count == 0) continue;
            if (Stock(Coke) < 40)
            {
                SendSquad(Coke);
                continue;
            }
            var errand = Errands.Instance.exploreTipDic.Keys.Where(errand => !errand.isStar && Errands.Instance.Obstacle(errand) == null)
                .MaxBy(errand => BringsSomethingNew(errand) ? 3 : errand.getObjId is 94 or 31 or 23 ? 2 : errand.type == 1 ? 1 : 0);
            if (errand != null && Errands.Instance.OnStar(errand)) Used.Add("errand");
        }
    }

    /// <summary>Each of another kind, the dearest that can be dressed; the plainest gives way to a better one.</summary>
    void FormSquads(Camp camp)
    {
        var kinds = Game.itemDefData.Values.Where(kind =>
            kind.building == Ids.campID && kind.activeLevel <= Game.ResearchLevel && !camp.teamList.Exists(team => team.soldierId == kind.ID))
            .OrderByDescending(kind => kind.defPrice).ToList();
        foreach (var part in kinds.Take(2).SelectMany(kind => PartsOf(kind.ID))) WishFor(part.Id, SmallSquad * part.Num);
        if (kinds.Find(kind => Muster.Kit(kind.ID).CanPay()) is not { } best) return;
        if (camp.teamList.Count >= camp.data.GetMaxCrewNum() && camp.teamList.Where(team => !team.InWork).MinBy(WorthOf) is { } plainest
            && WorthOf(plainest) < best.defPrice)
        {
            Muster.Disband(plainest, camp);
        }
        if (Muster.WhyNoNew(camp) == null) Muster.Found(camp, best.ID);

        int WorthOf(ProjectTeamData team) => Game.itemDefData[team.soldierId].defPrice;
    }

    bool BringsSomethingNew(ExploreDataB errand) =>
        new[] { errand.getObjId, errand.otherId }.Any(id => id is > 0 and < Errands.Friendship && Stock(id) < 1);

    /// <summary>As much again is left, and the wages.</summary>
    bool IsEasilyPaid(Price price) =>
        price.CanPay() && price.Parts.All(part => part.Stock > 2 * part.Num + (part.Id == Ids.coinID ? WagesAhead : 0));
}
