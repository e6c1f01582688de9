/*
 * Gathers the fixed names and numbers that other code shares, so that sender and receiver of a
 * message use the same constant instead of typing the text twice. Nothing here runs or holds
 * state.
 */
namespace Lamplight.Game.State;

// Names of messages and texts that many rooms send, colours inside texts, and the layers of the scene.
public sealed partial class GameInfo
{
    /// <summary>
    /// Each value is the constant's own name, letter for letter, because of nameof. Renaming one,
    /// even to mend its spelling, changes the text too, and whatever holds the old text no longer
    /// matches.
    /// </summary>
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
    /// Spelled out, since the values begin with a capital and the constants do not; nameof would
    /// give another text.
    /// </summary>
    public const string chinese = "Chinese", english = "English";

    /// <summary>
    /// Each is a tag of red, green and blue, two hexadecimal digits apiece: 33FF00 is 51, 255 and
    /// 0.
    /// </summary>
    public const string greenColor = "[33FF00]", redColor = "[FF0000]", whitColor = "[FFFFFF]", yellowColor = "[FFFF00]",
        grayColor = "[B9B9B9]";

    /// <summary>
    /// Plain layer numbers, not bit flags: as flags, 10 and 11 would overlap. Keep each number
    /// different, or two kinds of things share a layer.
    /// </summary>
    public const int actorLayer = 10, monLayer = 11, adminLayer = 12, deathLayer = 13, bulletLay = 14, buildingLayer = 15,
        itemLayer = 19, flashedLay = 23;
}
