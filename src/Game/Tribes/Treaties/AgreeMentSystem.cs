namespace Lamplight.Game.Tribes;

/// <summary>The drawer with everything that was ever signed. Treaties hold until somebody tears them up, and even then they stay in it.</summary>
public sealed class AgreeMentSystem : Manager<AgreeMentSystem>, ISaved, IStartsWithGame
{
    const int BuyersCome = 2, GoodsCome = 4, HelpIsPromised = 0; // days of the week

    /// <summary>In the order in which they were signed.</summary>
    public readonly List<AgreementData> allAgreementList = [];

    public IEnumerable<AgreementData> activedAgreementList => allAgreementList.Where(treaty => treaty.isActive);

    SaveStep ISaved.SaveStep => SaveStep.Agreements;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set("agreement_" + slot, SavedText.Records(allAgreementList));

    public void Init()
    {
        allAgreementList.Clear();
        allAgreementList.AddRange(SavedText.ReadRecords<AgreementData>(Stage.Store.Text("agreement_" + ArchiveInfo.Slot)));
    }

    /// <summary>False when the same has been signed already: nobody needs it twice.</summary>
    public bool AgreeOneAgreement(AgreementData agreement)
    {
        if (IsInForce(agreement)) return false;
        agreement.isActive = true;
        allAgreementList.Add(agreement);
        Deeds.Tell(agreement.IsFriendly() ? Deed.SignedFriendship : Deed.SignedThreat);
        if (agreement.type == AgreementData.Friendship) TribeOf(agreement)?.AgreeHelpAttack();
        return true;
    }

    public void AbolishOneAgreement(AgreementData agreement)
    {
        agreement.isActive = false;
        if (agreement.type == AgreementData.Friendship) TribeOf(agreement)?.data.helpInBattle = 0;
    }

    /// <summary>
    /// They wanted to buy more than there was: one of the treaties about their land has been a mistake.
    /// Says which; none if there is none.
    /// </summary>
    public AgreementData? AbolishOneAgreementByTribeDeal(int tribeId)
    {
        var aboutLand = activedAgreementList.Where(treaty => treaty.tribeId == tribeId && treaty.type == AgreementData.RightOfWay).ToList();
        if (aboutLand.Count == 0) return null;
        var mistake = Chance.Pick(aboutLand);
        AbolishOneAgreement(mistake);
        return mistake;
    }

    static Tribe? TribeOf(AgreementData treaty) => TribeSystem.InstanceOrNull?.GetTibeByTribeId(treaty.tribeId);

    AgreementData? Last(Tribe tribe, int type, int areaId = -1) =>
        activedAgreementList.LastOrDefault(treaty => treaty.tribeId == tribe.ID && treaty.type == type && (areaId < 0 || treaty.areaId == areaId));

    public bool IsInForce(AgreementData treaty) =>
        activedAgreementList.Any(signed => (signed.tribeId, signed.type, signed.areaId) == (treaty.tribeId, treaty.type, treaty.areaId));

    public AgreementData? GetFriendlyAgreenment(Tribe tribe) => Last(tribe, AgreementData.Friendship);
    public AgreementData? GetHumiliationAgreenment(Tribe tribe) => Last(tribe, AgreementData.Truce);
    public AgreementData? GetAreaAgreenment(Tribe tribe, int areaId) => Last(tribe, AgreementData.RightOfWay, areaId);
    public AgreementData? GetGoodsAgreenment(Tribe tribe, int areaId) => Last(tribe, AgreementData.Supply, areaId);
    public AgreementData? GetAgreementByTribe(Tribe tribe) => GetFriendlyAgreenment(tribe) ?? GetHumiliationAgreenment(tribe);

    /// <summary>A new day: on some days of the week a treaty brings somebody to the gate.</summary>
    public void FlashAgreement(int day)
    {
        foreach (var treaty in activedAgreementList.ToList())
        {
            if (TribeOf(treaty) is not { } tribe) continue;
            switch (treaty.type, day % 7)
            {
                case (AgreementData.Friendship, HelpIsPromised) when tribe.Friendliness >= 0: tribe.AgreeHelpAttack(); break;
                case (AgreementData.RightOfWay, BuyersCome)
                    when treaty == Last(tribe, AgreementData.RightOfWay): tribe.DoBuyGoodsByAgreement(); break;
                case (AgreementData.Supply, GoodsCome): tribe.DoSaleMatByAgreement(treaty.areaId); break;
            }
        }
    }
}
