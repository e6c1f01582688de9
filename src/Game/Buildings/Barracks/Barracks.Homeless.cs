namespace Lamplight.Game.Buildings;

// Barracks can be torn down while heroes are out. Then only the store knows them, until there are new ones.
public sealed partial class Barracks
{
    static string StoredHeroes => HeroKey + ArchiveInfo.Slot;

    static List<ActorData> Stored
    {
        get => SavedText.ReadRecords<ActorData>(Stage.Current.Store.Text(StoredHeroes));
        set => Stage.Current.Store.Set(StoredHeroes, SavedText.Records(value));
    }

    /// <summary>Whoever has no roof is saved with the others: a copy of what the store knows goes along into that slot.</summary>
    public static void KeepHomeless(int slot)
    {
        if (GameInfo.Instance.barracks != null) return;
        foreach (var key in new[] { HeroKey, SkillKey }) Stage.Current.Store.Copy(key + ArchiveInfo.Slot, key + slot);
    }

    /// <summary>Everybody who was hired, whether or not there is a bed.</summary>
    public static List<ActorData> AllHeroes => GameInfo.Instance.barracks?.heroDataList ?? Stored;

    /// <summary>Back from outside.</summary>
    public static void ComeHome(ActorData hero)
    {
        if (GameInfo.Instance.barracks is { } home)
        {
            home.FinishExplore(hero);
            return;
        }
        BeTired(hero);
        Stored = [.. Stored.Where(other => other.dateStamp != hero.dateStamp).Append(hero).OrderBy(other => other.dateStamp)];
    }

    /// <summary>Somebody may have left the bunker for good since they were chosen: then they are struck off, and the player looks again.</summary>
    public static bool StrikeOffWhoIsGone(List<ActorData> chosen) =>
        chosen.RemoveAll(hero => GameInfo.Instance.barracks?.heroDataList.Contains(hero) != true) > 0;

    /// <summary>Dead, or gone for good.</summary>
    public static void Lose(ActorData hero)
    {
        if (GameInfo.Instance.barracks is { } home) home.RemoveHero(hero);
        else Stored = Stored.FindAll(other => other.dateStamp != hero.dateStamp);
    }

    /// <summary>The record that somebody carries along who is out just now; none for all others.</summary>
    static ActorData? Outside(ActorData hero)
    {
        var parties = ExplorePanel.InstanceOrNull?.exploreDataList.SelectMany(party => party.actorDataList) ?? [];
        var fighters = BattleFieldManager.InstanceOrNull is { IsOpen: true } field ? field.HaveFought.Concat(field.reserveList) : [];
        return parties.Concat(fighters).FirstOrDefault(other => other.dateStamp == hero.dateStamp);
    }
}
