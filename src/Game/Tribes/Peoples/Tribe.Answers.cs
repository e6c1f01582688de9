namespace Lamplight.Game.Tribes;

// What it makes of the player's answers.
public sealed partial class Tribe
{
    const int EndOfPatience = -3, Unforgivable = -50, PeaceBetweenEquals = 3;
    const float DaysToTalkItOver = .6f;
    const int DaysOfQuiet = 28;
    const string BrokenFriendship = "因为你们卑鄙的行径，废除了和你们的友好协议";

    /// <summary>Their envoy has got an answer; silence is a no.</summary>
    public void GetDealRespond(bool isAgree, EventData eventData)
    {
        // Merchants and the informant come and go on their own account.
        if (eventData.type == infoType.dealEvent || eventData is { agreement.coinNum: > 0 }) return;
        if (isAgree) BeAgreedDeal(eventData);
        else BeRefuseDeal(eventData);
    }

    void BeAgreedDeal(EventData eventData)
    {
        if (eventData.type != infoType.protest) AgreeOrRefuseV = AgreeOrRefuseV < 0 ? 0 : AgreeOrRefuseV + 1;
        var change = GetFrinedNessChengeV(true, IsOfficer(eventData.actorId));
        ChengeFriendLinss(change, "deed_yes_" + eventData.type);
        GUItool.SetInfoMessage(People + Text(" 部落的申请通过了你的认可。 "), true);
        if (AgreeOrRefuseV >= PeaceBetweenEquals && Treaties?.GetHumiliationAgreenment(this) is { } truce) Abolish(truce, "因为你们和睦的关系，废除了之前的屈辱协议");
    }

    void BeRefuseDeal(EventData eventData)
    {
        AgreeOrRefuseV = AgreeOrRefuseV > 0 ? 0 : AgreeOrRefuseV - 1;
        Resent(GetFrinedNessChengeV(false, IsOfficer(eventData.actorId)), "deed_no_" + eventData.type, " 部落申请被拒绝。 ");
        DoCounterActoin(eventData.type);
    }

    void Resent(int change, string why, string words)
    {
        ChengeFriendLinss(change, why);
        GUItool.SetInfoMessage(People + Text(words) + (AreKnown ? $"{Text("friendliness")} {change:+0;-0}" : ""), true);
    }

    /// <summary>They take a day to talk it over, so that nobody finds a war at the gate because they looked away for five minutes.</summary>
    void DoCounterActoin(infoType refused)
    {
        if (ID == Gangs) return; // they have their own ways
        var hasHadEnough = data.friendliness <= Unforgivable || AgreeOrRefuseV <= EndOfPatience;
        if (refused == infoType.protest && hasHadEnough) SendWarWarring();
        else if (refused is infoType.askForBuy or infoType.agreement or infoType.protectionFee or infoType.protest
            || refused == infoType.askForSale && data.military > midMilitary)
        {
            SendProtest(DaysToTalkItOver);
        }
        if ((data.friendliness < -lowFriendLiness || AgreeOrRefuseV < EndOfPatience) && Treaties?.GetFriendlyAgreenment(this) is { } friendship)
            Abolish(friendship, BrokenFriendship);
    }

    /// <summary>One of those who came for what was promised goes home with an empty sack. Half of them are a broken promise.</summary>
    public void GetDealFailed(EventData eventData, int load)
    {
        var half = eventData.objNum / 2;
        if (eventData.refusedNum <= half || eventData.refusedNum - load > half) return;
        AgreeOrRefuseV = AgreeOrRefuseV > 0 ? 0 : AgreeOrRefuseV - 1;
        Resent(GetFrinedNessChengeV(false, true), "deed_nothing_there", " 部落交易未完成。对方很失望！！ ");
        CallAllBack(eventData);
        SendProtest(DaysToTalkItOver);
    }

    void CallAllBack(EventData eventData)
    {
        foreach (var visitor in Visitors.Instance.allClientsList.ToArray())
            if (visitor.Exists() && visitor.eventData == eventData) visitor.TransState(ActionState.leave);
        GUItool.SetInfoMessage(People + Text("召回了所有来基地活动的人员！"), true);
    }

    /// <summary>Those who came for goods are gone again, with or without them.</summary>
    public void OnFetched(EventData deal, bool isTreaty)
    {
        var isBroken = deal.refusedNum > deal.objNum / (isTreaty ? 3 : 2);
        if (!isBroken) OnDealDone(deal.objId, deal.objNum, isSupply: false);
        if (!isTreaty) return;
        Notices.ShowTip(People + Text(isBroken ? "批量采购未达标" : "批量采购成功"));
        if (isBroken && Treaties?.AbolishOneAgreementByTribeDeal(ID) is { } mistake)
            TellPlayer(string.Format(Text("treaty_withdrawn"), People, Text("area_" + mistake.areaId)));
    }

    /// <summary>The player has torn up a treaty.</summary>
    public void OnAbolishAgreementByPlayer(AgreementData agreement)
    {
        GUItool.SetInfoMessage(Text("单方面废除了和") + People + Text("的") + Text("agreement!"), true);
        Treaties!.AbolishOneAgreement(agreement);
        AgreeOrRefuseV -= 2;
        ChengeFriendLinss(-10, "deed_torn_up");
        if (!agreement.IsFriendly()) state.quietUntil = 0; // it was the peace that kept them at home
        if (agreement.IsFriendly() || data.military < midMilitary) SendProtest(DaysToTalkItOver);
        else SendWarWarring();
    }

    /// <summary>The player has taken their merchant's goods at gunpoint.</summary>
    public void BusnessmanBeRobedByPlayer()
    {
        if (ID == Gangs) return; // they take it up with the player themselves
        ChengeFriendLinss(-50, "deed_robbed");
        if (data.friendliness < 1) SendWarWarring();
        else SendProtest(DaysToTalkItOver);
    }

    /// <summary>A war between the tribe and the bunker is over.</summary>
    public void WarCleaning(bool isWin)
    {
        ChengeMilitary(isWin ? 2 : -1);
        state.quietUntil = (int)TimeSystem.Instance.curDay + DaysOfQuiet;
        Remember(isWin ? "deed_lost_war" : "deed_won_war", 0);
        AgreeOrRefuseV = 0; // the matter is settled
        if (!isWin) state.lostWars++;
    }

    /// <summary>Whoever has beaten the bunker writes the peace, too. False when there is one already that he can point at.</summary>
    public bool DictatePeace()
    {
        if (Treaties is not { } drawer || drawer.GetAgreementByTribe(this) != null) return false;
        drawer.AgreeOneAgreement(new AgreementData(ID, -1, AgreementData.Truce));
        TellPlayer(People + Text("被迫签署了屈辱的停战协议！！"));
        return true;
    }
}
