namespace Lamplight.Game.State;

/// <summary>Messages that many rooms send, and the texts that tell what is lacking or forbidden.</summary>
public static class Notices
{
    public const string waringLine = nameof(waringLine), showTip = nameof(showTip), showGetObjTip = nameof(showGetObjTip),
        showUpgradeBuildingTip = nameof(showUpgradeBuildingTip), showUnLockTip = nameof(showUnLockTip),
        showActiveGMTip = nameof(showActiveGMTip), waringWin = nameof(waringWin), exploreWarWarning = nameof(exploreWarWarning),
        infoMessage = nameof(infoMessage), getItem = nameof(getItem), sendExplorEventInfo = nameof(sendExplorEventInfo),
        sendExplorEventOverInfo = nameof(sendExplorEventOverInfo), onDoDealExploreEvent = nameof(onDoDealExploreEvent),
        discretionExploreEvent = nameof(discretionExploreEvent), warWarning = nameof(warWarning),
        purchaseSucceeded = nameof(purchaseSucceeded);

    public const string lackMat = nameof(lackMat), matIsFill = nameof(matIsFill), lackItem = nameof(lackItem),
        lackCoin = nameof(lackCoin), lackDiamond = nameof(lackDiamond), lackPopularit = nameof(lackPopularit),
        lackExpWater = nameof(lackExpWater), lackHeroClip = nameof(lackHeroClip), lackSkillClip = nameof(lackSkillClip),
        unitIsUnactived = nameof(unitIsUnactived), buildingIsUnActive = nameof(buildingIsUnActive),
        buildingIsTurnOff = nameof(buildingIsTurnOff), lackPower = nameof(lackPower), lackEnengyId = nameof(lackEnengyId),
        lackLuckCoin = nameof(lackLuckCoin), needWaitTip = nameof(needWaitTip), needCarryMoneMoney = nameof(needCarryMoneMoney),
        noHeroForExplore = nameof(noHeroForExplore), batteryIsTooHurt = nameof(batteryIsTooHurt),
        cantOverBuildingLevel = nameof(cantOverBuildingLevel), buildingLevelOver = nameof(buildingLevelOver),
        heroHavntRest = nameof(heroHavntRest), cantOverHeroLevel = nameof(cantOverHeroLevel),
        cantOverRCLevel = nameof(cantOverRCLevel), needRCLevelOver = nameof(needRCLevelOver),
        upgradeSucessed = nameof(upgradeSucessed), inputIsError = nameof(inputIsError), inputIsNull = nameof(inputIsNull),
        inputIsSame = nameof(inputIsSame), inputIsTomuch = nameof(inputIsTomuch),
        inputOnlyChinesOrChAndNum = nameof(inputOnlyChinesOrChAndNum), inputOnlyNum = nameof(inputOnlyNum);

    /// <summary>
    /// A line across the middle of the screen: why something can't be done, or that it was. What the feed says already isn't
    /// said twice, so whoever tells both tells the feed first.
    /// </summary>
    public static void ShowLine(string text) => Stage.Current.Messages.Send(waringLine, text);

    /// <summary>A short notice in the bunker, which leaves by itself.</summary>
    public static void ShowTip(string text) => Stage.Current.Messages.Send(showTip, text);
}
