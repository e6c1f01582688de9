namespace Lamplight.Game.State;

/// <summary>Messages that many rooms send, and the texts that tell what is lacking or forbidden.</summary>
public static class Notices
{
    public const string waringLine = nameof(waringLine), showTip = nameof(showTip), showGetObjTip = nameof(showGetObjTip),
        showUpgradeBuildingTip = nameof(showUpgradeBuildingTip), showUnLockTip = nameof(showUnLockTip),
        showActiveGMTip = nameof(showActiveGMTip), waringWin = nameof(waringWin), getItem = nameof(getItem), pointAt = nameof(pointAt);

    public const string lackMat = nameof(lackMat), lackItem = nameof(lackItem), lackCoin = nameof(lackCoin),
        lackDiamond = nameof(lackDiamond), buildingIsUnActive = nameof(buildingIsUnActive), lackPower = nameof(lackPower),
        lackLuckCoin = nameof(lackLuckCoin), needCarryMoneMoney = nameof(needCarryMoneMoney),
        noHeroForExplore = nameof(noHeroForExplore), batteryIsTooHurt = nameof(batteryIsTooHurt),
        cantOverRCLevel = nameof(cantOverRCLevel), upgradeSucessed = nameof(upgradeSucessed),
        inputIsError = nameof(inputIsError), inputIsNull = nameof(inputIsNull), inputIsTomuch = nameof(inputIsTomuch),
        inputOnlyNum = nameof(inputOnlyNum);

    /// <summary>
    /// A line across the middle of the screen: why something can't be done, or that it was. What the feed says already isn't
    /// said twice, so whoever tells both tells the feed first.
    /// </summary>
    /// <param name="text">The words or their key.</param>
    public static void ShowLine(string text) => Stage.Current.Messages.Send(waringLine, text);

    /// <summary>A short notice in the bunker, which leaves by itself.</summary>
    public static void ShowTip(string text) => Stage.Current.Messages.Send(showTip, text);

    /// <summary>The finger points at a button, or at something in the bunker.</summary>
    /// <param name="hold">Only a tap on the target itself sends it away.</param>
    public static void PointAt(SceneObject target, bool hold = false) => Stage.Current.Messages.Send(pointAt, target, hold);
}
