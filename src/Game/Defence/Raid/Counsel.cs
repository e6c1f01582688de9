/*
 * Turns the state a lost fight leaves behind into at most three hints, each with an icon, words
 * and an action that opens a window. AfterTheFight goes through the checks in Lessons; a check
 * that doesn't apply gives null and is dropped, so their order there is the priority. The checks
 * read the battle's tallies, the turret, the stock and the neighbours as they are at that moment,
 * and the caller asks before it sends everybody home. The windows are looked up only when a hint's
 * action runs.
 */
namespace Lamplight.Game.Defence;

/// <summary>One thing that would have helped the gate to hold.</summary>
/// <param name="Icon">What it is about.</param>
/// <param name="Opens">The window in which something can be done about it.</param>
public sealed record Counsel(string Icon, string Words, Action Opens)
{
    const int MostAtOnce = 3, EnoughSoldiers = 10;

    static GameInfo Game => GameInfo.Instance;
    static Battery Turret => Game.battery!;
    static HomeBattle Battle => HomeBattle.Instance;

    /// <summary>What the last fight has taught, the most useful first.</summary>
    public static List<Counsel> AfterTheFight() => [.. Lessons().OfType<Counsel>().Take(MostAtOnce)];

    /// <summary>
    /// The list is built whole, so all nine checks run even when the first three already give a
    /// hint; each must cope with any state.
    /// </summary>
    static IEnumerable<Counsel?> Lessons() => [Silence(), Rounds(), Attack(), Soldiers(), Armour(), Promised(), AnotherGun(), NewGun(), Friend()];

    static string Say(string key, params object[] values) => string.Format(Stage.Current.Texts[key], values);
    static string NameOf(WeaponData gun) => Stage.Current.Texts["weapon_" + gun.ID];

    /// <summary>The main gun had rounds, but nobody fired it or told it to fire by itself.</summary>
    static Counsel? Silence()
    {
        // Either firing by itself or one used round of its ammunition rules this hint out; so does
        // an empty stock, which is left to Rounds.
        var main = Turret.data.weaponDataDic[GunRack.MainGun];
        var wasFired = main.isAuto || Battle.usedBulletDic.GetValueOrDefault(main.bulletId) > 0;
        return wasFired || Game.GetObjStoredNum(main.bulletId) < 1 ? null
            : new($"skillAtlas/{main.ID}", Say("counsel_silence", NameOf(main)), OpenGuns);
    }

    /// <summary>A gun that fell silent, and what it would have fired by the end.</summary>
    static Counsel? Rounds()
    {
        // Guns that share ammunition count once. Of the kinds that have run out, the most used
        // comes first; 0 means that none has.
        var silent = BatterBattlePanel.ChosenGuns().Select(gun => gun.bulletId).Distinct()
            .Where(id => Game.GetObjStoredNum(id) < 1).OrderByDescending(id => Battle.usedBulletDic.GetValueOrDefault(id)).FirstOrDefault();
        if (silent < 1) return null;
        var came = Battle.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Values).Sum();
        // Rounds used per kill, stretched to everybody who was to come: 60 used, 40 killed and 100
        // coming give 150, shown as 160, the next ten above. Max avoids a division by zero when
        // nobody was killed.
        var needed = Battle.usedBulletDic.GetValueOrDefault(silent) * came / Math.Max(1, Battle.killed);
        var words = Say(needed > 0 ? "counsel_rounds" : "counsel_no_rounds", GUItool.NameOf(silent), needed / 10 * 10 + 10);
        return new($"{silent}", words, () => ItemInfoWin.InstanceOrNull?.FlashDataById(silent));
    }

    static Counsel? Attack()
    {
        var attack = WeaponAttribute.Of(0)!;
        var main = Turret.data.weaponDataDic[GunRack.MainGun];
        return attack.CanRise(main)
            ? new("skillAtlas/0", Say("counsel_attack", main.attackLv, main.GetUpgradeCost(attack.Number, byCoin: true)), OpenGuns)
            : null;
    }

    /// <summary>Steel that could have been on its walls.</summary>
    static Counsel? Armour() => Turret.armour is { Obstacle.Length: 0, Next: { } layer } armour
        ? new("plate", Say("counsel_armour", armour.HoldsMore(layer), layer.coins, layer.ingots), () => Panels.Open(nameof(BatteryManagerPanel), Turret))
        : null;

    static void OpenGuns() => Panels.Open("BatteryPanel", Turret);

    /// <summary>
    /// Ten soldiers over all camps are enough. Below that the hint opens the first camp; without a
    /// camp it points to the research for one, if that is still to be done.
    /// </summary>
    static Counsel? Soldiers()
    {
        var soldiers = Camp.All.SelectMany(camp => camp.teamList).Sum(team => team.actorDateStampList.Count);
        if (soldiers >= EnoughSoldiers) return null;
        if (Camp.All.FirstOrDefault() is { } camp) return new("110", Say("counsel_soldiers", soldiers), () => Panels.Open("CampPanelB", camp));
        return Game.FindScience((int)scienceType.buildingActive, Ids.campID) is { isActive: false } research
            ? ToLearn(research, "110", "counsel_camp")
            : null;
    }

    /// <summary>
    /// Null when the research lies above the current level; one exactly at that level is offered.
    /// </summary>
    static Counsel? ToLearn(ScienceData research, string icon, string key, params object[] values) =>
        research.activeLevel > Game.ResearchLevel ? null : new(icon, Say(key, values), () => SciencePanel.InstanceOrNull?.ShowResearch(research));

    static IEnumerable<Tribe> Neighbours => TribeSystem.InstanceOrNull?.tribeList ?? [];

    static Counsel? Promised() => Neighbours.FirstOrDefault(tribe => tribe.data.helpInBattle == 1) is { } friend
        ? new($"tribe_{friend.ID}", Say("counsel_promised", Stage.Current.Texts["tribe_" + friend.ID]),
            () => TribeWin.InstanceOrNull?.FlashData(friend)) : null;

    /// <summary>Where there is room for several and the player could have one more.</summary>
    static Counsel? AnotherGun() => BatterBattlePanel.ChosenGuns().FirstOrDefault(gun => gun.curWeaponNum < gun.maxWeaponNum) is { } gun
        ? new($"skillAtlas/{gun.ID}", Say("counsel_another", NameOf(gun), gun.GetAddWeaponNumCost(), GUItool.NameOf(gun.addNumMatId)), OpenGuns)
        : null;

    /// <summary>
    /// Guns without a research, or with one still out of reach, give null and are passed over until
    /// one can be learnt.
    /// </summary>
    static Counsel? NewGun() => Turret.data.weaponDataDic.Values.Where(gun => !gun.isActive)
        .Select(gun => Game.FindScience((int)scienceType.weaponActive, gun.ID) is { } research
            ? ToLearn(research, $"skillAtlas/{gun.ID}", "counsel_new_gun", NameOf(gun)) : null)
        .FirstOrDefault(counsel => counsel != null);

    /// <summary>
    /// Picks the friendliest neighbour without an agreement; MaxBy gives null when there is none,
    /// and so no hint.
    /// </summary>
    static Counsel? Friend() => Tribe.AreKnown
        && Neighbours.Where(tribe => AgreeMentSystem.Instance.GetFriendlyAgreenment(tribe) == null)
            .MaxBy(tribe => tribe.data.friendliness) is { } tribe
        ? new($"tribe_{tribe.ID}", Say("counsel_friend"), () => TribeWin.InstanceOrNull?.FlashData(tribe)) : null;
}
