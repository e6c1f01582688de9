namespace Lamplight.Game.Buildings;

// What the calendar brings: neighbours each day, games on three evenings, wishes each week.
public sealed partial class LiveArea
{
    const int NewPeople = 50, MostWishes = 4, Games = 4;
    /// <summary>So many pay for a wish what the table says; more of them put more into the hat.</summary>
    const int FewNeighbours = 500;
    const int PeopleLeave = 998; // the price of some broken promises
    static readonly int[] GameDays = [0, 2, 4]; // of the week

    /// <summary>Bad weather keeps people from moving; a drought drives them here.</summary>
    public static float GetDissterRate() => HomeWeatherManager.Current switch
    {
        Disaster.inSGS or Disaster.inRain => .5f,
        Disaster.inWind => .2f,
        Disaster.inFlash => .3f,
        Disaster.inDry => 1.5f,
        _ => 1,
    };

    public void AddNomalPopulaceV()
    {
        if (!IsBuilt) return;
        var more = Math.Min((int)(GetDissterRate() * NewPeople), data.GetTotalActorNum() - data.populaceV);
        if (more < 1) return;
        data.populaceV += more;
        street.Show(data);
        data.untold += more;
        if (!InfoTipManager.IsNewsThat("quarter_moved_in", quiet: 7 * TimeSystem.Instance.oneDayTime)) return;
        InfoTipManager.Tell(string.Format(OwnWords.Anew("quarter_moved_in"), data.untold));
        data.untold = 0;
    }

    /// <summary>One evening, one visit: also for whoever leaves the game and comes back.</summary>
    public void FlashNewEvent()
    {
        var today = (int)TimeSystem.Instance.curDay;
        miniGameID = GameDays.Contains(today % 7) && data.gameDay != today ? Chance.Range(0, Games - 1) : -1;
    }

    public void EndGames() => (miniGameID, data.gameDay) = (-1, (int)TimeSystem.Instance.curDay);

    public void UpdateMisList(misType type, int addedNum, int conditionId)
    {
        foreach (var wish in data.misList)
        {
            if (!wish.hasChoiced || wish.needSubmit > 0 || wish.curNum >= wish.defNum || !wish.IsAbout(type, conditionId)) continue;
            wish.Count(addedNum);
            if (wish.accumulated < 1) wish.Flash();
            if (wish.curNum < wish.defNum) continue;
            Missions.ShowFinished(wish);
            return;
        }
    }

    /// <summary>New wishes. First the old ones are settled: kept promises are paid, broken ones cost what was said.</summary>
    public void FlashNewMisList()
    {
        foreach (var wish in data.misList)
        {
            if (!wish.hasChoiced || wish.hasGeted) continue;
            if (wish.IsFinished()) Thank(wish);
            else PayForPromise(wish);
        }
        data.misList.Clear();
        if (!IsBuilt) return;
        var wishes = Game.misDefData.Values.Where(row => row.liveArea >= 1 && row.lowLv <= Game.ResearchLevel && row.IsWithinReach)
            .Select(row => row.Offer()).ToList();
        Chance.Shuffle(wishes);
        data.misList.AddRange(wishes.Take(MostWishes));
        foreach (var wish in data.misList)
            if (wish.rewardA == Ids.honorID) wish.rewardANum = wish.rewardANum * Math.Max(data.populaceV, FewNeighbours) / FewNeighbours;
    }

    /// <summary>What was earned is paid, also to those who forgot to collect it.</summary>
    static void Thank(MissionData wish)
    {
        Game.AddObjToWareHouse(wish.rewardA, wish.rewardANum, force: true);
        InfoTipManager.Tell(Text("获得") + GUItool.Amount(wish.rewardA, wish.rewardANum));
    }

    void PayForPromise(MissionData wish)
    {
        var (id, num) = (wish.punishmentId, wish.punishmentNum);
        if (id == 0) Game.AddOrSubCoin(-num);
        else if (id == PeopleLeave) data.populaceV = Math.Max(0, data.populaceV - num);
        else if (id is >= 1000 and <= 1999) Game.SubObjFormWareHouse(id, num);
        else return;
        InfoTipManager.Tell(string.Format(Text("area_promise_broken"), Text(wish.misContent), num, Text(id == 0 ? "coin" : id.ToString())));
    }
}
