namespace Lamplight.Game.Tribes;

// What it wants of the bunker. That follows from how it is, what it has been told before, and what has been signed.
public sealed partial class Tribe
{
    const int Offended = -2, Fond = 3, HardFriend = -30;

    /// <summary>Its turn goes to the player: somebody may set out for the bunker.</summary>
    public void DoSomthingToPlayer()
    {
        if (TribeMarch.IsComing(this)) return; // the army says it all
        if (WantsToSign && Chance.Roll(.5f)) SendAgreemnetApply();
        else if (IsInTrouble) DoBuyByOfferInDisaster();
        else if (AgreeOrRefuseV < Offended && !IsTiredOfWar) SendProtest();
        else DoBuyByOfferOnDisaster();
    }

    /// <summary>Nobody stands before the gate with threats that he won't keep.</summary>
    bool IsTiredOfWar => TimeSystem.Instance.curDay < state.quietUntil;

    /// <summary>Whoever has been told yes again and again would like to have it in writing, in good times and in bad.</summary>
    bool WantsToSign => data.friendliness > midFriendLiness && AgreeOrRefuseV > Fond && Treaties?.GetAgreementByTribe(this) == null;

    public void DoBuyByOfferInDisaster()
    {
        var item = GetBuyOrAskItemInDisaster(true);
        var factory = item < 1 ? null : GetFactoryByItemId(item);
        var isPoor = curDisaster != Disaster.fine && data.military < midMilitary && data.friendliness > midFriendLiness;
        var isThreat = data.military > midMilitary && data.friendliness < -midFriendLiness;
        if (item > 0 && isPoor) SendHandoutApply();
        else if (factory != null) SendBuyApply(factory.data.ID, item, isThreat);
        else SendSaleApply(item > 0 && isThreat, -1);
    }

    void DoBuyByOfferOnDisaster()
    {
        if (Treaties?.GetFriendlyAgreenment(this) is { } friendship) ActAsFriend(friendship);
        else if (Treaties?.GetHumiliationAgreenment(this) is { } truce) ActAsProtector(truce);
        else if (WantsToSign) return;
        else if (data.military < midMilitary) SendFreeOfferIf(Chance.Range(0, 4) > data.military);
        else if (data.military > midMilitary) SendFreeOfferIf(Chance.Range(0, 99) < data.friendliness);
        else if (Chance.Roll(.7f)) SendBuyApply(-1, -1, false);
        else SendSaleApply(false, -1);
    }

    void SendFreeOfferIf(bool isGenerous)
    {
        if (isGenerous) SendFreeOfferApply();
    }

    void ActAsFriend(AgreementData friendship)
    {
        if (data.friendliness < -lowFriendLiness) Abolish(friendship, "废除了和你们的友好协议");
        else if (data.friendliness <= midFriendLiness || AgreeOrRefuseV <= Fond)
        {
            if (Chance.Roll(data.military * .2f)) SendBuyApply(-1, -1, false);
            else SendSaleApply(false, -1);
        }
        else if (data.military > 1) SendFreeOfferIf(Chance.Range(0, 4) < data.military);
        else if (Chance.Roll(.5f)) SendHandoutApply();
        else SendSaleApply(false, -1);
    }

    void ActAsProtector(AgreementData truce)
    {
        if (data.friendliness > lowFriendLiness) Abolish(truce, "废除了和你们的屈辱协议");
        else if (data.military <= midMilitary || data.friendliness >= HardFriend) SendBuyApply(-1, -1, false);
        else if (Chance.Range(0, 4) < data.military) SendProtectionFeeApply();
        else SendSaleApply(false, -1);
    }

    void Abolish(AgreementData treaty, string words)
    {
        Treaties!.AbolishOneAgreement(treaty);
        TellPlayer(People + Text(words));
    }

    /// <summary>News that the player can read again later.</summary>
    public void TellPlayer(string words)
    {
        InfoTipManager.Tell(words);
        Notices.ShowLine(words);
        GUItool.SetInfoMessage(words, true);
    }
}
