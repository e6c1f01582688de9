namespace Lamplight.Game.Tribes;

// What it thinks of the bunker, and what that is worth.
public sealed partial class Tribe
{
    const int MarkUp = 50, Discount = 5, OpinionPerDiscount = 50;

    /// <summary>Percent on top, when they buy and when they sell: who is in trouble pays more, and asks much more.</summary>
    static readonly Dictionary<Disaster, (int Buy, int Sale)> Trouble = new()
    {
        [Disaster.inWind] = (15, 30), [Disaster.inRain] = (10, 20), [Disaster.inFlash] = (20, 40),
        [Disaster.inSGS] = (25, 50), [Disaster.inFog] = (10, 20), [Disaster.inDry] = (15, 30),
    };

    public int Friendliness => data.friendliness;
    public int Military => data.military;

    /// <summary>What the bunker does and lets happen changes how they like it; they know why.</summary>
    public void ChengeFriendLinss(int v, string why = "deed_other")
    {
        if (!AreKnown || v == 0) return;
        data.friendliness = Math.Clamp(data.friendliness + v, -100, 100);
        Remember(why, v);
        Announce(v);
    }

    /// <summary>It changes every other day, and whoever wants to know looks at the map.</summary>
    public void ChengeMilitary(int v)
    {
        if (AreKnown) data.military = Math.Clamp(data.military + v, 0, maxMilitary);
    }

    /// <summary>A moment later, so that several changes can be read one after the other.</summary>
    void Announce(int change)
    {
        if (ID == Gangs) return;
        Run(Later());

        IEnumerable<Wait> Later()
        {
            yield return Seconds(Chance.Range(1f, 4));
            yield return Until(() => SignAgreementWin.InstanceOrNull is not { IsOpen: true }); // never across a signature
            if (MainUIPanel.InstanceOrNull is { IsOpen: true }) Notices.ShowLine($"{People}  {Text("friendliness")} {change:+0;-0}");
        }
    }

    /// <summary>
    /// The council and the church send somebody of lower rank, so one answer moves them less than the others.
    /// </summary>
    public static bool IsOfficer(int actorId) => actorId / 10 % 10 == 2;

    /// <summary>What an answer to their envoy does. A friend thanks less for a yes and resents a no more.</summary>
    public int GetFrinedNessChengeV(bool isAgree, bool isOfficer)
    {
        var change = isAgree ? isOfficer ? 15 : 10 : isOfficer ? -10 : -5;
        return data.friendliness > 0 ? change - 5 : change;
    }

    /// <summary>Why they ask and pay what they do: each reason with its percentage on top of the usual price.</summary>
    IEnumerable<(string Why, int Percent)> PriceReasons(infoType deal)
    {
        if (ID == Gangs) yield break;
        yield return ("price_always", MarkUp);
        if (deal is not (infoType.askForBuy or infoType.askForSale)) yield break;
        yield return ("price_opinion", -Discount * ((data.friendliness + 100) / OpinionPerDiscount));
        if (Trouble.TryGetValue(curDisaster, out var extra)) yield return ("price_trouble", deal == infoType.askForBuy ? extra.Buy : extra.Sale);
        if (deal == infoType.askForBuy && Treaties?.GetFriendlyAgreenment(this) is { } treaty) yield return ("price_treaty", treaty.rate);
    }

    /// <summary>The reasons, a line each.</summary>
    public string WhyPrice(infoType deal) => string.Join('\n', PriceReasons(deal).Select(reason => $"{Text(reason.Why)} {reason.Percent:+0;-0;0}%"));

    /// <summary>Percent on top of the usual price.</summary>
    public int GetPriceRate(infoType deal) => PriceReasons(deal).Sum(reason => reason.Percent);

    static AgreeMentSystem? Treaties => AgreeMentSystem.InstanceOrNull;

    /// <summary>Percent of the usual that its land yields just now.</summary>
    public int GetMatOuputRate() =>
        (warState == 2 || curDisaster == Disaster.inFamine ? 50 : 100) + (curDisaster is Disaster.inPlague or Disaster.inCivilStrife ? 50 : 0);

    /// <summary>How hard its land is to cross, from 0 to 5.</summary>
    public int GetAreaDiffLv() => Math.Clamp(data.military - 1 + (warState == 2 || curDisaster == Disaster.inCivilStrife ? 1 : 0)
        - (curDisaster is Disaster.inFamine or Disaster.inPlague ? 1 : 0), 0, 5);

    /// <summary>They have promised to come when the bunker is attacked.</summary>
    public void AgreeHelpAttack() => data.helpInBattle = 1;

    public void OnCancelHelpAttack()
    {
        data.helpInBattle = 0;
        ChengeFriendLinss(-10, "deed_help_cancelled");
        if (ID != Gangs) Notices.ShowTip(People + Text("取消了助战。"));
    }

    /// <summary>They keep their promise, once.</summary>
    public void OnHelpPlayerAttack()
    {
        data.helpInBattle = 0;
        Notices.ShowTip(People + Text("支援即将到达。"));
    }
}
