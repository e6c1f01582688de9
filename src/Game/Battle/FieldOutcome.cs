namespace Lamplight.Game.Battle;

/// <summary>
/// What a fight outside has brought or cost. It is booked with the party that fought or, where the barracks had sent the heroes,
/// with the bunker; the page afterwards only shows it.
/// </summary>
public sealed class FieldOutcome
{
    const int ForcedGoods = 2, HealthPerLesson = 20, ScoreOfWave = 10;

    public string words = ""; // what it was, as the key of its text
    public Dictionary<int, int> things = []; // won, or sold to the party by force
    public Dictionary<int, int> caravan = []; // of them what merchants had to leave behind, or made the party buy
    public int coins; // won, or taken
    public int lesson; // experience for each hero
    public List<ActorData> raised = []; // who has reached a new level
    public ActorData? freed; // and goes home with the heroes

    static GameInfo Game => GameInfo.Instance;

    /// <param name="waves">How far the heroes got.</param>
    public static FieldOutcome Settle(BattleMapData map, MapCleaningData take, IFieldParty? party, List<ActorData> heroes, int waves, bool won)
    {
        var outcome = won ? Win(map, take, party) : party == null ? new() { words = "探索地域情况异常复杂，探险失败了！！" } : Lose(party);
        outcome.Teach(heroes, map.gridList.Take(waves), won);
        if (won) outcome.freed = take.Freed;
        party?.OnCleaningByBattle(won, outcome);
        return outcome;
    }

    static FieldOutcome Win(BattleMapData map, MapCleaningData take, IFieldParty? party)
    {
        take.Add(Ids.coinID, map.coin);
        take.Add(Ids.enengyID, map.enengyNum);
        take.Add(Ids.skillClipID, (map.gridList.Count + 1) / 2); // hard-won experience: two waves make a shard
        take.Add(Ids.luckyCoinID, map.gridList.Count / 2); // and whoever wins has some luck left
        take.battleScore = ScoreOfWave * map.gridList.Count;
        var caravan = party?.Event.type == exploreEventType.deal ? TakeFromCaravan(party.Record) : [];
        foreach (var (id, num) in caravan) take.Add(id, num);
        if (map.itemClip > 0) take.matDic[-map.itemClip] = map.itemClipNum;
        var outcome = new FieldOutcome { words = WordsOfVictory(party), things = take.Things(), caravan = caravan, coins = take.AddedCoin };
        if (party != null)
        {
            foreach (var (id, num) in outcome.things) party.Record.GetObj(id, num);
            party.Record.carrieddMoney += outcome.coins;
            return outcome;
        }
        foreach (var (id, num) in outcome.things) Game.GetObjByExploreOrEvent(id, num);
        Game.AddOrSubCoin(outcome.coins);
        return outcome;
    }

    static string WordsOfVictory(IFieldParty? party) => party switch
    {
        null => "探险胜利了，获得了丰厚的收入！！",
        { Event.type: exploreEventType.deal } => "战斗胜利，商队四散逃离，获得了丰厚的物资！！",
        _ => "战斗胜利，敌人四散逃离，拾取了不少敌人的丢弃的物资！！",
    };

    /// <summary>Who runs leaves something lying about.</summary>
    static Dictionary<int, int> TakeFromCaravan(ExploreData record)
    {
        record.hasTrading = true;
        return record.curMap.goodsDic.Where(goods => Game.robBusinessmenRate * goods.Value > 1 && Stage.Current.Chance.Roll(Game.robBusinessmenRate))
            .ToDictionary(goods => goods.Key, goods => (int)(Game.robBusinessmenRate * goods.Value));
    }

    /// <summary>Whoever loses pays what robbers ask for, three times or more. Merchants only want to sell.</summary>
    static FieldOutcome Lose(IFieldParty party)
    {
        var record = party.Record;
        switch (party.Event.type)
        {
            case exploreEventType.deal: return BuyByForce(record);
            case exploreEventType.robAFExplore:
                record.hasedObjDic.Clear();
                return Pay("expeditionHaveBeRobedClear", record.Purse);
            default: return Pay("战斗失败，探险队不得不提交战斗赔款！！", FeeOf(party.Event.type));
        }

        FieldOutcome Pay(string words, int asked)
        {
            var paid = Math.Min(asked, record.Purse);
            record.carrieddMoney -= paid;
            return new FieldOutcome { words = words, coins = paid };
        }
    }

    /// <summary>What a lost fight costs at most.</summary>
    public static int FeeOf(exploreEventType type) => ExploreEventData.GetRobCostV() * (type == exploreEventType.assisting ? 5 : 3);

    /// <summary>Two of the caravan's goods at twice the price, or as much of them as the purse holds.</summary>
    static FieldOutcome BuyByForce(ExploreData record)
    {
        var goods = record.curMap.goodsDic.Take(ForcedGoods).ToDictionary();
        var asked = goods.Sum(good => 2f * good.Value * MarketSystem.GetObjCurPrice(good.Key));
        var part = asked <= record.Purse ? 1 : record.Purse / asked;
        var outcome = new FieldOutcome { words = "战斗失败，商队以两倍的价格将资源强卖给探险队！！", coins = (int)Math.Min(asked, record.Purse) };
        foreach (var (id, num) in goods)
        {
            if ((int)(part * num) is not (> 0 and var bought)) continue;
            MarketSystem.InstanceOrNull?.DoDeal(id, -bought);
            record.GetObj(id, bought);
            outcome.things[id] = outcome.caravan[id] = bought;
        }
        record.carrieddMoney -= outcome.coins;
        record.hasTrading = true;
        return outcome;
    }

    /// <summary>One learns from whoever one has met, also from a beating, but less.</summary>
    void Teach(List<ActorData> heroes, IEnumerable<BattleGrid> waves, bool won)
    {
        var met = waves.SelectMany(grid => grid.monList).Sum(kind => Game.monsterDefData.TryGetValue(kind, out var row) ? row.baseHp : 0);
        lesson = met / HealthPerLesson / (won ? 1 : 4);
        foreach (var hero in heroes)
        {
            hero.exp += lesson;
            while (hero.exp >= hero.GetDefExp())
            {
                hero.exp -= hero.GetDefExp();
                hero.level++;
                if (!raised.Contains(hero)) raised.Add(hero);
            }
        }
    }
}
