namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody with a wish and words of their own: a row of gateStories. What they say stands in the texts: gate_ID is the wish,
/// gate_ID_name who they are, gate_ID_yes and gate_ID_no their answers, gate_ID_hope what one may expect of it, and
/// gate_ID_late what comes to light afterwards.
/// </summary>
public sealed class GateStory
{
    public int ID;
    public int type; // what they want, as an infoType
    public int actorId;
    public int objId, objNum; // without a thing it is whatever the bunker can spare
    public int priceRate; // percent on top of the usual price
    public int truth = 100; // percent of the goods that are really there
    public int crew; // how many come along
    public string held = "", back = ""; // what they carry, one after the other, parted by "|"
    public string cart = ""; // what comes behind them on wheels
    public int fromDay, fromLevel; // not before this day and this level of the research centre
    public int after = -1, answer; // only after this story, if it ended with yes (1) or no (0)
    public int fame, shame; // what a yes and a no do to the reputation

    static bool Has(string key) => Stage.Current.Texts.Has(key);

    public string Words => "gate_" + ID;
    public string? Name => Has(Words + "_name") ? Text(Words + "_name") : null;
    public string? Hope => Has(Words + "_hope") ? Text(Words + "_hope") : null;
    public string? Later => Has(Words + "_late") ? Text(Words + "_late") : null;

    public string? Answer(bool isAgree) => Words + (isAgree ? "_yes" : "_no") is var key && Has(key) ? key : null;

    public bool NeedsRoof => (infoType)type is infoType.askForAsylumByWeather or infoType.askForAsylumByChare;

    public int TrueNumOf(int num) => Math.Max(1, num * truth / 100);

    public bool IsReady(StoryBook book, float day) =>
        day >= fromDay && GameInfo.Instance.ResearchLevel >= fromLevel && (after < 0 || book.EndedWith(after, answer == 1, day));

    /// <summary>The thing it is about can be had in this bunker.</summary>
    public bool HasItsThing => (infoType)type switch
    {
        infoType.askForBuy or infoType.askForAHandout => Thing() > 0,
        _ => true,
    };

    /// <summary>What they bring before the player.</summary>
    public EventData Tell()
    {
        var thing = Thing();
        var (num, rate) = type == (int)infoType.askForBuy ? TradersLedger.Instance.Fair(thing, objNum, priceRate) : (objNum, priceRate);
        return new()
        {
            type = (infoType)type, isNormalInfo = false, actorId = actorId, story = this, content = Words,
            objId = thing, objNum = NeedsRoof ? crew + 1 : num, priceRate = rate,
        };
    }

    /// <summary>What they ask for; of buyers that name nothing, what there is most of.</summary>
    public int Thing()
    {
        var game = GameInfo.Instance;
        if (objId > 0) return type != (int)infoType.askForBuy || game.GetObjStoredNum(objId) > 0 ? objId : 0;
        return game.wareHouse.warehouseObjDic.Where(stored => stored.Value >= 10).OrderByDescending(stored => stored.Value)
            .Select(stored => stored.Key).FirstOrDefault(MarketSystem.IsMade);
    }
}
